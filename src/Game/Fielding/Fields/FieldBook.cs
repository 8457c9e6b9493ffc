/*
 * Reads the named places, the limits on deep fielders and the ready-made fields once, in the
 * constructor, and answers from those lists afterwards. Allowed filters the fields by bowling,
 * stage of the innings and number of men deep. HandMade wraps a player's own arrangement in the
 * same kind of profile and works out its strength. Both kinds of profile share one GapReader, and
 * places are those for a right-handed striker.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>All fields that a captain can set, and how many fielders may stand deep, from "fielding/fields.txt" in the assets.</summary>
sealed class FieldBook
{
    /// <summary>
    /// Units of the scene in one metre; the file gives distances in metres.
    /// </summary>
    const float Metre = 10;

    // Within this many degrees of the line past the bowler, a fielder counts as straight.
    const float StraightDegrees = 30;

    readonly List<FieldingProfile> autoFieldingProfiles = [];
    readonly List<FieldingProfile.Properties> fieldingProfileProperties = [];
    readonly GapReader gaps;

    public FieldBook(Host host, Vector3 striker, IReadOnlyList<ShotBand> shots)
    {
        Places = new(striker);
        gaps = new(striker, shots);
        // A line that fits none of the patterns, for instance one with a word too many, is passed
        // over silently.
        foreach (string[] words in DesignPage.Lines(host, "fields", "fielding"))
            switch (words)
            {
                case ["place", var name, var angle, var metres]:
                    Places.Add(name, DesignPage.Number(angle), DesignPage.Number(metres) * Metre);
                    break;
                case ["deep", var name, var angle]:
                    Places.AddDeep(name, DesignPage.Number(angle));
                    break;
                // Each limit whose starting over has been reached counts in Allowed, so the most
                // generous one decides. With 2 from over 0 and 5 from over 6, fields with up to 5
                // deep are allowed once six overs are done.
                case ["limit", var overs, var from, var most]:
                    fieldingProfileProperties.Add(
                        new(Enum.Parse<MatchOvers>(overs), (int)DesignPage.Number(from), (int)DesignPage.Number(most))
                    );
                    break;
                // The places are looked up at once, so their "place" and "deep" lines must come
                // earlier in the file. An unknown name throws.
                case ["field", var name, var strength, var bowling, .. var people]:
                    autoFieldingProfiles.Add(ReadyMade(name, strength, bowling, people));
                    break;
            }
    }

    public FieldPlaces Places { get; }
    public IReadOnlyList<FieldingProfile> Fields => autoFieldingProfiles;
    public IReadOnlyList<FieldingProfile.Properties> Limits => fieldingProfileProperties;

    /// <summary>The fields that suit a bowler and that the rules allow at this point of the innings.</summary>
    public List<FieldingProfile> Allowed(BowlingType bowling, MatchOvers overs, int oversDone) =>
        [
            .. fieldingProfileProperties
                .Where(limit => limit.oversType == overs && limit.startingOver <= oversDone)
                .SelectMany(limit =>
                    autoFieldingProfiles.Where(field =>
                        field.BowlingTypes.Contains(bowling) && field.OutFieldCount <= limit.maxOutFieldCount
                    )
                )
                .Distinct(),
        ];

    /// <summary>A field of the player's own. Its strength is on the side where most of its deep fielders stand.</summary>
    public FieldingProfile HandMade(IReadOnlyList<Vector3> places)
    {
        var parts = places
            .Where(static place => !FieldRules.IsInRing(place))
            .CountBy(PartOf)
            .OrderByDescending(static part => part.Value)
            .ToList();
        // Without deep fielders, or with a tie for the lead, no side is stronger. Deep men split 3
        // and 2 favour the side with 3; split 2, 2 and 1 they count as balanced.
        bool isEven = parts.Count == 0 || (parts.Count > 1 && parts[0].Value == parts[1].Value);
        return new("Your field", isEven ? ProfileStrength.OF_Balanced : parts[0].Key, Enum.GetValues<BowlingType>(), places, gaps);
    }

    /// <summary>
    /// Angles below 150 are the leg side and those above 210 the off side. 150 and 210 themselves
    /// are still straight.
    /// </summary>
    ProfileStrength PartOf(Vector3 place) =>
        gaps.FindAngle(place) switch
        {
            < 180 - StraightDegrees => ProfileStrength.OF_LegSide,
            > 180 + StraightDegrees => ProfileStrength.OF_OffSide,
            _ => ProfileStrength.OF_Straight,
        };

    /// <summary>
    /// An unknown word for the strength means balanced, and any bowling word but "spin" selects all
    /// the types that are not spin.
    /// </summary>
    FieldingProfile ReadyMade(string name, string strength, string bowling, string[] people) =>
        new(
            name.Replace('_', ' '),
            strength switch
            {
                "off" => ProfileStrength.OF_OffSide,
                "leg" => ProfileStrength.OF_LegSide,
                "straight" => ProfileStrength.OF_Straight,
                _ => ProfileStrength.OF_Balanced,
            },
            [.. Enum.GetValues<BowlingType>().Where(type => Bowling.IsSpin(type) == (bowling == "spin"))],
            [.. people.Select(person => Places[person])],
            gaps
        );
}

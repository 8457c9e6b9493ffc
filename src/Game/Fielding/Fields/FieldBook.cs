using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>All fields that a captain can set, and how many may field deep, from the page "fielding/fields.txt".</summary>
public sealed class FieldBook
{
    // Who fields deep stands this far inside the rope.
    const float InsideRope = 42;

    readonly Dictionary<string, (Vector3 Place, bool IsDeep)> places = [];
    readonly List<FieldingProfile> fields = [];
    readonly List<FieldingProfile.Properties> limits = [];
    readonly Vector3 striker;

    public FieldBook(Host host, Vector3 striker, GapReader gaps)
    {
        this.striker = striker;
        foreach (string[] words in Page.Lines(host, "fields", "fielding"))
            switch (words)
            {
                case ["place", var name, var angle, var metres]: places[name] = (Seen(angle, Page.Number(metres) * 10), false); break;
                case ["deep", var name, var angle]: places[name] = (Seen(angle, Boundary.DistanceFrom(striker, Page.Number(angle)) - InsideRope), true); break;
                case ["limit", var overs, var from, var most]:
                    limits.Add(new(Enum.Parse<MatchManager.MatchOvers>(overs), (int)Page.Number(from), (int)Page.Number(most)));
                    break;
                case ["field", var name, var strength, var bowling, .. var people]: fields.Add(Field(name, strength, bowling, people, gaps)); break;
            }
    }

    public IReadOnlyList<FieldingProfile> Fields => fields;
    public IReadOnlyList<FieldingProfile.Properties> Limits => limits;

    /// <summary>The fields that suit a bowler and that the rules allow after so many overs.</summary>
    public List<FieldingProfile> Allowed(Bowling.BowlingType bowling, MatchManager.MatchOvers overs, int oversDone)
    {
        int most = limits.Where(limit => limit.oversType == overs && limit.startingOver <= oversDone).Select(static limit => limit.maxOutFieldCount).DefaultIfEmpty().Max();
        return fields.FindAll(field => field.BowlingTypes.Contains(bowling) && field.OutFieldCount <= most);
    }

    FieldingProfile Field(string name, string strength, string bowling, string[] people, GapReader gaps) => new(
        name.Replace('_', ' '),
        strength switch
        {
            "off" => FieldingProfile.ProfileStrength.OF_OffSide,
            "leg" => FieldingProfile.ProfileStrength.OF_LegSide,
            "straight" => FieldingProfile.ProfileStrength.OF_Straight,
            _ => FieldingProfile.ProfileStrength.OF_Balanced,
        },
        [.. Enum.GetValues<Bowling.BowlingType>().Where(type => Bowling.IsSpin(type) == (bowling == "spin"))],
        [.. people.Select(person => places[person]).Where(static place => !place.IsDeep).Select(static place => place.Place)],
        [.. people.Select(person => places[person]).Where(static place => place.IsDeep).Select(static place => place.Place)],
        gaps);

    Vector3 Seen(string angle, float distance) => striker + Vector3.Transform(Vector3.UnitZ * distance, Turn.Yaw(Page.Number(angle)));
}

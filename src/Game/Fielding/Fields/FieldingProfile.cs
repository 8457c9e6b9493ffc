using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using GapSide = Zorvanta.Game.Fielding.Fields.FieldingGapAngle.GapSide;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>
/// A field: nine places besides those of bowler and keeper, for a right-handed striker. For a left-hander the whole field is mirrored.
/// </summary>
public sealed class FieldingProfile
{
    /// <summary>Which fielders a question about angles or gaps is about.</summary>
    public enum FieldType
    {
        InField,
        OutField,
        All,
    }

    /// <summary>How many fielders may stand deep, from a number of completed overs on.</summary>
    public readonly record struct Properties(MatchOvers oversType, int startingOver, int maxOutFieldCount);

    // Where the bowler is after his follow-through, and the keeper between his places for pace and spin.
    static readonly Vector3 bowler = new(-6, 0, -62);
    static readonly Vector3 keeper = new(-3, 0, 150);

    readonly FieldAngles[] rightHanded;
    readonly FieldAngles[] leftHanded;
    readonly ProfileStrength profileStrength;
    readonly ProfileType profileType;

    public FieldingProfile(
        string name,
        ProfileStrength strength,
        IReadOnlyList<BowlingType> bowlingTypes,
        IReadOnlyList<Vector3> places,
        GapReader gaps
    )
    {
        Name = name;
        profileStrength = strength;
        BowlingTypes = bowlingTypes;
        InFieldLocations = [.. places.Where(FieldRules.IsInRing)];
        OutFieldLocations = [.. places.Where(static place => !FieldRules.IsInRing(place))];
        profileType =
            OutFieldCount > FieldRules.TOTAL_SELECTABLE_FIELDERS ? ProfileType.unknown : ProfileType.OutField_0_Infield_9 + OutFieldCount;

        // in the order of FieldType
        rightHanded =
        [
            gaps.Read([.. InFieldLocations, bowler, keeper]),
            gaps.Read(OutFieldLocations),
            gaps.Read([.. places, bowler, keeper]),
        ];
        leftHanded = Array.ConvertAll(rightHanded, gaps.Mirror);
    }

    public string Name { get; }
    public IReadOnlyList<BowlingType> BowlingTypes { get; }

    public IReadOnlyList<Vector3> InFieldLocations { get; }
    public IReadOnlyList<Vector3> OutFieldLocations { get; }

    public int InFieldCount => InFieldLocations.Count;
    public int OutFieldCount => OutFieldLocations.Count;
    public int LocationsCount => InFieldCount + OutFieldCount;

    public ProfileType GetProfileType() => profileType;

    public ProfileStrength GetProfileStrength() => profileStrength;

    public IEnumerable<float> StrikerAngles(FieldType type) => rightHanded[(int)type].Angles;

    public IReadOnlyList<float> GetFieldingAngles(bool isBatsmanLeftHand, FieldType type, GapSide side) =>
        Table(isBatsmanLeftHand, type).OnSide(side);

    /// <summary>The gaps on one side, the widest first. There are none where nobody fields.</summary>
    public IReadOnlyList<FieldingGapAngle> GetFieldingGapAngles(bool isBatsmanLeftHand, FieldType type, GapSide side) =>
        Table(isBatsmanLeftHand, type).Gaps(side);

    FieldAngles Table(bool isBatsmanLeftHand, FieldType type) => (isBatsmanLeftHand ? leftHanded : rightHanded)[(int)type];
}

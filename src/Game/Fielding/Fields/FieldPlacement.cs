using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Geometry;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;

namespace Zorvanta.Game.Fielding.Fields;

/// <summary>
/// Which field is set, and who stands where. The computer changes its field at each over, after a boundary and near a milestone.
/// </summary>
public sealed class FieldPlacement(FielderController side, BattingController batting)
{
    // The keeper stands outside the off stump, where he and the batsman can see past each other. For pace he stands back, but near enough
    // to catch an edge.
    static readonly Place keeperForPace = new(-15, 0, 166, 180);
    static readonly Place keeperForSpin = new(-14, 0, 117, 180);
    static readonly Place keeperAtEdge = new(-5, 0, 113, 180);

    // The computer also changes its field when the striker has these runs or a multiple of them, and so is near a milestone.
    static readonly int[] milestones = [199, 99, 49, 47, 48, 299, 399];

    // The place of each of the nine, for a right-handed striker. So slip is still slip when a left-hander faces.
    readonly Dictionary<Fielder, Vector3> posts = [];

    readonly FieldBook book = new(side.Host, batting.StrikerPlace.Position, batting.Book.Shots);
    List<FieldingProfile> selectableFieldingProfiles = [];
    FieldingProfile? fieldingProfile;
    FieldingProfile? manualFieldingProfile;
    FieldingProfile? computersField;
    int ballPlayCount;
    bool isLastBallLoftShot;
    float lastBallShotAngle;

    public IReadOnlyList<FieldingProfile> SelectableFieldingProfiles => selectableFieldingProfiles;

    public int SelectedFieldingProfileIndex { get; private set; }

    public ProfileStrength FieldStrength => fieldingProfile?.GetProfileStrength() ?? ProfileStrength.OF_Balanced;

    public FieldPlaces Places => book.Places;

    /// <summary>Whether the over's bowler bowls spin, so that the keeper stands up at the stumps.</summary>
    public bool IsSpinBowling { get; private set; }

    public Vector3 StrikerPlace => side.StrikerPlace;

    /// <summary>For a left-hander, every field is mirrored.</summary>
    public bool IsStrikerLeftHanded => batting.GetStriker().IsLeftHand;

    public Place KeeperPlace
    {
        get
        {
            var place = IsSpinBowling ? keeperForSpin : keeperForPace;
            return place with { Position = ForStriker(place.Position) };
        }
    }

    /// <summary>Where the keeper stands when the third umpire looks for an edge, so that bat, ball and keeper are in the picture.</summary>
    public Place KeeperAtEdge => keeperAtEdge with { Position = ForStriker(keeperAtEdge.Position) };

    internal IEnumerable<Fielder> Placeable => side.Team.Fielders.Where(static fielder => !fielder.IsBowler && !fielder.IsKeeper);

    Host Host => side.Host;
    IFieldSetting? Selector => side.Object.Get<IFieldSetting>();

    public Fielder? GetKeeper() => side.Team.Keeper;

    public FieldingProfile? GetCurrentFieldingProfile() => fieldingProfile;

    public Vector3 PostOf(Fielder fielder) => posts.GetValueOrDefault(fielder);

    /// <summary>Turns a place for a right-hander into the one for the present striker, or back.</summary>
    public Vector3 ForStriker(Vector3 place) => IsStrikerLeftHanded ? place with { X = -place.X } : place;

    public void OverComplete(BowlingType bowlingType, MatchOvers oversType, int oversComplete)
    {
        selectableFieldingProfiles = book.Allowed(bowlingType, oversType, oversComplete);
        IsSpinBowling = Bowling.IsSpin(bowlingType);
        if (selectableFieldingProfiles.Count == 0)
        {
            Host.Log.Warn($"Error: Fielding profile not give for BowlingType:{bowlingType}");
            return;
        }

        // the index of the last over's choice may be beyond the end of this over's list
        SelectedFieldingProfileIndex = Math.Min(SelectedFieldingProfileIndex, selectableFieldingProfiles.Count - 1);
        Selector?.SetMinMaxOutFields(
            selectableFieldingProfiles.Min(static field => field.OutFieldCount),
            selectableFieldingProfiles.Max(static field => field.OutFieldCount)
        );
    }

    public void InningsComplete()
    {
        ballPlayCount = SelectedFieldingProfileIndex = 0;
        selectableFieldingProfiles = [];
        Selector?.InningsReset();
    }

    public void SelectFieldingProfile(int index)
    {
        if (index < 0 || index >= selectableFieldingProfiles.Count)
            return;
        SelectedFieldingProfileIndex = index;
        SelectFieldingProfile(selectableFieldingProfiles[index]);
    }

    public void SelectFieldingProfile(FieldingProfile profile)
    {
        if (profile != fieldingProfile)
            SharePlaces(profile);
        fieldingProfile = profile;
        foreach (var (fielder, post) in posts)
            fielder.TakePosition(ForStriker(post), FieldRules.IsInRing(post));
    }

    internal void MoveFielder(Fielder fielder, Vector3 post)
    {
        posts[fielder] = post;
        SelectManualProfile();
    }

    internal void SelectManualProfile()
    {
        manualFieldingProfile = book.HandMade([.. posts.Values]);
        fieldingProfile = manualFieldingProfile; // everybody has his place in it already
        SelectFieldingProfile(manualFieldingProfile);
    }

    void SharePlaces(FieldingProfile profile)
    {
        var men = Placeable.ToList();
        if (men.Count != profile.LocationsCount)
            Host.Log.Warn($"Error: fielders count and fielder profile locations count are mismatching for profile:{profile.Name}");
        int count = Math.Min(men.Count, profile.LocationsCount);
        var places = FieldAssignment.Share(
            [.. men.Take(count).Select(Whereabouts)],
            [.. profile.InFieldLocations.Concat(profile.OutFieldLocations).Take(count)]
        );
        for (int i = 0; i < count; i++)
            posts[men[i]] = places[i];
    }

    /// <summary>While the player tries one field after the other, a fielder sets out from where he has got to.</summary>
    Vector3 Whereabouts(Fielder fielder) => Selector is { IsActive: true } ? ForStriker(fielder.Position) : PostOf(fielder);

    /// <summary>Even the same field is placed again, because a left-hander may follow a right-hander.</summary>
    internal void ChooseField()
    {
        if (Selector is { IsManualSelection: true } && manualFieldingProfile != null)
            SelectFieldingProfile(manualFieldingProfile);
        else if (IsComputerCaptain && WantsNewField())
            SelectMaxOutFieldProfile();
        else if (IsComputerCaptain && computersField != null)
            SelectFieldingProfile(computersField);
        else
        {
            computersField = null;
            SelectFieldingProfile(SelectedFieldingProfileIndex);
        }
    }

    /// <summary>The computer also sets the field of the player's side while it plays for him.</summary>
    bool IsComputerCaptain => !Host.Scenes.Require<BowlingController>().IsPlayedByHand;

    bool WantsNewField()
    {
        var score = Host.Scenes.Require<IScorecard>();
        int runs = score.StrikerId == 0 ? 0 : score.GetBatsmanScore(score.StrikerId).runs;
        return fieldingProfile == null
            || score.BallsCompletePerOver == 0
            || score.RunsPerBall >= 4
            || (runs > 0 && Array.Exists(milestones, milestone => runs % milestone == 0));
    }

    /// <summary>Remembers the shot, because the computer sets its next field against it.</summary>
    internal void BallPlayed(bool isLoft, float shotAngle)
    {
        isLastBallLoftShot = isLoft;
        lastBallShotAngle = shotAngle;
        ballPlayCount++;
    }

    void SelectMaxOutFieldProfile()
    {
        if (selectableFieldingProfiles.Count == 0)
            return;
        var widest = selectableFieldingProfiles.Max(static field => field.GetProfileType());
        SelectLastBallGapFieldProfile(selectableFieldingProfiles.FindAll(field => field.GetProfileType() == widest));
    }

    /// <summary>Chooses the field that has somebody where the last shot went. Before the first shot it is any of them.</summary>
    void SelectLastBallGapFieldProfile(List<FieldingProfile> fields)
    {
        float angle = IsStrikerLeftHanded ? 360 - lastBallShotAngle : lastBallShotAngle;
        var men = isLastBallLoftShot ? FieldType.OutField : FieldType.InField;
        var chosen =
            ballPlayCount < 1
                ? Utility.AnyOf(fields)
                : fields.MinBy(field => field.StrikerAngles(men).Select(man => MathF.Abs(man - angle)).DefaultIfEmpty(360).Min())!;
        computersField = chosen;
        SelectFieldingProfile(chosen);
    }
}

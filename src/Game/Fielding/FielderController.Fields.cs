using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Foundation;
using FieldType = Zorvanta.Game.Fielding.Fields.FieldingProfile.FieldType;

namespace Zorvanta.Game.Fielding;

// Which field is set. The computer changes it at every over, after a boundary, and when a batsman nears a milestone.
public sealed partial class FielderController
{
    static readonly int[] milestones = [199, 99, 49, 47, 48, 299, 399];

    // Where each of the nine belongs, as for a right-handed striker: slip stays slip when the other hand is on strike.
    readonly Dictionary<Fielder, Vector3> posts = [];

    FieldBook book = null!;
    List<FieldingProfile> selectableFieldingProfiles = [];
    FieldingProfile? fieldingProfile,
        manualFieldingProfile;
    int ballPlayCount;
    bool isLastBallLoftShot;
    float lastBallShotAngle;

    /// <summary>The fields that the rules allow in this over.</summary>
    public IReadOnlyList<FieldingProfile> SelectableFieldingProfiles => selectableFieldingProfiles;

    public int SelectedFieldingProfileIndex { get; private set; }

    public ProfileStrength FieldStrength => fieldingProfile?.GetProfileStrength() ?? ProfileStrength.OF_Balanced;

    public FieldPlaces Places => book.Places;

    /// <summary>Everybody but the bowler and the keeper.</summary>
    internal IEnumerable<Fielder> Placeable => fielders.Where(static fielder => !fielder.IsBowler && !fielder.IsKeeper);

    public FieldingProfile? GetCurrentFieldingProfile() => fieldingProfile;

    /// <summary>Where he belongs, for a right-handed striker.</summary>
    public Vector3 PostOf(Fielder fielder) => posts.GetValueOrDefault(fielder);

    /// <summary>Turns a place for a right-hander into the one for the present striker, and back.</summary>
    public Vector3 ForStriker(Vector3 place) => IsStrikerLeftHanded ? place with { X = -place.X } : place;

    void ReadFields() => book = new FieldBook(Host, StrikerPlace, batting.GetShotsList());

    public void OverComplete(BowlingType bowlingType, MatchOvers oversType, int oversComplete)
    {
        var before = selectableFieldingProfiles.ElementAtOrDefault(SelectedFieldingProfileIndex);
        selectableFieldingProfiles = book.Allowed(bowlingType, oversType, oversComplete);
        IsSpinBowling = Bowling.IsSpin(bowlingType);
        if (selectableFieldingProfiles.Count == 0)
        {
            Host.Log.Warn($"Error: Fielding profile not give for BowlingType:{bowlingType}");
            return;
        }
        SelectedFieldingProfileIndex = before == null ? 0 : selectableFieldingProfiles.IndexOf(MostLike(before));
        Selector?.SetMinMaxOutFields(
            selectableFieldingProfiles.Min(static field => field.OutFieldCount),
            selectableFieldingProfiles.Max(static field => field.OutFieldCount)
        );
    }

    public void Ready()
    {
        (phase, isCelebrating) = (Phase.NotBowled, false);
        Duties.Clear();
        Cameras?.Ready();
        StopRoutines();
        ChooseField();
        foreach (var fielder in fielders)
            fielder.Ready();
    }

    public void Reset()
    {
        phase = Phase.Dead;
        StopRoutines();
        CancelCalls();
        foreach (var fielder in fielders)
            fielder.Reset();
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

    /// <summary>Gives everybody his place of the field, in mirror image for a left-handed striker.</summary>
    public void SelectFieldingProfile(FieldingProfile profile)
    {
        if (profile != fieldingProfile)
            SharePlaces(profile);
        fieldingProfile = profile;
        foreach (var (fielder, post) in posts)
            fielder.TakePosition(ForStriker(post), FieldRules.IsInRing(post));
    }

    /// <summary>The player puts one man somewhere else: from now on the field is his own.</summary>
    internal void MoveFielder(Fielder fielder, Vector3 post)
    {
        posts[fielder] = post;
        SelectManualProfile();
    }

    /// <summary>The field as it stands becomes the player's own.</summary>
    internal void SelectManualProfile() =>
        SelectFieldingProfile(fieldingProfile = manualFieldingProfile = book.HandMade([.. posts.Values]));

    void SharePlaces(FieldingProfile profile)
    {
        var men = Placeable.ToList();
        if (men.Count != profile.LocationsCount)
            Host.Log.Warn($"Error: fielders count and fielder profile locations count are mismatching for profile:{profile.Name}");
        int count = Math.Min(men.Count, profile.LocationsCount);
        var places = ShortestWays.Share(
            [.. men.Take(count).Select(Whereabouts)],
            [.. profile.InFieldLocations.Concat(profile.OutFieldLocations).Take(count)]
        );
        for (int i = 0; i < count; i++)
            posts[men[i]] = places[i];
    }

    /// <summary>While the player browses, a man sets out from where he has got to, not from a place that he never reached.</summary>
    Vector3 Whereabouts(Fielder fielder) => Selector is { IsActive: true } ? ForStriker(fielder.Position) : PostOf(fielder);

    /// <summary>The same field where it suits the new bowler too; else one with as many men deep.</summary>
    FieldingProfile MostLike(FieldingProfile before) =>
        selectableFieldingProfiles.MinBy(field => field == before ? -1 : Math.Abs(field.OutFieldCount - before.OutFieldCount))!;

    /// <summary>A field that stays is placed anew all the same: the other hand may be on strike.</summary>
    void ChooseField()
    {
        if (Selector is { IsManualSelection: true } && manualFieldingProfile != null)
            SelectFieldingProfile(manualFieldingProfile);
        else if (IsComputerCaptain && WantsNewField())
            SelectMaxOutFieldProfile();
        else
            SelectFieldingProfile(SelectedFieldingProfileIndex);
    }

    /// <summary>Also of the player's side, while he has handed it over.</summary>
    bool IsComputerCaptain => Host.Scenes.Find<BowlingController>() is not { IsPlayers: true };

    bool WantsNewField()
    {
        var score = Require<IScorecard>();
        int runs = score.StrikerId == 0 ? 0 : score.GetBatsmanScore(score.StrikerId).runs;
        return fieldingProfile == null
            || score.BallsCompletePerOver == 0
            || score.RunsPerBall >= 4
            || (runs > 0 && Array.Exists(milestones, milestone => runs % milestone == 0));
    }

    void Remember(bool isLoft, float shotAngle) =>
        (isLastBallLoftShot, lastBallShotAngle, ballPlayCount) = (isLoft, shotAngle, ballPlayCount + 1);

    /// <summary>As many deep as allowed.</summary>
    void SelectMaxOutFieldProfile()
    {
        if (selectableFieldingProfiles.Count == 0)
            return;
        var widest = selectableFieldingProfiles.Max(static field => field.GetProfileType());
        SelectLastBallGapFieldProfile(selectableFieldingProfiles.FindAll(field => field.GetProfileType() == widest));
    }

    /// <summary>The field that has a man where the last shot went; any of them before the first shot.</summary>
    void SelectLastBallGapFieldProfile(List<FieldingProfile> fields)
    {
        float angle = IsStrikerLeftHanded ? 360 - lastBallShotAngle : lastBallShotAngle;
        var men = isLastBallLoftShot ? FieldType.OutField : FieldType.InField;
        var chosen =
            ballPlayCount < 1
                ? Utility.AnyOf(fields)
                : fields.MinBy(field => field.StrikerAngles(men).Select(man => MathF.Abs(man - angle)).DefaultIfEmpty(360).Min())!;
        SelectFieldingProfile(selectableFieldingProfiles.IndexOf(chosen));
    }
}

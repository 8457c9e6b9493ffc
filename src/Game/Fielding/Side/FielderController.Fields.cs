/*
 * Chooses the field for each ball and gives the fielders their places in it. OverComplete draws up
 * the list of fields to choose from, and Ready picks from it: when the computer bats, the player's
 * own field or the one at the selected index, else a new one if WantsNewField asks for it. Each
 * choice ends in SelectFieldingProfile(FieldingProfile), which keeps the field and places the men.
 * Until OverComplete has filled the list, a choice by index changes nothing.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using FieldType = Zorvanta.Game.Fielding.FieldingProfile.FieldType;

namespace Zorvanta.Game.Fielding;

// Which field is set. The computer changes it at every over, after a boundary, and when a batsman nears a milestone.
public sealed partial class FielderController
{
    /// <summary>
    /// Tested as divisors, so multiples count too: 94 matches through 47, and 98 through 49.
    /// </summary>
    static readonly int[] milestones = [199, 99, 49, 47, 48, 299, 399];

    FieldBook book = null!;
    List<FieldingProfile> selectableFieldingProfiles = [];
    int ballPlayCount;
    bool isLastBallLoftShot, hasChosen;
    float lastBallShotAngle;

    FieldingProfile? fieldingProfile;

    public FieldingProfile? GetCurrentFieldingProfile() => fieldingProfile;

    public FieldingProfile.ProfileStrength FieldStrength => fieldingProfile?.Strength ?? FieldingProfile.ProfileStrength.OF_Balanced;

    /// <summary>The fields that the rules allow in this over.</summary>
    public IReadOnlyList<FieldingProfile> SelectableFieldingProfiles => selectableFieldingProfiles;

    public int SelectedFieldingProfileIndex { get; private set; }

    /// <summary>
    /// Built on first use and then kept, so batting has to be found before ReadFields runs.
    /// </summary>
    GapReader Gaps => field ??= new(StrikerPlace, batting?.GetShotsList() ?? []);

    void ReadFields() => book = new FieldBook(Host, StrikerPlace, Gaps);

    public void OverComplete(Bowling.BowlingType bowlingType, MatchManager.MatchOvers oversType, int oversComplete)
    {
        selectableFieldingProfiles = book.Allowed(bowlingType, oversType, oversComplete);
        // The new list may be shorter: index 5 with three fields becomes 2, and an empty list
        // gives 0. The men get their places only at the next Ready.
        SelectedFieldingProfileIndex = Math.Min(SelectedFieldingProfileIndex, Math.Max(selectableFieldingProfiles.Count - 1, 0));
        IsSpinBowling = Bowling.IsSpin(bowlingType);
    }

    public void Ready()
    {
        (phase, isCelebrating) = (Phase.NotBowled, false);
        Duties.Clear();
        BodyCamera?.Ready();
        StopRoutines();
        // Both tests are needed, because the player's own field is kept when he switches back to
        // the listed ones.
        if (match.IsAITeamBatting() && Selector?.ManualFieldingProfile is { } own && Selector.IsManualSelection) SelectFieldingProfile(own);
        else if (match.IsAITeamBatting()) SelectFieldingProfile(SelectedFieldingProfileIndex);
        else if (WantsNewField()) SelectMaxOutFieldProfile();
        foreach (var fielder in fielders) fielder.Ready();
    }

    public void Reset()
    {
        phase = Phase.Dead;
        StopRoutines();
        CancelCalls();
        foreach (var fielder in fielders) fielder.Reset();
    }

    public void InningsComplete()
    {
        // With no shot counted, the computer's next pick is random again.
        ballPlayCount = SelectedFieldingProfileIndex = 0;
        Selector?.InningsReset();
    }

    /// <summary>A field that a player has made for a right-handed striker.</summary>
    internal FieldingProfile MakeField(string name, IReadOnlyList<Vector3> inField, IReadOnlyList<Vector3> outField) =>
        new(name, FieldingProfile.ProfileStrength.OF_Balanced, Enum.GetValues<Bowling.BowlingType>(), inField, outField, Gaps);

    /// <summary>Everybody runs to his place in this field, before the ball is bowled.</summary>
    internal void TakeField(FieldingProfile profile)
    {
        // Places come first, since GoHome sends the men to them. The selected index stays as it
        // was.
        SelectFieldingProfile(profile);
        foreach (var fielder in fielders) fielder.GoHome();
    }

    public void SelectFieldingProfile(int index)
    {
        if (index < 0 || index >= selectableFieldingProfiles.Count) return;
        SelectedFieldingProfileIndex = index;
        hasChosen = true;
        SelectFieldingProfile(selectableFieldingProfiles[index]);
    }

    /// <summary>Sends everybody to his place of the field, in mirror image for a left-handed striker.</summary>
    public void SelectFieldingProfile(FieldingProfile profile)
    {
        fieldingProfile = profile;
        var mirror = new Vector3(IsStrikerLeftHanded ? -1 : 1, 1, 1);
        var places = profile.InFieldLocations.Concat(profile.OutFieldLocations);
        // Ring places come first in the sequence, so with an InFieldCount of 5 the men numbered 0
        // to 4 are in the ring and the rest are deep.
        int number = 0;
        foreach (var (fielder, place) in fielders.Where(static f => !f.IsBowler && !f.IsKeeper).Zip(places))
            fielder.TakePosition(place * mirror, isInField: number++ < profile.InFieldCount);
    }

    bool WantsNewField()
    {
        var score = match.GetScoreController();
        int runs = score.StrikerId == 0 ? 0 : score.GetBatsmanScore(score.StrikerId).runs;
        // A striker on 0 is left out because 0 divides by every milestone without remainder.
        return !hasChosen || score.BallsCompletePerOver == 0 || score.RunsPerBall >= 4
            || (runs > 0 && Array.Exists(milestones, milestone => runs % milestone == 0));
    }

    void Remember(bool isLoft, float shotAngle) => (isLastBallLoftShot, lastBallShotAngle, ballPlayCount) = (isLoft, shotAngle, ballPlayCount + 1);

    /// <summary>As many deep as allowed, with a man where the last shot went.</summary>
    void SelectMaxOutFieldProfile()
    {
        // Max would throw on an empty list.
        if (selectableFieldingProfiles.Count == 0) return;
        int most = selectableFieldingProfiles.Max(static field => field.OutFieldCount);
        var widest = selectableFieldingProfiles.FindAll(field => field.OutFieldCount == most);
        float angle = IsStrikerLeftHanded ? 360 - lastBallShotAngle : lastBallShotAngle;
        // Without a shot to go by, chance decides. Otherwise the field with the man nearest in
        // angle wins: for a shot at 100, a man at 95 beats one at 80. Lofted shots are compared
        // with the deep men, others with the ring.
        var chosen = ballPlayCount < 1
            ? widest[Utility.Random(0, widest.Count)]
            : widest.MinBy(field => field.StrikerAngles(isLastBallLoftShot ? FieldType.OutField : FieldType.InField).Min(man => MathF.Abs(man - angle)))!;
        // Going through the index keeps SelectedFieldingProfileIndex in step and sets hasChosen.
        SelectFieldingProfile(selectableFieldingProfiles.IndexOf(chosen));
    }
}

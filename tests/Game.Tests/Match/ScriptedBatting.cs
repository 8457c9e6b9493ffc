/*
 * Stands in for the batting side in scripted matches: ends[0] holds whoever is at the striker's
 * end, and a run swaps the two entries instead of moving anybody. The flags haveCrossed and
 * mustGoBack remember whether a swap has to be undone, and TakeGuard clears them once both have
 * settled. A script calls CompleteRun and sets the home flags, while boundaries, void runs,
 * wickets and ends of overs arrive through the interface. Ready settles the ends and resets the
 * state for the next ball. OnCreate must have found the match and the score before runs can be
 * reported.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Two batsmen without bodies: they know who they are, where they stand and whether they have crossed.</summary>
public sealed class ScriptedBatting : Component, IBattingController
{
    /// <summary>
    /// A squared distance, so it stands for 30 units from the crease.
    /// </summary>
    const float ClearlyHome = 900;

    // The one at the striker's end comes first.
    readonly ScriptedBatsman[] ends = [new(), new()];
    MatchManager match = null!;
    ScoreController score = null!;
    Team playerTeam;
    /// <summary>
    /// True after an odd number of swaps since the last TakeGuard: after one run or three, but not
    /// after two.
    /// </summary>
    bool haveCrossed;
    bool mustGoBack;
    bool hasWicketFallen;

    public XMLGamePlayers.Team BattingTeam { get; private set; }
    public StrikeController.Result LastStrikeResult { get; set; }
    public bool IsRunMade { get; private set; }

    // The umpires look at these at both ends.
    public bool IsHomeAtStriker { get; set; } = true;
    public bool IsHomeAtBowler { get; set; } = true;

    /// <summary>How far the bat of whoever runs to the broken wicket is from the crease, squared.</summary>
    public float CreaseDistance { get; set; } = ClearlyHome;

    public IBatsman GetStriker() => ends[0];

    public IBatsman GetNonStriker() => ends[1];

    /// <summary>
    /// Foretells who will face, without swapping yet. If one run was crossed before a boundary, the
    /// old striker is in ends[1] and will be sent back, so he is the answer. In the other cases
    /// ends[0] stays.
    /// </summary>
    public IBatsman GetNextStriker() => ends[mustGoBack && haveCrossed ? 1 : 0];

    /// <summary>The batsmen run. The run counts unless the ball is over for them.</summary>
    public void CompleteRun()
    {
        SetOff();
        match.BatsmanReachedCrease();
        // Only the score is withheld. They still cross and both still report, so haveCrossed stays
        // true to where they stand and a void run can be undone later.
        if (!mustGoBack && !hasWicketFallen)
            match.AddRuns(1);
        Cross();
        match.BatsmanReachedCrease();
    }

    public void SetOff()
    {
        IsRunMade = true;
        match.BatsmenRunning();
    }

    public void ChooseTeam(Team team) => playerTeam = team;

    /// <summary>
    /// Reads playerTeam, so ChooseTeam has to come first.
    /// </summary>
    public void FetchPlayers(XMLGamePlayers players) =>
        BattingTeam = playerTeam == Team.Batting ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();

    public void StartInnings() => TakeGuard();

    public void Ready()
    {
        // Must come before TakeGuard, which clears the two flags that decide whether the batsmen
        // go back.
        SetStrikerAndNonStriker();
        TakeGuard();
        hasWicketFallen = false;
        IsRunMade = false;
        IsHomeAtStriker = true;
        IsHomeAtBowler = true;
        CreaseDistance = ClearlyHome;
        LastStrikeResult = default;
    }

    public void SelectBatsman(bool enableSelection, bool enableManualSelection)
    {
        var screen = Host.Scenes.Find<BatsmanSelector>()!;
        screen.BatsmenSelected = (striker, nonStriker) =>
        {
            (ends[0].Profile, ends[1].Profile) = (striker, nonStriker);
            match.BatsmenSelected(striker, nonStriker, ControlType.Auto);
        };
        screen.NewBatsmanSelected = batsman =>
        {
            // Only the first entry is asked: if he is not out, the other one is taken to be. The
            // newcomer fills the same entry, and so takes the end of the one he replaces.
            var (gone, stays) = score.IsBatsmanOut(ends[0].Id) ? (ends[0], ends[1]) : (ends[1], ends[0]);
            gone.Profile = batsman;
            match.NewBatsmanSelected(batsman, stays.Profile, ControlType.Auto);
        };
        screen.Reset();
        screen.InitializeBatsmenSelectionScreen(score.GetTeam(BattingTeam.id), enableManualSelection, enableSelection);
        screen.Show(true);
    }

    /// <summary>
    /// Takes the pair in the order of the scorecard. An earlier crossing has to be forgotten with
    /// it, or the next restore would swap a pair that is already right.
    /// </summary>
    public void UpdateBatsmenScore()
    {
        (ends[0].Profile, ends[1].Profile) = (score.Striker, score.NonStriker);
        TakeGuard();
    }

    public void SetStrikerAndNonStriker()
    {
        // Restoring turns haveCrossed false again, so a second call before the next run swaps
        // nothing.
        if (mustGoBack)
            RestoreBatsmen();
        match.SetStriker(ends[0].Id);
        match.SetNonStriker(ends[1].Id);
    }

    /// <summary>
    /// The bowling changes ends, so the entries swap without a run. With A on strike, a single off
    /// the last ball makes it B, A and this swap A, B: A keeps the strike. After a boundary without
    /// a crossing, B gets it.
    /// </summary>
    public void OverComplete()
    {
        if (mustGoBack)
            RestoreBatsmen();
        Cross();
        TakeGuard();
    }

    public void BallReachedBoundary(IBall ball) => mustGoBack = true;

    public void VoidRuns() => mustGoBack = true;

    public void RestoreBatsmen()
    {
        if (haveCrossed)
            Cross();
    }

    /// <summary>
    /// Whoever is out, further runs of this ball add nothing until Ready clears the flag.
    /// </summary>
    public void Wicket(int batsmanId) => hasWicketFallen = true;

    public bool BatsmanInsideCrease(StumpLocation end) => end == StumpLocation.Upper ? IsHomeAtStriker : IsHomeAtBowler;

    public float BatsmanCreaseDistance(StumpLocation end) => CreaseDistance;

    /// <summary>
    /// Goes by where they stand now: after one run the Upper end gives the former non-striker.
    /// </summary>
    public IBatsman GetBatsman(StumpLocation end) => ends[end == StumpLocation.Upper ? 0 : 1];

    public Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow) => default;

    public IReadOnlyList<XMLGamePlayers.Player> GetBatsmenList() => BattingTeam.players;

    /// <summary>
    /// Counts from 1. FindIndex gives -1 for somebody who is not in the team, which makes 0 here.
    /// </summary>
    public int GetBattingOrder(int batsmanId) => BattingTeam.players.FindIndex(player => player.id == batsmanId) + 1;

    public float GetCurBatsmanConfidence() => 50;

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        score = Host.Scenes.Find<ScoreController>()!;
    }

    void Cross()
    {
        (ends[0], ends[1]) = (ends[1], ends[0]);
        haveCrossed = !haveCrossed;
    }

    // Both stand where they belong now.
    void TakeGuard()
    {
        haveCrossed = false;
        mustGoBack = false;
    }

    sealed class ScriptedBatsman : IBatsman
    {
        public XMLGamePlayers.Player Profile { get; set; }
        public int Id => Profile.id;
        public bool IsLeftHand => false;

        public XMLGamePlayers.Player GetProfile() => Profile;

        public bool IsWearingCap() => Gear.Headgear == Headgear.Cap;

        public bool IsWearingHat() => Gear.Headgear == Headgear.SunHat;

        public bool IsWearingHelmet() => Gear.Headgear == Headgear.Helmet;

        public void WearCap() => Gear = Gear with { Headgear = Headgear.Cap };

        public void WearHat() => Gear = Gear with { Headgear = Headgear.SunHat };

        public void WearHelmet() => Gear = Gear with { Headgear = Headgear.Helmet };

        public void DrinkWater() { }

        public BatsmanGear Gear { get; set; } = new();

        public int GetCurrentBatId() => Gear.BatId;

        /// <summary>
        /// Changing the bat also drops its stickers, so SetBatTexture has to come after this.
        /// </summary>
        public void SetBat(int id) => Gear = Gear with { BatId = id, Stickers = 0 };

        public void SetBatTexture(int id) => Gear = Gear with { Stickers = id };
    }
}

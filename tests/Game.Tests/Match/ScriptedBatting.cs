using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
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

/// <summary>Two batsmen without bodies: they know who they are, where they stand and how often they have crossed.</summary>
public sealed class ScriptedBatting : Component, IBattingController
{
    // The one at the striker's end comes first. They cross with every run and go back after a boundary.
    readonly Man[] ends = [new(), new()];
    MatchManager match = null!;
    ScoreController score = null!;
    Team playerTeam;
    bool goesBack;
    bool hasWicketFallen;
    int crossed;

    public XMLGamePlayers.Team BattingTeam { get; private set; }
    public StrikeController.Result LastStrikeResult { get; set; }
    public bool IsRunMade { get; private set; }

    // What the umpires see at both ends.
    public bool IsHomeAtStriker { get; set; } = true;
    public bool IsHomeAtBowler { get; set; } = true;
    public float CreaseDistance { get; set; } = 900;

    public IBatsman GetStriker() => ends[0];

    public IBatsman GetNonStriker() => ends[1];

    public IBatsman GetNextStriker() => ends[goesBack && crossed % 2 == 1 ? 1 : 0];

    /// <summary>The batsmen run. The run counts unless the ball is over for them.</summary>
    public void CompleteRun()
    {
        SetOff();
        match.BatsmanReachedCrease();
        if (!goesBack && !hasWicketFallen)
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

    public void FetchPlayers(XMLGamePlayers players) =>
        BattingTeam = playerTeam == Team.Batting ? players.GetMyCurrentTeam() : players.GetMyOpponentTeam();

    public void Ready()
    {
        if (goesBack && crossed % 2 == 1)
            Cross();
        crossed = 0;
        goesBack = false;
        hasWicketFallen = false;
        IsRunMade = false;
        IsHomeAtStriker = true;
        IsHomeAtBowler = true;
        CreaseDistance = 900;
        LastStrikeResult = default;
        TellEnds();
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
            var (gone, stays) = score.IsBatsmanOut(ends[0].Id) ? (ends[0], ends[1]) : (ends[1], ends[0]);
            gone.Profile = batsman;
            match.NewBatsmanSelected(batsman, stays.Profile, ControlType.Auto);
        };
        screen.Reset();
        screen.InitializeBatsmenSelectionScreen(score.GetTeam(BattingTeam.id), enableManualSelection, enableSelection);
        screen.Show(true);
    }

    public void UpdateBatsmenScore()
    {
        (ends[0].Profile, ends[1].Profile) = (score.Striker, score.NonStriker);
        crossed = 0;
        goesBack = false;
    }

    public void SetStrikerAndNonStriker() => TellEnds();

    public void OverComplete()
    {
        if (goesBack && crossed % 2 == 1)
            Cross();
        crossed = 0;
        goesBack = false;
        Cross();
        crossed = 0;
    }

    public void BallReachedBoundary(IBall ball) => goesBack = true;

    public void Wicket(int batsmanId) => hasWicketFallen = true;

    public bool BatsmanInsideCrease(StumpLocation end) => end == StumpLocation.Upper ? IsHomeAtStriker : IsHomeAtBowler;

    public float BatsmanCreaseDistance(StumpLocation end) => CreaseDistance;

    public IBatsman GetBatsman(StumpLocation end) => ends[(int)end];

    public Vector3 GetThrowTarget(IFielder fielder, bool enableOverthrow) => default;

    public IReadOnlyList<XMLGamePlayers.Player> GetBatsmenList() => BattingTeam.players;

    public int GetBattingOrder(int batsmanId) => BattingTeam.players.FindIndex(player => player.id == batsmanId) + 1;

    public float GetCurBatsmanConfidence() => 50;

    public void AssignFaceToOpeningBatsmen(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker) { }

    public void SetControlType(ControlType controlType) { }

    public void SetMode(BattingController.Mode mode) { }

    public void ConfigureAIPartner(int playerControlledBatsmanId) { }

    public void Enable(bool enable) { }

    public void StartInnings()
    {
        crossed = 0;
        goesBack = false;
    }

    public void StartBatting() { }

    public void SetBatsmanNotReady() { }

    public void PlayStrikerIdleAnim() { }

    public void SetBallComplete(int ballNumber, BallType ballType, int runs) { }

    public void RestoreBatsmen() { }

    public void VoidRuns() { }

    public void BowlerDecidedBallPitchAndDirection(
        IBall ball,
        Vector3 pitch,
        Vector3 target,
        BallLength ballLength,
        BowlingType bowlingType,
        bool freeHit
    ) { }

    public void Bowled() { }

    public void BallCaughtByFielder(IFielder fielder, IBall ball) { }

    public void BallReachedGaurd() { }

    public void BallThrownToStump() { }

    public void OverThrow() { }

    public void EnableRun(bool enable) { }

    protected override void OnCreate()
    {
        match = Host.Scenes.Find<MatchManager>()!;
        score = Host.Scenes.Find<ScoreController>()!;
    }

    void Cross()
    {
        (ends[0], ends[1]) = (ends[1], ends[0]);
        crossed++;
    }

    void TellEnds()
    {
        match.SetStriker(ends[0].Id);
        match.SetNonStriker(ends[1].Id);
    }

    sealed class Man : IBatsman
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

        public void SetBat(int id) => Gear = Gear with { BatId = id, Stickers = 0 };

        public void SetBatTexture(int id) => Gear = Gear with { Stickers = id };
    }
}

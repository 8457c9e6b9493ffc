/*
 * Adapts the match engine to a career, in which the player controls one batsman. SeatPlayers has
 * to come first: it finds the batsman's id, by which later calls look up his score, his dismissal
 * and his card. StartInnings, PlayOn and TakesOverAfterWicket decide when CareerSkips simulates
 * play instead. After the match, Record enters the result in the saved career through
 * CareerInnings and sends the saved state to the server. The setup is read from the preferences
 * once and kept, while the match type is read anew each time.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Career.Sync;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Online;

namespace Zorvanta.Game.Career.Matches;

/// <summary>A match in the life of the career batsman. It is played only while he is at the crease; the rest is simulated.</summary>
sealed class CareerMode : MatchMode
{
    // His player id if nobody in the squad bats at his position.
    const int CAREER_BATSMAN_ID = 6;

    /// <summary>
    /// Stands in until SeatPlayers has run; he is no captain and has no stage.
    /// </summary>
    CareerBatsman batsman = new(CAREER_BATSMAN_ID, IsCaptain: false, IsRetired: false, StageId: "");

    public override CareerBatsman CareerBatsman => batsman;
    public override bool PlayerCallsToss => batsman.IsCaptain;
    public override bool PlayerPicksBatsmen => false;
    public override bool HasTutorial => false;

    public override string UmpireDress =>
        Setup.PlayerTeamType switch
        {
            "STREET" => "street",
            "SCHOOL" => "school",
            "CLUB" => "club",
            "PLC" => "plc",
            "PPL" => "ppl",
            "BSL" => "bsl",
            "STATE" => "test",
            _ => "",
        };

    public override bool AllowsAutoScore => false;

    /// <summary>There is a recess after the match, but none between the innings.</summary>
    public override bool HasRecess => Engine.Progress.IsChase;

    public override bool HasAdvertsInRecess => false;
    public override bool IsFinal => MatchTypes.IsFinal(MatchType);
    public override string NextScene => SceneNames.LoadingTeams;

    string MatchType => Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, "");
    /// <summary>
    /// Read on first use and then kept, so preferences changed later in the match have no effect
    /// here.
    /// </summary>
    CareerSetup Career => field ??= CareerSetup.Read(Preferences);
    StageBoundaries Boundaries => field ??= new(Career, Require<MyCareerObjNotification>());
    CareerSkips Skips => field ??= new(Engine, this);
    IGameClientManager Server => Require<IGameClientManager>();

    public override void SeatPlayers() => SetMyCareerPlayerInSquad();

    public override void StartInnings(Team side, Innings innings)
    {
        Engine.View.EnableGameScene(true);
        if (side == Team.Batting)
            Skips.CareerSkipTillPlayerBatting(innings);
        else
            Skips.CareerSkipOpponentBatting(innings);
    }

    public override void PlayOn()
    {
        // While nothing ends the innings, the skips choose between the next ball and simulation.
        // Otherwise the usual end of an innings follows.
        if (WhyInningsEnds() == null)
            Skips.PlayOn();
        else
            base.PlayOn();
    }

    /// <summary>
    /// Balls from earlier matches and from this innings are added up, so the hint goes by his whole
    /// career.
    /// </summary>
    public override void BallReady() => Require<FirstBallsHint>().Ready(batsman.Figures.Balls + Scorer.GetBatsmanScore(batsman.Id).balls);

    public override void BoundaryHit(bool isSix)
    {
        // Boundaries hit by his partner or by the opponents don't count towards his objectives.
        if (Engine.Progress.PlayerBats && Scorer.StrikerId == batsman.Id)
            Boundaries.CheckMyCareerObjectiveNotification(Scorer.GetBatsmanScore(batsman.Id), isSix);
    }

    public override bool TakesOverAfterWicket()
    {
        // Only his own wicket is taken over here. After another one, false leaves the engine to go
        // on as usual.
        if (!Engine.Progress.PlayerBats || !Scorer.IsBatsmanOut(batsman.Id))
            return false;
        Skips.CareerSkipRemainingMatch(showCurtain: false);
        return true;
    }

    // The career's own record counts its cups.
    public override bool WinsTournament(FinishedMatch match) => false;

    public override Earnings EarningsOf(FinishedMatch match)
    {
        var innings = InningsIn(match);
        return Earnings.OfBatsman(innings.Card, match.Result == PlayerResult.Tied, innings.WinsAward, Setup.Difficulty);
    }

    public override void CheckExit(ResultExit exit, Action<bool> isOpen) => Server.IsInterentAvailable(isOpen);

    /// <summary>The next button leads back to the career. Then the match counts only there.</summary>
    public override bool CountsOnBeach(ResultExit exit) => exit != ResultExit.Next;

    public override void Record(FinishedMatch match, ResultExit exit)
    {
        // The record has to be saved first, because the next line loads it again to pack it for
        // the server.
        UpdateMyCareerResult(match);
        Server.UpdateMyCareerMatchResult(CareerPacking.Pack(GetMyCareerState()));
        if (exit == ResultExit.Next)
            Preferences.Switch(GameData.PREFS_MYCAREER_LEVELANIM, true);
    }

    protected override void Introduce()
    {
        // The usual introduction is passed on as the step after the ceremony, so it still runs on
        // a debut.
        if (Career.IsDebut)
            Engine.CutScenes.Ceremony.StartCapPresentationCeremony(Engine.Squads.GetMyCurrentTeam(), base.Introduce);
        else
            base.Introduce();
    }

    static MyCareerState GetMyCareerState() => new CareerStateSaver().Load() ?? new();

    void SetMyCareerPlayerInSquad()
    {
        Preferences.Switch(GameData.PREFS_MYC_CHARPOPUP_SHOWN, false);
        var record = GetMyCareerState();
        var stage = CareerStage.Of(record);
        // Seat gives null if it finds no player to replace, and then the fixed id is used.
        int? id = new CareerSquad(Engine.Squads, Career).Seat(stage.BattingSkill, GameData.MYCAREER_INIT_BATSMAN_BOWLING_SKILL);
        batsman = new(id ?? CAREER_BATSMAN_ID, Career.IsCaptain, Career.IsRetiring, stage.Id)
        {
            Figures = new(record.matches_played, record.runs_scored, record.balls_faced, record.batting_average, record.highestScoreDisp),
        };
    }

    // Enters the match in the record on this machine.
    void UpdateMyCareerResult(FinishedMatch match)
    {
        // The id of the last match entered makes this repeatable: if Record runs again for the
        // same match, the totals stay as they are.
        var record = GetMyCareerState();
        if (record.last_match_id == match.Id)
            return;
        InningsIn(match).EnterIn(record);
        record.last_match_id = match.Id;
        new CareerStateSaver().Save(record);
    }

    CareerInnings InningsIn(FinishedMatch match) =>
        new(Scorer.GetTeam(Setup.PlayerTeamId).batsmenScore[batsman.Id], match, Setup, batsman, MatchType);
}

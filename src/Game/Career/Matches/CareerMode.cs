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
    // The batsman whom the player gets if nobody bats at his position.
    const int CAREER_BATSMAN_ID = 6;

    CareerPlayer player = new(CAREER_BATSMAN_ID, IsCaptain: false, IsRetired: false, StageId: "");

    public override CareerPlayer CareerPlayer => player;
    public override bool PlayerCallsToss => player.IsCaptain;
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
    public override bool HasRecess => Engine.Progress.IsChase;
    public override bool HasAdvertsInRecess => false;
    public override bool IsFinal => MatchTypes.IsFinal(Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, ""));
    public override string NextScene => SceneNames.LoadingTeams;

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
        if (WhyInningsEnds() == null)
            Skips.PlayOn();
        else
            base.PlayOn();
    }

    public override void BallReady() => Require<FirstBallsHint>().Ready(player.Figures.Balls + Scorer.GetBatsmanScore(player.Id).balls);

    public override void BoundaryHit(bool isSix)
    {
        if (Engine.Progress.PlayerBats && Scorer.StrikerId == player.Id)
            CheckMyCareerObjectiveNotification(isSix);
    }

    public override bool TakesOverAfterWicket()
    {
        if (!Engine.Progress.PlayerBats || !Scorer.IsBatsmanOut(player.Id))
            return false;
        Skips.CareerSkipRemainingMatch(showCurtain: false);
        return true;
    }

    // The career's own record counts its cups.
    public override bool WinsTournament(FinishedMatch match) => false;

    public override Earnings EarningsOf(FinishedMatch match)
    {
        var innings = InningsIn(match);
        return Earnings.OfBatsman(innings.Card, match.Result == PlayerResult.Tied, innings.IsManOfTheMatch, Setup.Difficulty);
    }

    public override void CheckExit(ResultExit exit, Action<bool> isOpen) => Server.IsInterentAvailable(isOpen);

    public override bool CountsOnBeach(ResultExit exit) => exit != ResultExit.Next;

    public override void Record(FinishedMatch match, ResultExit exit)
    {
        UpdateMyCareerResult(match);
        Server.UpdateMyCareerMatchResult(CareerPacking.Pack(GetMyCareerState()));
        if (exit == ResultExit.Next)
            Preferences.Set(GameData.PREFS_MYCAREER_LEVELANIM, 1);
    }

    protected override void Introduce()
    {
        if (Preferences.Get(GameData.PREFS_MYC_IS_DEBUT_MATCH, 0) == 1)
            Engine.CutScenes.Ceremony.StartCapPresentationCeremony(Engine.Squads.GetMyCurrentTeam(), base.Introduce);
        else
            base.Introduce();
    }

    static MyCareerState GetMyCareerState() => new CareerStateSaver().Load() ?? new();

    void SetMyCareerPlayerInSquad()
    {
        Preferences.Set(GameData.PREFS_MYC_CHARPOPUP_SHOWN, 0);
        var career = GetMyCareerState();
        var stage = CareerStage.Of(career);
        var squad = new CareerSquad(Engine.Squads, Preferences);
        int id = squad.Seat(CareerSquad.BattingSkill(stage.Number), GameData.MYCAREER_INIT_BATSMAN_BOWLING_SKILL) ?? player.Id;
        player = new(id, squad.IsCaptain, Preferences.Get(GameData.S_MYCAREER_RETIRED, 0) == 1, stage.Id)
        {
            Figures = new(career.matches_played, career.runs_scored, career.balls_faced, career.batting_average, career.highestScoreDisp),
        };
    }

    void CheckMyCareerObjectiveNotification(bool isSix)
    {
        var card = Scorer.GetBatsmanScore(player.Id);
        var (kind, hit, goalKey, countKey) = isSix
            ? ("SIXERS", card.sixes, GameData.PREFS_MYCAREER_CUROBJ_SIXERS, GameData.PREFS_MYCAREER_CUR_SIXERS)
            : ("FOURS", card.fours, GameData.PREFS_MYCAREER_CUROBJ_FOURS, GameData.PREFS_MYCAREER_CUR_FOURS);
        int goal = Preferences.Get(goalKey, 0);
        int count = Preferences.Get(countKey, 0) + hit + 1;
        var color = count >= goal ? GameData.COLOR_GREEN : GameData.COLOR_RED;
        Require<MyCareerObjNotification>().ShowObjectiveNotification($"{kind} {count}/{goal}", color);
    }

    void UpdateMyCareerResult(FinishedMatch match)
    {
        var career = GetMyCareerState();
        if (career.last_match_id == match.Id)
            return;
        InningsIn(match).EnterIn(career);
        career.last_match_id = match.Id;
        new CareerStateSaver().Save(career);
    }

    CareerInnings InningsIn(FinishedMatch match) =>
        new(
            Scorer.GetTeam(Setup.PlayerTeamId).batsmenScore[player.Id],
            match.Totals.HighestScorerId == player.Id,
            match.Result,
            Setup.PlayerTeamId,
            Setup.PlayerTeamType,
            Setup.OpponentTeamId,
            Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, ""),
            Setup.TotalOvers,
            player.IsCaptain,
            player.IsRetired
        );
}

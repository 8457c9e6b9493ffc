/*
 * Runs a match from the position that a challenge record describes, and judges whether its task is
 * done. StartMatch fetches the record, takes up a saved card or fills in a new one, and tells the
 * story; confirming that screen calls PlayOn. During play, BallEnded and OnFrame keep the task
 * text up to date, and WhyInningsEnds decides between success and failure. EndInnings then settles
 * the result and opens the end screen. Progress isn't counted here: it is the scorer's figures
 * less those in the record, so it also holds for a resumed match.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A match that starts in the middle. Winning it unlocks the next of its list.</summary>
abstract class ChallengeMode : MatchMode
{
    // The last ball after which the task was shown.
    BallInPlay? shownAfter;

    public override bool AllowsAutoScore => false;

    /// <summary>
    /// An empty record until StartChallenge sets it; IsChallengeCompleted must cope with that.
    /// </summary>
    protected ChallengeParcer.Challenge Challenge { get; private set; } = new();
    protected EndChallengeScreen EndScreen => Require<EndChallengeScreen>();
    protected int CurrentChallengeId => Preferences.Get(GameData.PREFS_CUR_CHALLENGE_ID, 1);

    ShownScore ShownScore => field ??= Require<ShownScore>();

    bool IsChase => Challenge.innings == 2;

    /// <summary>
    /// The scorer's count includes the balls faced before the challenge began. With 90 faced and 24
    /// allowed, 100 complete leaves 90 + 24 - 100 = 14.
    /// </summary>
    int BallsLeft => Challenge.player_team_balls_faced + Challenge.challenge_remaining_balls - Scorer.BallsComplete;

    /// <summary>
    /// Falls below zero when the last hit brings more than was needed: 31 made of 30 leaves -1.
    /// </summary>
    int RunsLeft => Challenge.challenge_remaining_runs - RunsMade;

    // The two batsmen whom the challenge names count, whichever of them is on strike.
    int RunsMade =>
        Challenge.challenge_mode switch
        {
            ChallengeParcer.MODE_STRIKER_ONLY => StrikerRuns,
            ChallengeParcer.MODE_PARTNERSHIP => StrikerRuns + PartnerRuns,
            ChallengeParcer.MODE_TEAM => Scorer.RunsTaken - Challenge.player_team_runs_taken,
            _ => 0,
        };

    /// <summary>
    /// Only runs made since the start count. A striker who began on 40 and now has 55 has made 15.
    /// </summary>
    int StrikerRuns => Scorer.GetBatsmanScore(Challenge.player_team_striker_id).runs - Challenge.player_team_striker_runs;
    int PartnerRuns => Scorer.GetBatsmanScore(Challenge.player_team_non_striker_id).runs - Challenge.player_team_non_striker_runs;

    public override void StartMatch()
    {
        if (Require<ChallengeLoader>().GetCurrentChallenge() is { } chosen)
            StartChallenge(chosen);
        else
            Engine.Start.CallOff("This challenge can't be found. Please choose it again.");
    }

    public override void BallEnded() => Scorer.TemperoryChallenge(GetChallengeUpdateText());

    public override MatchResult? WhyInningsEnds()
    {
        // Success is tested first, because runs reached off the last ball also leave no balls,
        // which would otherwise count as failure.
        if (IsChallengeCompleted())
            return MatchResult.ChallengeCompleted;
        return IsChallengeFailed() ? MatchResult.ChallengeFailed : Engine.InningsEnd.WhyInningsWithoutTargetEnds();
    }

    public override void EndInnings(MatchResult why)
    {
        // The result is settled before anything is shown, so it doesn't wait for the cut scene or
        // for the end screen to be confirmed. The steps run in one transaction.
        Transaction.Run(() => Enter(isWon: why == MatchResult.ChallengeCompleted));
        if (why == MatchResult.ChallengeCompleted)
            EndChallenge("SUCCESS");
        else if (why == MatchResult.ChallengeFailed)
            EndChallenge("FAILED");
        else
            Engine.CutScenes.PlayersExit.StartPlayersExitScene(ExitType.BowlingTeamWon, "You Lose", () => EndChallenge("FAILED"));
    }

    /// <summary>Shows the task when the score strip has taken in a ball, and hides it as soon as it is done.</summary>
    protected override void OnFrame()
    {
        if (IsChallengeCompleted())
            Scorer.TemperoryChallenge("");
        else if (Engine.InPlay is { WasBowled: true, PendingWicket: null } ball && ball != shownAfter && !ShownScore.IsBallLive)
        {
            // Remembered so that the text is set once for a ball and not on every frame.
            shownAfter = ball;
            Scorer.TemperoryChallenge(GetChallengeUpdateText());
        }
    }

    /// <summary>
    /// Win or lose, the paid entry ends and the saved match is cleared, so the finished match isn't
    /// taken up again.
    /// </summary>
    void Enter(bool isWon)
    {
        PaidChallenge.End(Preferences);
        Engine.Saving.ClearMatchState();
        if (!isWon)
            return;
        // This must come before Credit, since it tells the panel the reward.
        UnlockNextChallenge();
        EndScreen.Credit();
    }

    /// <summary>Tells the result panel the reward, and opens the next challenge if this was the last one open.</summary>
    protected abstract void UnlockNextChallenge();

    void StartChallenge(ChallengeParcer.Challenge challenge)
    {
        Challenge = challenge;
        // The id joins the format and the challenge, so that a saved card is looked up for this
        // challenge and not for another one.
        Engine.Saving.MatchId = $"{Setup.Format}-{PaidChallenge.IdOf(challenge)}";
        if (!Engine.Resume.TakeUpCard(Engine.Saving.MatchId))
        {
            Engine.Saving.ClearMatchState();
            FillScorecard();
        }
        // Only the striker's challenge has him bat alone; a team challenge uses the partnership
        // mode as well.
        bool isAlone = challenge.challenge_mode == ChallengeParcer.MODE_STRIKER_ONLY;
        Engine.Participants.Batting.SetMode(isAlone ? BattingController.Mode.StrikerOnly : BattingController.Mode.Partnership);
        Engine.View.EnableGameScene(true);
        Engine.Participants.Curtain.Open();
        TellStory();
    }

    void TellStory()
    {
        var screen = Require<BeginChallengeScreen>();
        screen.SetText(
            Challenge.challenge_desc,
            GetChallengeUpdateText(),
            CurrentChallengeId,
            Challenge.player_team_type,
            Challenge.player_team_id,
            Challenge.opponent_team_type,
            Challenge.opponent_team_id
        );
        // The striker is read from the scorer and not from the record, because in a resumed match
        // the other batsman may be on strike.
        int onStrike = Scorer.StrikerId;
        screen.SetSituation(Situation(), Scorer.GetScore().GetBattingTeamPlayer(onStrike), Scorer.GetBatsmanScore(onStrike).runs);
        screen.RegisterCallback(PlayOn);
        screen.Show(true);
    }

    /// <summary>
    /// Builds the card in the order of play. In a chase, the opponent's innings is filled first
    /// with the player's side bowling, and the player's own follows as the second innings.
    /// </summary>
    void FillScorecard()
    {
        var match = new GivenInnings(Challenge.total_overs, Challenge.max_bowler_overs, Challenge.potential_run_rate);
        if (IsChase)
        {
            Engine.InningsStart.PlayerChooseTeam(Team.Bowling, Innings.First, hotUpdate: true);
            Engine.Participants.Simulator.FillGivenTargetScore(OpponentInnings(match));
        }
        var side = Challenge.player_team_id == Challenge.batting_team_id ? Team.Batting : Team.Bowling;
        Engine.InningsStart.PlayerChooseTeam(side, IsChase ? Innings.Second : Innings.First, hotUpdate: true);
        Engine.Participants.Simulator.FillGivenTeamScore(PlayerInnings(match));
        Engine.SkippedOvers.TakeSimulatedScore();
    }

    GivenInnings OpponentInnings(GivenInnings match) =>
        match with
        {
            Runs = Challenge.opponent_team_runs_taken,
            Balls = Challenge.opponent_team_balls_faced,
            Wickets = Challenge.opponent_team_wickets_lost,
        };

    /// <summary>
    /// The target is one more than the opponent's runs, so 250 gives 251. When the side isn't
    /// chasing, it is 0.
    /// </summary>
    GivenInnings PlayerInnings(GivenInnings match) =>
        match with
        {
            Runs = Challenge.player_team_runs_taken,
            Balls = Challenge.player_team_balls_faced,
            Wickets = Challenge.player_team_wickets_lost,
            TargetRuns = IsChase ? Challenge.opponent_team_runs_taken + 1 : 0,
            BowlerId = Challenge.opponent_team_bowler_id,
            Striker = (Challenge.player_team_striker_id, Challenge.player_team_striker_runs),
            NonStriker = (Challenge.player_team_non_striker_id, Challenge.player_team_non_striker_runs),
        };

    /// <summary>
    /// A record without a mode never counts as completed. Otherwise an empty one, with no runs
    /// wanted and none made, would pass as a win.
    /// </summary>
    bool IsChallengeCompleted() => Challenge.challenge_mode.Length > 0 && RunsLeft <= 0;

    /// <summary>
    /// Relies on the caller having ruled out success. A partnership fails as soon as either man is
    /// out, while a team challenge fails here only when the balls run out; other endings come from
    /// the engine's innings check.
    /// </summary>
    bool IsChallengeFailed()
    {
        if (BallsLeft <= 0)
            return true;
        bool strikerIsOut = Scorer.IsBatsmanOut(Challenge.player_team_striker_id);
        bool partnerIsOut = Scorer.IsBatsmanOut(Challenge.player_team_non_striker_id);
        return Challenge.challenge_mode switch
        {
            ChallengeParcer.MODE_STRIKER_ONLY => strikerIsOut,
            ChallengeParcer.MODE_PARTNERSHIP => strikerIsOut || partnerIsOut,
            _ => false,
        };
    }

    /// <summary>
    /// Serves both the opening story and the score strip. An unknown mode gives an empty text.
    /// </summary>
    string GetChallengeUpdateText()
    {
        var card = Scorer.GetScore();
        string striker = card.GetBattingTeamPlayer(Challenge.player_team_striker_id).name;
        string partner = card.GetBattingTeamPlayer(Challenge.player_team_non_striker_id).name;
        string? who = Challenge.challenge_mode switch
        {
            ChallengeParcer.MODE_STRIKER_ONLY => striker,
            ChallengeParcer.MODE_PARTNERSHIP => $"{striker} AND {partner}",
            ChallengeParcer.MODE_TEAM => card.GetBattingTeam().country,
            _ => null,
        };
        return who == null ? "" : $"{who} NEEDS {RunsLeft} RUNS IN {BallsLeft} BALLS TO COMPLETE THE CHALLENGE";
    }

    string Situation()
    {
        // Whole overs and the balls over: at six balls to an over, 100 balls read 16.4.
        string overs = $"{Scorer.BallsComplete / Score.BALLS_PER_OVER}.{Scorer.BallsComplete % Score.BALLS_PER_OVER}";
        string score = $"{Scorer.RunsTaken}-{Scorer.Wickets} AFTER {overs} OVERS";
        return IsChase ? $"{score}, CHASING {Scorer.TargetRuns}" : score;
    }

    string Verdict()
    {
        string runs = RunsLeft == 1 ? "1 RUN" : $"{RunsLeft} RUNS";
        // Balls left decide the wording. With 5 runs wanting and no balls left it reads "5 RUNS
        // SHORT"; with balls left, an unfinished challenge counts as out.
        return (IsChallengeCompleted(), BallsLeft) switch
        {
            (true, <= 0) => "OFF THE VERY LAST BALL",
            (true, 1) => "WITH ONE BALL TO SPARE",
            (true, _) => $"WITH {BallsLeft} BALLS TO SPARE",
            (false, <= 0) => $"{runs} SHORT",
            _ => $"OUT, WITH {runs} STILL TO GET",
        };
    }

    void EndChallenge(string message)
    {
        var side = Scorer.GetScore().GetBattingTeam();
        int wanted = Challenge.challenge_remaining_runs;
        var line = new TeamLine(side.name, side.flag, $"{Scorer.RunsTaken}-{Scorer.Wickets}");
        // Wanted less left gives the runs made: of 30 wanted with 4 left, 26.
        EndScreen.SetOutcome(new(Challenge.challenge_msg, Verdict(), line, wanted - RunsLeft, wanted));
        EndScreen.SetMessage(message);
        EndScreen.RegisterCallback(() => Host.Scenes.Load(NextScene));
        EndScreen.Show(true);
    }
}

/*
 * Decides which parts of a career match are simulated, and runs them as sequences of steps. The
 * public methods choose a sequence and hand it to Engine.Flow, which runs the steps; one that
 * takes a callback is over when it calls it. A skip announces itself behind the curtain, lets the
 * simulator fill in the balls, takes over the score and then begins the next ball. PlayOn makes
 * the same choice again in the course of an innings.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Simulates the parts of a career match in which the career batsman isn't at the crease.</summary>
sealed class CareerSkips(MatchEngine engine, CareerMode career) : EnginePart(engine)
{
    // Seconds for which a notice says that play skips ahead: to his innings, and to the end of an innings.
    const float BeforeHisTurnSeconds = 5;
    const float BeforeTheEndSeconds = 3;

    int BatsmanId => career.CareerBatsman.Id;

    /// <summary>His side bats, and play begins when he comes in.</summary>
    public void CareerSkipTillPlayerBatting(Innings innings)
    {
        Engine.InningsStart.PlayerChooseTeam(Team.Batting, innings, hotUpdate: true);
        // Places 1 and 2 open the innings, so nothing has to be skipped for them.
        bool opens = Batting.GetBattingOrder(BatsmanId) < 3;
        if (opens)
        {
            Curtain.Open();
            Engine.Flow.BeginInnings();
        }
        else
            Engine.Flow.Take(WaitForHisInnings());
    }

    /// <summary>The opponents bat, and all of their innings is simulated.</summary>
    public void CareerSkipOpponentBatting(Innings innings)
    {
        Engine.InningsStart.PlayerChooseTeam(Team.Bowling, innings, hotUpdate: true);
        Engine.Flow.Take(WatchOpponents());
    }

    /// <summary>The rest of the innings is simulated, behind a closed curtain if asked for.</summary>
    public void CareerSkipRemainingMatch(bool showCurtain)
    {
        if (showCurtain)
            Curtain.IsCurtainDontOverrideEnabled = true;
        Engine.Flow.Take(SkipToTheEnd(showScoreBoard: false));
    }

    public void PlayOn()
    {
        // He has no more part in this innings, either because the opponents bat or because he is
        // out, so the rest is simulated.
        if (!Progress.PlayerBats || Scorer.IsBatsmanOut(BatsmanId))
        {
            CareerSkipRemainingMatch(showCurtain: true);
            return;
        }
        HandPartnerToComputer();
        // Real balls are bowled while he is at either end, even when his partner is on strike.
        if (BatsmanId == Scorer.StrikerId || BatsmanId == Scorer.NonStrikerId)
            Engine.Flow.BeginNextBall(hotUpdate: true);
        else
            Engine.Flow.Take(SkipToHisInnings());
    }

    /// <summary>
    /// As an iterator this runs only as its steps are asked for, so the simulation waits until the
    /// notice has had its time.
    /// </summary>
    IEnumerable<Step> WaitForHisInnings()
    {
        foreach (var step in WalkOut())
            yield return step;
        yield return then => Announce(BeforeHisTurnSeconds, then);
        foreach (var step in SkipToHisInnings())
            yield return step;
    }

    IEnumerable<Step> SkipToHisInnings()
    {
        // The order matters: the simulator fills in balls until he comes in, the score is taken
        // over, and only then do striker and non-striker show who is at the crease.
        Participants.Simulator.FillUntil(BatsmanId);
        TakeSimulatedScore();
        HandPartnerToComputer();
        // If he isn't the striker he is expected at the other end; the next line checks that.
        var batsman = Scorer.StrikerId == BatsmanId ? Scorer.Striker : Scorer.NonStriker;
        bool isHisTurn = batsman.id == BatsmanId; // If not, the overs have run out first.
        if (isHisTurn && !Engine.IsOverComplete)
            yield return ShowScoreBoard;
        if (isHisTurn)
            yield return then => CutScenes.BatsmanEnter.StartBatsmenEnterScene(Batting.BattingTeam.flag, batsman, then);
        // This is reached even if he never came in, so that the engine can go on from the end of
        // the overs.
        Engine.Flow.BeginNextBall();
    }

    IEnumerable<Step> WatchOpponents()
    {
        foreach (var step in WalkOut())
            yield return step;
        // The score board is shown only if the opponents were chasing.
        foreach (var step in SkipToTheEnd(showScoreBoard: Progress.IsChase))
            yield return step;
    }

    IEnumerable<Step> SkipToTheEnd(bool showScoreBoard)
    {
        yield return then => Announce(BeforeTheEndSeconds, then);
        Participants.Simulator.Fill(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);
        TakeSimulatedScore();
        if (showScoreBoard)
            yield return ShowScoreBoard;
        Engine.Flow.BeginNextBall();
    }

    /// <summary>
    /// Not an iterator itself: the faces are set and the curtain opens as soon as it is called,
    /// before the first step of the walk is taken.
    /// </summary>
    IEnumerable<Step> WalkOut()
    {
        var order = Batting.GetBatsmenList();
        Batting.AssignFaceToOpeningBatsmen(order[0], order[1]);
        Curtain.Open();
        return Engine.Flow.WalkOut(order[0], order[1]);
    }

    void Announce(float seconds, Action then)
    {
        Curtain.Close();
        var notice = BlinkNotification.Show(
            Host,
            Progress.PlayerBats ? "YOUR TEAM-MATES ARE BATTING" : "THE OPPONENTS ARE BATTING",
            HowTheMatchStands()
        );
        // The step ends only when the time is up: the notice is closed first, then the callback
        // lets the sequence go on to the simulation.
        Engine.After(seconds, () =>
        {
            notice.Close();
            then();
        });
    }

    string HowTheMatchStands()
    {
        string target = Progress.IsChase ? $"TARGET {Scorer.TargetRuns}" : "";
        string score =
            $"{Batting.BattingTeam.name.ToUpperInvariant()} {Scorer.RunsTaken}-{Scorer.Wickets}, {Scorer.OversVsTotalOvers} OVERS";
        // Before the first ball there is no score to show, so only the target is left, or an empty
        // text in the first innings.
        return Scorer.BallsComplete == 0 ? target : $"{score}   {target}";
    }

    void ShowScoreBoard(Action then) => Screens.ShowScoreBoard(Batting.BattingTeam.id, then);

    void TakeSimulatedScore()
    {
        Engine.SkippedOvers.TakeSimulatedScore();
        // Announce has shut the curtain, and it opens only now that the new score is in place.
        // PlayOn gets here without a notice, so the curtain may be open already.
        if (Curtain.IsClosed)
            Curtain.Open();
    }

    // The player controls only his own batsman.
    void HandPartnerToComputer()
    {
        Batting.SetMode(BattingController.Mode.AIPartner);
        Batting.ConfigureAIPartner(BatsmanId);
    }
}

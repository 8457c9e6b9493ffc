using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.Engine;
using static Zorvanta.Game.Match.MatchManager;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Simulates the parts of a career match in which the career batsman isn't at the crease.</summary>
sealed class CareerSkips(MatchEngine engine, CareerMode career) : EnginePart(engine)
{
    // Seconds for which a notice tells that play skips ahead: to his innings, and to the end of one.
    const float WaitForHisTurn = 5;
    const float WaitForTheEnd = 3;

    int BatsmanId => career.CareerPlayer.Id;

    /// <summary>His side bats: play begins when he comes in.</summary>
    public void CareerSkipTillPlayerBatting(Innings innings)
    {
        Engine.InningsStart.PlayerChooseTeam(Team.Batting, innings, hotUpdate: true);
        bool opens = Batting.GetBattingOrder(BatsmanId) < 3;
        if (opens)
        {
            Curtain.Open();
            Engine.Selections.SelectBatsmen();
        }
        else
            WalkOut(() => SkipAfter(WaitForHisTurn, SkipToHisInnings));
    }

    /// <summary>The opponents bat: all of their innings is simulated.</summary>
    public void CareerSkipOpponentBatting(Innings innings)
    {
        Engine.InningsStart.PlayerChooseTeam(Team.Bowling, innings, hotUpdate: true);
        WalkOut(() => SkipAfter(WaitForTheEnd, () => SkipToTheEnd(showScoreBoard: Progress.IsChase)));
    }

    /// <summary>The rest of the innings is simulated, behind a curtain that stays shut if asked for.</summary>
    public void CareerSkipRemainingMatch(bool showCurtain)
    {
        if (showCurtain)
            Curtain.IsCurtainDontOverrideEnabled = true;
        SkipAfter(WaitForTheEnd, () => SkipToTheEnd(showScoreBoard: false));
    }

    /// <summary>Goes on from a saved score.</summary>
    public void PlayOn()
    {
        if (!Progress.PlayerBats || Scorer.IsBatsmanOut(BatsmanId))
        {
            CareerSkipRemainingMatch(showCurtain: true);
            return;
        }
        HandPartnerToComputer();
        if (BatsmanId == Scorer.StrikerId || BatsmanId == Scorer.NonStrikerId)
            Engine.BallEnd.BeginNextBall(hotUpdate: true);
        else
            SkipToHisInnings();
    }

    void SkipToHisInnings()
    {
        Scorer.GenerateAutoScoreUntil(BatsmanId);
        TakeSimulatedScore();
        HandPartnerToComputer();
        var batsman = Scorer.StrikerId == BatsmanId ? Scorer.Striker : Scorer.NonStriker;
        if (batsman.id != BatsmanId)
            NextBall(); // The overs ran out before his turn.
        else if (Engine.IsOver)
            Enter();
        else
            Engine.Summaries.ShowScoreBoard(Batting.BattingTeam.id, Enter);

        void Enter() => CutScenes.BatsmanEnter.StartBatsmenEnterScene(Batting.BattingTeam.flag, batsman, NextBall);
    }

    void SkipToTheEnd(bool showScoreBoard)
    {
        Scorer.GenerateAutoScoreForWickets(AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY);
        TakeSimulatedScore();
        if (showScoreBoard)
            Engine.Summaries.ShowScoreBoard(Batting.BattingTeam.id, NextBall);
        else
            NextBall();
    }

    void TakeSimulatedScore()
    {
        Engine.SkippedOvers.TakeSimulatedScore();
        if (Curtain.IsClosed)
            Curtain.Open();
    }

    void NextBall() => Engine.BallEnd.BeginNextBall();

    // The player only plays his own batsman.
    void HandPartnerToComputer()
    {
        Batting.SetMode(BattingController.Mode.AIPartner);
        Batting.ConfigureAIPartner(BatsmanId);
    }

    void WalkOut(Action then)
    {
        var order = Batting.GetBatsmenList();
        Batting.AssignFaceToOpeningBatsmen(order[0], order[1]);
        Curtain.Open();
        Engine.Selections.WalkOut(order[0], order[1], then);
    }

    void SkipAfter(float seconds, Action skip)
    {
        Curtain.Close();
        var notice = BlinkNotification.Show(Host, Progress.PlayerBats ? "YOUR TEAM-MATES ARE BATTING" : "THE OPPONENTS ARE BATTING");
        Engine.After(seconds, () =>
        {
            notice.Close();
            skip();
        });
    }
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.AutoPlay;

namespace Zorvanta.Game.Match;

// A career match is played only while the career batsman is at the crease; the rest is simulated.
public sealed partial class MatchManager
{
    const int CompleteInnings = AutoScoreHelper.COMPLETE_INNINGS_AUTOPLAY;

    // Seconds for which a notice tells that play skips ahead.
    const float NoticeTime = 5;

    bool isMyCareerOppoBatting;

    /// <summary>A notice tells that play skips ahead.</summary>
    public bool IsSkipNoticeShown { get; private set; }

    /// <summary>The opponents bat in the second innings.</summary>
    public bool IsMYCOpponentBatting() => isMyCareerOppoBatting;

    /// <summary>The career batsman's side bats: play begins when he comes in.</summary>
    public void CareerSkipTillPlayerBatting(Innings innings)
    {
        PlayerChooseTeam(Team.Batting, innings, hotUpdate: true);
        if (batting.GetBattingOrder(CAREER_BATSMAN_ID) < 3)
        {
            curtain.Open();
            batting.SelectBatsman(enableSelection: true, enableManualSelection: false);
            return;
        }
        WalkOut(() => SkipAfter(NoticeTime, SkipUntilCareerBatsman));
    }

    /// <summary>The opponents bat: all of their innings is simulated.</summary>
    public void CareerSkipOpponentBatting(float waitTime, Innings innings, bool showScoreBoard)
    {
        isMyCareerOppoBatting |= innings == Innings.Second;
        PlayerChooseTeam(Team.Bowling, innings, hotUpdate: true);
        WalkOut(() => SkipAfter(waitTime, () => scoreController.GenerateAutoScoreForWickets(CompleteInnings, () =>
                {
                    TakeSimulatedScore();
                    OpenCurtain();
                    if (showScoreBoard)
                        ShowScoreBoard(batting.BattingTeam.id, () => BeginNextBall());
                    else
                        BeginNextBall();
                })));
    }

    /// <summary>The career batsman is out: the rest of the innings is simulated, behind a shut curtain if asked for.</summary>
    public void CareerSkipRemainingMatch(float waitTime, bool showCurtain)
    {
        if (showCurtain)
            curtain.IsCurtainDontOverrideEnabled = true;
        SkipAfter(waitTime, () =>
        {
            if (!showCurtain)
                OpenCurtain();
            scoreController.GenerateAutoScoreForWickets(CompleteInnings, () =>
            {
                TakeSimulatedScore();
                curtain.Open();
                BeginNextBall();
            });
        });
    }

    void PlayOnWithCareer()
    {
        if (IsPlayerTeamBowling())
        {
            CareerSkipOpponentBatting(3, innings, showScoreBoard: false);
            return;
        }
        HandPartnerToComputer();
        bool isIn = CAREER_BATSMAN_ID == scoreController.StrikerId || CAREER_BATSMAN_ID == scoreController.NonStrikerId;
        if (scoreController.IsBatsmanOut(CAREER_BATSMAN_ID))
            CareerSkipRemainingMatch(3, showCurtain: true);
        else if (isIn)
            BeginNextBall(hotUpdate: true);
        else
            SkipUntilCareerBatsman();
    }

    void SkipUntilCareerBatsman() => scoreController.GenerateAutoScoreForWickets(CompleteInnings, CAREER_BATSMAN_ID, () =>
        {
            TakeSimulatedScore();
            OpenCurtain();
            HandPartnerToComputer();
            var newBatsman = scoreController.StrikerId == CAREER_BATSMAN_ID ? scoreController.Striker : scoreController.NonStriker;
            void Enter() => batsmanEnter.StartBatsmenEnterScene(batting.BattingTeam.flag, newBatsman, () => BeginNextBall());
            if (IsOver)
                Enter();
            else
                ShowScoreBoard(batting.BattingTeam.id, Enter);
        });

    // The player only plays his own batsman.
    void HandPartnerToComputer()
    {
        batting.SetMode(BattingController.Mode.AIPartner);
        batting.ConfigureAIPartner(CAREER_BATSMAN_ID);
    }

    // The fielders and the openers walk out before play skips ahead.
    void WalkOut(Action then)
    {
        var openers = batting.GetBatsmenList();
        batting.AssignFaceToOpeningBatsmen(openers[0], openers[1]);
        fielding.AssignFaceToPlayers(gamePlayers, playerTeam);
        curtain.Open();
        playersEntry.StartFieldersEntryScene(() =>
            playersEntry.StartBatsmenEntryScene(openers[0], openers[1], batting.BattingTeam.flag, then)
        );
    }

    void SkipAfter(float waitTime, Action skip)
    {
        curtain.Close();
        IsSkipNoticeShown = true;
        After(waitTime, () =>
        {
            IsSkipNoticeShown = false;
            skip();
        });
    }

    // The simulated score goes on the field and on the strips.
    void TakeSimulatedScore()
    {
        RefreshCards();
        (ballType, FreeHit) = (BallType.None, false);
        states.Clear();
        CurrentState = State.Ready;
    }

    void OpenCurtain()
    {
        if (curtain.IsClosed)
            curtain.Open();
    }
}

using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>
/// The score that the strip and the big screens show. The scorecard counts a ball at its release and a run as it is run, and takes
/// both back if need be; a wicket reaches it only when the batsman walks off. What is shown waits until the ball is decided or back instead.
/// </summary>
sealed class ShownScore : Component
{
    BallInPlay? wicketShown;

    public ScoreSnapshot Now { get; private set; }

    /// <summary>The ball in play is a free hit. The no-ball that earns one is not.</summary>
    public bool IsFreeHit { get; private set; }

    /// <summary>The ball's outcome is open.</summary>
    public bool IsBallLive => Engine.DeadBalls.IsBallOpen;

    /// <summary>What the batsmen have run off the live ball so far.</summary>
    public int RunsRun => Engine.InPlay.RunsRun - Engine.InPlay.RunsSinceWicketBroke;

    MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    ScorePanel Panel => field ??= Require<ScorePanel>();

    protected override void OnStart()
    {
        Now = Read();
    }

    protected override void OnLateStep()
    {
        var inPlay = Engine.InPlay;
        if (!inPlay.WasBowled)
            IsFreeHit = Engine.Progress.FreeHit;
        if (IsBallLive)
            return;
        if (inPlay.PendingWicket == null)
            Now = Read();
        else if (wicketShown != inPlay)
        {
            wicketShown = inPlay;
            Now = ReadWithWicket(Engine.Dismissals.SeenCard);
        }
    }

    ScoreSnapshot Read()
    {
        var scorer = Engine.Scorer;
        var bowler = scorer.BowlerId > 0 ? scorer.GetBowlerInfo(scorer.BowlerId) : null;
        return new(
            Panel.RunsWickets,
            Panel.Played,
            Panel.Length,
            ScoreSnapshot.Batsman.Of(Panel.Batsman1),
            ScoreSnapshot.Batsman.Of(Panel.Batsman2),
            bowler == null ? default : FiguresOf(bowler),
            IsChaseOpen(scorer.RunsNeeded, scorer.Wickets) ? Panel.RunsNeeded : "",
            Panel.CurrentRunRate,
            Panel.TargetRunRate
        );
    }

    // His card gets the over when its last ball has ended.
    ScoreSnapshot.Figures FiguresOf(Score.BowlersInfo bowler)
    {
        bool isOverUp = Engine.IsOver && Engine.InPlay is { WasBowled: true, HasEnded: false };
        return new(bowler.wickets, bowler.runs, isOverUp ? bowler.overs + 1 : bowler.overs, bowler.balls);
    }

    /// <summary>The score as it will be when the batsman has walked off. The pair stays on the strip until then.</summary>
    ScoreSnapshot ReadWithWicket(Score card)
    {
        var live = Read();
        string strikerRuns = $"{card.GetRuns(card.StrikerId)}";
        return live with
        {
            RunsWickets = $"{card.RunsTaken}-{card.Wickets}",
            First = Settled(live.First),
            Second = Settled(live.Second),
            Bowler = FiguresOf(card.GetBowlerInfo(card.BowlerId)),
            Needed = IsChaseOpen(card.RunsNeeded, card.Wickets) ? ScorePanel.RunsNeededText(card.RunsNeeded, card.BallsRemaining) : "",
            CurrentRunRate = "",
            TargetRunRate = "",
            ThisBall = card.ThisOver is [.., var ball] ? ball : null,
        };

        ScoreSnapshot.Batsman Settled(ScoreSnapshot.Batsman batsman) => batsman.IsOnStrike ? batsman with { Runs = strikerRuns } : batsman;
    }

    bool IsChaseOpen(int runsNeeded, int wickets) =>
        Panel.IsSecondInnings && runsNeeded > 0 && Engine.Scorer.BallsRemaining > 0 && wickets < Engine.Scorer.TotalWickets;
}

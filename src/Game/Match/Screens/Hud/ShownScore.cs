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

    /// <summary>Overs of an innings.</summary>
    public int Length => Engine.Setup.TotalOvers;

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
        Now = ReadLive();
    }

    protected override void OnLateStep()
    {
        var inPlay = Engine.InPlay;
        if (!inPlay.WasBowled)
            IsFreeHit = Engine.Progress.FreeHit;
        if (IsBallLive)
            return;
        if (inPlay.PendingWicket == null)
            Now = ReadLive();
        else if (wicketShown != inPlay)
        {
            wicketShown = inPlay;
            Now = ReadWithWicket(Engine.Dismissals.SeenCard);
        }
    }

    ScoreSnapshot ReadLive() =>
        Read(Engine.Scorer.GetScore(), Panel.RunsNeeded) with
        {
            CurrentRunRate = Panel.CurrentRunRate,
            TargetRunRate = Panel.TargetRunRate,
        };

    /// <summary>The score as it will be when the batsman has walked off. The pair stays on the strip until then.</summary>
    ScoreSnapshot ReadWithWicket(Score card) =>
        Read(card, ScorePanel.RunsNeededText(card.RunsNeeded, card.BallsRemaining)) with
        {
            ThisBall = card.ThisOver is [.., var ball] ? ball : null,
        };

    ScoreSnapshot Read(Score card, string needed) =>
        new(
            card.RunsTaken,
            card.Wickets,
            card.Overs,
            card.Balls,
            BatsmanOf(card, Panel.Batsman1),
            BatsmanOf(card, Panel.Batsman2),
            card.BowlerId > 0 ? FiguresOf(card.GetBowlerInfo(card.BowlerId)) : default,
            IsChaseOpen(card) ? needed : "",
            CurrentRunRate: "",
            TargetRunRate: ""
        );

    static ScoreSnapshot.Batsman BatsmanOf(Score score, ScorePanel.Row row) =>
        score.GetBatsmenScore().TryGetValue(row.Id, out var card)
            ? new(row.Name, card.runs, card.balls, row.IsOnStrike)
            : new(row.Name, 0, 0, false);

    // His card gets the over when its last ball has ended.
    ScoreSnapshot.Figures FiguresOf(Score.BowlersInfo bowler)
    {
        bool isOverUp = Engine.IsOver && Engine.InPlay is { WasBowled: true, HasEnded: false };
        return new(bowler.wickets, bowler.runs, isOverUp ? bowler.overs + 1 : bowler.overs, bowler.balls);
    }

    bool IsChaseOpen(Score card) =>
        Panel.IsSecondInnings && card is { RunsNeeded: > 0, BallsRemaining: > 0 } && card.Wickets < card.TotalWickets;
}

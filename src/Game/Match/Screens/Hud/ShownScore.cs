using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens.Hud;

/// <summary>
/// The score that the strip and the big screens show. It changes when the outcome of a ball is known. The scorecard counts runs earlier,
/// and a wicket later.
/// </summary>
sealed class ShownScore : Component
{
    BallInPlay? wicketShown;

    public ScoreSnapshot Now { get; private set; }

    public int OversOfInnings => Engine.Setup.TotalOvers;

    /// <summary>Whether the ball in play is a free hit. The no-ball before it isn't.</summary>
    public bool IsFreeHit { get; private set; }

    public bool IsBallLive => Engine.DeadBalls.IsBallOpen;

    /// <summary>The runs that the batsmen have run so far off the ball in play.</summary>
    public int RunsRun => Engine.InPlay.RunsSinceOverThrow - Engine.InPlay.RunsSinceWicketBroke;

    MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    ScorePanel Panel => field ??= Require<ScorePanel>();

    protected override void OnStart() => Now = Read(Engine.Scorer.GetScore());

    protected override void OnLateStep()
    {
        var inPlay = Engine.InPlay;
        if (!inPlay.WasBowled)
            IsFreeHit = Engine.Progress.FreeHit;
        if (IsBallLive)
            return;
        if (inPlay.PendingWicket == null)
            Now = Read(Engine.Scorer.GetScore());
        else if (wicketShown != inPlay)
        {
            wicketShown = inPlay;
            Now = ReadWithWicket(Engine.Dismissals.SeenCard);
        }
    }

    /// <summary>The score as it will be when the batsman has walked off. Until then he stays on the strip.</summary>
    ScoreSnapshot ReadWithWicket(Score card) => Read(card) with { ThisBall = card.ThisOver is [.., var ball] ? ball : null };

    ScoreSnapshot Read(Score card) =>
        new(
            card.RunsTaken,
            card.Wickets,
            card.Overs,
            card.Balls,
            BatsmanOf(card, Panel.Batsman1),
            BatsmanOf(card, Panel.Batsman2),
            card.BowlerId > 0 ? FiguresOf(card.GetBowlerInfo(card.BowlerId)) : default,
            IsChaseOpen(card)
                ? new(card.TargetInForce, card.RunsNeeded, card.BallsRemaining, card.CurrentRunRate, card.TargetRunRate)
                : null
        );

    static ScoreSnapshot.Batsman BatsmanOf(Score score, ScorePanel.Row row) =>
        score.GetBatsmenScore().TryGetValue(row.Id, out var card)
            ? new(row.Name, card.runs, card.balls, row.IsOnStrike)
            : new(row.Name, 0, 0, false);

    // The bowler's card gets the over a moment later, when its last ball has ended.
    ScoreSnapshot.Figures FiguresOf(Score.BowlersInfo bowler)
    {
        bool isOverUp = Engine.IsOverComplete && Engine.InPlay is { WasBowled: true, HasEnded: false };
        return new(bowler.wickets, bowler.runs, isOverUp ? bowler.overs + 1 : bowler.overs, bowler.balls);
    }

    bool IsChaseOpen(Score card) =>
        Panel.IsSecondInnings && card is { RunsNeeded: > 0, BallsRemaining: > 0 } && card.Wickets < card.TotalWickets;
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>
/// What is shown of a ball before the next one. Each part may be missing: the umpire's signals, a line of commentary, a replay, and a small
/// scene.
/// </summary>
sealed record OutcomeSequence(params Umpire.Signal[] Signals)
{
    /// <summary>Seconds until the umpire signals, or that pass without a signal.</summary>
    public float Delay { get; init; }

    /// <summary>The bowler hears that his appeal is turned down.</summary>
    public bool BowlerReacts { get; init; }

    public Comment? Says { get; init; }

    /// <summary>The commentator doesn't wait until he has finished the line before.</summary>
    public bool Interrupts { get; init; }

    public ReplayController.ReplayType? Replay { get; init; }

    /// <summary>The picture on the curtain before the replay.</summary>
    public Curtain.EventType Curtain { get; init; }

    public IntermediatCutScene.Scene? Scene { get; init; }

    /// <summary>The small scene comes before the replay.</summary>
    public bool SceneFirst { get; init; }

    /// <summary>It ends with a batsman who walks off.</summary>
    public bool IsOut { get; init; }

    /// <summary>The umpire raises his finger, and the dismissal is shown again.</summary>
    public static OutcomeSequence Wicket(ReplayController.ReplayType replay, params Umpire.Signal[] extra) =>
        new([Umpire.Signal.Out, .. extra])
        {
            Replay = replay,
            Curtain = Game.Screens.Curtain.EventType.Wicket,
            IsOut = true,
        };

    /// <summary>The umpire turns an appeal down.</summary>
    public static OutcomeSequence TurnedDown(params Umpire.Signal[] extra) =>
        new([Umpire.Signal.NotOut, .. extra])
        {
            Delay = 2,
            Says = Comment.NotOut,
            Interrupts = true,
        };
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>What is shown after a ball. Each part may be missing.</summary>
sealed record OutcomeSequence(params Umpire.Signal[] Signals)
{
    /// <summary>Seconds until the umpire signals, or until play goes on if he doesn't.</summary>
    public float Delay { get; init; }

    public bool BowlerReacts { get; init; }

    public Comment? Says { get; init; }

    /// <summary>Whether the commentator breaks off his last line for this one.</summary>
    public bool Interrupts { get; init; }

    public ReplayController.ReplayType? Replay { get; init; }

    public Curtain.EventType Curtain { get; init; }

    public IntermediatCutScene.Scene? Scene { get; init; }

    public bool SceneFirst { get; init; }

    /// <summary>Whether a batsman walks off at the end.</summary>
    public bool IsOut { get; init; }

    public static OutcomeSequence Wicket(ReplayController.ReplayType replay, params Umpire.Signal[] extra) =>
        new([Umpire.Signal.Out, .. extra])
        {
            Replay = replay,
            Curtain = Game.Screens.Curtain.EventType.Wicket,
            IsOut = true,
        };

    public static OutcomeSequence TurnedDown(params Umpire.Signal[] extra) =>
        new([Umpire.Signal.NotOut, .. extra])
        {
            Delay = 2,
            Says = Comment.NotOut,
            Interrupts = true,
        };
}

using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Platform;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Match.Headless;

/// <summary>
/// Plays a match that nobody watches. A ball in play gets the frames that it gets in a window; between the balls time passes in long
/// frames, and nobody waits for the eye.
/// </summary>
sealed class FastForward
{
    public const float ShortFrame = 1 / 60f;
    const float LongFrame = 1 / 20f;

    // Seconds into a run-up in which no batsman has anything to decide yet.
    const float FirstStrides = 1;

    readonly Host host;
    readonly MatchEngine engine;
    BallInPlay inPlay;
    double readySince;

    public FastForward(Host host, MatchEngine engine)
    {
        this.host = host;
        this.engine = engine;
        inPlay = engine.InPlay;
        host.Scenes.Require<DeliveryPlanner>().Habits = BowlingHabits.Match with { WaitAtMark = 0 };
        foreach (var component in host.Scenes.Objects.SelectMany(static thing => thing.Components))
            if (component is MatchCamera or CommentryManager or StadiumManager)
                component.IsSuspended = true;
    }

    /// <summary>Somebody plays: until a ball is decided, he gets every frame that he would see.</summary>
    public bool LeavesPlayer { get; init; }

    public void Frame()
    {
        if (inPlay != engine.InPlay)
        {
            inPlay = engine.InPlay;
            readySince = host.Time.Now;
        }
        bool isLive = inPlay is { WasBowled: true, IsDecided: false };
        bool isIdle = !isLive && !inPlay.HasEnded && (inPlay.IsDecided || (!LeavesPlayer && host.Time.Now < readySince + FirstStrides));
        host.Time.LongestStep = isLive ? GameClock.ShortStep : 2 * LongFrame;
        host.Frame(isIdle ? LongFrame : ShortFrame);
        engine.OutcomeShow.Hurry();
    }
}

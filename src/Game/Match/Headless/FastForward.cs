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
/// Plays a match that nobody watches. A ball in play gets the same frames as in a window, and the time between the balls gets longer ones.
/// </summary>
sealed class FastForward
{
    public const float ShortFrameSeconds = 1 / 60f;
    const float LongFrameSeconds = 1 / 20f;

    // At the start of a run-up the batsman has nothing to decide yet.
    const float FirstStridesSeconds = 1;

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

    /// <summary>Whether somebody plays who needs every frame until a ball is decided.</summary>
    public bool HasPlayer { get; init; }

    public void Frame()
    {
        if (inPlay != engine.InPlay)
        {
            inPlay = engine.InPlay;
            readySince = host.Time.Now;
        }
        bool isLive = inPlay is { WasBowled: true, IsDecided: false };
        bool isIdle = !isLive && !inPlay.HasEnded && (inPlay.IsDecided || (!HasPlayer && host.Time.Now < readySince + FirstStridesSeconds));
        host.Time.LongestStep = isLive ? GameClock.ShortStep : 2 * LongFrameSeconds;
        host.Frame(isIdle ? LongFrameSeconds : ShortFrameSeconds);
        engine.OutcomeShow.Hurry();
    }
}

using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform;
using ReplayType = Zorvanta.Game.Umpiring.Replays.ReplayController.ReplayType;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Watches a match that the computer plays for the replays and reviews that somebody wants to see.</summary>
public sealed class Highlights(Host host)
{
    readonly ReplayController replays = host.Scenes.Require<ReplayController>();
    readonly MatchManager match = host.Scenes.Require<MatchManager>();

    public bool Begins(Highlight highlight) => highlight == Showing();

    public bool GoesOn(Highlight highlight) => highlight == Showing();

    public void SkipReplay() => replays.StopPlayBack();

    Highlight? Showing() =>
        replays.Showing switch
        {
            ReplayType.Boundry => match.Engine.Ball.Has(MatchManager.State.Sixer) ? Highlight.Six : Highlight.Four,
            ReplayType.Caught => Highlight.Caught,
            ReplayType.Bowled => Highlight.Bowled,
            ReplayType.StumpHit => Highlight.RunOut,
            ReplayType.NoBall => Highlight.NoBall,
            ReplayType.LBW => Highlight.Pads,
            _ => null,
        };
}

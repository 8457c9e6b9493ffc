using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where no umpire does: every signal is over at once.</summary>
sealed class NoUmpires : Component, IUmpire
{
    public Vector3 LookTarget => default;

    public void Enable(bool enable) { }

    public void Ready() { }

    public void Reset() { }

    public void SetLegUmpire(bool isLeftHandBatsman) { }

    public void BowlingSideChanged(BowlingSide side) { }

    public void SwapUmpires() { }

    public void BowlerStartedBowling() { }

    public void BatsmanRunning() { }

    public void BatsmanReachedCrease() { }

    public void ShowSignal(Action callback, float delay, params Umpire.Signal[] signals) => callback();
}

using System.Numerics;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where no umpire does: every signal is over at once.</summary>
sealed class NoUmpires : Component, IUmpire
{
    public Vector3 LookTarget => default;

    public void ShowSignal(Action callback, float delay, params Umpire.Signal[] signals) => callback();
}

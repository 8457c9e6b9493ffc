/*
 * Answers a request for the bowler with null, so callers must manage without him.
 */
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nobody fields.</summary>
sealed class NoFielders : Component, IFielderController
{
    public IFielder? GetBowler() => null;
}

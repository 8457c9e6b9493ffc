using System.Numerics;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>A point of the pitch at which the computer's bowlers aim, and the lines that suit it.</summary>
sealed record PitchTarget(Vector3 Pitch, IReadOnlyList<PitchIndicator.Direction> Directions)
{
    public PitchIndicator.Direction GetRandomDirection() => Utility.AnyOf(Directions);
}

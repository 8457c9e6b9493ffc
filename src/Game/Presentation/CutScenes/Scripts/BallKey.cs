using System.Numerics;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Where a ball in the air has got to at one moment of a scene.</summary>
/// <param name="IsHit">A bat sends it another way there.</param>
public readonly record struct BallKey(float Time, Vector3 Place, bool IsHit);

using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Somebody who stands so near that hands can touch him.</summary>
/// <param name="Player">Moves him.</param>
/// <param name="ToMine">From his body's space to that of whoever touches him.</param>
public readonly record struct TouchPartner(MotionPlayer Player, Matrix4x4 ToMine);

using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Somebody who stands near enough to be touched.</summary>
/// <param name="ToMine">From his body's space to that of the person who touches him.</param>
public readonly record struct TouchPartner(MotionPlayer Player, Matrix4x4 ToMine);

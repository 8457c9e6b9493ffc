using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A spark, a scrap of paper or a grain of dust. It always shows its broad side, and no light falls on it.</summary>
/// <param name="Color">Red, green, blue and opacity as they are shown, each from 0 to 1.</param>
/// <param name="Glows">Whether it has a white core and a soft edge, and brightens what lies behind it.</param>
/// <param name="IsSoft">Whether it has no edge, like dust in the air.</param>
public readonly record struct Particle(Vector3 Place, Vector3 Along, float Width, Vector4 Color, bool Glows, bool IsSoft = false);

using System.Numerics;

namespace Zorvanta.Platform.Drawing;

/// <summary>A spark, a scrap of paper or a grain of dust. It always shows its broad side, and no light falls on it.</summary>
/// <param name="Along">From its middle to one end.</param>
/// <param name="Width">From its middle to one side.</param>
/// <param name="Color">Red, green and blue as they are shown, and how much of it is there; each from 0 to 1.</param>
/// <param name="Glows">It has a white core and a soft edge, and brightens what lies behind it.</param>
/// <param name="IsSoft">It has no edge, as dust in the air.</param>
public readonly record struct Particle(Vector3 Place, Vector3 Along, float Width, Vector4 Color, bool Glows, bool IsSoft = false);

using System.Runtime.InteropServices;

namespace Zorvanta.Platform.Drawing;

/// <summary>Four bytes: a colour, or four small numbers of a vertex.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public record struct Rgba(byte R, byte G, byte B, byte A = 255);

using SkiaSharp;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>A line of text on a look or on the screen, and whether it had to be cut to fit.</summary>
public readonly record struct Writing(string Text, SKRect Box, bool WasCut);

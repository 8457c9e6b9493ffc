using SkiaSharp;

namespace Zorvanta.Platform.Interface;

/// <summary>What a message says and how it is marked. Without a title the text is written larger.</summary>
public readonly record struct Message(string Title, string Text, SKColor Accent, Icon Icon);

using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>What a message says and how it is marked. Without a title the text is written larger.</summary>
public readonly record struct Message(string Title, string Text, SKColor Accent, Icon Icon);

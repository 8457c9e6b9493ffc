using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface;

/// <summary>A column: its heading, where its text stands (0..1 of the table's width), and how strong it is.</summary>
public sealed record Column(string Heading, float At, Align Align = Align.Right, bool IsStrong = false, float MaxWidth = 0.2f);

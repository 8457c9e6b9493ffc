using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Platform.Interface;

/// <summary>A column of a table: its heading, where its text stands (as a part of the table's width), and whether it stands out.</summary>
public sealed record Column(string Heading, float At, Align Align = Align.Right, bool IsStrong = false, float MaxWidth = 0.2f);

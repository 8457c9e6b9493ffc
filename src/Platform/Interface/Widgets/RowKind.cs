namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>How much a line of a table stands out.</summary>
public enum RowKind
{
    Plain,
    Marked,
    Quiet,
}

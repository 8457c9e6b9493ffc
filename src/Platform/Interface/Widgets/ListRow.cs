using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Platform.Interface.Widgets;

/// <summary>One row of a list in this frame: where to show it, how visible it is, and what the player does with it.</summary>
public readonly record struct ListRow(int Index, Box Box, ControlState State, bool WasClicked, float Seen = 1);

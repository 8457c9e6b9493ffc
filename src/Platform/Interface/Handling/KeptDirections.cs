namespace Zorvanta.Platform.Interface.Handling;

/// <summary>The directions that a focused control keeps for itself to change its value, instead of passing the focus on.</summary>
[Flags]
public enum KeptDirections
{
    Nothing = 0,
    Left = 1,
    Right = 2,
    Up = 4,
    Down = 8,
}

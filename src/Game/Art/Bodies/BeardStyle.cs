namespace Zorvanta.Game.Art.Bodies;

/// <summary>How much of a beard is left to grow.</summary>
public enum BeardStyle
{
    Shaven,
    Stubble,
    Moustache,
    Goatee,
    Short,
    Full,
}

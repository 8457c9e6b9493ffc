namespace Zorvanta.Game.Art.Bodies;

/// <summary>What a player wears on his arms below a short sleeve, down to the wrists.</summary>
public enum UnderSleeves
{
    None,

    /// <summary>In the colour of his trousers.</summary>
    Coloured,
    White,
}

namespace Zorvanta.Game.Art.Bodies;

/// <summary>What a cricketer wears on his arms below a short sleeve, down to the wrists.</summary>
public enum UnderSleeves
{
    None,

    Coloured,
    White,
}

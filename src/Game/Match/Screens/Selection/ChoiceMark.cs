namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>Whether a cricketer in a list can be chosen, or has been.</summary>
enum ChoiceMark
{
    Free,
    Chosen,
    Blocked,

    /// <summary>In a list without a choice.</summary>
    Listed,

    /// <summary>Chosen by somebody else.</summary>
    Announced,
}

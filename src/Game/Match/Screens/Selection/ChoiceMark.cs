namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>Whether a player in a list can be chosen, or has been.</summary>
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

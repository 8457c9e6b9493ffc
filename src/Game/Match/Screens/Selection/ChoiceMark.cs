namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>How a player stands in a list of choices.</summary>
enum ChoiceMark
{
    Free,
    Chosen,
    Blocked,

    /// <summary>In a list that is only to be read.</summary>
    Listed,

    /// <summary>Chosen by somebody else.</summary>
    Announced,
}

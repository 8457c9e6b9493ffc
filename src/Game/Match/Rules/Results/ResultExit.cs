namespace Zorvanta.Game.Match.Rules.Results;

enum ResultExit
{
    /// <summary>Plays the same match again.</summary>
    Restart,

    Home,

    /// <summary>Back to where the match came from.</summary>
    Next,
}

namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>The toss, from the walk to the pitch until a side is chosen.</summary>
interface ITossScene
{
    /// <summary>Its people get ready while the player still looks at something else.</summary>
    void Expect();

    void Enable(bool enable);
}

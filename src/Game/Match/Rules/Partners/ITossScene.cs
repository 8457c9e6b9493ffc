namespace Zorvanta.Game.Match.Rules.Partners;

/// <summary>The toss, from the walk to the pitch until a side is chosen.</summary>
interface ITossScene
{
    /// <summary>Gets the people of the toss ready while something else is still shown.</summary>
    void Expect();

    void Enable(bool enable);
}

namespace Zorvanta.Game.Screens;

public sealed partial class Curtain
{
    /// <summary>The picture that the curtain carries.</summary>
    public enum EventType
    {
        None,
        Sixer,
        Four,
        Wicket,
        Review,
    }
}

/*
 * Lists what a curtain can announce; None and Review come without a caption.
 */
namespace Zorvanta.Game.Screens;

public sealed partial class Curtain
{
    public enum EventType
    {
        None,
        Sixer,
        Four,
        Wicket,
        Review,
    }
}

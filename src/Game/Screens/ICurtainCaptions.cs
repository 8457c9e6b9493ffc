namespace Zorvanta.Game.Screens;

/// <summary>Knows who plays behind the curtain, and whose four, six or wicket it shouts.</summary>
interface ICurtainCaptions
{
    /// <summary>What the logo stands on, a picture of each side. They take turns.</summary>
    IReadOnlyList<Postcard> Backdrops { get; }

    CurtainCaption CaptionFor(Curtain.EventType eventType);
}

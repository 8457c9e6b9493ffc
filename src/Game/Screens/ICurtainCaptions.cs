namespace Zorvanta.Game.Screens;

/// <summary>Knows who plays behind the curtain, and whose four, six or wicket it announces.</summary>
interface ICurtainCaptions
{
    /// <summary>One picture of each team. They take turns behind the logo.</summary>
    IReadOnlyList<Postcard> Backdrops { get; }

    CurtainCaption CaptionFor(Curtain.EventType eventType);
}

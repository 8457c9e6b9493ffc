namespace Zorvanta.Game.Screens;

/// <summary>Knows who plays behind the curtain, and whose four, six or wicket it shouts.</summary>
interface ICurtainCaptions
{
    /// <summary>What the logo stands on, a picture of each side. They take turns.</summary>
    IReadOnlyList<Postcard> Backdrops { get; }

    /// <summary>The side to which the last ball belongs: the batsmen's, or that of who has got one out. None while a review goes on.</summary>
    Postcard? Winners { get; }

    CurtainCaption CaptionFor(Curtain.EventType eventType);
}

namespace Zorvanta.Game.Screens;

/// <summary>Knows who plays behind the curtain, and whose four, six or wicket it announces.</summary>
interface ICurtainCaptions
{
    /// <summary>One picture of each team. They take turns on a curtain that stays closed for long.</summary>
    IReadOnlyList<Postcard> Pictures { get; }

    CurtainCaption CaptionFor(Curtain.EventType eventType);
}

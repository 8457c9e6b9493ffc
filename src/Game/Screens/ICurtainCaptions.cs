namespace Zorvanta.Game.Screens;

/// <summary>Knows whose four, six or wicket the curtain shouts.</summary>
interface ICurtainCaptions
{
    CurtainCaption CaptionFor(Curtain.EventType eventType);
}

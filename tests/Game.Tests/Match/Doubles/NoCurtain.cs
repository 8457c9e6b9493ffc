/*
 * Remembers only whether the curtain was last opened or closed, whatever the event type. The
 * change is immediate and no event is ever live, so there is nothing to wait for.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where there is nothing to cover.</summary>
sealed class NoCurtain : Component, ICurtain
{
    public bool IsClosed { get; private set; }
    public bool IsCurtainEventLive => false;
    public bool IsCurtainDontOverrideEnabled { get; set; }

    public void Open(Curtain.EventType eventType) => IsClosed = false;

    public void Close(Curtain.EventType eventType) => IsClosed = true;

    public void Shut(Curtain.EventType eventType) => IsClosed = true;
}

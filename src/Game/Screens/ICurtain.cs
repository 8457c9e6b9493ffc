namespace Zorvanta.Game.Screens;

/// <summary>The full-screen transition.</summary>
interface ICurtain
{
    bool IsClosed { get; }

    bool IsCurtainEventLive { get; }

    /// <summary>Asks the start of play to leave the curtain closed, because something still goes on behind it.</summary>
    bool IsCurtainDontOverrideEnabled { get; set; }

    void Open(Curtain.EventType eventType = Curtain.EventType.None);
    void Close(Curtain.EventType eventType = Curtain.EventType.None);

    /// <summary>Closes at once, for a long wait. Pictures of the teams pass the time.</summary>
    void Shut(Curtain.EventType eventType = Curtain.EventType.None);
}

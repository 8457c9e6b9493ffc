namespace Zorvanta.Game.Screens;

/// <summary>The full-screen transition.</summary>
interface ICurtain
{
    bool IsClosed { get; }

    /// <summary>The picture on the curtain is to be seen.</summary>
    bool IsCurtainEventLive { get; }

    /// <summary>Asks the start of play to leave the curtain shut, because something goes on behind it.</summary>
    bool IsCurtainDontOverrideEnabled { get; set; }

    void Open(Curtain.EventType eventType = Curtain.EventType.None);
    void Close(Curtain.EventType eventType = Curtain.EventType.None);

    /// <summary>Closes at once, for as long as something takes to be made ready: pictures of the sides pass the time.</summary>
    void Shut(Curtain.EventType eventType = Curtain.EventType.None);
}

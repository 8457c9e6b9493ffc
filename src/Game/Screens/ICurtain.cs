namespace Zorvanta.Game.Screens;

/// <summary>The full-screen transition.</summary>
interface ICurtain
{
    bool IsClosed { get; }

    /// <summary>The picture on the curtain is to be seen.</summary>
    bool IsCurtainEventLive { get; }

    /// <summary>Asks the start of play to leave the curtain shut, because something goes on behind it.</summary>
    bool IsCurtainDontOverrideEnabled { get; set; }

    /// <summary>A man plays beside it and has his part of the picture. Set it when it has been closed.</summary>
    bool HasScene { get; set; }

    /// <summary>It says nothing beside the scene, which tells all. Set it when it has been closed.</summary>
    bool IsSilent { get; set; }

    void Open(Curtain.EventType eventType = Curtain.EventType.None);
    void Close(Curtain.EventType eventType = Curtain.EventType.None);

    /// <summary>Closes without a transition.</summary>
    void Shut(Curtain.EventType eventType = Curtain.EventType.None);
}

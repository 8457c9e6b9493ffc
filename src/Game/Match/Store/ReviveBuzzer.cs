using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Store;

/// <summary>Would let the player call a dismissed batsman back. The offer is switched off: every wicket stands.</summary>
public sealed class ReviveBuzzer : Component
{
    /// <summary>True when the batsman is called back.</summary>
    public delegate void CALLBACK(bool isRevived);

    public void ShowBuzzer(bool enable, CALLBACK callback) => callback(isRevived: false);
}

using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>A small record in a file of its own. Nothing is cached. Where a name speaks of a match, it means this record.</summary>
/// <param name="file">Its name among the state files.</param>
/// <param name="loadKey">The preference that asks for it to be loaded.</param>
public abstract class PrefsFile<TState>(string file, string loadKey)
    where TState : EncryptedStateFile<TState>, new()
{
    public string GetFilePath() => Host.Current.Data.PathOf(file);

    public TState? LoadMatchState() => EncryptedStateFile<TState>.Load(file);

    /// <summary>Writes the record, or a fresh one if there is none.</summary>
    public void SaveMyPrefs(TState? state) => (state ?? new()).Save(file);

    public void SaveMatchState(TState? state) => state?.Save(file);

    public void DeleteFile() => Host.Current.Data.Delete(file);

    public void SetLoadMatch(int load) => Host.Current.Preferences.Set(loadKey, load);

    public bool IsLoadMatchEnabled() => Host.Current.Preferences.IsOn(loadKey);
}

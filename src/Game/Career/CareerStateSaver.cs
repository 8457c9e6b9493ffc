using System.Text.Json;
using System.Xml.Serialization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;

namespace Zorvanta.Game.Career;

/// <summary>Saves the career on the disk. Nothing is cached: read the career, change it and save it.</summary>
public sealed class CareerStateSaver
{
    public const string XML_FILE = StateFiles.Career;
    const string NoCareer = "false";
    const string UnreadableFile = XML_FILE + ".unreadable";

    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    [XmlRoot("prefs_state")]
    public sealed class PrefsState : EncryptedStateFile<PrefsState>
    {
        public string? deviceId;

        /// <summary>The career as JSON.</summary>
        public string? prefs_career_obj;
    }

    /// <summary>The career; null if there is none that can be read.</summary>
    public MyCareerState? Load()
    {
        try
        {
            return GetCareerStateObj() is { } text and not NoCareer ? JsonSerializer.Deserialize<MyCareerState>(text, format) : null;
        }
        catch (JsonException e)
        {
            // The file is copied because the next save overwrites it.
            var host = Host.Current;
            host.Data.Write(UnreadableFile, host.Data.Read(XML_FILE) ?? []);
            host.Log.Warn($"{XML_FILE} can't be read, and is kept as {UnreadableFile}: {e.Message}");
            return null;
        }
    }

    public void Save(MyCareerState career) => SaveMyPrefs(new() { prefs_career_obj = JsonSerializer.Serialize(career, format) });

    public void SaveMyPrefs(PrefsState? state) => (state ?? new()).Save(XML_FILE);

    /// <summary>The career as JSON, or "false" if there is none.</summary>
    public string? GetCareerStateObj() => PrefsState.Load(XML_FILE) is { } state ? state.prefs_career_obj : NoCareer;

    public void DeleteFile() => Host.Current.Data.Delete(XML_FILE);
}

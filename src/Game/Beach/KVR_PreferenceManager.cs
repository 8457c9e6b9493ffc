/*
 * Keeps one record of beach preferences in memory and stores it as JSON text in the host's
 * preferences. The component survives scene loads, reads the text once when it is created, and
 * writes it only in SaveGamePrefs.
 */
using System.Text.Json;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Beach;

/// <summary>Holds a small record of the beach's preferences. The beach's coins and statistics are in its file instead.</summary>
sealed class KVR_PreferenceManager : Component
{
    public const string Tag = "game_prefs_manager";

    /// <summary>
    /// The property names are also the keys of the stored JSON. After a renaming, the old key would
    /// be ignored and the property would start at its default.
    /// </summary>
    public sealed record MyPrefs
    {
        public int is_first_time { get; set; }
        public int total_coins { get; set; }
        public int total_xps { get; set; }
        public int total_matches { get; set; }
        public int total_score { get; set; }
        public int total_wins { get; set; }
        public string unlocked_beaches { get; set; } = "";
    }

    MyPrefs? myPrefs;

    /// <summary>
    /// Searches the scenes on each call, and is null where no such component exists.
    /// </summary>
    public static KVR_PreferenceManager? instance => Host.Current.Scenes.Find<KVR_PreferenceManager>();

    public static void AddTo(SceneDirector scene)
    {
        var holder = scene.Add("beach preferences");
        holder.Tag = Tag;
        holder.Add<KVR_PreferenceManager>();
    }

    /// <summary>Null if the stored text can't be read.</summary>
    public MyPrefs? GetMyPrefs() => myPrefs;

    /// <summary>
    /// Replaces the whole record. A change made to the object from GetMyPrefs isn't stored until it
    /// is passed here.
    /// </summary>
    public void SaveGamePrefs(MyPrefs updatedPrefs)
    {
        myPrefs = updatedPrefs;
        Host.Preferences.Set(GameData.PREFS_KVR_GAMEPREFS, JsonSerializer.Serialize(updatedPrefs));
    }

    protected override void OnCreate()
    {
        Object.SurvivesLoads = true;
        Init();
    }

    void Init()
    {
        string gamePrefs = Host.Preferences.Get(GameData.PREFS_KVR_GAMEPREFS, "");
        if (gamePrefs == "")
        {
            SaveGamePrefs(new());
            return;
        }
        try
        {
            myPrefs = JsonSerializer.Deserialize<MyPrefs>(gamePrefs);
        }
        catch (JsonException failure)
        {
            // The record stays null and the unreadable text stays stored, until the next
            // SaveGamePrefs overwrites it.
            Host.Log.Warn($"The beach's preferences can't be read: {failure.Message}");
        }
    }
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Saving;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Saving;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Beach;

/// <summary>
/// Once per install: no saved match, no running league, and an empty purse. It belongs in the first scene, before anything is saved.
/// </summary>
public sealed class KVR_InitPrefs : Component
{
    protected override void OnStart()
    {
        var store = Host.Preferences;
        if (store.Get(GameData.PREFS_FIRST_INIT, 0) != 0)
            return;
        new MatchStateSaver().DeleteFile();
        new PrefsStateSaver().DeleteFile();
        new TournamentStateSaver(TournamentKinds.Plc).DeleteFile();
        TournamentKinds.Plc.Keep.ResetKeys(store);
        PreferenceUtility.EnsureBeachRecord();
        store.Set(GameData.PREFS_FIRST_INIT, 1);
    }
}

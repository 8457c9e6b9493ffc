using System.Xml.Serialization;
using Zorvanta.Platform;
using static Zorvanta.Game.Foundation.Files.StoredNumber;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>The wallet of duel tokens. It comes with the account at log-in and goes at log-out.</summary>
public sealed class MyXMLPrefs() : PrefsFile<MyXMLPrefs.PrefsState>(StateFiles.Tokens, "LOAD_MY_PREFS_STATE")
{
    [XmlRoot("prefs_state")]
    public sealed class PrefsState : EncryptedStateFile<PrefsState>
    {
        public string? deviceId;
        public string? prefs_tokens;

        /// <summary>"1" once the account has used tokens.</summary>
        public string? is_prefs_tokens_used;
    }

    public string GetPrefsDeviceId() => LoadMatchState()?.deviceId ?? "";

    /// <summary>The number of tokens, or −1 as long as no account has brought any.</summary>
    public int GetPrefsTokens() => LoadMatchState() is { } state ? Parse(state.prefs_tokens) : -1;

    public int IsPrefsTokensUsed() => Parse(LoadMatchState()?.is_prefs_tokens_used);

    public void SavePrefsTokens(int tokens) => Keep(_ => tokens);

    public void SetPrefsTokensUsed(int value)
    {
        if (LoadMatchState() is not { } state)
            return;
        state.is_prefs_tokens_used = Text(value);
        SaveMyPrefs(state);
    }

    public void AddTokens(int tokens) => Keep(count => count + tokens);

    /// <summary>The caller checks the count first.</summary>
    public void DeductTokens(int tokens) => AddTokens(-tokens);

    void Keep(Func<int, int> change)
    {
        var state = LoadMatchState() ?? new();
        state.deviceId = Host.Current.Device.Identifier;
        state.prefs_tokens = Text(change(Parse(state.prefs_tokens)));
        SaveMyPrefs(state);
    }
}

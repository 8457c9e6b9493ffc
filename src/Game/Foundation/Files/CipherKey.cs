using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>The eight characters of the settings from which the ciphers of all files are made.</summary>
static class CipherKey
{
    const string Setting = "encryptKey";
    const int Length = 8;

    public static string Shipped => Host.Current.Settings.Shipped(Setting);

    /// <summary>The key of the player's files. One of another length fits no cipher, and the shipped one is used instead.</summary>
    public static string Own
    {
        get
        {
            if (Host.Current.Settings.Text(Setting) is { Length: Length } key)
                return key;
            Host.Current.Log.Warn($"The setting {Setting} needs {Length} characters and is left out.");
            return Shipped;
        }
    }
}

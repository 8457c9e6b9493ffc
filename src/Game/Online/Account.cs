using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>The player's account on this machine. His password is in the system's store of secrets and nowhere else.</summary>
static class Account
{
    public const string LOGIN_TYPE_APP = "1";
    public const string LOGIN_TYPE_GOOGLE = "2";
    public const string LOGIN_TYPE_GUEST = "3";

    public const string Guest = GameData.GUEST_USERNAME;

    /// <summary>Empty if nobody has logged in since the last reset.</summary>
    public static string UserName
    {
        get => Host.Current.Preferences.Get(GameData.S_CUR_USERNAME, "");
        set => Host.Current.Preferences.Set(GameData.S_CUR_USERNAME, value);
    }

    public static string UserId
    {
        get => Host.Current.Preferences.Get(GameData.S_CUR_USERID, "");
        set => Host.Current.Preferences.Set(GameData.S_CUR_USERID, value);
    }

    public static string LoginType
    {
        get => Host.Current.Preferences.Get(GameData.S_CUR_USER_LOGINTYPE, LOGIN_TYPE_GOOGLE);
        set => Host.Current.Preferences.Set(GameData.S_CUR_USER_LOGINTYPE, value);
    }

    public static bool IsGuest => UserName == Guest;

    public static Task<string> ReadPassword(IDevice device) => device.Services.Secrets.Read(GameData.S_CUR_PASSWORD);

    public static void KeepPassword(string password) => Host.Current.Device.Services.Secrets.Write(GameData.S_CUR_PASSWORD, password);

    /// <summary>Removes an account from this machine, with everything that it has played and owns.</summary>
    public static void Forget() =>
        Transaction.Run(static () =>
        {
            new MyXMLPrefs().DeleteFile();
            PreferenceUtility.ResetAllPrefs();
            KeepPassword("");
        });

    /// <summary>The common part of every sign-up and log-in: the user and his machine.</summary>
    public static User Introduce(string username, string password, string loginType = LOGIN_TYPE_APP) =>
        new()
        {
            username = username,
            password = password,
            login_type = loginType,
            device_id = Host.Current.Device.Identifier,
            device_type = Host.Current.Device.Platform switch
            {
                PlatformKind.IPhone => "1",
                PlatformKind.Android => "2",
                _ => "3",
            },
        };
}

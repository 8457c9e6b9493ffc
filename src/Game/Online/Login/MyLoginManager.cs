/*
 * Brings a player from the login scene to the home scene. At the start, a returning player is
 * logged in with his stored password, or goes home offline if the server can't be reached.
 * Otherwise LoginScreen and SocialSignUpPanel call in, and the answers to their requests come
 * through CheckReponse to Act, which picks the next step by the response code. The request is kept
 * in sent until then, because the answer doesn't bring the password back.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Game.Online.Events;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;
using static Zorvanta.Game.Online.Account;
using static Zorvanta.Protocol.Endpoints;
using static Zorvanta.Protocol.ResponseCodes;

namespace Zorvanta.Game.Online.Login;

/// <summary>Logs a returning player in, and lets others sign up, log in or play as guests.</summary>
sealed class MyLoginManager : Component
{
    const float SecondsBeforeHome = 0.5f;

    WaitingPanel? loading;
    MessageBox? popup;

    /// <summary>What was last sent to sign up or log in. Name and password are stored once the server has accepted them.</summary>
    User sent = new();

    /// <summary>
    /// This must be set before OnPlayerConnected, which asks the server about it. The sign-up of a
    /// new player sends it once more.
    /// </summary>
    public string SocialId { get; set; } = "";

    ClientManager Client => Require<ClientManager>();

    public static void AddTo(SceneDirector scene)
    {
        var login = scene.Add("login");
        login.Add<LoginScreen>();
        login.Add<SocialSignUpPanel>();
        login.Add<MyLoginManager>();
    }

    /// <summary>The device checks nothing. The server refuses invalid data and says why.</summary>
    public void SignUpFromApp(string fullName, string username, string emailId, string password)
    {
        var user = Newcomer(username, emailId, LOGIN_TYPE_APP);
        user.fullname = fullName;
        user.password = password;
        user.social_id = "-1";
        user.country = "India";
        Send(user, url_sign_up);
    }

    public void LogInFromApp(string username, string password)
    {
        LoginType = LOGIN_TYPE_APP;
        // With no name stored, leftover values belong to nobody and would be merged into the
        // account at log-in. A guest has a name, so his values stay for the merge.
        if (UserName == "")
            PreferenceUtility.ResetAllPrefs();
        Send(Introduce(username, password), url_login);
    }

    public void LoginAsGuest()
    {
        // A guest who returns keeps his progress. For others the reset comes first, so that it
        // can't touch the name and type written after it.
        if (!IsGuest)
            Transaction.Run(static () =>
            {
                PreferenceUtility.ResetAllPrefs();
                UserName = Guest;
                LoginType = LOGIN_TYPE_GUEST;
                KeepPassword("");
            });
        ShowLoading(true);
        Host.Scenes.Load(SceneNames.Home);
    }

    public void OnPlayerConnected()
    {
        LoginType = LOGIN_TYPE_GOOGLE;
        // The server decides how this goes on: a known id continues its account, and a new one
        // opens SocialSignUpPanel.
        Client.PostData(new SocialIdCheck { social_id = SocialId }.ToJson(), url_socialid_check, CheckReponse, this);
    }

    public void OnSocialSignupClicked(string username, string email, string confirmEmail)
    {
        if (username.Length < 6)
            ShowMsgPopup("Username should be greater than 5 characters!");
        else if (email != confirmEmail)
            ShowMsgPopup("e-Mail Ids doesn't match! Please check it...");
        else
        {
            var user = Newcomer(username, email, LOGIN_TYPE_GOOGLE);
            user.social_id = SocialId;
            user.country = "NA";
            Send(user, url_login);
        }
    }

    public void SetTempSignUpDataToPrefs(string username, string pwd)
    {
        Host.Preferences.Set("SIGNUP_USERNAME", username);
        Host.Device.Services.Secrets.Write("SIGNUP_PASSWORD", pwd);
    }

    /// <summary>The message ends the wait below it, so that the end of the wait can't replace it while it is read.</summary>
    public void ShowMsgPopup(string msg)
    {
        ShowLoading(false);
        // A second message takes the place of the first, so that they don't pile up.
        popup?.Close();
        popup = MessageBox.Warn(Host, "", msg);
    }

    protected override void OnStart() => CheckIfReturningUser();

    void CheckIfReturningUser()
    {
        // The form stays on the screen for a player without a stored name or login type. It stays
        // for a guest, too, unless OnPlayerConnected has changed his login type.
        if (UserName == "" || LoginType == "" || (IsGuest && LoginType != LOGIN_TYPE_GOOGLE))
            return;
        ShowLoading(true);
        Client.IsInternetConnected(Probed, this);

        // An account of the games service can't log in by itself, so its wait runs out.
        void Probed(bool isOnline)
        {
            if (!isOnline)
                GoHomeOffline();
            else if (LoginType != LOGIN_TYPE_GOOGLE)
                Client.Await(ReadPassword(Host.Device), LogInAgain, this);
        }
    }

    void LogInAgain(string password)
    {
        if (password == "") // this machine has no safe place for it, so the form asks
            ShowLoading(false);
        else
            Client.PostData(Introduce(UserName, password).ToJson(), url_login, Answered, this);

        void Answered(Response? answer, bool isError)
        {
            // Without an answer a returning player can still go home, because his progress is on
            // this machine. Act has to refuse in the same case, as there the server hasn't
            // accepted anybody yet.
            if (answer == null)
                GoHomeOffline();
            else if (answer.response_code == RESPONSE_CODE_LOGIN_SUCCESSFUL)
                Transaction.Run(() => Login(answer));
            else
                ShowMsgPopup(answer.message);
        }
    }

    User Newcomer(string username, string email, string loginType)
    {
        // The password stays empty here. SignUpFromApp fills it in afterwards, and a sign-up
        // through the games service goes without.
        var user = Introduce(username, "", loginType);
        user.email = email;
        user.age = "-1";
        user.gender = "X";
        user.version_code = Host.Device.ApplicationVersion;
        return user;
    }

    void Send(User user, string url)
    {
        // This is set before the request leaves, because BeginAccount and SetDataToPrefs read it
        // when the answer is in.
        sent = user;
        ShowLoading(true);
        Client.PostData(user.ToJson(), url, CheckReponse, this);
    }

    // Everything that an answer changes on this machine is written together, so that nobody is left half logged in.
    void CheckReponse(Response? responseObj, bool isError) => Transaction.Run(() => Act(responseObj));

    void Act(Response? responseObj)
    {
        // The case for accepted user settings is empty because it only confirms the record that
        // GetUserSettingsAndLogin has posted. By then the player is already on his way home.
        switch (responseObj?.response_code)
        {
            case null:
                Refuse(ClientManager.UNKNOWN_ERROR_MSG);
                break;
            case RESPONSE_CODE_SIGNUP_SUCCESSFUL:
                BeginAccount(responseObj);
                break;
            case RESPONSE_CODE_LOGIN_SUCCESSFUL:
                ContinueAccount(responseObj, LOGIN_TYPE_APP);
                break;
            case RESPONSE_CODE_SOCIAL_ID_SUCCESSFUL:
                ContinueAccount(responseObj, LOGIN_TYPE_GOOGLE);
                break;
            case RESPONSE_CODE_SOCIAL_ID_NEW_USER:
                OpenSocialSignUp();
                break;
            case RESPONSE_CODE_USER_SETTINGS_SUCCESSFUL:
                break;
            default:
                Refuse(responseObj.message, responseObj.field);
                break;
        }
    }

    void Refuse(string why, string field = "")
    {
        Require<LoginScreen>().AskAgainFor(field);
        ShowMsgPopup(why);
    }

    void OpenSocialSignUp()
    {
        ShowLoading(false);
        Require<SocialSignUpPanel>().Open();
    }

    void BeginAccount(Response answer)
    {
        // A new account starts from nothing, so the reset must come before the name, coins and
        // tokens are written. Nothing is merged here, unlike in ContinueAccount.
        PreferenceUtility.ResetAllPrefs();
        SetDataToPrefs(sent.username.Trim(), answer.result.user_id, LOGIN_TYPE_APP);
        Host.Preferences.Set(GameData.S_PREFS_TOTAL_COINS, Wire.Number(answer.result.current_coins));
        var wallet = new MyXMLPrefs();
        wallet.SavePrefsTokens(GameData.FREE_TOKENS);
        wallet.SetPrefsTokensUsed(0);
        Client.SetCurResponseObj(answer);
        LoadHome();
    }

    void ContinueAccount(Response answer, string loginType)
    {
        // What a guest has played is merged. What another account has left here doesn't belong to this one.
        if (UserName != "" && !IsGuest && !UserName.Equals(answer.result.username, StringComparison.OrdinalIgnoreCase))
            Forget();
        // This overwrites the stored name, so the comparison above has to come first.
        SetDataToPrefs(answer.result.username, answer.result.user_id, loginType);
        Login(answer);
    }

    void SetDataToPrefs(string username, string userid, string loginType)
    {
        UserName = username;
        UserId = userid;
        LoginType = loginType;
        KeepPassword(sent.password);
    }

    void Login(Response responseObj)
    {
        if (responseObj.result.user_setting is { } record)
            GetUserSettingsAndLogin(responseObj, record);
    }

    void GetUserSettingsAndLogin(Response responseObj, UserSettings record)
    {
        Client.SetCurResponseObj(responseObj);
        // LogInAgain comes here without SetDataToPrefs, so name and id are also taken from the
        // answer at this point.
        UserName = responseObj.result.username;
        UserId = responseObj.result.user_id;
        KeepNewestVersion(responseObj.result.app_version_code);
        // The merge changes record itself, so the outcome is what gets posted. With 120 XP on the
        // device and 100 on the server, the device's totals go into record and are sent. If the
        // device has no news, nothing is sent.
        if (StatisticsMerge.Run(record, Host.Preferences))
            Client.PostData(record.ToJson(), url_user_settings, CheckReponse, this);
        Client.SetInternetStatus(true);
        // Results that are still kept go out now. Nothing waits for them here, whereas LogOut goes
        // on only when they have arrived.
        EventResults.Send(Client);
        LoadHome();
    }

    void KeepNewestVersion(AppVersionCode newest)
    {
        // Only the two phone platforms take their version from the server's answer. Others get the
        // fixed values.
        var (code, description) = Host.Device.Platform switch
        {
            PlatformKind.Android => (newest.android_version_code, newest.android_description),
            PlatformKind.IPhone => (newest.ios_version_code, newest.ios_description),
            _ => ("-1", "A NEW UPDATE OF ZORVANTA IS AVAILABLE!"),
        };
        Host.Preferences.Set(GameData.PREFS_SERVER_VERSION_CODE, code);
        Host.Preferences.Set(GameData.PREFS_NEW_VERSION_DESC, description);
    }

    void GoHomeOffline()
    {
        Client.SetInternetStatus(false);
        LoadHome();
    }

    void LoadHome()
    {
        AdCampaigns.FetchAdCampaigns(Client);
        // The panel may have been closed by its timer or a message, so this opens one again for
        // the time until the scene changes.
        ShowLoading(true);
        After(SecondsBeforeHome, () => Host.Scenes.Load(SceneNames.Home));
    }

    void ShowLoading(bool enable)
    {
        // The test is for an open panel, not just for null, because loading still refers to a
        // panel that has been closed. One that is open is kept with its timer, so a second call
        // doesn't extend the twenty seconds.
        if (!enable)
            loading?.Close();
        else if (loading is not { IsOpen: true })
        {
            loading = WaitingPanel.Show(Host, "TAKING YOU TO THE GROUND");
            loading.Object.Add<LoginLoadingTimer>();
        }
    }
}

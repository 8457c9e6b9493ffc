/*
 * Greets the player each time the home scene is built, with one message leading to the next.
 * OnCreate settles the stored states and notes whether this is the first visit; OnStart then shows
 * the welcome, if it is due, and goes on to the update notice, which in turn leads to the question
 * about the commentary language. Each message gets the next step as a callback, so that they do
 * not cover each other.
 */
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Runs whenever the player comes home: it welcomes a newcomer, and asks questions that are still open.</summary>
sealed class HomeArrival : Component
{
    const string NoVersion = "-1";
    const string LanguageQuestion = "Which language should the commentators speak?";

    /// <summary>
    /// Kept in a field because OnCreate switches the stored flag on at once, and later steps could
    /// no longer tell a first visit from it.
    /// </summary>
    bool isFirstVisit;

    PreferenceStore Store => Host.Preferences;

    protected override void OnCreate()
    {
        Store.Switch(GameData.PREFS_MYCAREER_LEVELANIM, false);
        Store.Switch(GameData.PREFS_MYC_CHARPOPUP_SHOWN, false);
        PreferenceUtility.SetCurrentXPLevel();
        isFirstVisit = !Store.IsOn(GameData.PREFS_CLEAR_STATES);
        if (isFirstVisit)
        {
            GraphicsLevel.ApplyFirstOrStored(Host);
            Store.Switch(GameData.PREFS_CLEAR_STATES, true);
        }

        // From the first visit on, every stadium is open. Only a game without the services around it keeps them locked.
        if (MyPluginManager.instance != null)
            PreferenceUtility.UnlockAllStadiums();
    }

    protected override void OnStart()
    {
        // Music that is already playing goes on undisturbed.
        if (BGMManager.instance is { isPlaying: false } music)
            music.PlayGameIntroLoop();
        // A newcomer gets the welcome and the language question in one message. If a language is
        // already stored as chosen, the welcome comes alone.
        if (isFirstVisit && !HasChosenLanguage)
            AskForLanguage("WELCOME", $"{Welcome}\n{LanguageQuestion}", Icon.Bat, then: OfferUpdate);
        else if (isFirstVisit)
            MessageBox.Show(Host, "WELCOME", Welcome, Tone.Ball, Icon.Bat, new Answer("OK", OfferUpdate));
        else
            OfferUpdate();
    }

    static string Welcome =>
        "Welcome to Zorvanta - The Ultimate Mobile Cricket game! Hope you will enjoy this game"
        + (GameData.SUPPORT_EMAIL_ID == "" ? ". " : $" and also you can share your feedback to {GameData.SUPPORT_EMAIL_ID} .")
        + "Thank you!";

    bool HasChosenLanguage => Store.IsOn(GameData.PREFS_COMMENTARY_POPUP_SHOWN);

    /// <summary>The server can offer any other version than this one, even an older one.</summary>
    void OfferUpdate()
    {
        string code = Store.Get(GameData.PREFS_SERVER_VERSION_CODE, NoVersion);
        // Versions are compared as texts without the spaces around them, so "7 " equals "7", but
        // "7.0" does not. With nothing stored, code is NoVersion and no update is offered.
        bool isOther = code != NoVersion && code.Trim() != Host.Device.ApplicationVersion.Trim();
        if (isOther && !Store.IsOn(GameData.PREFS_UPDATE_LATER))
            UpdateNotice.Show(Host, Store.Get(GameData.PREFS_NEW_VERSION_DESC, ""), then: OpenSelectCommentary);
        else
            OpenSelectCommentary();
    }

    // On his first visit, the player was asked with the welcome.
    void OpenSelectCommentary()
    {
        // A newcomer who answered LATER is not asked twice in one visit. The flag stays off, so
        // the question returns the next time he comes home.
        if (!HasChosenLanguage && !isFirstVisit)
            AskForLanguage("COMMENTARY", $"{LanguageQuestion} You can change it in the settings.", Icon.Signal);
    }

    /// <summary>
    /// Whatever the answer, the step in then follows: LATER runs it directly, and a language is
    /// stored first.
    /// </summary>
    void AskForLanguage(string title, string text, Icon icon, Action? then = null)
    {
        MessageBox.Show(
            Host,
            title,
            text,
            Tone.Ball,
            icon,
            new Answer("LATER", then),
            Speak("HINDI", GameData.COMM_HINDI),
            Speak("ENGLISH", GameData.COMM_ENGLISH)
        );

        Answer Speak(string name, int language) => new(name, () =>
            {
                OnCommentaryLangSelected(language);
                then?.Invoke();
            });
    }

    void OnCommentaryLangSelected(int lang)
    {
        // Only a chosen language closes the question for good; LATER does not come through here.
        Store.Switch(GameData.PREFS_COMMENTARY_POPUP_SHOWN, true);
        Store.Set(GameData.PREFS_COMMENTARY_LANG, lang);
    }
}

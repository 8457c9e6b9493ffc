/*
 * Shows five tabs of settings and writes each change to the preferences in the frame in which it
 * is made. DrawContent picks the tab, lets the matching entry of Pages draw it, and saves if
 * anything has changed. The helpers Choose, Slide and Flip return null unless the player has just
 * changed something, so the pages act only on real changes. Opened in a match, it holds the time
 * until it closes and leaves out the button that clears saved matches.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Screens.Settings;

/// <summary>The settings, both in the menus and in a match's pause. Every choice is stored and works at once.</summary>
sealed class SettingsUIManager() : MenuPage(ScreenLayer.Panel)
{
    public const string ClearWarning =
        "Your saved matches, all tournaments, the career on this computer and your beach coins will be gone for good.";

    const string GRAPHICS_MSG = "NOTE: YOUR DEVICE IS NOT COMPATIBLE FOR HIGH GRAPHICS SETTINGS";
    const string ProfileNote = "Every match starts with replays on and the other four views off. Change them in its pause.";
    const int VolumeSteps = 20;
    /// <summary>
    /// The stored camera id, which is also one more than the place of this view in the list of
    /// views.
    /// </summary>
    const int BroadcastView = 2;
    const float ToastSeconds = 2;

    /// <summary>
    /// The order must match that of Pages, because one index serves both. The texts also name the
    /// controls that get the focus.
    /// </summary>
    static readonly string[] tabs = ["GRAPHICS", "AUDIO", "COMMENTARY", "CAMERA", "MISC"];
    static readonly string[] views = ["PRO VIEW", "BROADCAST VIEW"];

    /// <summary>
    /// In the order of the GraphicsLevel numbers: the first card stands for 1, the last for 3. A
    /// new level needs its number there too.
    /// </summary>
    static readonly (string Title, string Note, string Picture)[] levels =
    [
        ("LOW", "Runs on any machine", "graphics_low"),
        ("MEDIUM", "Real shadows, finer players", "graphics_medium"),
        ("HIGH", "Smooth edges and hazy air", "graphics_high"),
    ];

    /// <summary>
    /// The place in this list, counted from 1, is the number stored for the language, so a changed
    /// order would change what is already stored.
    /// </summary>
    static readonly (string Title, string Note, string Picture)[] languages =
    [
        ("ENGLISH", "From the pavilion end", "commentary_english"),
        ("HINDI", "From the grandstand", "commentary_hindi"),
    ];

    static readonly (string Title, string Key, string ProPicture)[] cameras =
    [
        ("WHEN YOU BAT", GameData.PREFS_BATSMAN_CAM_ID, "view_batsman"),
        ("WHEN YOU BOWL", GameData.PREFS_BOWLER_CAM_ID, "view_bowler"),
    ];

    static readonly (string Title, string Key)[] switches =
    [
        ("Action replays", GameData.PREFS_ACTION_REPLAY),
        ("Ball tracking", GameData.PREFS_HAWK_EYE),
        ("Wagon wheel", GameData.PREFS_WAGON_WHEEL),
        ("Ball trail", GameData.PREFS_ENABLE_BALLTRAIL),
        ("Cheerleaders", GameData.PREFS_ENABLE_CHEERLEADERS),
    ];

    /// <summary>
    /// Kept when the screen closes, so it opens again on the same tab.
    /// </summary>
    int tab;
    bool wasOpened;
    /// <summary>
    /// Filled only when the screen opens in the menus for the first time. In a match it stays
    /// empty.
    /// </summary>
    string graphicsInfo = "";
    string toastText = "";

    /// <summary>Whether it was opened in a match. The game then stands still, and nothing can be cleared.</summary>
    public bool IsGameScene { get; private set; }

    /// <summary>One for each of the tabs, in their order.</summary>
    Action<Ui, Box>[] Pages => field ??= [DrawGraphics, DrawAudio, DrawCommentary, DrawCameras, DrawMisc];

    /// <summary>Raised for the match's tutorial, which follows its switch even in the middle of a ball.</summary>
    public event Action<bool>? TutorialsSwitched;

    protected override string Title => "SETTINGS";
    protected override bool HasTopBar => false;

    public static SettingsUIManager AddTo(SceneDirector scene, bool isGameScene = false) =>
        scene.Add("settings").Add<SettingsUIManager>(settings => settings.IsGameScene = isGameScene);

    public override void GoBack() => Close();

    protected override void OnOpened()
    {
        // Closing stops the routine that would have emptied this, so an old toast could otherwise
        // still be here.
        toastText = "";
        if (IsGameScene)
            Time.Hold(this);
        else if (!wasOpened)
            SettleGraphics();
        wasOpened = true;
    }

    protected override void OnClosed()
    {
        StopRoutines();
        Time.LetGo(this);
        // Letting go of the hold isn't all: the speed of time also returns to the default,
        // whatever it was before.
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Host.Preferences.Save();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (ui.Focus.IsNone)
            ui.Focus = tabs[tab];
        int chosen = ui.Tabs(tabs, tab, Layout.Title.AtRight(1320).CenteredDown(Space.Control));
        if (chosen != tab)
            EnterAgain();
        // Set before the page is drawn, so the new tab's page already appears in this frame.
        tab = chosen;
        content = content.Inset(0, Space.Near);
        using var enter = Enter(from: Space.Margin);
        Pages[tab](ui, content);
        if (Host.Preferences.HasChanged)
            Host.Preferences.Save();
    }

    void SettleGraphics()
    {
        // Must be read first, because ApplyFirstOrStored marks the choice as made. The note then
        // appears only if the machine was given the low level just now, not if the player once
        // chose it.
        bool isFirstChoice = !GraphicsLevel.IsChosen(Host);
        GraphicsLevel.ApplyFirstOrStored(Host);
        graphicsInfo = isFirstChoice && GraphicsLevel.Stored(Host) == GraphicsLevel.Low ? GRAPHICS_MSG : "";
    }

    void DrawGraphics(Ui ui, Box content)
    {
        if (Choose(ui, levels, GraphicsLevel.Stored(Host), content) is { } level)
            GraphicsLevel.Apply(Host, level);
        WriteAtFoot(ui, graphicsInfo);
    }

    void DrawCommentary(Ui ui, Box content)
    {
        if (Choose(ui, languages, Host.Preferences.Get(GameData.PREFS_COMMENTARY_LANG, GameData.COMM_ENGLISH), content) is { } language)
            Host.Preferences.Set(GameData.PREFS_COMMENTARY_LANG, language);
    }

    /// <summary>
    /// Draws the cards side by side and returns the number of the pressed one, counted from 1 like
    /// the chosen number, or null. With three cards, a press on the second gives 2.
    /// </summary>
    int? Choose(Ui ui, (string Title, string Note, string Picture)[] cards, int chosen, Box content)
    {
        int? pressed = null;
        for (int i = 0; i < cards.Length; i++)
        {
            var (title, note, picture) = cards[i];
            var card = new PhotoCard(Postcard.Of(Host, picture), title, note) { IsChosen = i + 1 == chosen };
            if (card.Show(ui, title, content.Column(i, cards.Length, Space.Wide)))
                pressed = i + 1;
        }
        return pressed;
    }

    void DrawAudio(Ui ui, Box content)
    {
        // The sliders are one above the other. Left and right change a volume, so only up and down lead to the next.
        var rows = content.CutLeft(960, Space.Wide);
        // CutLeft has taken the rows out of the content, so the picture fills what remains.
        ui.Show(new PhotoCard(Postcard.Of(Host, "crowd"), "THE SOUND OF THE GROUND"), content);
        if (Slide(ui, "Sound effects", SFXManager.VolumeKey, 1, rows.Row(0, 4)) is { } effects)
        {
            SFXManager.instance?.SetVolume(effects);
            // The ground's sounds depend on this volume too, so they are told as well as the
            // effects.
            Host.Scenes.Find<SoundManager>()?.ApplyVolumes();
        }
        if (Slide(ui, "Music", BGMManager.VolumeKey, 1, rows.Row(1, 4)) is { } music)
            BGMManager.instance?.SetVolume(music);
        if (Slide(ui, "Crowd", SoundManager.CrowdVolumeKey, SoundManager.DefaultCrowdVolume, rows.Row(2, 4)) is { } crowd)
        {
            Host.Preferences.Set(SoundManager.CrowdVolumeKey, crowd);
            Host.Scenes.Find<SoundManager>()?.ApplyVolumes();
        }
        if (Slide(ui, "Commentary", GameData.PREFS_COMM_VOL, 1, rows.Row(3, 4)) is { } commentary)
            Host.Preferences.Set(GameData.PREFS_COMM_VOL, commentary); // the commentator reads it as he speaks
    }

    /// <summary>
    /// Returns the new volume from 0 to 1, or null if the slider didn't move.
    /// </summary>
    float? Slide(Ui ui, string title, string key, float standard, Box row)
    {
        // The stored volume is rounded to one of 20 steps: 0.73 becomes step 15. It is still 0.73
        // in the store until the slider moves; one step up then gives 16 / 20 = 0.8.
        int before = Math.Clamp((int)MathF.Round(Host.Preferences.Get(key, standard) * VolumeSteps), 0, VolumeSteps);
        int after = ui.Slider($"{title} volume", before, VolumeSteps, row);
        return after == before ? null : after / (float)VolumeSteps;
    }

    void DrawCameras(Ui ui, Box content)
    {
        for (int i = 0; i < cameras.Length; i++)
        {
            var (title, key, proPicture) = cameras[i];
            var column = content.Column(i, cameras.Length, Space.Wide);
            // The cameras treat every id except the pro view's as the broadcast view, and so does this screen.
            int id = Host.Preferences.Get(key, BroadcastView) == GameData.BATSMAN_PRO_CAM ? GameData.BATSMAN_PRO_CAM : BroadcastView;
            // Ids count from 1 and the stepper from 0, hence the shift both ways. The stepper's
            // strip is cut off the column first, and the picture gets the rest.
            int chosen = ui.Stepper("", views, id - 1, column.CutBottom(Space.Large), loops: true, name: title) + 1;
            if (chosen != id)
                Host.Preferences.Set(key, chosen);
            // Uses the new choice and not the old id, so the picture changes together with the
            // stepper.
            ui.Show(new PhotoCard(Postcard.Of(Host, chosen == BroadcastView ? "view_broadcast" : proPicture), title), column);
        }
    }

    void DrawMisc(Ui ui, Box content)
    {
        var rows = content.CutLeft(960, Space.Wide);
        // The format is read from the preferences in each frame. In a career, the switch gets a
        // reason why it can't be used.
        bool isCareer = MatchSetup.FormatIn(Host.Preferences) == GameData.MY_CAREER_MATCH;
        string? whyNot = isCareer ? "A career is played without tutorials" : null;
        if (Flip(ui, "Tutorials", GameData.PREFS_TUTORIALS, rows.Row(0, switches.Length + 1), whyNot) is { } isOn)
        {
            // Flip has already stored the switch itself. This second key records what the player
            // wants, and the event then tells the match.
            Host.Preferences.Switch(GameData.PREFS_TUTORIALS_WANTED, isOn);
            TutorialsSwitched?.Invoke(isOn);
        }
        // Row 0 belongs to the tutorials, so the five switches take rows 1 to 5 of six. Flip
        // stores each of them, and nothing more has to be done with its result.
        for (int i = 0; i < switches.Length; i++)
            Flip(ui, switches[i].Title, switches[i].Key, rows.Row(i + 1, switches.Length + 1));

        // Must come before the picture, because it cuts its strip from the content. In a match
        // nothing is cut, and the picture gets the full height.
        if (!IsGameScene && ui.Button("CLEAR SAVED MATCHES", content.CutBottom(Space.Large), Weight.Danger))
            AskToClear();
        ui.Show(new PhotoCard(Postcard.Of(Host, "replay"), "AROUND THE PLAY"), content);
        // The toast goes before the note on the profile, since both use the same line at the foot.
        bool explainsProfile = toastText == "" && !IsGameScene && BeachProfile.IsOn(Host.Settings);
        WriteAtFoot(ui, explainsProfile ? ProfileNote : toastText);
    }

    /// <summary>
    /// Returns the new state, or null if the switch wasn't touched. A key that was never stored
    /// counts as on, so the first flip turns it off.
    /// </summary>
    bool? Flip(Ui ui, string title, string key, Box row, string? whyNot = null)
    {
        bool wasOn = Host.Preferences.IsOn(key, otherwise: true);
        if (ui.Switch(title, wasOn, row, whyNot: whyNot) == wasOn)
            return null;
        Host.Preferences.Switch(key, !wasOn);
        return !wasOn;
    }

    static void WriteAtFoot(Ui ui, string line) => ui.Write(line, Layout.Foot.AtRight(1500), Face.Row, Tone.Coin, Align.Right);

    /// <summary>
    /// KEEP must be the first answer, because Escape gives that one. Since CLEAR loses something,
    /// KEEP also stands out.
    /// </summary>
    void AskToClear() =>
        MessageBox.Show(
            Host,
            "CLEAR EVERYTHING?",
            ClearWarning,
            Tone.Danger,
            Icon.Close,
            new Answer("KEEP"),
            new Answer("CLEAR", ClearAllMatches) { Loses = true }
        );

    /// <summary>
    /// Reached only through the CLEAR answer. The message box has closed by then, so the toast
    /// shows on this screen.
    /// </summary>
    void ClearAllMatches()
    {
        PreferenceUtility.ClearAllXMLStates();
        Run(ShowToastMsg("ALL SAVED MATCHES ARE CLEARED!"));
    }

    /// <summary>
    /// Empties the line after two seconds. If the screen closes earlier the routine is stopped, and
    /// OnOpened does that instead.
    /// </summary>
    IEnumerator<Wait> ShowToastMsg(string msg)
    {
        toastText = msg;
        yield return Wait.Seconds(ToastSeconds);
        toastText = "";
    }
}

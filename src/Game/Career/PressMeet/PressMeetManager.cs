/*
 * Runs the scene of an announcement: OnStart reads what is announced and by whom, hands the
 * batsman and his mood to PressRoomStage, and starts the sound of the room. Draw takes its timing
 * from the clock of that stage, so the fade and the caption wait until the room is loaded. The
 * button and going back both leave through LoadMyCareerPage.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Matches;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Screens;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Career.PressMeet;

/// <summary>The batsman makes his announcement, live on television, for as long as the player cares to watch.</summary>
sealed class PressMeetManager : Screen
{
    const float DarkSeconds = 1.5f;
    const float FadeSeconds = 1;
    const float WhisperVolume = 0.67f;

    CaptionLook caption;

    /// <summary>
    /// Found on first use and then kept, since Draw needs it again and again.
    /// </summary>
    PressRoomStage Room => field ??= Require<PressRoomStage>();

    public override void GoBack() => LoadMyCareerPage();

    protected override void OnStart()
    {
        var store = Host.Preferences;
        var career = new CareerStateSaver().Load() ?? new();
        // If no announcement is stored the scene shows a retirement, because that is the default
        // of the lookup.
        bool isRetiring = store.Get(GameData.PREFS_MYCAREER_ANNOUNCEMENT, GameData.MYCAREER_RETIRED) == GameData.MYCAREER_RETIRED;
        string name = PlayerName.Parse(career.name).Original;
        caption = isRetiring
            ? new($"{name} TO RETIRE", "“One more match for my country. Then it is somebody else's turn.”")
            : new($"{name} STEPS DOWN AS CAPTAIN", "“It has been an honour. Now I only want to bat.”");

        var chosen = MatchSetup.Read(Host.Preferences, new() { PlayerTeamId = "IND" });
        var batsman = new Appearance(
            chosen.PlayerTeamType,
            chosen.PlayerTeamId,
            CareerSetup.Read(store).FaceId,
            career.jname,
            career.jnumber
        );
        Room.Set(batsman, isRetiring ? Mood.Downcast : Mood.Calm);

        MyPluginManager.instance?.HideBanner();
        BGMManager.instance?.StopMusic();
        var sound = Object.Require<AudioSource>();
        sound.Clip = "sounds/career/press_room";
        sound.Group = SoundGroup.Crowd;
        sound.Loops = true;
        sound.FadeIn = FadeSeconds;
        sound.Volume = WhisperVolume;
        sound.Play();
    }

    protected override void Draw(Ui ui)
    {
        // Fully dark for the first 1.5 seconds of the stage's clock, then clearing over 1 second.
        // The clock stands at 0 while the bodies are loading, so a half-built room stays hidden.
        ui.Fill(new Dim(1), 1 - Ease.Part(Room.Seconds, DarkSeconds, FadeSeconds));
        // The caption begins at 1.5 + 1 = 2.5 seconds, when the darkness has gone.
        var (away, seen) = Ease.Enter(Room.Seconds - DarkSeconds - FadeSeconds);
        ui.Show(caption, Layout.Foot.AtLeft(1380).AtBottom(200).Moved(-away), seen);
        if (ui.NextButton("CONTINUE"))
            LoadMyCareerPage();
    }

    void LoadMyCareerPage()
    {
        Host.Preferences.Switch(GameData.PREFS_RTM_ANN, true);
        Host.Scenes.Load(SceneNames.LoadingTeams);
    }

    readonly record struct CaptionLook(string News, string Quote) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float tagHeight = 48;
            const float newsHeight = 92;
            canvas.Slab(0, 0, 300, tagHeight, Tone.Danger, leftLeans: false);
            canvas.Write("BREAKING NEWS", Space.Gap, tagHeight / 2, Face.Action, Tone.Chalk);
            canvas.Slab(0, tagHeight, width, newsHeight, Tone.Chalk, leftLeans: false);
            canvas.Write(News, Space.Gap, tagHeight + newsHeight / 2, Face.Title, Tone.Night, maxWidth: width - 80);
            // The quote fills what the tag and the news leave: with a height of 200 it gets 200 -
            // 48 - 92 = 60, and its text is centred at (200 + 140) / 2 = 170. Its slab is narrower
            // than that of the news by the lean over the news height, so that the slanted edges
            // carry on.
            canvas.Slab(
                0,
                tagHeight + newsHeight,
                width - newsHeight * Space.Lean,
                height - tagHeight - newsHeight,
                Tone.Night.Fade(0.94f),
                leftLeans: false
            );
            canvas.Write(Quote, Space.Gap, (height + tagHeight + newsHeight) / 2, Face.Row, Tone.Chalk, maxWidth: width - 100);
        }
    }
}

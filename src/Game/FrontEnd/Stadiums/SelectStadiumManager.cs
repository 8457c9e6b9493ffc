/*
 * Lets the player aim at a ground among looping cards and step through pitches and times, while a
 * tour of the result runs behind. The aimed card and two indices hold the choice; PitchType and
 * MatchTime turn the indices into the codes that are shown and stored. Steps are stored at once,
 * an unlocked ground when the cards rest, and LoadSquadManagement stores what is still open before
 * it loads the next scene.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.FrontEnd.Stadiums;

/// <summary>Chooses the ground, its pitch and the time of day, over a live view of all three.</summary>
sealed class SelectStadiumManager : MenuPage
{
    const float CardStep = 325;
    const float CardHeight = 264;
    const float ArrowWidth = 72;
    const float PitchPictureWidth = 200;

    /// <summary>
    /// Lists the names in the order of ODI_TIME, so matchTimeIndex fits both arrays.
    /// </summary>
    static readonly string[] times = [.. GameData.ODI_TIME.Select(static time => GameData.MATCHTIME_NAMES[time])];

    // In the order of the pitch codes, which count from 1.
    static readonly string[] pitchPictures = ["pitch_green", "pitch_dead", "pitch_dusty", "pitch_common"];

    readonly ScrollList cards = new("stadium")
    {
        Size = CardStep,
        Gap = Space.Near,
        Count = Stadium.All.Count,
        IsSideways = true,
        Loops = true,
        Snaps = true,
    };

    StadiumStoreManager store = null!;
    StadiumTour tour = null!;
    /// <summary>
    /// An index into ODI_PITCH_TYPES. It stays as it is while a ground with a fixed pitch is aimed
    /// at, so the choice is back on the next ground without one.
    /// </summary>
    int pitchTypeIndex;
    int matchTimeIndex;

    protected override string Title => "STADIUM";

    PreferenceStore Preferences => Host.Preferences;
    Stadium Focused => Stadium.All[cards.Aimed];
    int PitchType => Focused.HasFixedPitch && !IsOverruled ? GameData.PITCH_COMMON : GameData.ODI_PITCH_TYPES[pitchTypeIndex];
    int MatchTime => GameData.ODI_TIME[matchTimeIndex];

    /// <summary>Whether this edition of the game sets pitch and time itself, so that only the ground can be chosen.</summary>
    bool IsOverruled => BeachProfile.IsOn(Host.Settings);

    /// <summary>Goes back to the fixtures of a tournament, or to the set-up of any other match.</summary>
    public override void GoBack()
    {
        int format = MatchSetup.FormatIn(Preferences);
        string scene = Competition.Of(format)?.FixturesScene ?? TeamLoading.SceneOf(format);
        if (scene == SceneNames.QuickMatch)
            QuickMatchManager.ReturnToMatchSettings(Host);
        else
            Host.Scenes.Load(scene);
    }

    protected override void OnStart()
    {
        store = new StadiumStoreManager(Host);
        tour = Require<StadiumTour>();
        // These indices make PitchType and MatchTime give the dead pitch and dusk, and the stored
        // pitch is not read.
        if (IsOverruled)
        {
            pitchTypeIndex = GameData.ODI_PITCH_TYPES.IndexOf(GameData.PITCH_DEAD);
            matchTimeIndex = GameData.ODI_TIME.IndexOf(GameData.TIME_DUSK);
            return;
        }
        int storedPitch = MatchSetup.Read(Host.Preferences).PitchType;
        // Pitch codes count from 1, so a stored 2 becomes index 1. A stored 0 would give -1 and is
        // held at 0.
        pitchTypeIndex = Math.Clamp(storedPitch - 1, 0, GameData.ODI_PITCH_TYPES.Length - 1);
    }

    protected override void OnFrame()
    {
        // Waits until the cards rest, and writes only a changed id, so the preferences aren't
        // written in every frame. A locked ground isn't stored here, even if rented.
        if (!cards.IsMoving && Focused.IsStadiumUnlocked(Host) && ChosenGround.Id(Preferences) != Focused.Id)
            ChosenGround.ChooseStadium(Preferences, Focused.Id);
    }

    protected override void DrawGround(Ui ui)
    {
        tour.Show(ui, StadiumManager.SettingOf(Focused.Id, PitchType, MatchTime), Focused.Card(Host).Picture);
        // CutTop takes its strip off sky, so the veil begins at 0.6 just where the even dimming of
        // 0.6 ends, and no edge shows.
        var sky = ui.Window;
        ui.Show(new Dim(0.6f), sky.CutTop(Layout.Title.MidY - sky.Top, gap: 0));
        ui.Show(new Veil(0.6f, 0), sky.AtTop(Space.Content));
        ui.Show(new Veil(0, 0.95f), ui.Window.AtBottom(ui.Window.Bottom - Layout.Canvas.MidY));
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        var row = content.AtBottom(CardHeight);
        using (Enter())
            DrawCards(ui, row.CutLeft(3 * CardStep, Space.Wide + Space.Near));
        using (Enter(order: 2, from: Space.Margin))
        {
            if (IsOverruled)
                ui.Show(new OverruledLook(), row.Moved(0, -OverruledLook.Height - Space.Tight).AtTop(OverruledLook.Height));
            DrawPitch(ui, row.Row(0, 2));
            DrawTime(ui, row.Row(1, 2));
        }

        // A locked ground offers only RENT in place of the next button. Once the rent is paid,
        // LoadSquadManagement runs as its follow-up.
        if (!Focused.IsStadiumUnlocked(Host) && !store.IsRented(Focused))
        {
            if (ui.NextButton($"RENT {StadiumStoreManager.RENT_COINS}", Icon.Coin))
                store.RentStadium(Focused, LoadSquadManagement);
        }
        else if (ui.NextButton())
            LoadSquadManagement();
    }

    void DrawCards(Ui ui, Box row)
    {
        foreach (var cell in cards.Rows(ui, row))
        {
            var stadium = Stadium.All[cell.Index];
            bool isChosen = cell.Index == cards.Aimed;
            ui.Show(stadium.Card(Host) with { State = cell.State, IsChosen = isChosen }, cell);
            if (cell.WasClicked && !stadium.IsStadiumUnlocked(Host))
                store.CheckIfCoinsAvailable(stadium);
        }
        var arrows = row.CenteredAcross(CardStep + 2 * ArrowWidth - Space.Wide).Moved(-Space.Tight, -Space.Gap).CenteredDown(Space.Control);
        if (ui.IconButton(new("stadium", Part: "less"), Icon.Back, arrows.AtLeft(ArrowWidth)))
            cards.Step(-1);
        if (ui.IconButton(new("stadium", Part: "more"), Icon.Next, arrows.AtRight(ArrowWidth)))
            cards.Step(1);
    }

    void DrawPitch(Ui ui, Box row)
    {
        ui.Show(Postcard.Of(Host, pitchPictures[PitchType - 1]), row.CutRight(PitchPictureWidth));
        bool canChange = !Focused.HasFixedPitch && !IsOverruled;
        int step = ui.Stepper("PITCH", GameData.PITCH_TYPE_NAMES[PitchType - 1], row, canChange, canChange);
        if (step == 0)
            return;
        // Both arrows stay on at the ends of the range, so the clamp is needed: a step of -1 from
        // index 0 stays at 0.
        pitchTypeIndex = Math.Clamp(pitchTypeIndex + step, 0, GameData.ODI_PITCH_TYPES.Length - 1);
        MatchSetup.Choose(Preferences, pitchType: PitchType);
    }

    void DrawTime(Ui ui, Box row)
    {
        ui.Show(new HourLook(matchTimeIndex, times.Length), row.CutRight(PitchPictureWidth));
        // Here the arrows go off at the ends, so a step of one can't leave the range and needs no
        // clamp.
        bool hasEarlier = !IsOverruled && matchTimeIndex > 0;
        bool hasLater = !IsOverruled && matchTimeIndex < times.Length - 1;
        int step = ui.Stepper("TIME", times[matchTimeIndex], row, hasEarlier, hasLater);
        if (step == 0)
            return;
        matchTimeIndex += step;
        MatchSetup.Choose(Preferences, matchTime: MatchTime);
    }

    void LoadSquadManagement()
    {
        // OnFrame skips locked grounds, so a rented one is first stored here.
        ChosenGround.ChooseStadium(Preferences, Focused.Id);
        // A fixed pitch is stored as the common one. On other grounds a common pitch left in the
        // preferences is replaced by the dead one, and any other stored pitch stays.
        if (Focused.HasFixedPitch)
            MatchSetup.Choose(Preferences, pitchType: GameData.PITCH_COMMON);
        else if (MatchSetup.Read(Host.Preferences).PitchType == GameData.PITCH_COMMON)
            MatchSetup.Choose(Preferences, pitchType: GameData.PITCH_DEAD);
        // DrawTime stores only a stepped time, so one left untouched is stored here.
        MatchSetup.Choose(Preferences, matchTime: MatchTime);
        Host.Scenes.Load(SceneNames.LoadingSquad);
    }

    readonly record struct OverruledLook : ILook
    {
        public const float Height = 56;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f));
            Icon.Lock.Paint(canvas, 44, height / 2, 28, Tone.Coin);
            // The text begins at 76, so a limit of width - 110 leaves 34 units free on the right.
            canvas.Write(
                "This edition plays every match at dusk, on a dead pitch",
                76,
                height / 2,
                Face.Row,
                Tone.Coin,
                maxWidth: width - 110
            );
        }
    }
}

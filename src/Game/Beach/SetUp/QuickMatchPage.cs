/*
 * Offers two teams, the overs and the difficulty for a quick match. KVR_MatchSettingsManager calls
 * InitQuickMatch before it opens the page, which stores the starting values. After that each
 * change goes into the match set-up at once, through the two properties or WriteTeams. A press on
 * 5 or 10 overs only asks for a video, and the overs change when the event reports that video's
 * placement. NEXT goes on to the choice of a beach, and is offered only while the teams differ.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.SetUp;

/// <summary>The choice of teams, overs and difficulty for a quick match. Five and ten overs cost a video.</summary>
sealed class QuickMatchPage : BeachPage
{
    const int FirstOvers = 20;

    /// <summary>
    /// The table is read both ways: DrawOptions finds the placement for a number of overs, and
    /// WatchVideoSucess finds the overs for a placement. The placements must therefore differ from
    /// each other.
    /// </summary>
    static readonly Dictionary<int, string> videos = new() { [5] = GameData.WATCH_VIDEO_5OVERS, [10] = GameData.WATCH_VIDEO_10OVERS };

    readonly ToggleRow overs = ToggleRow.Overs(2, 5, 10, 20);
    readonly ToggleRow difficulty = ToggleRow.Difficulty(GameData.DIFF_EASY, GameData.DIFF_MEDIUM, GameData.DIFF_HARD);

    (int Player, int Opponent) storedTeams;

    protected override string Title => "QUICK MATCH";
    protected override string Note => "Your side is on the left";

    KVR_MatchSettingsManager Manager => field ??= Require<KVR_MatchSettingsManager>();

    /// <summary>
    /// The setter also writes the set-up, so the value on the page and the stored one change
    /// together.
    /// </summary>
    int Overs
    {
        get;
        set
        {
            field = value;
            MatchSetup.Choose(Host.Preferences, overs: value);
        }
    }

    int Difficulty
    {
        get;
        set
        {
            field = value;
            MatchSetup.Choose(Host.Preferences, difficulty: value);
        }
    }

    public void InitQuickMatch()
    {
        Difficulty = MatchSetup.Read(Host.Preferences, new() { Difficulty = GameData.DIFF_MEDIUM }).Difficulty;
        // The first value has no entry in videos, so it can be set without an advert.
        Overs = FirstOvers;
        WriteTeams();
    }

    public override void GoBack() => Manager.LoadHome();

    /// <summary>
    /// The event is static and would go on calling a page that stayed subscribed, so switching off
    /// must remove the same handler.
    /// </summary>
    protected override void OnSwitchedOn() => MyPluginManager.OnRewardedAdsCompleteEvent += WatchVideoSucess;

    protected override void OnSwitchedOff() => MyPluginManager.OnRewardedAdsCompleteEvent -= WatchVideoSucess;

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter(order: 2))
            DrawOptions(ui, content.CutBottom(Space.Large, Space.Gap));
        using (Enter(from: -900))
            Manager.Player.Show(ui, TeamCarousel.SideOf(content, CarouselSide.Left), CarouselSide.Left);
        using (Enter(from: 900))
            Manager.Opponent.Show(ui, TeamCarousel.SideOf(content, CarouselSide.Right), CarouselSide.Right);
        using (Enter(order: 6, from: 0))
            TeamCarousel.ShowVersus(ui, content);
        // The carousels have been drawn by now, so a turn made in this frame is stored before NEXT
        // can be pressed.
        if (storedTeams != (Manager.Player.Index, Manager.Opponent.Index))
            WriteTeams();

        if (Manager.Player.Index == Manager.Opponent.Index)
            ui.Write("A team can't play against itself", Layout.Foot, Face.Action, Tone.Night, Align.Right);
        else if (ui.NextButton())
            Manager.ShowStadiums();
    }

    void DrawOptions(Ui ui, Box row)
    {
        var left = row.CutLeft(1000, Space.Wide);
        if (overs.Show(ui, Overs, left) is { } wanted)
        {
            if (videos.TryGetValue(wanted, out string? placement))
                Manager.ShowRewardedVideoForPlaying(placement);
            else
                Overs = wanted;
        }
        // The chosen value carries no tag. With 10 overs chosen only 5 is marked, and with 20 both
        // are.
        foreach (int count in videos.Keys)
            if (count != Overs)
                ui.Show(new VideoTagLook(), overs.PlaceOf(count, left).AtRight(60).AtTop(36).Moved(0, -Space.Near));
        if (difficulty.Show(ui, Difficulty, row) is { } code)
            Difficulty = code;
    }

    void WriteTeams()
    {
        storedTeams = (Manager.Player.Index, Manager.Opponent.Index);
        Manager.WriteTeams();
    }

    /// <summary>The player has watched an advert, and may play this many overs.</summary>
    void WatchVideoSucess(string placementName)
    {
        // A placement that isn't in the table, such as the one for changing the toss, leaves the
        // overs as they are.
        foreach (var (count, placement) in videos)
            if (placement == placementName)
                Overs = count;
    }

    readonly record struct VideoTagLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Coin);
            Icon.Film.Paint(canvas, width / 2, height / 2, 28, Tone.Night);
        }
    }
}

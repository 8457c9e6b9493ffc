/*
 * Keeps the match halted while the player resumes, switches auto play, opens other screens,
 * restarts or saves and leaves. OnOpened takes the teams, their scores, the difficulty and the
 * reason against auto score, and Draw shows these unchanged until the next opening, while the auto
 * play state is read afresh in each frame. Presses are handled within the Draw call that paints
 * the button. Opening hides the game UI and closing puts back its earlier state. Restart and
 * SaveAndExit don't close the menu but end in WaitForNextScene.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Pause;

/// <summary>The game stands still while this menu is open. Scorecards and settings open over it.</summary>
sealed class PauseMenu() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float MenuWidth = 520;
    const float SheetWidth = 836;
    const float TeamsWidth = 984;
    const float TeamHeight = 132;
    const float ButtonHeight = 96;
    const float AdvertHeight = 162;

    XMLGamePlayers.Team team1;
    XMLGamePlayers.Team team2;
    /// <summary>
    /// Null means that auto score is allowed; otherwise this is the reason shown at its button.
    /// OnOpened works it out once, so CanAutoScore doesn't change while the menu stays open.
    /// </summary>
    string? whyNoAutoScore;
    bool wasGameUIShown;

    public bool IsAutoPlaySelected => Match.Engine.InningsStart.IsAutoPlay;

    /// <summary>Auto play can be switched only from when a ball has passed the striker until the next ball.</summary>
    public bool CanAutoPlay => Match.Engine.InPlay.IsFaced;

    public bool CanAutoScore => whyNoAutoScore == null;

    public bool CanSave => Match.CurrentGameStatus == MatchManager.GameStatus.GameStarted;

    public bool HasCards => Match.Mode.ShowsCards;

    public bool IsOfferActive => Require<AutoScoreMenu>().IsActive();

    /// <summary>The side that bats comes first.</summary>
    public TeamLine Team1 { get; private set; }

    public TeamLine Team2 { get; private set; }
    public string Difficulty { get; private set; } = "";
    public Rgba DifficultyColor { get; private set; } = GameData.COLOR_GREEN;

    MatchManager Match => field ??= Require<MatchManager>();

    public void Show(bool show) => SetOpen(show);

    public void Resume() => Close();

    /// <summary>Deletes the saved match, and begins it anew.</summary>
    public void Restart()
    {
        Match.ClearMatchState();
        Host.Scenes.Load(SceneNames.Match);
        WaitForNextScene();
    }

    public void SaveAndExit()
    {
        Match.SaveMatchAndExit();
        WaitForNextScene();
    }

    public void ShowScoreBoard(string teamId) => Match.ShowScoreBoard(teamId, static () => { });

    public void ShowBowlerViewer(string teamId) => Require<BowlerSelector>().ShowFigures(teamId, static () => { });

    /// <summary>
    /// Flips the current state instead of setting a given one, so a second call undoes the first.
    /// The check guards callers other than the switch, too.
    /// </summary>
    public void AutoPlay()
    {
        if (CanAutoPlay)
            Match.PlayerAutoPlay(!IsAutoPlaySelected);
    }

    public void OnAutoScore()
    {
        if (CanAutoScore)
            SwitchTo(Require<AutoScoreMenu>());
    }

    public void ShowSettingsPopup() => Require<SettingsUIManager>().Open();

    protected override void OnOpened()
    {
        // Must be read before the next line hides the UI, or OnClosed would always leave it
        // hidden.
        wasGameUIShown = Match.IsGameUIShown;
        Match.EnableGameUI(false);
        // The sides are taken first, because SetTeamScores and WhyNoAutoScore read team1 and
        // team2.
        var participants = Match.Engine.Participants;
        (team1, team2) = (participants.Batting.BattingTeam, participants.Bowling.BowlingTeam);
        SetDifficulty();
        SetTeamScores();
        whyNoAutoScore = WhyNoAutoScore();
    }

    // In a cut scene it wasn't shown before the pause.
    protected override void OnClosed() => Match.EnableGameUI(wasGameUIShown);

    protected override void Draw(Ui ui)
    {
        var content = Layout.Content.Inset(0, Space.Wide);
        ui.Fill(new Dim(0.8f), Arrived);
        ui.Sheet(SheetWidth, Arrived);
        ui.Header("PAUSED", width: MenuWidth);
        using (Enter(1))
        {
            DrawMenu(ui, content.AtLeft(MenuWidth));
            if (Match.Mode.HasTutorial)
                DrawTutorialSwitch(ui, Match.Engine.Participants.Tutorial);
        }

        var teams = content.AtRight(TeamsWidth).Inset(0, Space.Wide);
        ui.Show(new DifficultyLook(Difficulty, DifficultyColor.ToSkia()), Layout.Title.AtRight(TeamsWidth).Inset(0, Space.Near));
        using (Enter(1, from: 160))
            DrawTeam(ui, Team1, team1.id, 1, teams.Row(0, 2, Space.Large));
        using (Enter(2, from: 160))
            DrawTeam(ui, Team2, team2.id, 2, teams.Row(1, 2, Space.Large));
        // Without adverts in the scene, Find gives null and no button is drawn. The box has the
        // proportions of the canvas: at 16:9, a height of 162 gives a width of 288.
        using (Enter(3, from: 160))
            Host.Scenes.Find<IMatchAdverts>()
                ?.ShowButton(ui, Layout.Foot.AtRight(AdvertHeight * Ui.Width / Ui.Height).AtBottom(AdvertHeight));
        if (ui.WasUsed(Shortcut.Pause))
            Resume();
    }

    /// <summary>
    /// Each CutTop takes its row off what is left of the menu box, so the order of these calls is
    /// the order on the screen.
    /// </summary>
    void DrawMenu(Ui ui, Box menu)
    {
        if (ui.Button("RESUME", menu.CutTop(ButtonHeight + Space.Near, Space.Wide), Weight.Primary, Icon.Play))
            Resume();
        string? whyNoAutoPlay = CanAutoPlay ? null : "Can be switched once the ball has passed the batsman";
        // The switch returns the state it is to have. Only a difference from the current state
        // counts as a press, and AutoPlay then flips it.
        if (ui.Switch("AUTO PLAY", IsAutoPlaySelected, menu.CutTop(ButtonHeight), whyNot: whyNoAutoPlay) != IsAutoPlaySelected)
            AutoPlay();
        if (ui.Button("AUTO SCORE", menu.CutTop(ButtonHeight), icon: Icon.Run, whyNot: whyNoAutoScore))
            OnAutoScore();
        if (ui.Button("SETTINGS", menu.CutTop(ButtonHeight), icon: Icon.Gear))
            ShowSettingsPopup();
        if (ui.Button("RESTART", menu.CutTop(ButtonHeight), icon: Icon.Again))
            AskRestart();
        if (ui.Button("SAVE & EXIT", menu.CutTop(ButtonHeight), icon: Icon.Home, whyNot: CanSave ? null : "There is no match to save yet"))
            SaveAndExit();
    }

    /// <summary>
    /// The returned state goes straight back to the controller, so EnableTutorial runs in every
    /// frame drawn, mostly with the value it already has.
    /// </summary>
    static void DrawTutorialSwitch(Ui ui, ITutorialController tutorial) =>
        tutorial.EnableTutorial(ui.Switch("TUTORIALS", tutorial.IsTutorialEnabled, Layout.Foot.AtLeft(MenuWidth)));

    /// <summary>
    /// Both teams have buttons with the same labels, so the number, 1 or 2, goes into their names
    /// to tell them apart.
    /// </summary>
    void DrawTeam(Ui ui, TeamLine team, string teamId, int number, Box box)
    {
        ui.Show(TeamHeadLook.Of(TeamBadge.Of(Host, team.Flag), team.Name, team.Score), box.CutTop(TeamHeight));
        if (!HasCards)
            return;
        var buttons = box.AtTop(Space.Large).AtLeft(box.Width - Space.Wide);
        if (ui.Button("SCORECARD", buttons.Column(0, 2, gap: 0), icon: Icon.Bat, name: ("scorecard", number)))
            ShowScoreBoard(teamId);
        if (ui.Button("BOWLING", buttons.Column(1, 2, gap: 0), icon: Icon.Ball, name: ("bowling", number)))
            ShowBowlerViewer(teamId);
    }

    void AskRestart() =>
        MessageBox.Show(
            Host,
            "RESTART?",
            "The match begins anew, and what was played so far is lost.",
            Tone.Danger,
            Icon.Again,
            new("NO"),
            new("RESTART", Restart) { Loses = true }
        );

    // The pause stays open until the next scene, so that nothing plays on, and the panel keeps anything from being pressed.
    void WaitForNextScene()
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        WaitingPanel.Show(Host, "LOADING");
    }

    /// <summary>
    /// Gives the first reason that applies, or null if none does. The order decides which text is
    /// seen when several hold at once.
    /// </summary>
    string? WhyNoAutoScore()
    {
        if (!Match.Mode.AllowsAutoScore)
            return "Not in this kind of match";
        if (team1.teamType == "COF" || team2.teamType == "COF")
            return "Not with these teams";
        if (Match.Weather.IsBad)
            return "Not while rain is about";
        // The limit is 1 before the ball is bowled and 0 after it. With 1 ball remaining, auto
        // score is refused before the delivery but allowed once it is bowled; with 0 remaining it
        // is refused either way.
        if (Match.GetScoreController().BallsRemaining <= (Match.Engine.InPlay.WasBowled ? 0 : 1))
            return "This is the last ball";
        return Match.IsAutoScoreQueued ? "It begins when this ball is over" : null;
    }

    void SetDifficulty()
    {
        var setup = Match.Engine.Setup;
        Difficulty = $"DIFFICULTY LEVEL: {setup.DifficultyName}";
        // Any value other than easy and medium gets the red of the hardest level.
        DifficultyColor = setup.Difficulty switch
        {
            GameData.DIFF_EASY => GameData.COLOR_GREEN,
            GameData.DIFF_MEDIUM => GameData.COLOR_ORANGE,
            _ => GameData.COLOR_RED,
        };
    }

    void SetTeamScores()
    {
        // Until the second innings the bowling side hasn't batted, so it gets a fixed "0/0"
        // instead of a score from the match.
        bool isChase = Match.GetCurrentInnings() == Innings.Second;
        Team1 = new(team1.name, team1.flag, Require<ShownScore>().Now.InWords);
        Team2 = new(team2.name, team2.flag, isChase ? Match.GetBowlingTeamScoreText() : "0/0");
    }

    readonly record struct DifficultyLook(string Text, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The slab is as wide as its text needs and ends at the right edge. In a box 984 wide,
            // a slab of 400 begins at 584 and its text is centred at 784.
            float wide = Face.Row.Measure(Text) + Space.Control;
            canvas.Slab(width - wide, 0, wide, height, Color);
            canvas.Write(Text, width - wide / 2, height / 2, Face.Row, Tone.TextOn(Color), Align.Center, wide);
        }
    }
}

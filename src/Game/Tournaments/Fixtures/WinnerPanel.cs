/*
 * Shows the result over the 3D trophy and leads on to the results, home or the payout. Fill must
 * run before the panel opens, because OnOpened and Draw read what it stores; FixturesScreen does
 * this just before it switches here. Fill works out the texts and looks once, and Draw only places
 * them. OnOpened asks the TrophyStage for the cup, and a painted cup stands in until that is
 * ready.
 */
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Game.Tournaments.Rules;
using Zorvanta.Game.Tournaments.Views;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Tournaments.Fixtures;

/// <summary>The end of a tournament: the trophy, who has won it, and the player's prize.</summary>
sealed class WinnerPanel : Screen
{
    // The dark panel with the words begins here, at the top of the picture.
    const float PanelLeft = 940;
    /// <summary>
    /// The words' left edge before ShowLine moves each line along the slant.
    /// </summary>
    const float WordsLeft = 1184;

    readonly Confetti confetti = new();
    TournamentViewData viewData = null!;
    TrophyStage stage = null!;
    HeadLook head;
    TeamHeadLook winner;
    TeamHeadLook runnerUp;
    PrizeLook prize;
    bool isCelebrated;

    /// <summary>
    /// Both this panel and the fixtures screen label their exit with this, and both buttons make
    /// the same call to pay and clear.
    /// </summary>
    public static string ExitText(FixtureManager manager) => manager.PlayersPrize > 0 ? "COLLECT PRIZE" : "FINISH";

    /// <summary>Goes back to the final bracket and tables.</summary>
    public override void GoBack() => SwitchTo(Host.Scenes.Require<FixturesScreen>());

    internal void Fill(TournamentViewData newData, TournamentOutcome outcome)
    {
        viewData = newData;
        var first = newData.EntrantOf(outcome.Winner);
        var second = newData.EntrantOf(outcome.RunnerUp);
        bool isSeries = newData.Tournament.Rules.IsSeries;
        // A series gives its score as the news, a cup its winner's name.
        string news = isSeries ? SeriesScore.Of(newData.Tournament.Fixtures).Text.ToUpperInvariant() : $"{first.Name} LIFT THE CUP";
        string headline = HeadlineOf(newData.Tournament, outcome);
        // A shared series also names a winner, which can be the player's team, so being first
        // isn't enough for confetti.
        isCelebrated = first.IsMine && !outcome.IsShared;
        head = new(newData.Competition, newData.Manager.Kind.Name.ToUpperInvariant(), headline, news);
        winner = new(first.Badge, first.Name, first.Id);
        // The second team's id is passed on only for a shared result; otherwise it stays empty.
        runnerUp = new(second.Badge.Beside(first.Badge), second.Name, outcome.IsShared ? second.Id : "");
        prize = new(newData.Manager.PlayersPrize, newData.Manager.Kind.PrizeBalances);
    }

    protected override void OnOpened()
    {
        stage = Host.Scenes.Require<TrophyStage>();
        int beach = ChosenGround.BeachNumber(Host.Preferences);
        // A beach tournament gets the beach chosen in the preferences, but under the home ground's
        // sky.
        stage.PutUp(
            viewData.Competition.Trophy,
            viewData.Manager.Kind.IsOnBeach ? GroundAndSky.Beach(beach, GroundAndSky.Home.Sky) : GroundAndSky.Home
        );
    }

    protected override void Draw(Ui ui)
    {
        // A drawing of the cup is shown until the ground is made.
        using (ui.Fade(1 - ui.Opened("stage", stage.IsReady)))
        {
            ui.Ground(viewData.Competition.Main);
            ui.Show(new CupLook(viewData.Competition), Layout.Canvas.AtLeft(PanelLeft + Space.Large).CenteredDown(860));
        }
        // Drawn before the dark panel, so flakes that drift that far pass behind it and don't
        // cover the words.
        if (isCelebrated)
            confetti.Show(ui, Age, winner.Team, viewData.Competition);
        // The look fills the window, whose left and top are negative where it reaches beyond the
        // canvas. A Left of -100 becomes a margin of 100.
        ui.Fill(new PanelLook(viewData.Competition, -ui.Window.Left, -ui.Window.Top));

        var words = Layout.Canvas.Inset(Space.Margin, Space.Title);
        // The first cut drops everything left of the words. The next ones take the lines from the
        // top down, so their order is the order on the screen.
        words.CutLeft(WordsLeft - Space.Margin, 0);
        ShowLine(ui, head, words.CutTop(336), order: 0);
        ShowLine(ui, winner, words.CutTop(128, Space.Tight), order: 2);
        ShowLine(ui, runnerUp, words.CutTop(96, Space.Wide), order: 3);
        ShowLine(ui, prize, words.CutTop(200), order: 5);

        // HOME takes 128 and RESULTS 248 of the 832, which leaves 456 for the exit button.
        var foot = Layout.Foot.AtRight(832);
        // Goes home without paying or clearing, so the tournament and its prize are still there on
        // the next visit.
        if (ui.IconButton("HOME", Icon.Home, foot.CutLeft(128, 0)))
            Host.Scenes.Load(SceneNames.LoadingHome);
        if (ui.Button("RESULTS", foot.CutLeft(248, 0)))
            GoBack();
        if (ui.Button(ExitText(viewData.Manager), foot, Weight.Primary, Icon.Next, name: "exit"))
            viewData.Manager.OnPlayOffsExitClicked();
    }

    static string HeadlineOf(Tournament tournament, TournamentOutcome outcome)
    {
        // Must come first: a shared outcome has a winner and a runner-up too, and would match one
        // of the tests below.
        if (outcome.IsShared)
            return "ALL SQUARE";
        if (outcome.Winner == tournament.MyTeamName)
            return "CHAMPIONS";
        if (outcome.RunnerUp == tournament.MyTeamName)
            return "RUNNERS-UP";

        // Here the player's team wasn't in the final. A place among the qualifiers means that it
        // went out in the knockout: with 2 qualifiers, place 2 was knocked out, while place 3 is
        // named as a place.
        int place = tournament.RankMyTeam().Place;
        if (place <= tournament.Rules.Qualifiers)
            return "KNOCKED OUT";
        // With several groups the place counts only within the team's own, and the text says so.
        bool isOneLeague = tournament.Rules.TeamsFor(tournament.MyTeamName).Groups.Length == 1;
        return $"{Utility.NumberToName(place).ToUpperInvariant()} {(isOneLeague ? "PLACE" : "IN GROUP")}";
    }

    // The lines begin along the panel's slanting edge, so each stands a little further left than the one above it.
    void ShowLine<TLook>(Ui ui, in TLook look, Box box, int order)
        where TLook : ILook
    {
        float shift = box.Top * Space.Lean;
        using (Enter(order, from: Space.Margin))
            ui.Show(look, box with { Left = box.Left - shift + Space.Gap, Width = box.Width + shift - Space.Gap });
    }

    /// <param name="MarginX">How far the window reaches beyond the canvas.</param>
    readonly record struct PanelLook(Competition Competition, float MarginX, float MarginY) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // PanelLeft is measured on the canvas, but painting starts at the window's corner.
            // MarginX moves it across and MarginY * Lean makes up for the slant: with margins of
            // 100 and 0 the result is 1040.
            float bottomLeft = MarginX + PanelLeft - MarginY * Space.Lean;
            // Twice the width pushes the slab's right side out of the picture.
            canvas.Slab(bottomLeft, 0, width * 2, height, Brush.Down(0, Tone.Night.Mix(Competition.Main, 0.5f), height * 0.7f, Tone.Night));
            // Ends exactly where the slab begins, so the two edges touch.
            canvas.Stripe(bottomLeft - 26, 0, 26, height, Competition.Accent);
        }
    }

    readonly record struct HeadLook(Competition Competition, string Name, string Headline, string News) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.NamedEmblem(Competition, 64, 60, 104);
            canvas.Write(Name, 128, 60, Face.Action, Tone.Chalk, maxWidth: width - 128);
            canvas.Write(Headline, 0, 190, Face.Hero, Tone.Chalk, maxWidth: width - Space.Near);
            canvas.Write(News, 0, 288, Face.Head, Competition.Accent, maxWidth: width - Space.Near);
        }
    }

    readonly record struct PrizeLook(int Coins, CoinBalances PrizeBalances) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel, leftLeans: false);
            // Both flags together match neither single value and fall to the last text. The amount
            // below it is what each balance gets, not a sum.
            string label = PrizeBalances switch
            {
                CoinBalances.Account => "YOUR PRIZE",
                CoinBalances.Beach => "YOUR PRIZE IN BEACH COINS",
                _ => "YOUR PRIZE, AND AS MANY BEACH COINS",
            };
            canvas.Write(label, Space.Wide, 40, Face.Row, Tone.Muted);
            canvas.CoinAmount(Coins, Space.Wide, height * 0.62f, Face.Hero);
        }
    }
}

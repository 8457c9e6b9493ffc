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
    const float Fold = 940;
    const float WordsLeft = 1184;

    readonly Confetti confetti = new();
    TournamentViewData programme = null!;
    TrophyStage stage = null!;
    HeadLook head;
    TeamHeadLook winner;
    TeamHeadLook runnerUp;
    PrizeLook prize;
    bool isCelebrated;

    public static string ExitText(FixtureManager manager) => manager.Prize > 0 ? "COLLECT PRIZE" : "FINISH";

    /// <summary>Goes back to the final bracket and tables.</summary>
    public override void GoBack() => SwitchTo(Host.Scenes.Require<FixturesScreen>());

    internal void Fill(TournamentViewData shown, TournamentOutcome outcome)
    {
        programme = shown;
        var (first, second) = (shown.EntrantOf(outcome.Winner), shown.EntrantOf(outcome.RunnerUp));
        bool isSeries = shown.Tournament.Rules.IsSeries;
        string news = isSeries ? SeriesScore.Of(shown.Tournament.Fixtures).Text.ToUpperInvariant() : $"{first.Name} LIFT THE CUP";
        isCelebrated = first.IsMine && !outcome.IsShared;
        string headline =
            outcome.IsShared ? "ALL SQUARE"
            : first.IsMine ? "CHAMPIONS"
            : second.IsMine ? "RUNNERS-UP"
            : FarewellTo(shown.Tournament);
        head = new(shown.Style, shown.Manager.Kind.Name.ToUpperInvariant(), headline, news);
        winner = new(first.Badge, first.Name, first.Id);
        runnerUp = new(second.Badge.Beside(first.Badge), second.Name, outcome.IsShared ? second.Id : "");
        prize = new(shown.Manager.Prize, shown.Manager.Kind.Purses);
    }

    protected override void OnOpened()
    {
        stage = Host.Scenes.Require<TrophyStage>();
        int beach = ChosenGround.BeachNumber(Host.Preferences);
        stage.PutUp(
            programme.Style.Trophy,
            programme.Manager.Kind.IsOnBeach ? GroundAndSky.Beach(beach, GroundAndSky.Home.Sky) : GroundAndSky.Home
        );
    }

    protected override void Draw(Ui ui)
    {
        // A drawing of the cup is shown until the ground is made.
        using (ui.Fade(1 - ui.Opened("stage", stage.IsReady)))
        {
            ui.Ground(programme.Style.Main);
            ui.Show(new CupLook(programme.Style), Layout.Canvas.AtLeft(Fold + Space.Large).CenteredDown(860));
        }
        if (isCelebrated)
            confetti.Show(ui, Age, winner.Team, programme.Style);
        ui.Fill(new FoldLook(programme.Style, -ui.Window.Left, -ui.Window.Top));

        var words = Layout.Canvas.Inset(Space.Margin, Space.Title);
        words.CutLeft(WordsLeft - Space.Margin, 0);
        ShowLine(ui, head, words.CutTop(336), order: 0);
        ShowLine(ui, winner, words.CutTop(128, Space.Tight), order: 2);
        ShowLine(ui, runnerUp, words.CutTop(96, Space.Wide), order: 3);
        ShowLine(ui, prize, words.CutTop(200), order: 5);

        var foot = Layout.Foot.AtRight(832);
        if (ui.IconButton("HOME", Icon.Home, foot.CutLeft(128, 0)))
            Host.Scenes.Load(SceneNames.LoadingHome);
        if (ui.Button("RESULTS", foot.CutLeft(248, 0)))
            GoBack();
        if (ui.Button(ExitText(programme.Manager), foot, Weight.Primary, Icon.Next, name: "exit"))
            programme.Manager.OnPlayOffsExitClicked();
    }

    static string FarewellTo(Tournament tournament)
    {
        int place = tournament.GetMyStanding().Place;
        if (place <= tournament.Rules.Qualifiers)
            return "KNOCKED OUT";
        bool isOneLeague = tournament.Rules.FieldOf(tournament.MyTeamName).Groups.Length == 1;
        return $"{Utility.NumberToName(place).ToUpperInvariant()} {(isOneLeague ? "PLACE" : "IN GROUP")}";
    }

    // The lines begin along the picture's slanting edge, so each stands a little further left than the one above it.
    void ShowLine<TLook>(Ui ui, in TLook look, Box box, int order)
        where TLook : ILook
    {
        float lean = box.Top * Space.Lean;
        using (Enter(order, from: Space.Margin))
            ui.Show(look, box with { Left = box.Left - lean + Space.Gap, Width = box.Width + lean - Space.Gap });
    }

    /// <param name="MarginX">How far the window reaches beyond the canvas.</param>
    readonly record struct FoldLook(Competition Style, float MarginX, float MarginY) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float foot = MarginX + Fold - MarginY * Space.Lean;
            canvas.Slab(foot, 0, width * 2, height, Brush.Down(0, Tone.Night.Mix(Style.Main, 0.5f), height * 0.7f, Tone.Night));
            canvas.Stripe(foot - 26, 0, 26, height, Style.Accent);
        }
    }

    readonly record struct HeadLook(Competition Style, string Name, string Headline, string News) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.NamedEmblem(Style, 64, 60, 104);
            canvas.Write(Name, 128, 60, Face.Action, Tone.Chalk, maxWidth: width - 128);
            canvas.Write(Headline, 0, 190, Face.Hero, Tone.Chalk, maxWidth: width - Space.Near);
            canvas.Write(News, 0, 288, Face.Head, Style.Accent, maxWidth: width - Space.Near);
        }
    }

    readonly record struct PrizeLook(int Coins, CoinBalances Purses) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Panel, leftLeans: false);
            string label = Purses switch
            {
                CoinBalances.Account => "YOUR PRIZE",
                CoinBalances.Beach => "YOUR PRIZE IN BEACH COINS",
                _ => "YOUR PRIZE, AND AS MANY BEACH COINS",
            };
            canvas.Write(label, Space.Wide, 40, Face.Row, Tone.Muted);
            canvas.Purse(Coins, Space.Wide, height * 0.62f, Face.Hero);
        }
    }
}

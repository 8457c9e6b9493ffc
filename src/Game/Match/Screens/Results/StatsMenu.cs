/*
 * Collects the outcome of a match through its setters, shows it as one page and leads the player
 * out. The values should be in place before Show, since OnOpened reads WinsCup and the result, and
 * Draw reads the rest in each frame. Draw cuts its rows from one ResultColumn, top to bottom. The
 * exits all go through Leave, which asks the match mode first and passes the rewards to the result
 * recorder only if it agrees.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>The last page of a match, with its result and the player's rewards. They are recorded when he leaves it.</summary>
public sealed class StatsMenu() : Screen(ScreenLayer.Panel)
{
    const string NoInternet = "PLEASE TURN ON INTERNET AND THEN CLICK HOME OR NEXT BUTTON TO COMPLETE THIS MATCH...";
    const string RateUs =
        "Congrats for winning the match like a Pro! Your 5 Star Reviews are the motivation for us..Please rate us & make us happy!";
    /// <summary>
    /// The count has to be greater than this, so the player is first asked at 3 wins.
    /// </summary>
    const int WinsBeforeRating = 2;

    // The preference with the id of the match whose coins are doubled. The player may leave the match, and come back to it.
    const string DoubledKey = "PREFS_DOUBLED_MATCH";

    const float SlideFrom = 300;
    /// <summary>
    /// Takes the sideways lean of a button's slanted edge off the gap, so that the boxes may
    /// overlap while the slabs keep their distance.
    /// </summary>
    const float ButtonGap = Space.Tight - Space.Large * Space.Lean;

    string winningTeamId = "";
    /// <summary>
    /// Stays empty unless WinsCup was set before the page opened; the picture then shows the plain
    /// cup after a win.
    /// </summary>
    string trophy = "";

    public PlayerResult CurMatchResult { get; private set; } = PlayerResult.Tied;
    public string Info { get; private set; } = "";

    /// <summary>Null after a tie.</summary>
    public (XMLGamePlayers.Player Player, string Deeds)? ManOfTheMatch { get; private set; }

    public string Header { get; private set; } = "";

    /// <summary>The side that batted last comes first.</summary>
    public TeamLine Team1 { get; private set; }

    public TeamLine Team2 { get; private set; }
    public int CoinsEarned { get; private set; }
    public int XpsEarned { get; private set; }

    /// <summary>Whether the coins were doubled because the player is online.</summary>
    public bool IsInternetRewarded { get; private set; }

    public bool CanRestart => IsQuickMatch && !IsWon;

    public bool IsQuickMatch => Match.Mode.IsOneOff;

    /// <summary>Whether the player has watched an advert for double coins.</summary>
    public bool IsDoubleCoinsEligible => Host.Preferences.Get(DoubledKey, "") == Match.Engine.Saving.MatchId;

    public bool WinsCup { get; set; }

    /// <summary>
    /// The page can be left only through its exits, because the rewards are recorded there.
    /// </summary>
    protected override bool CanGoBack => false;

    MatchManager Match => field ??= Require<MatchManager>();

    // A guest only reaches the game's own server on this machine, so he isn't told that he is online.
    bool IsGuest => Host.Preferences.Get(GameData.S_CUR_USERNAME, "") == GameData.GUEST_USERNAME;
    bool IsWon => CurMatchResult == PlayerResult.Win;

    /// <summary>
    /// Worked out at each use, so the page and the recorder get the doubled amount as soon as
    /// DoubleCoins has run. CoinsEarned itself is never doubled here.
    /// </summary>
    int Coins => IsDoubleCoinsEligible ? Earnings.Doubled(CoinsEarned) : CoinsEarned;

    public static string TitleOf(PlayerResult result) =>
        result switch
        {
            PlayerResult.Win => "VICTORY",
            PlayerResult.Loose => "DEFEAT",
            _ => "TIE",
        };

    public void SetResult(PlayerResult result) => CurMatchResult = result;

    public void SetInfo(string infoText, string winningTeam)
    {
        Info = infoText.ToUpperInvariant();
        winningTeamId = winningTeam;
    }

    /// <summary>Begins his picture while everybody walks off.</summary>
    public void Prepare(XMLGamePlayers.Player manOfTheMatch) => PortraitOf(manOfTheMatch);

    public void SetManOfTheMatch(XMLGamePlayers.Player player, string deeds) => ManOfTheMatch = (player, deeds);

    public void SetHeader(int totalOvers, string matchFormat, string matchDifficulty) =>
        Header = $"{totalOvers} OVERS  ·  {matchFormat}  ·  {matchDifficulty}".ToUpperInvariant();

    public void SetTeams(TeamLine team1, TeamLine team2)
    {
        Team1 = team1;
        Team2 = team2;
    }

    public void SetEarnings(Earnings earnings) => (CoinsEarned, XpsEarned, IsInternetRewarded) = earnings;

    public void Show(bool show) => SetOpen(show);

    public void DoubleCoins()
    {
        // Stores the id of this match, not a mere flag, so the doubling doesn't carry over to a
        // match with another id.
        Host.Preferences.Set(DoubledKey, Match.Engine.Saving.MatchId);
        Host.Preferences.Save();
    }

    public void Restart() => Leave(ResultExit.Restart);

    public void Home() => Leave(ResultExit.Home);

    /// <summary>Goes back to where the match was set up.</summary>
    public void RootToModePage() => Leave(ResultExit.Next);

    protected override void OnOpened()
    {
        if (WinsCup)
            trophy = Path.GetFileName(
                ResourcePaths.Trophy(Match.GetCurrentMatchFormat(), Host.Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, ""))
            );
        if (Match.Mode.OffersDoubleCoins)
            After(1, Require<GameSceneStoreManager>().ShowDoubleCoinsPopup);
        // Asks only after a win, and only while PREFS_RATED is still 0.
        if (IsWon && Host.Preferences.Get("PREFS_RATED", 0) == 0 && Host.Preferences.Get(GameData.S_MATCHES_WON, 0) > WinsBeforeRating)
            MiscManager.ShowNativeRating(RateUs);
    }

    protected override void Draw(Ui ui)
    {
        var first = TeamBadge.Of(Host, Team1.Flag);
        var second = TeamBadge.Of(Host, Team2.Flag);
        // Falls to the second side whenever the id isn't the first side's, so a tie also gets a
        // badge for its picture.
        var winner = first.Id == winningTeamId ? first : second;
        var column = new ResultColumn();
        // The window's edges are negative where it reaches beyond the canvas, and the picture
        // wants positive margins: a left edge of -40 gives 40.
        ui.Fill(new ResultPictureLook(winner, CurMatchResult, trophy, -ui.Window.Left, -ui.Window.Top));
        using (Enter(1, SlideFrom))
            ui.Write(TitleOf(CurMatchResult), column.Cut(120), Face.Hero, Tone.Chalk);
        using (Enter(2, SlideFrom))
            ui.Show(new ResultWordsLook(Info, Header, IsWon ? Tone.Good : Tone.Chalk), column.Cut(116, Space.Near));
        using (Enter(3, SlideFrom))
            ui.Show(new ScoreLineLook(first, Team1.Name, Team1.Score), column.Cut(76));
        using (Enter(4, SlideFrom))
            ui.Show(new ScoreLineLook(second.Beside(first), Team2.Name, Team2.Score), column.Cut(76, Space.Gap));
        // Without a man of the match no row is cut, so the earnings move up into his place.
        if (ManOfTheMatch is var (best, deeds))
            using (Enter(5, SlideFrom))
                ui.Show(new ManOfTheMatchLook(winner, PortraitOf(best), best.name, deeds), column.Cut(256, Space.Gap));
        RewardLook.ShowEarnings(ui, column.Cut(120), Age, Coins, CoinsName(), XpsEarned);
        Require<DoubleCoinsOffer>().Show(ui);
        if (WasNoticed) // Later than the rest, so that a last press for a shot doesn't leave the page.
            DrawExits(ui, ResultColumn.Foot);
    }

    /// <summary>
    /// A doubling by advert is named first, even if the coins were doubled online as well.
    /// </summary>
    string CoinsName() =>
        IsDoubleCoinsEligible ? "COINS, DOUBLED"
        : IsInternetRewarded && !IsGuest ? "COINS, DOUBLED ONLINE"
        : "COINS";

    /// <summary>
    /// Gives null if the scene has no portraits or none is found, and the card then shows the
    /// team's badge. Draw asks again in each frame, so a picture that is ready later still appears.
    /// </summary>
    string? PortraitOf(XMLGamePlayers.Player player) =>
        Host.Scenes.Find<Portraits>()?.Find(player.teamType, player.teamId, player.faceId, Mood.Glad);

    /// <summary>
    /// The buttons are cut from the left and CONTINUE takes the rest, so it widens when others are
    /// missing. A quick match that wasn't won offers RESTART, one that was won has only SCORECARD
    /// beside CONTINUE, and other matches offer HOME.
    /// </summary>
    void DrawExits(Ui ui, Box foot)
    {
        if (ui.Button("SCORECARD", foot.CutLeft(264, ButtonGap)))
            Match.ShowScoreBoard(Require<ScoreController>().GetScore().GetBattingTeam().id, static () => { });
        if (CanRestart && ui.Button("RESTART", foot.CutLeft(236, ButtonGap)))
            Restart();
        if (!IsQuickMatch && ui.Button("HOME", foot.CutLeft(236, ButtonGap)))
            Home();
        if (ui.Button("CONTINUE", foot, Weight.Primary, Icon.Next))
            Leave(IsQuickMatch ? ResultExit.Home : ResultExit.Next);
    }

    /// <summary>
    /// The mode answers through the callback, so nothing may rely on the page having been left when
    /// this returns.
    /// </summary>
    void Leave(ResultExit exit) => Match.Mode.CheckExit(exit, mayLeave => Leave(exit, mayLeave));

    /// <summary>
    /// A refusal only shows the message and leaves the page open, so the player can try again with
    /// the same rewards.
    /// </summary>
    void Leave(ResultExit exit, bool mayLeave)
    {
        if (!mayLeave)
            MessageBox.Show(Host, "", NoInternet, Tone.Danger, Icon.Signal, new Answer("OK"));
        else
            Match.Engine.ResultRecorder.Leave(exit, new(Coins, XpsEarned));
    }
}

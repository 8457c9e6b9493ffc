/*
 * Connects the rules of the match with its screens: each request gathers figures from the engine,
 * fills a screen and then opens it. The engine and the screens used often are looked up at first
 * use and kept, the others at each request. Callers that must wait pass a callback, which the
 * screen gets to report that it is done or what the player answered.
 */
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Boards;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Rain;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Screens;

/// <summary>Fills and opens the screens for which the rules ask.</summary>
sealed class MatchScreens : Component, IMatchScreens
{
    const float RecessSeconds = 5;

    public ISixReward SixReward => Require<SixCountReward>();
    /// <summary>
    /// Made once and then kept, so whatever the offer remembers lasts as long as this component.
    /// </summary>
    public IAttackBallOffer AttackBalls => field ??= new AttackBallOffer(Engine);

    public bool IsPauseOpen => Pause.IsOpen;
    /// <summary>
    /// The kit bag, the advert for attack balls and an offer in the pause menu count as panels, but
    /// the pause menu itself has IsPauseOpen.
    /// </summary>
    public bool IsPanelOpen => Store.IsKitBagOpen || Store.IsPanelAttackBallAdActive() || Pause.IsOfferActive;

    MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    PauseMenu Pause => field ??= Require<PauseMenu>();
    GameSceneStoreManager Store => field ??= Require<GameSceneStoreManager>();
    StatsMenu Result => field ??= Require<StatsMenu>();

    /// <summary>
    /// The sides are read anew at each use and not kept, since they swap when the innings changes.
    /// </summary>
    XMLGamePlayers.Team Batting => Engine.Participants.Batting.BattingTeam;
    XMLGamePlayers.Team Bowling => Engine.Participants.Bowling.BowlingTeam;

    public void OpenPause() => Pause.Show(true);

    public void OfferKit() => Store.OpenKitsPanel();

    public void EnableBatKitButton(bool enable) => Store.EnableBatKitButton(enable);

    public void OfferRevival(Action<bool> answer) => Require<ReviveBuzzer>().ShowBuzzer(true, answer);

    public void ShowScoreBoard(string teamId, Action then, bool isAskedFor = false)
    {
        var board = Require<ScoreBoard>();
        board.IsAskedFor = isAskedFor;
        // Reset comes before Initialize, which fills the board for the chosen team, and the board
        // opens only after both.
        board.Reset();
        board.Initialize(Engine.Dismissals.SeenCard.GetTeam(teamId), Engine.Summaries.InningsOf(teamId));
        board.Show(true, () => then());
    }

    public void ShowRecess(string news, Action then)
    {
        var screen = Require<SessionScreen>();
        var summaries = new InningsSummaries(Engine);
        screen.Reset();
        screen.SetInningsInfo($"INNINGS SUMMARY - {Batting.name} VS {Bowling.name}");
        screen.SetSessionInfo(news);
        screen.IsLast = Engine.Progress is { IsChase: true, HasInningsEnded: true };
        // In a chase the side that bowls now has batted first, so its innings goes above the
        // current one. In the first innings it has none to show, and only one panel is built.
        if (Engine.Progress.IsChase)
            screen.BuildSummaryPanel(summaries.Of(Bowling.id));
        screen.BuildSummaryPanel(summaries.Of(Batting.id));
        // The match display is hidden before the recess screen opens, and isn't brought back here:
        // that is left to what follows the recess.
        Engine.View.EnableGameUI(false);
        screen.Show(RecessSeconds, () => then());
    }

    public void PrepareAdvert() => MobileAdManager.Instance?.RequestInterstitial();

    public void ShowAdvert() => MiscManager.ShowRandomAd();

    public void ShowRainWait()
    {
        // Both lines are made before the screen is filled, because this screen takes the name,
        // flag and score apart, while the one for a revised target takes whole lines.
        var (first, second) = (InningsLine(Batting), InningsLine(Bowling));
        var screen = Require<RainStatsMenu>();
        screen.SetHeader(Engine.Scorer.TotalOvers, Engine.Setup.FormatName, Engine.Setup.DifficultyName);
        screen.SetTeam(first.Name, first.Flag, first.Score, second.Name, second.Flag, second.Score);
        screen.Show(true);
    }

    public void ShowRevisedTarget(string news)
    {
        var screen = Require<RainDLS>();
        screen.SetTeam(InningsLine(Batting), InningsLine(Bowling));
        screen.SetTargetInfo(news);
        screen.Show(true);
    }

    public void PrepareResult(XMLGamePlayers.Player manOfTheMatch) => Result.Prepare(manOfTheMatch);

    public void ShowResult(MatchOutcome outcome, FinishedMatch match)
    {
        // Everything is set before Show at the end. The cup and the earnings depend on the mode of
        // play, so the mode works them out from the finished match.
        Result.SetResult(outcome.Result);
        Result.WinsCup = Engine.Mode.WinsCup(match);
        Result.SetEarnings(Engine.Mode.EarningsOf(match));
        Result.SetInfo(outcome.Text, outcome.Winner.id);
        // A tie names no man of the match, so the screen is left without one here.
        if (outcome.Result != PlayerResult.Tied)
            Result.SetManOfTheMatch(outcome.BestPlayer, outcome.Deeds);
        Result.SetHeader(Engine.Scorer.TotalOvers, Engine.Setup.FormatName, Engine.Setup.DifficultyName);
        Result.SetTeams(ScoreLine(Batting), ScoreLine(Bowling));
        Result.Show(true);
    }

    /// <summary>
    /// Differs from ScoreLine only in the text for the score: this one serves the rain screens, the
    /// other the result.
    /// </summary>
    TeamLine InningsLine(XMLGamePlayers.Team team) => new(team.country, team.flag, Engine.Summaries.GetTeamRunInfo(team.id));

    TeamLine ScoreLine(XMLGamePlayers.Team team) => new(team.country, team.flag, Engine.Summaries.GetTeamRunsAndWicketsInfo(team.id));
}

using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Rules.Modes;

/// <summary>
/// One way to play a match: what it allows, how it starts, what ends it, and where its result goes. The answers given here are those
/// of an ordinary match of two innings; a mode overrides what it does differently. The scene's recipe adds the mode of the format.
/// </summary>
abstract class MatchMode : Component
{
    protected MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    protected MatchSetup Setup => Engine.Setup;
    protected ScoreController Scorer => Engine.Scorer;
    protected PreferenceStore Preferences => Host.Preferences;

    // What it allows.

    /// <summary>Somebody else plays at the same time: nothing may keep him waiting.</summary>
    public virtual bool IsLive => false;

    public virtual bool PlayerCallsToss => true;
    public virtual bool PlayerPicksBatsmen => true;
    public virtual bool HasTutorial => true;

    /// <summary>A new batsman is offered the store's kit.</summary>
    public virtual bool OffersKit => true;

    /// <summary>The player may leave overs to the simulator.</summary>
    public virtual bool AllowsAutoScore => true;

    /// <summary>The pause menu shows both sides' cards.</summary>
    public virtual bool ShowsCards => true;

    /// <summary>There are LBW appeals, and a third umpire for close run-outs.</summary>
    public virtual bool HasReviews => true;

    public virtual bool HasWeather => false;
    public virtual bool HasRecess => true;
    public virtual bool HasAdvertsBetweenOvers => true;
    public virtual bool HasAdvertsInRecess => true;
    public virtual bool CelebratesSixes => true;
    public virtual bool UmpiresChangeEveryOver => Setup.PlayerTeamType == "ODI";

    /// <summary>The preference that counts sixes towards their reward.</summary>
    public virtual string SixCountKey => GameData.TOURNAMEN_SIX_COUNT;

    /// <summary>The name of the umpires' costume; without one, each wears his own.</summary>
    public virtual string UmpireDress => "plc";

    /// <summary>The player's wins and losses before this match, where it belongs to a series.</summary>
    public virtual (int Wins, int Losses)? SeriesScore => null;

    /// <summary>The one batsman whom the player plays, where he doesn't play a whole side.</summary>
    public virtual CareerPlayer? CareerPlayer => null;

    // How it starts.

    /// <summary>The squads were loaded, or restored from a saved match.</summary>
    public virtual void SeatPlayers() { }

    public virtual void StartMatch()
    {
        if (Engine.Resume.TryResume())
            return;
        Engine.Participants.Curtain.Open();
        Introduce();
    }

    /// <summary>Begins an innings with the human player on this side.</summary>
    public virtual void StartInnings(Team side, Innings innings)
    {
        Engine.InningsStart.PlayerChooseTeam(side, innings, hotUpdate: false);
        Engine.Flow.BeginInnings();
    }

    /// <summary>A saved match was taken up in the middle of an innings.</summary>
    public virtual void PlayOn() => Engine.Flow.BeginNextBall(hotUpdate: true);

    /// <summary>What comes before the toss of a new match.</summary>
    protected virtual void Introduce() => Engine.Start.ShowIntro();

    // What it hears of play.

    public virtual void GameUIShown(bool isShown) { }

    public virtual void BallReady() { }

    /// <summary>The striker has hit a four or a six, which isn't on his card yet.</summary>
    public virtual void BoundaryHit(bool isSix) { }

    /// <summary>A ball is over, and the innings goes on.</summary>
    public virtual void BallEnded() { }

    /// <summary>The next batsman is chosen. True when the mode leads on from here itself.</summary>
    public virtual bool TakesOverAfterWicket() => false;

    // What ends it.

    /// <summary>The match was decided away from this field: no more balls are bowled.</summary>
    public virtual bool HasEndedElsewhere => false;

    /// <summary>Why the innings is over, or null while it goes on.</summary>
    public virtual MatchResult? WhyInningsEnds() =>
        Engine.Progress.IsChase ? Engine.InningsEnd.WhyChaseEnds() : Engine.InningsEnd.WhyBattingEnds();

    public virtual void EndInnings(MatchResult why)
    {
        if (Engine.Progress.IsChase)
            Engine.Flow.SecondInningsOver(why);
        else
            Engine.Flow.FirstInningsOver();
    }

    // Where its result goes.

    /// <summary>A cup waits for the winner.</summary>
    public virtual bool IsFinal => false;

    /// <summary>It stands alone: nothing follows it, and it can be played again.</summary>
    public virtual bool IsOneOff => false;

    public virtual bool OffersDoubleCoins => false;

    /// <summary>The preference that keeps the highest score of such matches.</summary>
    public virtual string HighScoreKey => GameData.S_ODI_HIGH_SCORE;

    /// <summary>Where the result's next button leads.</summary>
    public virtual string NextScene => SceneNames.LoadingHome;

    /// <summary>Whether the lifetime statistics count a tournament won.</summary>
    public virtual bool WinsTournament(FinishedMatch match) => WinsCup(match);

    /// <summary>The player's side has just won what the whole competition was about.</summary>
    public virtual bool WinsCup(FinishedMatch match) => match.IsWon && IsFinal;

    public virtual Earnings EarningsOf(FinishedMatch match) =>
        Earnings.OfTeam(match.Totals, match.IsWon, Setup.Difficulty, Setup.TotalOvers, Host.Device.HasNetwork);

    /// <summary>Answers, at once or later, whether this way out is open: some need a connection.</summary>
    public virtual void CheckExit(ResultExit exit, Action<bool> isOpen) => isOpen(true);

    /// <summary>Whether the match also goes into the beach's purse and record.</summary>
    public virtual bool CountsOnBeach(ResultExit exit) => true;

    /// <summary>
    /// The player leaves the result: enters it in the mode's own record. If the game is closed just then, the same match comes again,
    /// so a record passes over a match that it holds: it can store <see cref="FinishedMatch.Id"/> in the same write as the result.
    /// </summary>
    public virtual void Record(FinishedMatch match, ResultExit exit) { }
}

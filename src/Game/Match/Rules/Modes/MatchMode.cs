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
/// One way to play a match: what it allows, how it starts, what ends it, and where its result goes. This class describes an ordinary match,
/// and each mode overrides what differs.
/// </summary>
abstract class MatchMode : Component
{
    protected MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    protected MatchSetup Setup => Engine.Setup;
    protected ScoreController Scorer => Engine.Scorer;
    protected PreferenceStore Preferences => Host.Preferences;

    // What it allows.

    /// <summary>Whether another player plays at the same time. Then nothing may keep him waiting.</summary>
    public virtual bool IsLive => false;

    public virtual bool PlayerCallsToss => true;
    public virtual bool PlayerPicksBatsmen => true;
    public virtual bool HasTutorial => true;

    public virtual bool OffersKit => true;

    public virtual bool AllowsAutoScore => true;

    public virtual bool ShowsCards => true;

    /// <summary>Whether there are LBW appeals, and a third umpire for close run-outs.</summary>
    public virtual bool HasReviews => true;

    public virtual bool HasWeather => false;
    public virtual bool HasRecess => true;
    public virtual bool HasAdvertsBetweenOvers => true;
    public virtual bool HasAdvertsInRecess => true;
    public virtual bool CelebratesSixes => true;
    public virtual bool UmpiresChangeEveryOver => Setup.PlayerTeamType == "ODI";

    /// <summary>The preference that counts sixes towards their reward.</summary>
    public virtual string SixCountKey => GameData.TOURNAMEN_SIX_COUNT;

    /// <summary>The name of the umpires' costume. If it is empty, each wears his own.</summary>
    public virtual string UmpireDress => "plc";

    /// <summary>The player's wins and losses before this match, if it belongs to a series.</summary>
    public virtual (int Wins, int Losses)? SeriesScore => null;

    /// <summary>The one batsman whom the player controls, if he doesn't control a whole side.</summary>
    public virtual CareerBatsman? CareerBatsman => null;

    // How it starts.

    /// <summary>Called when the squads were loaded, or restored from a saved match.</summary>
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

    /// <summary>Goes on with a saved match in the middle of an innings.</summary>
    public virtual void PlayOn() => Engine.Flow.BeginNextBall(hotUpdate: true);

    protected virtual void Introduce() => Engine.Start.ShowIntro();

    // What it hears of play.

    public virtual void GameUIShown(bool isShown) { }

    public virtual void BallReady() { }

    /// <summary>The striker has hit a four or a six. It isn't on his card yet.</summary>
    public virtual void BoundaryHit(bool isSix) { }

    /// <summary>A ball is over, and the innings goes on.</summary>
    public virtual void BallEnded() { }

    /// <summary>Whether the mode itself decides what follows once the next batsman is chosen.</summary>
    public virtual bool TakesOverAfterWicket() => false;

    // What ends it.

    /// <summary>Whether the match was decided elsewhere, so that no more balls are bowled.</summary>
    public virtual bool HasEndedElsewhere => false;

    /// <summary>Null while the innings goes on.</summary>
    public virtual MatchResult? WhyInningsEnds() =>
        Engine.Progress.IsChase ? Engine.InningsEnd.WhyChaseEnds() : Engine.InningsEnd.WhyInningsWithoutTargetEnds();

    public virtual void EndInnings(MatchResult why)
    {
        if (Engine.Progress.IsChase)
            Engine.Flow.SecondInningsOver(why);
        else
            Engine.Flow.FirstInningsOver();
    }

    // Where its result goes.

    /// <summary>Whether the winner gets a cup.</summary>
    public virtual bool IsFinal => false;

    /// <summary>Whether the match belongs to nothing larger, so that it can be played again.</summary>
    public virtual bool IsOneOff => false;

    public virtual bool OffersDoubleCoins => false;

    public virtual string HighScoreKey => GameData.S_ODI_HIGH_SCORE;

    /// <summary>Where the result's next button leads.</summary>
    public virtual string NextScene => SceneNames.LoadingHome;

    /// <summary>Whether the lifetime statistics count a tournament won.</summary>
    public virtual bool WinsTournament(FinishedMatch match) => WinsCup(match);

    /// <summary>Whether the player's side has just won the whole competition.</summary>
    public virtual bool WinsCup(FinishedMatch match) => match.IsWon && IsFinal;

    public virtual Earnings EarningsOf(FinishedMatch match) =>
        Earnings.OfTeam(match.Totals, match.IsWon, Setup.Difficulty, Setup.TotalOvers, Host.Device.HasNetwork);

    /// <summary>Answers whether this exit is open, at once or later, because some need a connection.</summary>
    public virtual void CheckExit(ResultExit exit, Action<bool> isOpen) => isOpen(true);

    /// <summary>Whether the match also counts for the beach's coins and record.</summary>
    public virtual bool CountsOnBeach(ResultExit exit) => true;

    /// <summary>
    /// Enters the match in the mode's own record when the player leaves the result. If the game is closed just then, it is called again for
    /// the same match. So a record stores <see cref="FinishedMatch.Id"/> in the same write as the result, and skips a match that it has.
    /// </summary>
    public virtual void Record(FinishedMatch match, ResultExit exit) { }
}

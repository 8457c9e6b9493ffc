/*
 * Gives the subjects of a match's rules, such as InningsEnd and InningsFlow, one common route to
 * the engine's state. The base class holds only the engine reference, and its shortcuts read
 * through that reference at each use, so a subject works with whatever object the engine holds at
 * that moment. Subjects also reach one another through Engine, as InningsFlow does when it calls
 * Engine.InningsEnd.GameOver. News for the ball listeners goes out through TellAll.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>One subject of a match's rules, with shortcuts to what most subjects need.</summary>
abstract class EnginePart(MatchEngine engine)
{
    /// <summary>
    /// Subclasses use this instead of their own constructor parameter, which would otherwise be
    /// captured a second time in each of them.
    /// </summary>
    protected MatchEngine Engine => engine;
    protected Host Host => engine.Host;
    protected PreferenceStore Preferences => engine.Host.Preferences;

    protected MatchMode Mode => engine.Mode;
    protected MatchSetup Setup => engine.Setup;
    protected MatchProgress Progress => engine.Progress;
    protected BallInPlay InPlay => engine.InPlay;
    protected ScoreController Scorer => engine.Scorer;
    protected XMLGamePlayers Squads => engine.Squads;
    protected BallOutcomes BallOutcomes => engine.BallOutcomes;

    protected Participants Participants => engine.Participants;
    protected MatchCutScenes CutScenes => engine.CutScenes;
    protected IMatchScreens Screens => engine.Screens;

    /// <summary>
    /// Looked up in two steps, engine then Participants, at each access. A reference kept in a
    /// local across a yield would miss a later replacement.
    /// </summary>
    protected IBattingController Batting => Participants.Batting;
    protected IBowlingController Bowling => Participants.Bowling;
    protected IFielderController Fielding => Participants.Fielding;
    protected IStumpController Stumps => Participants.Stumps;
    protected IConfidenceMeter Confidence => Participants.Confidence;
    protected IUmpire Umpires => Participants.Umpires;
    protected IDRSController Reviews => Participants.Reviews;
    protected IReplayController Replays => Participants.Replays;
    protected ICameraManager Cameras => Participants.Cameras;
    protected ICommentator Commentary => Participants.Commentary;
    protected ICurtain Curtain => Participants.Curtain;

    /// <summary>
    /// Runs the listeners one after another before it returns. If one throws, the later ones hear
    /// nothing and the caller stops too: in InningsEnd.GameOver, the status would not become
    /// GameEnded.
    /// </summary>
    protected void TellAll(Action<IBallListener> news)
    {
        foreach (var listener in Participants.BallListeners)
            news(listener);
    }
}

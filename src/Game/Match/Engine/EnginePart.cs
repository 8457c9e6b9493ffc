/*
 * Gives each subject of the rules its shorthand for the engine's collaborators. A derived class
 * passes its engine to the constructor, which only keeps the reference and reads nothing from it.
 * The properties then forward on each read, some straight to the engine and the rest through Cast,
 * so a part holds no copy that could fall out of step when the engine replaces one of them.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Balls;
using Zorvanta.Game.Match.Modes;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Game.Umpiring.Reviews;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Engine;

/// <summary>One subject of a match's rules, with short ways to those whom all subjects talk to.</summary>
abstract class EnginePart(MatchEngine engine)
{
    /// <summary>
    /// Derived classes should read this instead of their own constructor parameter, which would
    /// then be stored a second time.
    /// </summary>
    protected MatchEngine Engine => engine;
    protected Host Host => engine.Host;
    protected PreferenceStore Preferences => engine.Host.Preferences;

    protected MatchMode Mode => engine.Mode;
    protected MatchSetup Setup => engine.Setup;
    protected MatchProgress Progress => engine.Progress;
    protected BallInPlay Ball => engine.Ball;
    protected ScoreController Scorer => engine.Scorer;
    protected XMLGamePlayers Squads => engine.Squads;
    protected ResultFunnel Funnel => engine.Funnel;

    protected Participants Cast => engine.Cast;
    protected MatchCutScenes CutScenes => engine.CutScenes;
    protected MatchScreens Screens => engine.Screens;

    /// <summary>
    /// From here on a read takes two steps, engine.Cast and then the member, so Cast has to be set
    /// before a part uses them.
    /// </summary>
    protected IBattingController Batting => Cast.Batting;
    protected IBowlingController Bowling => Cast.Bowling;
    protected IFielderController Fielding => Cast.Fielding;
    protected IStumpController Stumps => Cast.Stumps;
    protected IConfidenceMeter Confidence => Cast.Confidence;
    protected IUmpire Umpires => Cast.Umpires;
    protected IDRSController Reviews => Cast.Reviews;
    protected IReplayController Replays => Cast.Replays;
    protected ICameraManager Cameras => Cast.Cameras;
    protected ICommentryManager Commentary => Cast.Commentary;
    protected ICurtain Curtain => Cast.Curtain;
}

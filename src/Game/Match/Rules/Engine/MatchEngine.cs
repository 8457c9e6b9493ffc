using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Match.Rules.Rain;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>The state of one match, and a part for each subject of its rules, in the order in which a match meets them.</summary>
sealed class MatchEngine
{
    readonly Component owner;

    public MatchEngine(Component owner)
    {
        this.owner = owner;
        var scene = owner.Host.Scenes;
        Participants = new(scene);
        CutScenes = new(scene);
        Screens = scene.Require<IMatchScreens>();
        Mode = scene.Require<MatchMode>();
        Scorer = scene.Require<ScoreController>();
        Squads = scene.Require<XMLGamePlayers>();
        Setup = MatchSetup.Read(Host.Preferences);
        HasBeachRules = BeachProfile.IsOn(Host.Settings);
        InPlay = BallInPlay.OfNoDelivery(Host);
    }

    public Host Host => owner.Host;

    // Who takes part.
    public Participants Participants { get; }
    public MatchCutScenes CutScenes { get; }
    public IMatchScreens Screens { get; }
    public MatchMode Mode { get; }
    public ScoreController Scorer { get; }
    public XMLGamePlayers Squads { get; }

    // How the match stands.
    public MatchSetup Setup { get; set; }

    /// <summary>
    /// Whether this is a game of beach cricket, without LBW, edges, reviews and rain. It is the build's setting, for matches in a stadium,
    /// too.
    /// </summary>
    public bool HasBeachRules { get; }

    public MatchManager.MatchDifficulty Difficulty => (MatchManager.MatchDifficulty)(Setup.Difficulty - 1);
    public MatchProgress Progress { get; } = new();

    /// <summary>The ball in play, or the last one until everybody gets ready for the next. A new ball ends the one before.</summary>
    public BallInPlay InPlay
    {
        get;
        set
        {
            field?.End();
            field = value;
        }
    }

    /// <summary>
    /// Whether the last ball completed its over. A wide or a no-ball never does, although after one at the start of an over the card still
    /// stands at a full over.
    /// </summary>
    public bool IsOverComplete => Scorer.IsNewOver && !InPlay.LeavesOverOpen;

    public InningsFlow Flow => field ??= new(this);

    // Up to the first ball.
    public MatchStart Start => field ??= new(this);
    public InningsStart InningsStart => field ??= new(this);
    public Selections Selections => field ??= new(this);

    // One ball.
    public NextDelivery NextDelivery => field ??= new(this);
    public ShotRules ShotRules => field ??= new(this);
    public RunRules RunRules => field ??= new(this);
    public Extras Extras => field ??= new(this);
    public Boundaries Boundaries => field ??= new(this);
    public GatheredBalls GatheredBalls => field ??= new(this);
    public Catches Catches => field ??= new(this);
    public StumpHits StumpHits => field ??= new(this);
    public RunOuts RunOuts => field ??= new(this);
    public LegBeforeWicket LegBeforeWicket => field ??= new(this);
    public FreeHits FreeHits => field ??= new(this);
    public ReviewVerdicts ReviewVerdicts => field ??= new(this);
    public DeadBalls DeadBalls => field ??= new(this);
    public BallOutcomes BallOutcomes => field ??= new(this);
    public OutcomeScript Script => field ??= new(this);
    public OutcomeShow OutcomeShow => field ??= new(this);
    public Dismissals Dismissals => field ??= new(this);
    public BallEnd BallEnd => field ??= new(this);

    // The end.
    public InningsEnd InningsEnd => field ??= new(this);
    public MatchEnd MatchEnd => field ??= new(this);
    public ResultRecorder ResultRecorder => field ??= new(this);

    // On the way.
    public MatchView View => field ??= new(this);
    public Summaries Summaries => field ??= new(this);
    public MatchSaving Saving => field ??= new(this);
    public MatchResume Resume => field ??= new(this);
    public RainBreak Rain => field ??= new(this);
    public SkippedOvers SkippedOvers => field ??= new(this);
    public Purchases Purchases => field ??= new(this);
    public SixCount Sixes => field ??= new(this);
    public Photos Photos => field ??= new(this);

    /// <summary>For a step that belongs to no ball. It is dropped with the scene.</summary>
    public void After(float seconds, Action step) => Host.Calls.After(owner, seconds, step);
}

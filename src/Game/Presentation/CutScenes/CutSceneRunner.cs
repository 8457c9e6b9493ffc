using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>
/// Plays every scene around the play from its script in assets/scenes, one at a time. A scene shows for its seconds or until it is skipped,
/// goes on for its tail, and calls back. Its people play on for as long as its camera is on, so that the picture never jumps.
/// </summary>
public sealed class CutSceneRunner : Component
{
    // Seconds after a skipped scene in which the next one still belongs to it: by then the player has something to decide, or plays.
    const double Follows = 0.5;

    // What was done in so many of the last pictures isn't seen again at once.
    const int Remembered = 3;

    readonly Dictionary<SceneScript, TakeDeck> decks = [];
    readonly Queue<string[]> lately = new();

    BallLook ball = null!;
    Action? finish;
    ICaption[] captions = [];
    double began;
    double skipsUntil;
    float endsAt;
    bool isSkipped;

    /// <summary>Without that, every scene is over within a frame.</summary>
    public bool ShowsScenes { get; set; } = true;

    /// <summary>The take that is played, from 0, where it isn't left to chance.</summary>
    public int? FixedTake { get; set; }

    /// <summary>The scene that is shown, until it calls back.</summary>
    public SceneScript? Playing { get; private set; }
    public SceneActors Troupe => field ??= new(Object);

    /// <summary>Seconds since the last scene began.</summary>
    public float Age => (float)(Time.Now - began);

    /// <summary>The press that has started a scene doesn't skip it.</summary>
    public bool CanSkip => Playing is { SkipTail: not null } && Age > 0 && Age < Playing.Seconds && !isSkipped;

    public ICaption? Caption => CaptionNumber is >= 0 and var number && number < captions.Length ? captions[number] : null;

    /// <summary>Which of the script's captions has its time now, from 0; else -1.</summary>
    public int CaptionNumber
    {
        get
        {
            if (Playing == null || isSkipped)
                return -1;
            for (int i = 0; i < Playing.Captions.Count; i++)
                if (Age >= Playing.Captions[i].From && Age < Playing.Captions[i].Until)
                    return i;
            return -1;
        }
    }

    CameraManager Cameras => field ??= Require<CameraManager>();
    IBroadcastMatch Match => field ??= Require<IBroadcastMatch>();

    /// <summary>Starts a scene. One that is playing ends without calling back.</summary>
    /// <param name="hero">The batsman or fielder whom the script calls "hero".</param>
    /// <param name="captions">One for each "caption" line of the script.</param>
    public void Play(string scene, Action callback, Component? hero = null, params ICaption[] captions)
    {
        Stop();
        var script = SceneBook.Of(Host)[scene];
        if (!script.KeepsDisplay)
            Match.EnableGameUI(false);
        StopPlayers();
        // Even a scene that isn't shown calls back only in its frame step: the match then does things in the same order either way.
        finish = callback;
        began = Time.Now;
        endsAt = 0;
        if (!ShowsScenes || WantsOn(script))
            return;
        Playing = script;
        this.captions = captions;
        isSkipped = false;
        endsAt = script.Seconds + script.Tail;
        PutOn(script, hero);
    }

    /// <summary>
    /// Plays a scene that nobody waits for and that changes nothing in the match. The next camera ends it. One that the match waits for goes on.
    /// </summary>
    public void PutOn(string scene, Component? hero = null)
    {
        if (finish != null)
            return;
        PutOn(SceneBook.Of(Host)[scene], hero);
    }

    /// <summary>Plays only a scene's camera, on the men of the match as they are. Nobody waits for its end.</summary>
    public void Film(string scene)
    {
        var take = DrawTake(SceneBook.Of(Host)[scene]);
        Strike();
        Troupe.Stage = take.Stage;
        Film(take);
    }

    /// <summary>The performer of a role in the scene that has just begun; null when it isn't shown.</summary>
    public Performer? PerformerOf(string role) => Playing == null ? null : Troupe.OnStage.GetValueOrDefault(role);

    /// <summary>Leads to the next decision: the scenes that follow at once are left out as well.</summary>
    public void Skip()
    {
        if (!CanSkip)
            return;
        (isSkipped, endsAt) = (true, Age + Playing!.SkipTail!.Value);
        skipsUntil = double.PositiveInfinity;
    }

    /// <summary>The player has skipped what came before: scenes that follow at once are left out, but for those that run their time.</summary>
    public void SkipAhead() => skipsUntil = Time.Wall + Follows;

    /// <summary>Ends the scene without calling back.</summary>
    public void Stop()
    {
        Playing = null;
        finish = null;
    }

    /// <summary>Clears the stage. Another camera that takes over does so by itself.</summary>
    public void Strike()
    {
        Troupe.Leave();
        ball.IsUnseen = false;
        GroundLoader.Of(Host).SunAngle = null;
    }

    protected override void OnStart()
    {
        ball = Require<BallLook>();
        Cameras.CutSceneCamera.CutAway += Strike;
    }

    protected override void OnFrame()
    {
        if (finish is not { } callback || Age < endsAt)
            return;
        Stop();
        if (Time.Wall < skipsUntil)
            skipsUntil = Time.Wall + Follows;
        callback();
    }

    protected override void OnLateStep() => Troupe.Resemble();

    bool WantsOn(SceneScript script) => Time.Wall < skipsUntil && script.SkipTail != null;

    Take DrawTake(SceneScript script)
    {
        if (FixedTake is { } number)
            return script.Takes[number % script.Takes.Count];
        var deck = decks.TryGetValue(script, out var known) ? known : decks[script] = new(script.Takes);
        var take = deck.Draw([.. lately.SelectMany(static gestures => gestures)]);
        lately.Enqueue([.. take.Gestures]);
        if (lately.Count > Remembered)
            lately.Dequeue();
        return take;
    }

    void PutOn(SceneScript script, Component? hero)
    {
        var casting = new Casting(Host.Scenes, script.Numbering, hero);
        var take = DrawTake(script).For(casting.IsLeftHanded);
        Troupe.Begin(take, casting);
        Film(take);
        ball.IsUnseen = true;

        // Each in a shot of his own.
        if (ball.Prop is { } prop)
            foreach (var man in Troupe.OnStage.Values.Distinct().Where(static man => man.PlaysWithBall))
                man.CarryBall(prop.Body);
        GroundLoader.Of(Host).SunAngle = Turn.YawOf(Troupe.Stage.Forward) + script.SunAngle;
    }

    void Film(Take take)
    {
        Cameras.EnableCutSceneCamera();
        Cameras.CutSceneCamera.Film(take, Troupe);
    }

    // They stop whether the scene is shown or not: a batsman who ran on meanwhile would come to another end.
    void StopPlayers()
    {
        foreach (var batsman in Require<BattingController>().Lineup.Both)
            batsman.CurrentState = Batsman.State.Idle;
        foreach (var fielder in Require<FielderController>().Team.Fielders)
            fielder.LeavePlay();
    }
}

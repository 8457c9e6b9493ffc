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
/// Plays the cut scenes from their scripts in assets/scenes, one at a time. Their people go on until another camera takes over, so that the
/// picture never stops.
/// </summary>
public sealed class CutSceneRunner : Component
{
    // A scene that comes this soon after a skipped one is skipped as well.
    const double SecondsToNext = 0.5;

    // A take is avoided if people did the same in one of this many scenes before.
    const int ScenesRemembered = 3;

    readonly Dictionary<SceneScript, TakeDeck> decks = [];
    readonly Queue<string[]> recentGestures = new();

    BallLook ball = null!;
    Action? finish;
    ICaption[] captions = [];
    double began;

    // On the wall clock.
    double skipsUntil;

    // The age at which the match goes on.
    float endsAt;

    bool isSkipped;

    /// <summary>Without this, every scene is over within a frame.</summary>
    public bool ShowsScenes { get; set; } = true;

    /// <summary>Which take of each scene is played, from 0. Null draws one.</summary>
    public int? FixedTake { get; set; }

    /// <summary>The scene for whose end the match waits.</summary>
    public SceneScript? Playing { get; private set; }

    public SceneActors Troupe => field ??= new(Object);

    public float Age => (float)(Time.Now - began);

    /// <summary>Whether a scene is playing that can't be skipped.</summary>
    public bool MustBeWatched => Playing is { CanBeSkipped: false };

    /// <summary>False in the first frame, so that the press that has started a scene doesn't skip it.</summary>
    public bool CanSkip => Playing is { CanBeSkipped: true } && Age > 0 && Age < Playing.Seconds && !isSkipped;

    public ICaption? Caption => CaptionNumber is { } number && number < captions.Length ? captions[number] : null;

    /// <summary>Which of the script's captions is shown now, from 0. Null if none is.</summary>
    public int? CaptionNumber
    {
        get
        {
            if (Playing == null || isSkipped)
                return null;
            for (int i = 0; i < Playing.Captions.Count; i++)
                if (Age >= Playing.Captions[i].From && Age < Playing.Captions[i].Until)
                    return i;
            return null;
        }
    }

    CameraManager Cameras => field ??= Require<CameraManager>();
    IBroadcastMatch Match => field ??= Require<IBroadcastMatch>();

    /// <param name="hero">The batsman or fielder whom the script calls "hero".</param>
    public void Play(string scene, Action callback, Component? hero = null, params ICaption[] captions)
    {
        Stop();
        var script = SceneBook.Of(Host)[scene];
        if (!script.KeepsDisplay)
            Match.EnableGameUI(false);
        StopPlay();
        // a scene that isn't shown also calls back in OnFrame, so that the match does everything in the same order
        finish = callback;
        began = Time.Now;
        endsAt = 0;
        if (!ShowsScenes || IsSkippedAhead(script))
            return;
        Playing = script;
        this.captions = captions;
        isSkipped = false;
        endsAt = script.Seconds + script.Tail;
        Begin(script, hero);
    }

    /// <summary>
    /// Plays a scene that nobody waits for, until another camera takes over. While the match waits for a scene, this does nothing.
    /// </summary>
    public void PlayMeanwhile(string scene, Component? hero = null)
    {
        if (finish == null)
            Begin(SceneBook.Of(Host)[scene], hero);
    }

    /// <summary>Plays only the camera of a scene, on the people of the match as they are. Nobody waits for its end.</summary>
    public void Film(string scene)
    {
        var take = DrawTake(SceneBook.Of(Host)[scene]);
        ClearStage();
        Troupe.Stage = take.Stage;
        Film(take);
    }

    /// <summary>Who has this role in the scene that has just begun. Null if the scene isn't shown.</summary>
    public Performer? PerformerOf(string role) => Playing == null ? null : Troupe.OnStage.GetValueOrDefault(role);

    /// <summary>Skips this scene and those that follow at once, up to the player's next decision.</summary>
    public void Skip()
    {
        if (!CanSkip)
            return;
        isSkipped = true;
        endsAt = Age + Playing!.SkipTail!.Value;
        skipsUntil = double.PositiveInfinity;
    }

    /// <summary>Skips the scenes that follow at once, if they can be skipped, because the player has skipped what came before.</summary>
    public void SkipAhead() => skipsUntil = Time.Wall + SecondsToNext;

    public void Stop()
    {
        Playing = null;
        finish = null;
    }

    /// <summary>The people of the last scene leave, and those of the match are seen again.</summary>
    public void ClearStage()
    {
        Troupe.Leave();
        ball.IsUnseen = false;
        GroundLoader.Of(Host).SunAngle = null;
    }

    protected override void OnStart()
    {
        ball = Require<BallLook>();
        Cameras.CutSceneCamera.CutAway += ClearStage;
    }

    protected override void OnFrame()
    {
        if (finish is not { } callback || Age < endsAt)
            return;
        Stop();
        if (Time.Wall < skipsUntil)
            skipsUntil = Time.Wall + SecondsToNext;
        callback();
    }

    protected override void OnLateStep() => Troupe.Resemble();

    bool IsSkippedAhead(SceneScript script) => Time.Wall < skipsUntil && script.CanBeSkipped;

    Take DrawTake(SceneScript script)
    {
        if (FixedTake is { } number)
            return script.Takes[number % script.Takes.Count];
        var deck = decks.TryGetValue(script, out var known) ? known : decks[script] = new(script.Takes);
        var take = deck.Draw([.. recentGestures.SelectMany(static gestures => gestures)]);
        recentGestures.Enqueue([.. take.OpeningGestures]);
        if (recentGestures.Count > ScenesRemembered)
            recentGestures.Dequeue();
        return take;
    }

    void Begin(SceneScript script, Component? hero)
    {
        var casting = new Casting(Host.Scenes, script.Numbering, hero);
        var take = DrawTake(script).For(casting.IsLeftHanded);
        Troupe.Begin(take, casting);
        Film(take);
        ball.IsUnseen = true;

        // everybody who needs a ball has one of his own, because no two of them are in the same shot
        if (ball.Prop is { } prop)
            foreach (var man in Troupe.OnStage.Values.Distinct().Where(static man => man.PlaysWithBall))
                man.Carried.AddBall(prop.Body);
        GroundLoader.Of(Host).SunAngle = Turn.YawOf(Troupe.Stage.Forward) + script.SunAngle;
    }

    void Film(Take take)
    {
        Cameras.EnableCutSceneCamera();
        Cameras.CutSceneCamera.Film(take, Troupe);
    }

    // Batsmen and fielders stop even if the scene isn't shown. A batsman who ran on meanwhile would end up at the other end.
    void StopPlay()
    {
        foreach (var batsman in Require<BattingController>().Lineup.Both)
            batsman.CurrentState = Batsman.State.Idle;
        foreach (var fielder in Require<FielderController>().Team.Fielders)
            fielder.LeavePlay();
    }
}

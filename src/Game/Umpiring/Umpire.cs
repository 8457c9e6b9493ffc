using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Umpiring;

/// <summary>The umpire at the bowler's end, who gives all signals, with his colleague at square leg.</summary>
public sealed partial class Umpire : Component, IUmpire
{
    enum State
    {
        Ready,
        ShowSignal,
        RunToWatchPoint,
    }

    // In units a second.
    const float RunForwardSpeed = 42;
    const float RunBackwardSpeed = 24;

    // A rate per second.
    const float TurnSpeed = 8;

    const float ArrivedSqrDistance = 1;

    // Behind the wicket, a little towards the non-striker. The bowler passes on the other side.
    static readonly Vector3 post = new(5, 0, -130);
    static readonly Vector3 bowlersCrease = new(0, 0, -Creases.Popping);

    // When the batsmen run, he runs past the pitch and backs away from it, on the side without the bowler.
    static readonly Vector3 besidePitch = new(34, 0, -104);
    static readonly Vector3 watchPlace = new(52, 0, -90);

    // A right-hander has square leg behind his back.
    static readonly Place squareLeg = new(190, 0, Creases.Popping, 270);

    State state;
    Actor actor = null!;
    IReviewCameras cameras = null!;
    IReferee match = null!;
    VisualAnimations shouts = null!;
    Ball? ball;
    Action? afterSignals;
    bool isSkipped;

    // On which side of the stumps he stands: 1 or -1, opposite to the bowler.
    float side = 1;

    bool areBatsmenRunning;
    bool hasPassedPitch;
    bool isAtWatchPlace;
    bool isBallAhead;

    public Actor? LegUmpire { get; set; }

    Place Post => new(post.X * side, 0, post.Z);

    public Vector3 LookTarget => actor.Joint(Bone.Head);

    protected override void OnCreate()
    {
        actor = Object.Require<Actor>();
        Object.Place = Post;
    }

    protected override void OnStart()
    {
        cameras = Require<IReviewCameras>();
        match = Require<IReferee>();
        shouts = Require<VisualAnimations>();
        ball = Host.Scenes.Find<Ball>();
        var (own, colleagues) = Costumes();
        Wear(own, colleagues);
        Ready();
        SetLegUmpire(false);
    }

    public void Enable(bool enable)
    {
        Object.IsOn = enable;
        if (LegUmpire != null)
            LegUmpire.Object.IsOn = enable;
    }

    (string Own, string Colleagues) Costumes() => match.UmpireDress is { Length: > 0 } both ? (both, both) : ("odi_1", "odi_2");

    /// <summary>Makes somebody look like him, for a cut scene before he is on the field himself.</summary>
    public void DressDouble(Actor man) => Dress(man, Costumes().Own, Umpires.AtTheStumps);

    void Wear(string own, string colleagues)
    {
        Dress(actor, own, Umpires.AtTheStumps);
        if (LegUmpire != null)
            Dress(LegUmpire, colleagues, Umpires.AtSquareLeg);
    }

    void Dress(Actor man, string costume, Func<Costume, Character> who)
    {
        if (!Host.HasWindow || Studio.Of(Host).Costumes.Find(GameData.DIR_UMPIRE_COSTUMES + costume) is not { } clothes)
            return;
        var character = who(clothes);
        BodyLoader.Of(Host).Dress(man, character.Person, character.Dress, character.Headgear);
    }

    // Before and during a ball.

    public void Ready()
    {
        state = State.Ready;
        areBatsmenRunning = hasPassedPitch = isAtWatchPlace = isBallAhead = false;
        Object.Place = Post;
        actor.Act("umpire_idle", 0);
    }

    public void Reset() => actor.Act("umpire_idle", 0.2f);

    public void SwapUmpires() => Wear("plc", "plc");

    public void SetLegUmpire(bool isLeftHandBatsman)
    {
        if (LegUmpire == null)
            return;
        LegUmpire.Object.Place = isLeftHandBatsman ? new Place(-squareLeg.Position.X, 0, squareLeg.Position.Z, 90) : squareLeg;
        LegUmpire.Act("umpire_idle", 0);
    }

    public void BowlerSideChanged(BowlingSide bowlingSide)
    {
        side = bowlingSide == BowlingSide.Right ? -1 : 1;
        if (state == State.Ready && !isAtWatchPlace)
            Object.Place = Post;
    }

    public void BowlerStartedBowling()
    {
        if (state != State.Ready || isAtWatchPlace)
            return;
        isBallAhead = false;
        actor.Act("umpire_bend", 0.3f);
        LegUmpire?.Act("umpire_bend", 0.3f);
    }

    public void BatsmanRunning()
    {
        if (state == State.ShowSignal)
            return;
        if (!areBatsmenRunning)
            LegUmpire?.Act("umpire_watch", 0.3f);
        areBatsmenRunning = true;
        if (isAtWatchPlace)
            actor.Act("umpire_watch", 0.2f);
        else if (state != State.RunToWatchPoint)
        {
            state = State.RunToWatchPoint;
            actor.Stride("umpire_run", RunForwardSpeed);
        }
    }

    public void BatsmanReachedCrease()
    {
        if (state == State.ShowSignal)
            return;
        if (areBatsmenRunning)
            LegUmpire?.Act("umpire_relax", 0.4f);
        areBatsmenRunning = false;
        if (isAtWatchPlace)
            actor.Act("umpire_relax", 0.3f);
    }

    protected override void OnFrame()
    {
        WatchBall();
        if (state != State.RunToWatchPoint)
            return;
        if (!hasPassedPitch)
        {
            hasPassedPitch = Walk(OnSide(besidePitch), RunForwardSpeed, OnSide(besidePitch));
            if (hasPassedPitch)
                actor.Stride("umpire_run_back", RunBackwardSpeed);
            return;
        }
        if (!Walk(OnSide(watchPlace), RunBackwardSpeed, bowlersCrease))
            return;
        state = State.Ready;
        isAtWatchPlace = true;
        actor.Act(areBatsmenRunning ? "umpire_watch" : "umpire_relax", 0.25f);
    }

    void WatchBall()
    {
        Vector3? seen = ball != null && state != State.ShowSignal ? ball.Position : null;
        if (seen is { } place && IsAhead(place))
            isBallAhead = true;
        actor.LookAt(isBallAhead ? seen : null);
        LegUmpire?.LookAt(seen);
    }

    /// <summary>Whether a place is ahead of him. While the bowler runs past him, he watches the crease and doesn't turn his head.</summary>
    bool IsAhead(Vector3 place)
    {
        var toPlace = (place - Object.Position) with { Y = 0 };
        return Vector3.Dot(toPlace, Object.Place.Forward) > 0.7f * toPlace.Length();
    }

    Vector3 OnSide(Vector3 place) => place with { X = place.X * side };

    /// <summary>Takes a step towards one place, facing another. Returns true once he is there.</summary>
    bool Walk(Vector3 to, float speed, Vector3 facing)
    {
        var toGoal = to - Object.Position;
        float step = speed * Time.Delta;
        Object.Position = toGoal.Length() <= step ? to : Object.Position + Vector3.Normalize(toGoal) * step;
        var toFacing = (facing - Object.Position) with { Y = 0 };
        if (toFacing.LengthSquared() > 1)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Turn.Towards(toFacing), MathF.Min(Time.Delta * TurnSpeed, 1));
        return Vector3.DistanceSquared(to, Object.Position) < ArrivedSqrDistance;
    }

    // Signals.

    public void ShowSignal(Action callback, float delay, params Signal[] signals)
    {
        state = State.ShowSignal;
        afterSignals = callback;
        isSkipped = false;
        actor.Act("umpire_idle", 0.2f);
        Object.Rotation = Turn.Towards(-Object.Position with { Y = 0 });
        Run(Show(delay, signals));
    }

    IEnumerator<Wait> Show(float delay, Signal[] signals)
    {
        yield return Wait.Seconds(delay);
        match.EnableGameUI(false);
        cameras.EnableUmpireCamera();
        foreach (var signal in signals)
        {
            var shown = UmpireSignals.Of(signal);
            actor.Act(shown.Motion, 0.15f);
            // the word appears only when his arm has given the signal
            float secondsToWord = Motions.Of(Host)[shown.Motion].Event("signal")!.Time;
            yield return Wait.Seconds(secondsToWord);
            if (shown.Shout is { } word)
                shouts.ShowResult(word);
            else
                shouts.Tell(shown.Words);
            yield return Wait.Seconds(shown.Seconds - secondsToWord);
        }
        Finish();
    }

    void Finish()
    {
        StopRoutines();
        shouts.Hide();
        state = State.Ready;
        var callback = afterSignals;
        afterSignals = null;
        callback?.Invoke();
    }

    protected override void OnShow(Ui ui)
    {
        if (afterSignals == null || isSkipped || !SkipInput.IsWanted(Host))
            return;
        isSkipped = true;
        Run(Skip());
    }

    // Skipping waits for the next frame, because what comes next must switch its camera on before a picture is drawn.
    IEnumerator<Wait> Skip()
    {
        yield return Wait.Frame;
        Finish();
    }
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// One of the two batsmen. His kit, body, footwork, strokes and running have a class each. This one tells them what happens to the ball.
/// </summary>
public sealed partial class Batsman : Component, IBatsman
{
    internal const float FadeSeconds = 0.2f;

    // The bowler's last strides begin this long after the start of his run-up.
    const float LastStridesAfterSeconds = 1.2f;

    // How long his face shows what has just happened.
    const float ShockSeconds = 1;

    // In this time a blow on the body stops his swing and folds him over.
    const float BlowSeconds = 0.22f;

    // For this long after the ball has come, he keeps his head down, as if he had watched it on to his bat.
    const float HeadDownSeconds = 0.3f;

    // After a good stroke, his face still shows the effort for the first time, and then joy for the second.
    const float EffortSeconds = 0.06f;
    const float JoySeconds = 0.5f;

    // The ball has gone past him when it is this far behind him.
    const float PastDistance = 7;

    DelayedCall? reaction;
    bool isHurt;
    bool isBallBack;
    double sawBallCome = double.NegativeInfinity;

    public BatsmanKit Kit { get; private set; } = null!;
    public BatsmanBody Body { get; private set; } = null!;
    public BatsmanEnds Ends { get; } = new();
    public Footwork Footwork { get; private set; } = null!;
    public StrokePlay Strokes { get; private set; } = null!;
    public Runner Runner { get; private set; } = null!;

    public IAIBatsman? AI { get; private set; }

    public State CurrentState { get; internal set; }

    public int Id => Kit.Profile.id;
    public bool IsLeftHand => Kit.IsLeftHand;
    public bool IsAutoPlay => AI is { IsAutoPlay: true };
    public bool IsNonStriker => Ends.IsNonStriker;
    public bool IsStriker => !IsNonStriker;

    internal bool IsBallDelivered { get; private set; }

    /// <summary>Whether the ball has struck his body.</summary>
    internal bool IsHit { get; private set; }

    // The non-striker holds his bat on the side of the pitch. A left-hander's motions are mirrored.
    string BatSide => (Batting.Running.BowlingSide == BowlingSide.Right) != IsLeftHand ? "right" : "left";

    string NonStrikerIdle => $"non_striker_{BatSide}";

    // A batsman who is hurt or out has other worries, and one who runs looks where he is going.
    bool IsWatchingBall =>
        !Ball.IsStopped
        && !isHurt
        && !IsLastBall
        && (CurrentState == State.Idle || Runner.IsFinishingStroke || (CurrentState == State.Run && Ends.DestinationReached));

    // After a wicket the last ball still lies behind the stumps while the bowler runs in.
    bool IsLastBall => !IsBallDelivered && Ball.Position.Z > Object.Position.Z;

    bool IsBallToCome => Batting.IsBallComing && Ball.Position.Z < Object.Position.Z;

    bool IsBallPast => Ball.Position.Z > Object.Position.Z + PastDistance;

    BattingController Batting => field ??= Require<BattingController>();
    Ball Ball => field ??= Require<Ball>();

    public XMLGamePlayers.Player GetProfile() => Kit.Profile;

    public void SetProfile(XMLGamePlayers.Player record, BatsmanGear? gear = null) => Kit.PutOn(record, gear);

    public void UpdateProfile(XMLGamePlayers.Player record)
    {
        Kit.Profile = record;
        Batting.Lineup.UpdateProfile(record);
    }

    public bool IsWearingHelmet() => Kit.Gear.Headgear == Headgear.Helmet;

    public bool IsWearingCap() => Kit.Gear.Headgear == Headgear.Cap;

    public bool IsWearingHat() => Kit.Gear.Headgear == Headgear.SunHat;

    public void WearHelmet() => Kit.Wear(Headgear.Helmet);

    public void WearCap() => Kit.Wear(Headgear.Cap);

    public void WearHat() => Kit.Wear(Headgear.SunHat);

    public void DrinkWater() => Batting.ImproveStrikerConfidence(this);

    public BatsmanGear Gear
    {
        get => Kit.Gear;
        set => Kit.Take(value);
    }

    public int GetCurrentBatId() => Kit.Gear.BatId;

    public void SetBat(int id) => Kit.SetBat(id);

    public void SetBatTexture(int id) => Kit.SetBatTexture(id);

    // From ball to ball.

    public void UpdateSide()
    {
        StandAt(Batting.IsOverComplete ? Ends.Destination : Ends.StartEnd);
        if (IsNonStriker)
            Body.Play(NonStrikerIdle, FadeSeconds);
    }

    public void Ready()
    {
        CurrentState = State.Idle;
        IsBallDelivered = IsHit = isHurt = isBallBack = false;
        AI?.Reset();
        Strokes.Ready();
        Runner.Ready();
        Body.IsMirrored = IsLeftHand;
        Body.Mood = Mood.Calm;
        StandAt(Ends.Next);
        Batting.Lineup.TakeGuard(this);
        Body.Play(IsNonStriker ? NonStrikerIdle : "stance"); // The picture cuts: nothing fades over from the last ball.
        Body.EnableHitDetectors(IsStriker);
    }

    public void Reset()
    {
        CurrentState = State.Idle;
        Footwork.Reset();
        reaction?.Cancel();
        AI?.Reset();
        if (Batting.IsFirstBall())
            Body.Play("stand", FadeSeconds);
    }

    public void PlayStrikerIdleAnim() => Body.Play("stance", FadeSeconds);

    public void StandAt(StumpLocation end)
    {
        Ends.StandAt(end);
        Object.Place = IsNonStriker ? Batting.Running.NonStrikerPlace : Batting.StrikerPlace;
    }

    // What happens to the ball.

    /// <summary>The bowler has set off. The non-striker backs up at once. The striker lifts his bat in the bowler's last strides.</summary>
    internal void BowlerRunsIn()
    {
        if (IsNonStriker)
            Body.Play($"back_up_{BatSide}", FadeSeconds);
        else
            reaction = After(LastStridesAfterSeconds, () =>
            {
                if (!IsBallDelivered)
                    Footwork.PickUpBat();
            });
    }

    public void BallDelivered()
    {
        IsBallDelivered = true;
        Footwork.Move(SwipeController.Touch.End);
        Footwork.LiftBat();
    }

    /// <summary>The ball has gone past him, or he has played at it. One that he has missed may still strike his pads.</summary>
    public void BallFaced()
    {
        Body.EnableHitDetectors(Strokes.IsBeaten && !IsHit);
        if (IsStriker && !IsHit)
            Strokes.Leave();
    }

    public void BodyHit(BodyPart bodyPart, Vector3 hitPosition)
    {
        IsHit = true;
        isHurt = bodyPart != BodyPart.Leg;
        Body.EndShot();
        if (isHurt)
            Body.Play(bodyPart == BodyPart.Head ? "hurt_head" : "hurt_body", BlowSeconds);
        else
        {
            Strokes.PadStruck();
            Feel(Mood.Alert, then: Mood.Calm);
        }
        Body.EnableHitDetectors(false);
        Batting.BatsmanHitByBall(this, Ball, bodyPart, hitPosition);
    }

    internal void EnjoyStroke() => After(EffortSeconds, () =>
        {
            if (Body.Mood != Mood.Calm)
                return;
            Body.Mood = Mood.Glad;
            After(JoySeconds, () =>
            {
                if (Body.Mood == Mood.Glad)
                    Body.Mood = Mood.Calm;
            });
        });

    /// <summary>The ball has gone past his bat.</summary>
    internal void Beaten() => Feel(Mood.Alert, then: Mood.Downcast);

    public void Bowled()
    {
        Feel(Mood.Alarmed, then: Mood.Downcast);
        reaction = After(0.2f, () => Body.Play("bowled", 0.35f));
    }

    /// <summary>The guard of a wicket has the ball, and nobody runs any more.</summary>
    internal void BallIsBack() => isBallBack = true;

    internal void EnjoyBoundary(bool isSix) => reaction = After(0.1f, () =>
        {
            if (CurrentState == State.Idle)
                Body.Play(isSix ? "enjoy_six" : "enjoy_four", 0.35f);
            else
                Runner.Enjoy();
        });

    internal void StumpHit()
    {
        if (CurrentState == State.Run && !Ends.DestinationReached)
            Feel(Mood.Alarmed, then: Mood.Calm);
    }

    public void Wicket()
    {
        if (Body.Mood is Mood.Calm or Mood.Glad)
            Feel(Mood.Alarmed, then: Mood.Downcast);
        if (CurrentState == State.Run)
            Runner.IsGivenOut = true;
        else
            CurrentState = State.Out;
    }

    void Feel(Mood first, Mood then)
    {
        Body.Mood = first;
        After(ShockSeconds, () => Body.Mood = then);
    }

    protected override void OnCreate()
    {
        AI = Object.Get<IAIBatsman>();
        Kit = new BatsmanKit(Object.Require<Actor>(), Batting.Lineup, Require<IMatchConditions>());
        Body = new BatsmanBody(this);
        Footwork = new Footwork(this, Batting.StrikerPlace.Position);
        Strokes = new StrokePlay(this, Batting, Ball);
        Runner = new Runner(this, Batting.Running, Ball);
        Host.Preferences.Set(GameData.PREFS_BATKIT_ID, 0);
    }

    protected override void OnFrame()
    {
        if (CurrentState == State.Run)
            Runner.Step();
        else if (IsStriker && CurrentState == State.Idle && Strokes.HasPlayed && Runner.RunCount == 0)
        {
            Footwork.RegainGround();
            if (isBallBack)
                Footwork.Rest();
        }
        if (IsStriker && Batting.IsBallComing) // After an over the next striker has not faced this one.
            Strokes.WatchBall();
        else if (IsStriker && !IsBallDelivered)
            Footwork.Step();
        if (IsBallToCome)
            sawBallCome = Time.Now;
        Body.Watch(
            IsWatchingBall ? Ball.Position : null,
            openly: IsBallDelivered && (IsBallPast || Time.Now - sawBallCome > HeadDownSeconds)
        );
        Body.FitForDrawing();
    }

    protected override void OnPhysicsStep() => Body.StepToBall();
}

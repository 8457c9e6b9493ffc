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
/// One of the two batsmen: waits in his stance, meets the ball, runs, and wears his team's kit. Each of these has a class of its own;
/// this one tells them what happens to the ball.
/// </summary>
public sealed partial class Batsman : Component, IBatsman
{
    /// <summary>Seconds from one pose of waiting to the next.</summary>
    internal const float Ease = 0.2f;

    // Seconds from the bowler's first steps to his last.
    const float LastStrides = 1.2f;

    // Seconds in which he can't believe it.
    const float Shock = 1;

    // Seconds after the hit in which his head is still down where the ball was, and goes up with it.
    const float StaysOnBall = 0.3f;

    // Seconds after the hit in which his teeth are still set, and those in which he then laughs after the ball.
    const float OfEffort = 0.06f;
    const float OfJoy = 0.5f;

    // How far behind him a ball is past.
    const float Past = 7;

    DelayedCall? reaction;
    bool isHurt;
    double sawBallCome = double.NegativeInfinity;

    public BatsmanKit Kit { get; private set; } = null!;
    public BatsmanBody Body { get; private set; } = null!;
    public BatsmanEnds Ends { get; } = new();
    public Footwork Footwork { get; private set; } = null!;
    public StrokePlay Strokes { get; private set; } = null!;
    public Runner Runner { get; private set; } = null!;

    /// <summary>The computer inside him; none where he is only played by hand.</summary>
    public IAIBatsman? AI { get; private set; }

    public State CurrentState { get; internal set; }

    public int Id => Kit.Profile.id;
    public bool IsLeftHand => Kit.IsLeftHand;
    public bool IsAutoPlay => AI is { IsAutoPlay: true };
    public bool IsNonStriker => Ends.IsNonStriker;
    public bool IsStriker => !IsNonStriker;

    internal bool IsBallDelivered { get; private set; }

    /// <summary>This ball has struck his body.</summary>
    internal bool IsHit { get; private set; }

    // The side of his body on which a non-striker has his bat: a left-hander's is the mirror image of a right-hander's.
    string BatSide => Batting.Running.BowlingSide == BowlingSide.Right ^ IsLeftHand ? "right" : "left";

    string NonStrikerIdle => $"non_striker_{BatSide}";

    // Whoever was hurt by it, or is out, has other worries.
    // Who runs looks where he is going.
    bool IsWatchingBall =>
        !Ball.IsStopped
        && !isHurt
        && !IsLastBall
        && (CurrentState == State.Idle || Runner.IsFinishingStroke || (CurrentState == State.Run && Ends.DestinationReached));

    // The ball that has got his partner out still lies behind the wicket while the bowler runs in.
    bool IsLastBall => !IsBallDelivered && Ball.Position.Z > Object.Position.Z;

    bool IsBallToCome => Batting.IsBallInTheAir && Ball.Position.Z < Object.Position.Z;

    // He has missed it, and looks round.
    bool IsBallPast => Ball.Position.Z > Object.Position.Z + Past;

    // Who he is.

    BattingController Batting => field ??= Require<BattingController>();
    Ball Ball => field ??= Require<Ball>();

    public XMLGamePlayers.Player GetProfile() => Kit.Profile;

    /// <summary>This player comes in: he brings his face, his shirt and a new bat.</summary>
    /// <param name="gear">What he has, if he is in already.</param>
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

    /// <summary>The bowler comes from the other side of the wicket: the non-striker makes room.</summary>
    public void UpdateSide()
    {
        StandAt(Batting.IsOverComplete ? Ends.Destination : Ends.Lane);
        if (IsNonStriker)
            Body.Play(NonStrikerIdle, Ease);
    }

    /// <summary>A new ball: he takes guard at the end where the last one has left him.</summary>
    public void Ready()
    {
        CurrentState = State.Idle;
        IsBallDelivered = IsHit = isHurt = false;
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
            Body.Play("stand", Ease);
    }

    public void PlayStrikerIdleAnim() => Body.Play("stance", Ease);

    /// <summary>He belongs to this end, whatever he was running for.</summary>
    public void StandAt(StumpLocation end)
    {
        Ends.StandAt(end);
        Object.Place = IsNonStriker ? Batting.Running.NonStrikerPlace : Batting.StrikerPlace;
    }

    // What happens to the ball.

    /// <summary>The bowler has set off. The non-striker backs up at once, and in the last strides the striker lifts his bat.</summary>
    internal void BowlerRunsIn()
    {
        if (IsNonStriker)
            Body.Play($"back_up_{BatSide}", Ease);
        else
            reaction = After(LastStrides, () =>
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

    /// <summary>The ball is past him, or he has played at it. One that has only beaten his bat may still find his pads.</summary>
    public void BallFaced()
    {
        Body.EnableHitDetectors(Strokes.IsBeaten && !IsHit);
        if (IsStriker && !IsHit)
            Strokes.Leave();
    }

    /// <summary>The ball has struck him.</summary>
    public void BodyHit(BodyPart bodyPart, Vector3 hitPosition)
    {
        IsHit = true;
        isHurt = bodyPart != BodyPart.Leg;
        Body.EndShot();
        if (isHurt)
            Body.Play(bodyPart == BodyPart.Head ? "hurt_head" : "hurt_body", 0.1f);
        else
        {
            Strokes.PadStruck();
            Feel(Mood.Alert, then: Mood.Calm);
        }
        Body.EnableHitDetectors(false);
        Batting.BatsmanHitByBall(this, Ball, bodyPart, hitPosition);
    }

    /// <summary>He has got it away: as soon as it is off his bat, he likes what he sees.</summary>
    internal void HasHit() => After(OfEffort, () =>
        {
            if (Body.Mood != Mood.Calm)
                return;
            Body.Mood = Mood.Glad;
            After(OfJoy, () =>
            {
                if (Body.Mood == Mood.Glad)
                    Body.Mood = Mood.Calm;
            });
        });

    /// <summary>He has swung and hit nothing: he looks where the ball goes, and only then is cross with himself.</summary>
    internal void Beaten() => Feel(Mood.Alert, then: Mood.Downcast);

    /// <summary>His stumps are broken behind him. He looks round when his stroke is over.</summary>
    public void Bowled()
    {
        Feel(Mood.Alarmed, then: Mood.Downcast);
        reaction = After(0.2f, () => Body.Play("bowled", 0.35f));
    }

    /// <summary>He has hit a four or a six, and sees it go over the rope.</summary>
    internal void EnjoyBoundary(bool isSix) => reaction = After(0.1f, () =>
        {
            if (CurrentState == State.Idle)
                Body.Play(isSix ? "enjoy_six" : "enjoy_four", 0.35f);
            else
                Runner.Enjoy();
        });

    /// <summary>A wicket is broken. If he isn't home, he fears the worst.</summary>
    internal void StumpHit()
    {
        if (CurrentState == State.Run && !Ends.DestinationReached)
            Feel(Mood.Alarmed, then: Mood.Calm);
    }

    /// <summary>A wicket has fallen. A running batsman first comes to a stop.</summary>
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
        After(Shock, () => Body.Mood = then);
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
            Footwork.RegainGround();
        if (IsStriker && Batting.IsBallInTheAir) // After an over the next striker has not faced this one.
            Strokes.WatchBall();
        else if (IsStriker && !IsBallDelivered)
            Footwork.Step();
        if (IsBallToCome)
            sawBallCome = Time.Now;
        Body.Watch(IsWatchingBall ? Ball.Position : null, openly: IsBallDelivered && (IsBallPast || Time.Now - sawBallCome > StaysOnBall));
        Body.FitForDrawing();
    }

    protected override void OnPhysicsStep() => Body.StepToBall();
}

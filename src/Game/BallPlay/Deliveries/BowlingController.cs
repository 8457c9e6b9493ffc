using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The bowling side: chooses its bowler, plans every delivery or takes it from the player's hands, and tells the match engine
/// when the ball is on its way. Everything that it plans for one ball is dropped when the next one is readied.
/// </summary>
public sealed partial class BowlingController : Component, IBowlingController
{
    // The actors.
    Ball ball = null!;
    Bowler bowler = null!;
    BowlingSideController leftSideBowling = null!,
        rightSideBowling = null!;
    BowlingBook book = null!;

    // What the player sees and uses.
    PitchIndicator marker = null!;
    BowlingSpeedIndicator meter = null!;
    BallSpeedLabel speedLabel = null!;
    ExtraCard extraCard = null!;
    readonly BowlingDirectionPointer pointer = new();

    // Everybody else.
    IReferee? match;
    IScorecard? score;
    IDeliveryCamera? cameras;
    IBattingController batting = null!;
    IField? fielding;

    ControlType controlType;

    /// <summary>The bowler is at his mark, and the next ball is being planned.</summary>
    public event Action? DeliveryPlanned;

    /// <summary>The side of the wicket that the bowler runs in from.</summary>
    public BowlingSide BowlingSide { get; private set; }

    public Vector3 Pitch { get; private set; }

    /// <summary>Where the ball passes the striker's stumps.</summary>
    public Vector3 Target { get; private set; }

    public BallLength BallLength { get; private set; }

    /// <summary>What the present delivery is meant to do.</summary>
    public BowlingDifficultyType bowlingDiffType { get; private set; } = BowlingDifficultyType.ToughBall;

    public bool IsAttackBall => bowlingDiffType > BowlingDifficultyType.ToughBall;
    public bool IsBouncerBall => BallLength == BallLength.VeryShort;

    /// <summary>A ball of this length can take the edge.</summary>
    public bool IsNickEligibleBall => BallLength >= BallLength.Full;

    /// <summary>The player bowls, not the computer.</summary>
    public bool IsPlayers => controlType == ControlType.Manual;

    /// <summary>The player looks for a point on the pitch, but has not taken hold of the marker yet.</summary>
    public bool IsChoosingPitch => marker is { IsOpen: true, IsActive: false };

    public IPlayer GetBowler() => bowler;

    public BowlingType GetBowlingType() => bowler.GetBowling().GetBowlingType();

    public Bowling GetLastBowling() => lastBowling;

    /// <summary>How bowlers of a type bowl.</summary>
    public Bowling GetBowling(BowlingType type) => book[type];

    // From ball to ball.

    public void SetControlType(ControlType newControlType) => controlType = newControlType;

    public void Ready()
    {
        CancelCalls();
        StopRoutines();
        speedLabel.Hide();
        extraCard.Hide();
        meter.Show(false);
        marker.Enable(false);
        bowler.Ready(ball);
    }

    public void SetBowlerInitPos() => bowler.TakeMark();

    /// <summary>The ball is past the striker: nobody looks at the pitch any more.</summary>
    public void BallFaced() => marker.Enable(false);

    public void Bowled() => bowler.Bowled();

    public void Reset() => bowler.Reset();

    public void Enable(bool enable) => Object.IsOn = enable;

    protected override void OnCreate()
    {
        ball = Host.Scenes.Find<Ball>()!;
        bowler = Host.Scenes.Find<Bowler>()!;
        foreach (var side in Object.Children.Select(static child => child.Get<BowlingSideController>()).OfType<BowlingSideController>())
            if (side.Side == BowlingSide.Left)
                leftSideBowling = side;
            else
                rightSideBowling = side;
        book = new BowlingBook(Host.Assets);
        marker = Object.Get<PitchIndicator>()!;
        meter = Object.Get<BowlingSpeedIndicator>()!;
        speedLabel = Object.Get<BallSpeedLabel>()!;
        extraCard = Object.Get<ExtraCard>()!;
        match = Host.Scenes.Find<IReferee>();
        score = Host.Scenes.Find<IScorecard>();
        cameras = Host.Scenes.Find<IDeliveryCamera>();
        batting = Host.Scenes.Find<IBattingController>() ?? new IBattingController.Silent();
        fielding = Host.Scenes.Find<IField>();
    }

    protected override void OnStart() => SetBowling(lastBowling = book[BowlingType.RightArmFast]);
}

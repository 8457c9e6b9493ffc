/*
 * Carries the referee's calls to the bowler, the delivery planner, the meter and the cards, and
 * reports back what happened to the ball. For each ball, Ready clears what is left of the last
 * one, StartBowling lets the planner choose or ask for a delivery, and BallDelivered, BallPassed
 * and SetBallComplete follow it. The planner holds pitch, target and speed, which are only passed
 * through here. A new bowler comes in through SetBowler, and SetBowling gives his kind of bowling
 * to both bowler and planner.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The bowling side, as the referee sees it. Whatever is still planned for one ball is dropped when the next one is readied.
/// </summary>
sealed class BowlingController : Component, IBowlingController
{
    /// <summary>A ball of this over: where it pitched, where it passed the stumps, and where it left the hand.</summary>
    public readonly record struct BallInfo(Vector3 pitch, Vector3 target, Vector3 ballReleasePoint);

    /// <summary>
    /// Keyed by the ball's number and emptied when the over ends.
    /// </summary>
    readonly Dictionary<int, BallInfo> ballInfos = [];

    Ball ball = null!;
    Bowler bowler = null!;
    /// <summary>
    /// Sorted by side in OnCreate, so that a BowlingSide cast to int is its index: Left is 0 and
    /// Right is 1.
    /// </summary>
    BowlingSideController[] sides = [];
    BowlingBook book = null!;
    PitchIndicator marker = null!;
    BowlingSpeedIndicator meter = null!;
    BallSpeedLabel speedLabel = null!;
    ExtraCard extraCard = null!;
    IReferee referee = null!;
    ControlType controlType;

    public event Action? DeliveryPlanned;

    public BowlersOfInnings Bowlers => field ??= new(Host.Scenes);
    public DeliveryPlanner Planner { get; private set; } = null!;

    public BowlingSide BowlingSide { get; private set; }

    public IReadOnlyDictionary<int, BallInfo> BallInfoList => ballInfos;

    public XMLGamePlayers.Team BowlingTeam => Bowlers.BowlingTeam;
    public int MaxBowlerOvers => Bowlers.MaxBowlerOvers;

    /// <summary>
    /// These stay those of the last ball until the planner aims again, which is what lets
    /// RebowlLastBall repeat it.
    /// </summary>
    public Vector3 Pitch => Planner.Pitch;
    public Vector3 Target => Planner.Target;
    public BowlingDifficultyType bowlingDiffType => Planner.Plan;
    /// <summary>
    /// Rests on the order of the enum: ToughBall is 1, and the wicket balls run from 2 to 5. A new
    /// value has to go on the proper side of ToughBall.
    /// </summary>
    public bool IsAttackBall => Planner.Plan > BowlingDifficultyType.ToughBall;
    public bool IsBouncerBall => Planner.BallLength == BallLength.VeryShort;

    /// <summary>Whether the player bowls himself. The computer may also bowl for his team.</summary>
    public bool IsPlayedByHand => controlType == ControlType.Manual;

    /// <summary>
    /// The pattern also answers false while the marker is still null, before OnCreate has run.
    /// </summary>
    public bool IsChoosingPitch => marker is { IsOpen: true, IsActive: false };

    // Who bowls.

    public IPlayer GetBowler() => bowler;

    public BowlingType GetBowlingType() => bowler.GetBowling().GetBowlingType();

    public Bowling GetLastBowling() => Planner.LastBowling;

    public Bowling GetBowling(BowlingType type) => book[type];

    public void ChooseTeam(Team team)
    {
        // Set before the sides are offered, because OfferOtherSide reads it.
        Bowlers.IsPlayersTeam = team == Team.Bowling;
        OfferOtherSide();
    }

    public void FetchPlayers(XMLGamePlayers players) => Bowlers.FetchPlayers(players);

    public int SetMatchOvers(int totalOvers) => Bowlers.SetQuota(totalOvers);

    public void SetControlType(ControlType controlType) => this.controlType = controlType;

    public void SetBowlingType(BowlingType type) => SetBowling(book[type]);

    public void SelectBowler() => Bowlers.SelectBowler(player => SetBowler(player, wasBowling: false));

    public void UpdateBowlersInfo()
    {
        // With nobody bowling, the present bowler and his bowling stay as they are.
        if (Bowlers.FindBowling() is { } player)
            SetBowler(player, wasBowling: true);
    }

    public void BowlingSideChanged(BowlingSide side)
    {
        // The side is stored first, since OfferOtherSide switches off the one that equals it. The
        // planner gets the new release point as well, or the next target would be worked out from
        // the old side.
        BowlingSide = side;
        Planner.SetSide(sides[(int)side]);
        bowler.UpdatePosition(sides[(int)side]);
        OfferOtherSide();
        referee.BowlerSideChanged(side);
    }

    public void Enable(bool enable) => Object.IsOn = enable;

    // From ball to ball.

    public void Ready()
    {
        // Drops a speed label still due from the last ball, and a repeat that hasn't begun, before
        // either can break into the new one.
        CancelCalls();
        speedLabel.Hide();
        extraCard.Hide();
        Planner.Ready();
        bowler.Ready(ball);
    }

    public void SetBowlerInitPos() => bowler.TakeMark();

    public void StartBowling()
    {
        // The planner goes first, so that listeners find this delivery's bowling and plan. A
        // computer's ball is already aimed by then, while a player's still waits for his marker.
        Planner.Start(IsPlayedByHand);
        DeliveryPlanned?.Invoke();
    }

    public void SetBowlingDiffType() => Planner.Attack();

    public void BallFaced() => marker.Enable(false);

    public void Bowled() => bowler.Bowled();

    public void SetBallComplete(int ballNumber, BallType ballType, int runs)
    {
        // Wides and no-balls are left out. If a number comes twice, the first entry stays.
        if (ballType == BallType.GoodBall)
            ballInfos.TryAdd(ballNumber, new(Pitch, Target, bowler.BallReleasePoint));
    }

    public void Reset() => bowler.Reset();

    public void OverComplete()
    {
        ballInfos.Clear();
        SelectBowler();
    }

    public float GetLastBallSpeed() => Planner.LastBowling.SpeedAt(Planner.SpeedRatio);

    /// <summary>Bowls the last ball again from where it left the hand. There is no bowler to be seen, and nothing is reported.</summary>
    public void RebowlLastBall(float delay)
    {
        // The label of the ball just bowled may still be due, and would otherwise come up during
        // the repeat.
        CancelCalls();
        speedLabel.Hide();
        ball.Enable(true);
        ball.Stop();
        ball.SetPosition(bowler.BallReleasePoint);
        // Pitch and Target are read when the delay is over, not when it begins.
        After(delay, () => Planner.LastBowling.Bowl(ball, Pitch, Target));
    }

    // What the bowler and the stumps report.

    internal void UpdateBowlerProfile(XMLGamePlayers.Player profile) => Require<IScorecard>().UpdateProfile(BowlingTeam.id, profile);

    internal void BowlerDecidedBallPitchAndDirection(Ball ball, Vector3 pitch, Vector3 target, BowlingType bowlingType)
    {
        marker.FixPitchLocation();
        referee.BowlerDecidedBallPitchAndDirection(ball, pitch, target, Planner.BallLength, bowlingType);
    }

    internal void BallDelivered(Ball ball, bool noball)
    {
        meter.Show(false);
        if (noball)
            extraCard.ShowNoBall();
        referee.BallDelivered(ball, noball);
        // The label comes up half a second after the release and goes at three seconds, so it is
        // seen for 2.5 seconds. The speed is worked out when it is shown.
        After(0.5f, () => speedLabel.Show(GetLastBallSpeed()));
        After(3, speedLabel.Hide);
    }

    /// <summary>The ball has gone past outside these limits. After a no-ball, or off the pads, that isn't a wide.</summary>
    internal void BallPassed(float x, float leftLimit, float rightLimit)
    {
        // The referee alone decides whether it is a wide. The limits are only handed on for the
        // picture.
        if (referee.IsWide)
            extraCard.ShowWide(x, leftLimit, rightLimit);
    }

    protected override void OnCreate()
    {
        ball = Require<Ball>();
        bowler = Require<Bowler>();
        referee = Require<IReferee>();
        Planner = Require<DeliveryPlanner>();
        marker = Require<PitchIndicator>();
        meter = Require<BowlingSpeedIndicator>();
        speedLabel = Require<BallSpeedLabel>();
        extraCard = Require<ExtraCard>();
        // The order matters, because BowlingSideChanged picks a side by its index.
        sides = [.. Object.Children.Select(static child => child.Require<BowlingSideController>()).OrderBy(static side => side.Side)];
        book = new BowlingBook(Host.Assets);
    }

    /// <summary>
    /// Gives LastBowling a value before the first ball, so that the bowler, the planner and
    /// questions about the last ball all have a bowling to work with.
    /// </summary>
    protected override void OnStart() => SetBowling(Planner.LastBowling = book[BowlingType.RightArmFast]);

    void SetBowler(XMLGamePlayers.Player player, bool wasBowling)
    {
        bowler.SetProfile(player);
        // A player whose kind isn't known keeps the bowling that was set before him.
        if (BowlersOfInnings.KindOf(player) is { } kind)
            SetBowling(book[kind]);
        // Reported last, because GetBowlingType reads the bowling that was just set.
        referee.BowlerSelected(player, GetBowlingType(), controlType, hotUpdate: wasBowling);
    }

    void SetBowling(Bowling bowling)
    {
        bowler.SetBowling(bowling);
        Planner.SetBowling(bowling);
    }

    void OfferOtherSide()
    {
        // With the bowler on the left, only the right side is on. When the other team bowls,
        // neither is.
        foreach (var side in sides)
            side.Enable(Bowlers.IsPlayersTeam && side.Side != BowlingSide);
    }
}

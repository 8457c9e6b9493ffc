using System.Numerics;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Records every ball, and shows it again behind the curtain. Play stops meanwhile, so a match goes the same way with and without replays.
/// </summary>
public sealed partial class ReplayController : Component, IReplayController
{
    // The seconds from the request until the replay begins.
    const float ClosingTime = 1;

    // The seconds from its end until the match goes on.
    const float FinishingTime = 0.3f;

    enum Phase
    {
        Idle,
        Closing,
        Playing,
        Finishing,
    }

    // When each moment of the ball happened, or else when the recording began.
    readonly double[] stamps = new double[Enum.GetValues<BallMoment>().Length];
    readonly ReplayCamera camera = new();
    readonly SixDistance sixDistance = new();

    IReferee match = null!;
    ICurtain curtain = null!;
    IReviewCameras cameras = null!;
    ReplayFrame frame = null!;

    Phase phase;
    ReplayType kind;
    ReplayDirector? director;
    Curtain.EventType curtainEvent;
    Action? replayPlayBackComplete;

    // The end whose wicket was hit last.
    StumpLocation hittedStump;

    double recordingTime;
    double askedTime;
    float playTime;
    float scaleBefore;
    string? distanceText;

    /// <summary>Without a window nothing is recorded, and every replay is over at once.</summary>
    public bool ShowsReplays { get; set; }

    public bool IsReplayPlaying => phase is Phase.Closing or Phase.Playing;

    public ReplayType? Showing => IsReplayPlaying ? kind : null;

    /// <summary>Where the ball is in the picture of the replay, once that is shown.</summary>
    internal Vector3? BallShown => IsSeen ? Recording.BallAt(playTime) : null;

    bool IsSeen => director != null && playTime >= ReplayDirector.OpeningTime;

    Recording Recording => field ??= new(Host.Scenes);

    // Recording.

    public void Record()
    {
        recordingTime = Time.Now;
        Array.Fill(stamps, recordingTime);
        if (ShowsReplays && !match.IsMultiplayerMode())
            Recording.Record();
    }

    /// <summary>Ends the recording and the replay of the last ball, because the next one begins.</summary>
    public void Stop()
    {
        if (!ShowsReplays)
            return;
        Recording.Stop();
        StopPlayBack();
        if (phase == Phase.Finishing)
            ResumePlay();
    }

    public void BallDelivered(IBall ball, bool noball) => Stamp(BallMoment.Delivered);

    public void BallPlayed(IBall ball, bool isLoft, float shotAngle, StrikeController.Result strikeResult) => Stamp(BallMoment.Played);

    public void BallCaught() => Stamp(BallMoment.Caught);

    public void BallReachedBoundary(IBall ball) => Stamp(BallMoment.ReachedBoundary);

    public void StumpHit(IStump stump)
    {
        hittedStump = stump.Location;
        Stamp(BallMoment.StumpHit);
    }

    /// <summary>The striker as the ball struck him, for a review. Null if the ball wasn't recorded.</summary>
    internal StruckBatsman? StrikerStruckAt(Vector3 impact)
    {
        if (!ShowsReplays || match.IsMultiplayerMode())
            return null;
        Recording.Stop();
        return new(Recording, TimeOf(BallMoment.Delivered), impact);
    }

    // Playing back.

    public void StartPlayBack(ReplayType replayType, Curtain.EventType curtainEventType, Action callback)
    {
        match.EnableGameUI(false);
        if (!ShowsReplays || !Host.Preferences.IsOn(GameData.PREFS_ACTION_REPLAY, otherwise: true) || match.IsMultiplayerMode())
        {
            callback();
            return;
        }
        CancelCalls();
        StopRoutines();
        Require<PitchIndicator>().Enable(false);
        Recording.Stop();
        Recording.SuspendPlay(true);
        phase = Phase.Closing;
        kind = replayType;
        curtainEvent = curtainEventType;
        replayPlayBackComplete = callback;
        askedTime = Time.Now;
        scaleBefore = Time.IsHeld ? Time.PlayScale : Time.Scale;
        curtain.Close(curtainEventType);
        After(ClosingTime, Begin);
    }

    public void StopPlayBack()
    {
        if (!IsReplayPlaying)
            return;
        CancelCalls();
        if (curtain.IsClosed)
            curtain.Open(curtainEvent);
        phase = Phase.Finishing;
        director = null;
        frame.Leave();
        Time.Scale = scaleBefore;
        Run(Finish());
    }

    protected override void OnCreate()
    {
        match = Require<IReferee>();
        curtain = Require<ICurtain>();
        cameras = Require<IReviewCameras>();
        frame = Require<ReplayFrame>();
        ShowsReplays = Host.HasWindow;
    }

    protected override void OnPhysicsStep()
    {
        if (ShowsReplays && Recording.IsRunning)
            Recording.SampleStep((float)(Time.PhysicsNow - recordingTime));
    }

    protected override void OnFrame()
    {
        if (director == null)
            return;
        bool wasCovered = playTime < ReplayDirector.OpeningTime;
        playTime += Time.Delta;
        if (playTime >= director.EndTime)
        {
            StopPlayBack();
            return;
        }
        if (wasCovered && playTime >= ReplayDirector.OpeningTime)
        {
            cameras.EnableReplayCamera(camera.Eye);
            curtain.Open(curtainEvent);
        }
        director.FocusCamera(playTime, Time.Delta);
        Time.Scale = director.Scale ?? scaleBefore; // in every frame, because the end of a pause resets it
        if (curtain.IsCurtainEventLive)
            return;
        bool showsDistance = playTime >= sixDistance.ShowTime(TimeOf(BallMoment.ReachedBoundary));
        frame.HitBall = Recording.HitBallAt(playTime);
        frame.Show(showsDistance ? distanceText : null, (director.EndTime - playTime) / Time.Scale);
    }

    protected override void OnLateStep()
    {
        if (IsSeen)
            Recording.PlayBack(playTime);
        else if (ShowsReplays && Recording.IsRunning)
            Recording.SampleFrame((float)(Time.Now - recordingTime));
    }

    /// <summary>A press ends the replay, unless it is the one that has just skipped the umpire's signal.</summary>
    protected override void OnShow(Ui ui)
    {
        if (IsReplayPlaying && Time.Now > askedTime + SkipInput.GraceSeconds && SkipInput.IsWanted(Host))
            StopPlayBack();
    }

    void Stamp(BallMoment moment) => stamps[(int)moment] = Time.Now;

    float TimeOf(BallMoment moment) => (float)(stamps[(int)moment] - recordingTime);

    void Begin()
    {
        var strikes = Require<StrikeController>();
        bool isSix = curtainEvent == Curtain.EventType.Sixer;
        distanceText = isSix ? sixDistance.Measure(strikes.LastBallResult, strikes.LastBallStrikerConfidence) : null;
        director = new(ReplayScript.Of(kind), camera, Recording, TimeOf, Require<BowlingController>().BowlingSide, hittedStump);
        phase = Phase.Playing;
        playTime = 0;
    }

    // A routine, as the umpire's signals are, so that the next ball begins at the same point of a frame as without a replay.
    IEnumerator<Wait> Finish()
    {
        yield return Wait.Seconds(FinishingTime);
        if (phase == Phase.Finishing)
            ResumePlay();
        var callback = replayPlayBackComplete;
        replayPlayBackComplete = null;
        callback?.Invoke();
    }

    // The last picture of the replay stays until here. The field is only seen again with whatever comes next.
    void ResumePlay()
    {
        phase = Phase.Idle;
        Recording.StopPlayBack();
        cameras.EnableReplayCamera(null);
        frame.Hide();
        Recording.SuspendPlay(false);
    }
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring.Reviews.Tracking;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Records every ball and shows it again behind the curtain. Play stands still from the request to the answer, so a match goes the
/// same way whether its replays are watched, skipped or switched off.
/// </summary>
public sealed partial class ReplayController : Component, IReplayController
{
    // Seconds from the request until playback begins, and from its end until the caller goes on.
    const float ClosingTime = 1;
    const float FinishingTime = 0.3f;

    // How high the bails lie, and how high they fly: who looks at them shows his face.
    const float Bails = 7.1f;
    const float FlyingBails = 9.5f;

    enum Phase
    {
        Idle,
        Closing,
        Playing,
        Finishing,
    }

    readonly double[] stamps = new double[Enum.GetValues<BallMoment>().Length];
    readonly Camera eye = new() { Near = 1.5f };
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
    StumpLocation hittedStump;
    double recordingTime;
    double askedTime;
    float playTime;
    float scaleBefore;
    string? distanceText;
    int showings;

    /// <summary>Without anybody to look, nothing is recorded and every replay is over at once.</summary>
    public bool IsWatched { get; set; }

    /// <summary>From the closing of the curtain to the end of the replay.</summary>
    public bool IsReplayPlaying => phase is Phase.Closing or Phase.Playing;

    /// <summary>The kind of replay that is playing, if one is.</summary>
    public ReplayType? Showing => IsReplayPlaying ? kind : null;

    /// <summary>Whether the curtain has let the eye on it.</summary>
    internal bool IsSeen => director != null && playTime >= ReplayDirector.OpeningTime;

    /// <summary>What is seen of it now.</summary>
    internal ReplayShot? Shot => IsSeen && !director!.IsIdle ? director.Shot : null;

    /// <summary>How who only watches sees hits, now and in replays.</summary>
    internal StrokeChoice Strokes => field ??= new(Host.View);

    Recording Recording => field ??= new(Host.Scenes);

    // Recording.

    public void Record()
    {
        recordingTime = Time.Now;
        Array.Fill(stamps, recordingTime);
        if (IsWatched && !match.IsMultiplayerMode())
            Recording.Record();
    }

    /// <summary>The next ball begins: nothing of the last one goes on.</summary>
    public void Stop()
    {
        if (!IsWatched)
            return;
        Recording.Stop();
        StopPlayBack();
        if (phase == Phase.Finishing)
            ResumePlay();
    }

    public void BallDelivered() => Stamp(BallMoment.Delivered);

    public void BallPlayed() => Stamp(BallMoment.Played);

    public void BallCaught() => Stamp(BallMoment.Caught);

    public void BallReachedBoundary() => Stamp(BallMoment.ReachedBoundary);

    public void StumpHit(IStump stump)
    {
        hittedStump = stump.Location;
        Stamp(BallMoment.StumpHit);
    }

    /// <summary>The striker of the last ball as it struck him, for a review; none if nobody has recorded it.</summary>
    internal StruckBatsman? StrikerStruckAt(Vector3 impact)
    {
        if (!IsWatched || match.IsMultiplayerMode())
            return null;
        Recording.Stop();
        return new(Recording, new(Recording, TimeOf, hittedStump, hasUmpires: false), TimeOf(BallMoment.Delivered), impact);
    }

    // Playing back.

    public void StartPlayBack(ReplayType replayType, Curtain.EventType curtainEventType, Action callback)
    {
        match.EnableGameUI(false);
        if (!IsWatched || Host.Preferences.Get(GameData.PREFS_ACTION_REPLAY, 1) == 0 || match.IsMultiplayerMode())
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
        if (Host.Scenes.Find<ICurtainScenes>() is { } scenes)
        {
            // Its word comes with it: it would lie on the scene before.
            After(0, () =>
            {
                curtain.Close(curtainEventType);
                scenes.Show(curtainEventType);
                curtain.HasScene = true;
            });
        }
        else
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
        cameras.IsReplayIdle = false;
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
        IsWatched = Host.HasWindow;
        showings = LooksRandom.Random(0, 12);
    }

    protected override void OnPhysicsStep()
    {
        if (IsWatched && Recording.IsRunning)
            Recording.SampleStep((float)(Time.Stepped - recordingTime));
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
            cameras.EnableReplayCamera(eye);
            curtain.Open(curtainEvent);
        }
        director.FocusCamera(playTime);
        if (IsSeen)
            GroundLoader.Of(Host).SunAngle = director.Shot.SunAngle;
        cameras.IsReplayIdle = IsSeen && director.IsIdle;
        Time.Scale = director.ScaleAt(playTime) ?? scaleBefore; // in every frame: a pause gives the speed of play back
        if (curtain.IsCurtainEventLive)
            return;
        bool showsDistance = playTime >= sixDistance.ShowTime(TimeOf(BallMoment.ReachedBoundary));
        frame.Show(showsDistance ? distanceText : null);
    }

    protected override void OnLateStep()
    {
        if (IsSeen)
            Recording.PlayBack(director!.Shot.Shown);
        else if (IsWatched && Recording.IsRunning)
            Recording.SampleFrame((float)(Time.Now - recordingTime));
    }

    /// <summary>The player has seen enough, and skips the rest; but not by the same press that has cut the umpire short.</summary>
    protected override void OnShow(Ui ui)
    {
        if (IsReplayPlaying && Time.Now > askedTime + SkipInput.Grace && SkipInput.IsWanted(Host))
            StopPlayBack();
    }

    void Stamp(BallMoment moment) => stamps[(int)moment] = Time.Now;

    void Note(BallMoment moment, float time) => stamps[(int)moment] = recordingTime + time;

    float TimeOf(BallMoment moment) => (float)(stamps[(int)moment] - recordingTime);

    void Begin()
    {
        var strikes = Require<StrikeController>();
        bool isSix = curtainEvent == Curtain.EventType.Sixer;
        distanceText = isSix ? sixDistance.Measure(strikes.LastBallResult, strikes.LastBallStrikerConfidence) : null;
        bool isPlayed = stamps[(int)BallMoment.Played] != recordingTime;
        if (isPlayed)
            Note(BallMoment.Played, Recording.LeavesBat(TimeOf(BallMoment.Played)));
        bool isStruck = kind == ReplayType.LBW && !isPlayed;
        float delivered = TimeOf(BallMoment.Delivered);
        Note(
            BallMoment.AtBat,
            isPlayed ? TimeOf(BallMoment.Played)
                : isStruck ? Recording.Strikes(Require<BattingController>().BallImpactPoint, delivered)
                : Recording.ReachesBat(delivered)
        );
        var script = ReplayScript.Of(kind, showings++, isShow: cameras.IsOnlyWatched);
        var cast = new ReplayCast(Recording, TimeOf, hittedStump, script.HasUmpires);
        if (isPlayed && kind is (ReplayType.Boundry or ReplayType.Caught)) // what is judged stays as it was
            Note(BallMoment.AtBat, Recording.BringToBlade(cast.Striker, TimeOf(BallMoment.AtBat)));
        if (kind == ReplayType.NoBall && cameras.IsOnlyWatched)
            Recording.ShowRelease();
        if (isStruck)
        {
            cast.Striker.Effort = TimeOf(BallMoment.AtBat);
            cast.Striker.Hit = time => Recording.BallAt(MathF.Min(time, TimeOf(BallMoment.AtBat) - StruckBatsman.Late));
            Recording.StrikePad(TimeOf(BallMoment.AtBat));
        }
        if (kind == ReplayType.Bowled)
        {
            Recording.KnockOver(TimeOf(BallMoment.StumpHit));
            cast.Striker.Aim = (cast.Wicket with { Y = Bails }, Recording.End);
            cast.Striker.Stroke = TimeOf(BallMoment.AtBat);
        }
        if (kind == ReplayType.StumpHit && cast.IsDirectHit)
            Recording.KnockOver(TimeOf(BallMoment.StumpHit));
        else if (kind == ReplayType.StumpHit)
            Recording.BreakWicket(cast.Wicket with { Y = Bails }, TimeOf(BallMoment.StumpHit));
        if (kind is ReplayType.Bowled or ReplayType.Caught)
            cast.Striker.Beaten = TimeOf(kind == ReplayType.Bowled ? BallMoment.StumpHit : BallMoment.Caught);
        if (kind == ReplayType.StumpHit)
        {
            const float falling = 0.4f;
            float broken = TimeOf(BallMoment.StumpHit);
            cast.Runner.Effort = broken;
            if (cast.RivalOf(ReplaySubject.Runner) is { } fielder && cast.HasWicketBefore(fielder))
                fielder.Aim = (cast.Wicket with { Y = FlyingBails }, broken + falling);
        }
        director = new(script, eye, Recording, cast, Strokes, TimeOf);
        director.FocusCamera(0);
        phase = Phase.Playing;
        playTime = 0;
    }

    // A routine, as the umpire's signals are: the next ball then begins at the same point of a frame as it does without a replay.
    IEnumerator<Wait> Finish()
    {
        yield return Wait.Seconds(FinishingTime);
        if (phase == Phase.Finishing)
            ResumePlay();
        var callback = replayPlayBackComplete;
        replayPlayBackComplete = null;
        callback?.Invoke();
    }

    // Its last picture stands until here: the field is only seen again with whatever follows.
    void ResumePlay()
    {
        phase = Phase.Idle;
        Recording.StopPlayBack();
        GroundLoader.Of(Host).SunAngle = null;
        cameras.EnableReplayCamera(null);
        frame.Hide();
        Recording.SuspendPlay(false);
    }
}

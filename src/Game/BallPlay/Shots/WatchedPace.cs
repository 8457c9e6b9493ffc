using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Whoever only watches sees the bowler let the ball go, the bat go through it, and a wicket fly apart, in slow motion.</summary>
sealed class WatchedPace : Component
{
    // The part of its pace that time keeps.
    const float OfRelease = 0.042f;
    const float OfHit = 0.05f;
    const float OfWicket = 0.14f;

    // For so many seconds before and after it, and those in which time slows down and recovers.
    const float BeforeRelease = 0.048f;
    const float BeforeHit = 0.006f;
    const float AfterHit = 0.09f;
    const float AfterWicket = 0.225f;
    const float Changing = 0.06f;

    // The bat comes down at its own pace, and only the hit itself is slow: before it, his arms are folded.
    const float Braking = 0.02f;

    bool isSlow;

    Ball Ball => field ??= Require<Ball>();
    BattingController Batting => field ??= Require<BattingController>();
    StumpController? Stumps => field ??= Host.Scenes.Find<StumpController>();
    Bowler? Bowler => field ??= Host.Scenes.Find<Bowler>();
    IDeliveryCamera? Camera => field ??= Host.Scenes.Find<IDeliveryCamera>();

    // The release is slow before it is seen: its picture begins at the right pace.
    float Pace =>
        Bowler is { SecondsToRelease: > 0 and var left } ? Slow(OfRelease, left, BeforeRelease)
        : Host.View.IsPassedOver ? 1
        : Ball is { Thrower: PlayerType.Batsman, IsStopped: false } ? Slow(OfHit, (float)(Time.Now - Ball.ThrowTime), AfterHit)
        : Stumps is { IsStumpHit: true } && Ball.Thrower == PlayerType.Bowler
            ? Slow(OfWicket, (float)(Time.Now - Stumps.StumpHitTime), AfterWicket)
        : Batting.IsBallInTheAir && Stroke.IsHitting ? Slow(OfHit, Stroke.SecondsToHit, BeforeHit, Braking)
        : 1;

    StrokePlay Stroke => Batting.GetStriker().Strokes;

    // Without a window a match keeps its even frames: then a seed gives the same one, whatever is shown of it.
    protected override void OnFrame()
    {
        float pace = Host.HasWindow && Camera is { IsOnlyWatched: true } ? Pace : 1;
        if (pace < 1 || isSlow)
            Time.Scale = Time.PlayScale * pace;
        isSlow = pace < 1;
    }

    static float Slow(float pace, float away, float seconds, float changing = Changing) =>
        float.Lerp(pace, 1, Ease.Cross(Ease.Part(away, seconds, changing)));
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: he sees the bowler's arm come over and the ball leave his hand, and then the
/// striker as it comes to him. Before that there is a scene.
/// </summary>
sealed class WatchedDelivery(Bowler bowler, Ball ball, BattingController batting, ReleaseView? lastRelease, StrokeChoice strokes)
{
    // Seconds before the release from which one sees the bowler: his hand is as high as his head then, and his free arm comes down.
    const float ComesOver = 0.035f;

    // Seconds after it in which one sees the ball fly out of his hand: then his arm passes before his face.
    const float LetsGo = 0.012f;

    // Seconds before bat and ball meet from which one sees the striker. Until then he only waits, with his bat behind him.
    public const float ComesNear = 0.008f;

    // Seconds after it in which play must have let the ball go off. Of one that he misses, blocks or leaves alone there is nothing to see.
    const float GoesBy = 0.02f;

    // Seconds from there on in which one sees it break his wicket; what is higher than that flies over it.
    const float OfWicket = 0.3f;
    const float Bails = 7.1f;

    // The part of its pace that time keeps while the bowler lets go, and while a bat comes down that will hit: else it is over in a blink.
    const float PaceOfRelease = 0.052f;
    const float PaceOfHit = 0.25f;
    const float PaceToWicket = 0.5f;

    readonly ReleaseView release = ReleaseView.After(lastRelease);
    bool isReleaseSeen; // some balls are called off before
    WatchedStroke? stroke;
    double? past; // when it has come past him on its way to his wicket

    /// <param name="last">That of the ball before.</param>
    public static WatchedDelivery? Of(SceneDirector scenes, WatchedDelivery? last) =>
        Audience.Of(scenes) is { OnlyWatches: true }
        && scenes.Find<Bowler>() is { } bowler
        && scenes.Find<Ball>() is { } ball
        && scenes.Find<BattingController>() is { } batting
            ? new(bowler, ball, batting, last?.SeenRelease, scenes.Require<ReplayController>().Strokes)
            : null;

    /// <summary>One sees the bowler let go, and else the striker.</summary>
    public bool IsOnBowler => bowler.SecondsToRelease is > -LetsGo and < ComesOver;

    /// <summary>The ball is still far from the striker, or past him.</summary>
    public bool IsIdle => HasLetGo && !IsNear;

    bool IsNear => IsAtWicket || IsAtBat;
    bool IsAtWicket => past is { } time && ball.Host.Time.Now < time + OfWicket;

    bool IsAtBat =>
        batting.GetStriker() is { Body.IsSwinging: true, Strokes.IsHit: true } striker
        && striker.Body.UntilMeeting is < ComesNear and > -GoesBy;

    /// <summary>The part of its pace that time keeps.</summary>
    public float Pace =>
        IsOnBowler ? PaceOfRelease
        : IsFlying && IsAtWicket ? PaceToWicket
        : IsFlying && IsAtBat ? PaceOfHit
        : 1;

    bool HasLetGo => !IsOnBowler && bowler.SecondsToRelease < 0;
    bool IsFlying => HasLetGo && ball.Thrower == PlayerType.Bowler;

    /// <summary>He hasn't come yet.</summary>
    public bool IsWaiting => !IsOnBowler && bowler.SecondsToRelease > 0;

    /// <summary>Whom the picture is about.</summary>
    public (Figure? One, Figure? Other) Leads => IsOnBowler ? (FigureOf(bowler), Companion) : (Striker, null);

    Figure? Companion => release.HasPartner ? FigureOf(batting.GetNonStriker()) : null;

    public Figure? Striker => FigureOf(batting.GetStriker());

    ReleaseView? SeenRelease => isReleaseSeen ? release : lastRelease;

    /// <summary>How the striker is seen then.</summary>
    public WatchedStroke Stroke => stroke ??= new(batting.GetStriker(), strokes);

    public Framing Framing => IsOnBowler ? release.Of(bowler, batting.GetNonStriker().Object.Position) : Stroke.Framing;

    /// <summary>How that is turned about its middle.</summary>
    public Quaternion Tilt => IsOnBowler ? Quaternion.Identity : Stroke.Tilt;

    /// <summary>As soon as the ball is near, the picture of the stroke is chosen.</summary>
    public void Follow()
    {
        isReleaseSeen |= IsOnBowler;
        if (IsFlying && ball.Position.Z > Creases.Popping && ball.Position.Y < Bails && batting.GetStriker().Strokes.IsPlayedOn)
            past ??= ball.Host.Time.Now;
        if (HasLetGo && IsNear)
            Stroke.Begin();
    }

    /// <summary>Who and what is nearer has no part in a picture.</summary>
    public float NearestIn(Framing picture) => IsOnBowler ? ReleaseView.NearestIn(picture) : WatchedStroke.NearestIn(picture);

    public float NearestThingIn(Framing picture) => IsOnBowler ? NearestIn(picture) : Stroke.NearestThingIn(picture);

    static Figure? FigureOf(Component man) => man.Object.Require<Actor>().Figure;
}

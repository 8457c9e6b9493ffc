using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery through a very long lens, from so far away that the bowler is hardly larger than the striker: both are whole from his first
/// stride to the release, with the keeper and the slips. It goes along with the bowler, and with the ball it closes in on the striker. It
/// stands on the side of the pitch where neither umpire nor non-striker is in the way.
/// </summary>
sealed class RunUpView(Bowler bowler, BattingController batting, Ball ball)
{
    // All this is told of a bowler who runs in on the left.
    const float FarBehind = -1700;

    // High enough to see where on the pitch the ball will bounce, and low enough for the stand behind the wickets.
    const float Height = 26;

    // The picture's height at the striker, and its middle. At the release there is room for the raised arm and for a long stride.
    const float Tall = 34.5f;
    const float Middle = 7.1f;
    const float ReleaseTall = 35;
    const float ReleaseMiddle = 11.1f;

    /// <summary>
    /// Where the people stand in the picture, measured at the striker's crease from the middle stump to the right. It goes along with the
    /// bowler, so that he keeps his place among them, however long his run-up is.
    /// </summary>
    /// <param name="Bowler">Where he sets off.</param>
    /// <param name="Middle">The picture's middle until then.</param>
    /// <param name="Release">Where he lets the ball go.</param>
    /// <param name="ReleaseMiddle">The picture's middle then.</param>
    readonly record struct Grouping(float Bowler, float Middle, float Release, float ReleaseMiddle);

    // Keeper and slips stand on the far side of the striker, nearer to him for a spinner.
    static readonly Grouping besideSlips = new(14.5f, -5.4f, 15, -5.4f);
    static readonly Grouping besideNearSlips = new(15.5f, -2.3f, 16.5f, -1.8f);

    // Or they stand on this one, and he runs in past the slip: there is a gap between him and gully.
    static readonly Grouping throughSlips = new(26.5f, 8.2f, 26, 8.5f);
    static readonly Grouping pastNearSlips = new(28, 11, 27, 10.5f);

    // It opens between these seconds before the release.
    const float Opens = 2.2f;
    const float IsOpen = 0.8f;

    // With the ball at the bat, for a right-hander: from his off side, where he shows his face and the keeper stands clear of him. It is so
    // low that the pitch on which the ball bounces takes little of the picture.
    static readonly Framing stroke = new(new(-13, 15, -200), new(-1.5f, 7.9f, Creases.Popping), 28);

    // The half of the pitch on which a ball may bounce, from high enough to tell a full one from a short one.
    static readonly Framing pitch = new(new(-24, 45, -190), new(1, 6, 60), 85);

    // Whoever stands nearer would hide what matters: fielders so far behind the pitch's middle, or umpire and non-striker before a lens that
    // looks at the pitch.
    const float ClearOfField = 330;
    const float ClearOfPartner = 130;

    // From this part of the way to the striker on, the bowler would only be a back that hides him.
    const float PassesBowler = 0.4f;

    // It sets off towards the striker and is there when the ball is here, always before the ball bounces: who bats judges it from a place
    // that stands still. A spinner's ball is slow and high: it is let go farther.
    static readonly (float From, float To) paceBall = (-88, 0);
    static readonly (float From, float To) spinBall = (-40, 30);

    // A high ball has so much of the picture's height above it: there it says when to play.
    const float AboveBall = 0.13f;

    bool isFromRight;
    bool hasRunIn;
    Grouping group;
    Framing running;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<BattingController>() is { } batting && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    /// <summary>People who stand nearer to the camera would only be in the way.</summary>
    public float NearestPerson(bool isAiming, Vector3 camera) =>
        isAiming ? ClearOfPartner
        : flown > PassesBowler ? -camera.Z
        : -ClearOfField - camera.Z;

    /// <summary>The ball has left his hand.</summary>
    public bool IsFlying => hasRunIn && bowler.SecondsToRelease <= 0;

    /// <summary>What a bowler looks at who chooses where to pitch the ball.</summary>
    public Framing Aim() => isFromRight ? pitch.Mirrored : pitch;

    /// <summary>What to show now. It never comes back with the ball.</summary>
    public Framing Follow()
    {
        float left = bowler.SecondsToRelease;
        hasRunIn |= float.IsFinite(left);
        if (!hasRunIn || group == default)
            Group();
        if (!IsFlying || running == default)
            running = Beside(bowler.Object.Position, hasRunIn ? Ease.Cross(Ease.Part(-left, -Opens, Opens - IsOpen)) : 0);
        if (IsFlying)
            flown = MathF.Max(flown, Flown);
        var atBat = batting.GetStriker().IsLeftHand ? stroke.Mirrored : stroke;
        var framing = running.Towards(atBat, flown);
        return IsFlying ? Below(ball.Position, framing) : framing;
    }

    float Flown
    {
        get
        {
            var (from, to) = bowler.IsSpinBowler ? spinBall : paceBall;
            return Ease.Cross(Ease.Part(ball.Position.Z, from, to - from));
        }
    }

    /// <summary>The same picture, opened upwards just so far that a high ball is in it: its foot and the people on it stay where they are.</summary>
    static Framing Below(Vector3 ball, Framing framing)
    {
        var (from, target) = (framing.From, framing.Target);
        float top = from.Y + (ball.Y - from.Y) * (target.Z - from.Z) / (ball.Z - from.Z) + AboveBall * framing.Height;
        float more = MathF.Max(0, top - target.Y - framing.Height / 2);
        return framing with { Target = target with { Y = target.Y + more / 2 }, Height = framing.Height + more };
    }

    void Group()
    {
        isFromRight = bowler.Side == BowlingSide.Right;
        bool isPastSlips = batting.GetStriker().IsLeftHand != isFromRight;
        group =
            bowler.IsSpinBowler ? (isPastSlips ? pastNearSlips : besideNearSlips)
            : isPastSlips ? throughSlips
            : besideSlips;
    }

    /// <param name="runner">Where the bowler is.</param>
    /// <param name="open">How much of the way to the release's picture is done.</param>
    Framing Beside(Vector3 runner, float open)
    {
        float x = isFromRight ? -runner.X : runner.X;
        // What he covers at the striker's crease lies so many times as far from the camera.
        float farther = (Creases.Popping - FarBehind) / (runner.Z - FarBehind);
        var (place, middle) = (float.Lerp(group.Bowler, group.Release, open), float.Lerp(group.Middle, group.ReleaseMiddle, open));
        var framing = new Framing(
            new((place - farther * x) / (1 - farther), Height, FarBehind),
            new(middle, float.Lerp(Middle, ReleaseMiddle, open), Creases.Popping),
            float.Lerp(Tall, ReleaseTall, open)
        );
        return isFromRight ? framing.Mirrored : framing;
    }
}

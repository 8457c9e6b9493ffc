using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery from behind the bowler, who is the largest in the picture: whole from his first stride to the release, with the pitch before
/// him and striker, keeper and slips at its end. With the ball it closes in on the striker.
/// </summary>
sealed class RunUpView(Bowler bowler, BattingController batting, Ball ball)
{
    // All this is told of a bowler who runs in on the left.

    // The picture's top at the striker, in the run-up and at the release, when an arm is raised. At its foot, under the bowler's feet, there
    // is room for the score.
    const float Top = 23;
    const float ReleaseTop = 28.5f;
    const float BelowFeet = 0.075f;

    /// <summary>How the people stand in the picture, measured at the striker's crease from the middle stump to the right.</summary>
    /// <param name="Bowler">What the bowler covers there. The camera goes along with him, so that he keeps his place however long his run-up is.</param>
    /// <param name="Larger">So many times as large as the striker he is.</param>
    /// <param name="Middle">The picture's middle.</param>
    readonly record struct Grouping(float Bowler, float Larger, float Middle)
    {
        public Grouping Towards(Grouping other, float part) =>
            new(float.Lerp(Bowler, other.Bowler, part), float.Lerp(Larger, other.Larger, part), float.Lerp(Middle, other.Middle, part));
    }

    /// <param name="Start">Until he has come near.</param>
    /// <param name="Release">When he lets the ball go.</param>
    /// <param name="Height">Where the eye is: from higher up one sees more of the pitch, and less of the stand behind the wickets.</param>
    /// <param name="Passes">From this part of the way to the striker on, the bowler would only be a back that hides him.</param>
    sealed record Seat(Grouping Start, Grouping Release, float Height, float Passes);

    // Keeper and slips stand on the far side of the striker. Before them is only grass: the eye is low.
    static readonly Seat besideSlips = new(new(-29, 2.05f, -9), new(-25, 1.9f, -8), 14, Passes: 0.1f);

    // Or he runs in on the other side of the wicket than they stand.
    static readonly Seat acrossFromSlips = new(new(-25, 2.05f, -2), new(-22, 1.9f, -4), 14, Passes: 0.7f);

    // It opens between these seconds before the release.
    const float Opens = 2.2f;
    const float IsOpen = 0.8f;

    // With the ball at the bat, for a right-hander: from his off side, where he shows his face and the keeper stands clear of him. It is so
    // low that the pitch on which the ball bounces takes little of the picture.
    static readonly Framing stroke = new(new(-31, 17, -200), new(-5.8f, 6.9f, Creases.Popping), 26);

    // Or from the other side, where the map of the field would cover the slips: they are beside the picture. To a fast bowler the keeper
    // stands farther back, and there farther aside.
    static readonly Framing strokeOfLeftHander = stroke.Mirrored with { Target = new(-1, 6.9f, Creases.Popping) };
    static readonly Framing fastToLeftHander = new(new(24, 17, -200), new(4.2f, 6.9f, Creases.Popping), 26);

    // The half of the pitch on which a ball may bounce, from high enough to tell a full one from a short one.
    static readonly Framing pitch = new(new(-24, 45, -190), new(1, 6, 60), 85);

    // Whoever else stands nearer would hide what matters: fielders beside the bowler, and the non-striker, who waits before the slips.
    const float ClearOfPartner = 60;

    // It sets off towards the striker and is there when the ball is here, always before the ball bounces: who bats judges it from a place
    // that stands still. A spinner's ball is slow: the picture waits until he has bowled it.
    static readonly (float From, float To) paceBall = (-88, -15);
    static readonly (float From, float To) spinBall = (-75, 5);

    bool isFromRight;
    Seat? seat;
    Framing running;
    float flown;

    public static RunUpView? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<BattingController>() is { } batting && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    /// <summary>People who stand nearer to the camera would only be in the way.</summary>
    public float NearestPerson(Vector3 camera) => (HasPassedBowler ? 0 : -ClearOfPartner) - camera.Z;

    /// <summary>The bowler, until the camera comes near him.</summary>
    public Figure? Foreground => HasPassedBowler ? null : bowler.Object.Require<Actor>().Figure;

    /// <summary>Keeper and slips come out from behind him as the camera swings round.</summary>
    public Figure? Striker => batting.GetStriker().Object.Require<Actor>().Figure;

    /// <summary>The bowler has set off.</summary>
    public bool HasRunIn { get; private set; }

    /// <summary>The ball has left his hand.</summary>
    public bool IsFlying => HasRunIn && bowler.SecondsToRelease <= 0;

    /// <summary>Slips near a spinner's keeper would come in at the picture's edge, and leave it again.</summary>
    public bool HasSlipsAtEdge => !IsFlying && bowler.IsSpinBowler && seat == besideSlips;

    public bool IsToLeftHander => batting.GetStriker().IsLeftHand;

    /// <summary>What a bowler looks at who chooses where to pitch the ball.</summary>
    public Framing Aim() => isFromRight ? pitch.Mirrored : pitch;

    /// <summary>What to show now. It never comes back with the ball.</summary>
    public Framing Follow()
    {
        float left = bowler.SecondsToRelease;
        HasRunIn |= float.IsFinite(left);
        if (!HasRunIn || seat == null)
            Group();
        if (!IsFlying || running == default)
            running = Beside(bowler.Object.Position, HasRunIn ? Ease.Cross(Ease.Part(-left, -Opens, Opens - IsOpen)) : 0);
        if (IsFlying)
            flown = MathF.Max(flown, Flown);
        var atBat =
            !IsToLeftHander ? stroke
            : bowler.IsSpinBowler ? strokeOfLeftHander
            : fastToLeftHander;
        var framing = running.Towards(atBat, flown);
        return IsFlying ? framing.OpenedUpTo(ball.Position) : framing;
    }

    bool HasPassedBowler => seat != null && flown > seat.Passes;

    float Flown
    {
        get
        {
            var (from, to) = bowler.IsSpinBowler ? spinBall : paceBall;
            return Ease.Cross(Ease.Part(ball.Position.Z, from, to - from));
        }
    }

    void Group()
    {
        isFromRight = bowler.Side == BowlingSide.Right;
        seat = IsToLeftHander != isFromRight ? acrossFromSlips : besideSlips;
    }

    /// <param name="runner">Where the bowler is.</param>
    /// <param name="open">How much of the way to the release's picture is done.</param>
    Framing Beside(Vector3 runner, float open)
    {
        float x = isFromRight ? -runner.X : runner.X;
        var group = seat!.Start.Towards(seat.Release, open);
        float nearer = 1 - group.Larger;
        float feet = seat.Height * nearer;
        float top = float.Lerp(Top, ReleaseTop, open);
        float tall = (top - feet) / (1 - BelowFeet);
        var framing = new Framing(
            new((group.Bowler - group.Larger * x) / nearer, seat.Height, (Creases.Popping - group.Larger * runner.Z) / nearer),
            new(group.Middle, top - tall / 2, Creases.Popping),
            tall
        );
        return isFromRight ? framing.Mirrored : framing;
    }
}

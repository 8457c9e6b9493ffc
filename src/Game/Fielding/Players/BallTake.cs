using System.Numerics;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Fielding.Players;

/// <summary>One way to take the ball: a motion that knows when and where the hands reach it.</summary>
/// <param name="Moment">When and where the ball is in his hands, relative to his body at the start.</param>
sealed record BallTake(Clip Motion, ClipEvent Moment, BallTake.Style Kind)
{
    public enum Style
    {
        Standing,
        Keeping,
        AtStumps,
        AtLeftStumps,
        Stretching,
        Running,
        Sliding,
    }

    /// <param name="Turn">How many degrees he has to turn.</param>
    /// <param name="Off">The way from where the motion then has the hands to where the ball will be.</param>
    public readonly record struct Fit(BallTake Take, float Effort, float Turn, Vector3 Off);

    // How far the feet can make up for a miss along the ground, and the arms for one up or down.
    const float MostAcross = 4.5f;
    const float MostUpOrDown = 3;

    static readonly (Style Kind, string[] Motions)[] table =
    [
        (
            Style.Standing,
            [
                "pick_up_close_1",
                "pick_up_close_2",
                "catch_low",
                "catch_waist",
                "catch_chest",
                "catch_face",
                "catch_overhead",
                "catch_right",
                "catch_left",
            ]
        ),
        (Style.Keeping, ["keeper_take_centre", "keeper_take_high", "keeper_take_low", "keeper_take_right", "keeper_take_left"]),
        (Style.AtStumps, ["stumps_take", "stumps_take_low"]),
        (Style.AtLeftStumps, ["left_stumps_take", "left_stumps_take_low"]),
        (Style.Stretching, ["lunge_right", "lunge_left"]),
        (Style.Running, ["pick_up_long_1", "pick_up_long_2", "gather_running", "catch_running"]),
        (Style.Sliding, ["slide_stop", "catch_sliding"]),
    ];

    public static BallTake[] All(MotionLibrary motions) =>
        [
            .. from row in table
            from name in row.Motions
            select new BallTake(motions[name], motions[name].Event("pick") ?? motions[name].Event("catch")!, row.Kind),
        ];

    /// <summary>Whether the ball is taken off the ground, which is no catch.</summary>
    public bool IsPickUp { get; } = Moment is { Name: "pick", Place.Y: < 2 };

    public bool IsOnTheMove => Kind is Style.Running or Style.Sliding;

    /// <summary>The seconds from having the ball in his hands until he can throw it.</summary>
    public float Gathering { get; } = Motion.Event("ready")!.Time - Moment.Time;

    /// <param name="ball">Where it will be at the right moment, relative to his body at the start.</param>
    public Fit? FitTo(Vector3 ball)
    {
        if (MathF.Abs(ball.Y - Moment.Place.Y) >= MostUpOrDown)
            return null;
        float most = IsOnTheMove ? 40 : 25;
        float turn = Math.Clamp(Turn.Between(Moment.Place, ball), -most, most);
        var off = Vector3.Transform(ball, Turn.Yaw(-turn)) - Moment.Place;
        float miss = (off / new Vector3(MostAcross, MostUpOrDown, MostAcross)).Length();
        return miss < 1 ? new Fit(this, miss + 0.3f * MathF.Abs(turn) / most + Awkwardness, turn, off) : null;
    }

    float Awkwardness =>
        Kind switch
        {
            Style.Keeping or Style.AtStumps or Style.AtLeftStumps => -0.2f,
            Style.Stretching => 0.5f,
            _ => 0,
        };
}

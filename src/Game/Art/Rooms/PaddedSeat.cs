using System.Numerics;
using SkiaSharp;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Art.Rooms;

/// <summary>A seat on a team's bench. It faces -z.</summary>
static class PaddedSeat
{
    static readonly SKColor iron = new(40, 42, 52);

    // The shell from the side, as places behind the seat's front and above the ground: from under the knees up to the headrest.
    static readonly Vector2[] seatProfile =
    [
        new(-1, 2.3f),
        new(-0.7f, 3.1f),
        new(0.6f, 3.4f),
        new(2.2f, 3.2f),
        new(3.7f, 3.3f),
        new(4.5f, 4.5f),
        new(4.8f, 6.3f),
        new(5, 8.2f),
        new(5.25f, 10),
        new(5.5f, 11.7f),
        new(5.6f, 13.1f),
    ];

    public static void AddSeat(this RoomMesh mesh, float x)
    {
        // The post and its foot, the shell, the padding in its rolls, and the headrest.
        mesh.Gloss = 0.5f;
        mesh.Rod(iron, new(x, 0, 2.4f), new(x, 3.1f, 2.402f), 0.5f);
        mesh.Box(iron, new(x - 2, 0, 0.8f), new(x + 2, 0.3f, 4));
        mesh.Sheet(iron, 8, 30, (across, along) => At(x, across, along, half: 3.35f, above: 0));
        mesh.Gloss = 0.35f;
        mesh.Sheet(
            SKColors.White,
            8,
            66,
            (across, along) => At(x, across, 0.02f + 0.76f * along, half: 2.8f, above: 0.5f, rolls: 11),
            DugoutPaint.Leather,
            hasBack: false
        );
        mesh.Sheet(
            SKColors.White,
            8,
            8,
            (across, along) => At(x, across, 0.8f + 0.18f * along, half: 2.5f, above: 0.6f),
            DugoutPaint.Headrest,
            hasBack: false
        );
        mesh.Gloss = 0;
    }

    /// <summary>A place on the shell of a seat, or on a cushion above it.</summary>
    /// <param name="middle">Where along x the seat stands.</param>
    /// <param name="across">From its left at 0 to its right at 1, for somebody who looks at it from the front.</param>
    /// <param name="along">From the hem under the knees, over the seat, and up to the headrest.</param>
    /// <param name="half">Half the width of the shell or the cushion.</param>
    /// <param name="above">How far above the shell it is.</param>
    /// <param name="rolls">How many rolls a cushion is stitched into.</param>
    public static Vector3 At(float middle, float across, float along, float half, float above, int rolls = 0)
    {
        // The sides are drawn forward around the person, and the corners are round.
        var place = Profile(along);
        float side = 2 * across - 1;
        float wing = side * side * side * side;
        float back = Ease.Part(along, 0.36f, 0.2f);
        float round = MathF.Max(Ease.Part(along, 0.86f, 0.14f), Ease.Part(0.1f - along, 0, 0.1f));
        float wide = half * (1 - 0.12f * back) * (1 - 0.3f * round * round);
        float cushion = above * (1 - wing);
        if (rolls > 0)
            cushion -= 0.14f * (1 - wing) * MathF.Pow(MathF.Abs(MathF.Cos(along / 0.78f * rolls * MathF.PI)), 6);
        return new(middle + side * wide, place.Y + (1 - back) * (0.6f * wing + cushion), place.X - back * (1.1f * wing + cushion));
    }

    /// <summary>A place on the smooth curve through the points of the profile, from 0 to 1.</summary>
    static Vector2 Profile(float along)
    {
        float spot = Math.Clamp(along, 0, 1) * (seatProfile.Length - 1);
        int piece = Math.Min((int)spot, seatProfile.Length - 2);
        Vector2 At(int i) => seatProfile[Math.Clamp(i, 0, seatProfile.Length - 1)];
        var (a, b, c, d, t) = (At(piece - 1), At(piece), At(piece + 1), At(piece + 2), spot - piece);
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}

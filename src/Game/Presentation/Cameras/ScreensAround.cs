using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Where the screens with the score stand. A head before their writing, or half of one, spoils a picture.</summary>
sealed class ScreensAround(Ground? ground)
{
    const int Corners = 4;

    // How wide and tall a man is.
    const float Shoulders = 4.5f;
    const float Tall = 18;

    // The map lies in the upper right corner, as shares of the picture's width and height.
    const float Map = 0.14f;
    const float BelowMap = 0.77f;

    // What is seen less of a screen is no screen.
    const float Sliver = 0.06f;

    // What each fault costs.
    const float ForHalfScreen = 2;
    const float ForHeadBefore = 2.4f;

    readonly Screen[] screens = [.. (ground?.Screens.Vertices ?? []).Chunk(Corners).Select(Of)];

    /// <summary>How much they spoil a picture of two men: one is seen whole and clear of heads, or not at all.</summary>
    /// <param name="eye">How high the camera is.</param>
    public float FaultIn(DuelFraming seen, float eye)
    {
        float fault = 0;
        for (int i = 0; i < screens.Length; i++)
            fault += FaultOf(screens[i], seen, eye);
        return fault;
    }

    /// <summary>How much of them is seen behind one man, from 0 to 1.</summary>
    /// <param name="man">Where he stands.</param>
    /// <param name="way">From him to the camera.</param>
    /// <param name="away">How far away that is.</param>
    /// <param name="wide">How far from its middle to each side the picture reaches.</param>
    /// <param name="middle">How far to the right of him that is.</param>
    public float PartBehind(Vector3 man, Vector3 way, float away, float wide, float middle = 0)
    {
        float most = 0;
        foreach (var screen in screens)
        {
            var off = screen.Middle - man;
            float size = away / (away - Vector3.Dot(off, way));
            float half = MathF.Abs(Vector3.Dot(screen.Half, Sight.RightOf(way))) * size;
            if (size is > 0 and < 1)
                most = MathF.Max(most, Overlap(Vector3.Dot(off, Sight.RightOf(way)) * size, half, middle, wide) / (2 * half));
        }
        return most;
    }

    static float FaultOf(Screen screen, DuelFraming seen, float eye)
    {
        float size = seen.SizeAt(screen.Middle);
        if (size is <= 0 or > 1)
            return 0;
        float half = MathF.Abs(Vector3.Dot(screen.Half, Sight.RightOf(seen.Way))) * size;
        float middle = seen.Across(screen.Middle);
        float top = seen.Up(screen.Middle.Y + screen.HalfHeight, size, eye);
        float foot = seen.Up(screen.Middle.Y - screen.HalfHeight, size, eye);
        float wide = seen.Width;
        float end = seen.Middle + wide * (top > BelowMap * seen.Height ? 0.5f - Map : 0.5f);
        float part = Overlap(middle, half, (seen.Middle - wide / 2 + end) / 2, (end - seen.Middle + wide / 2) / 2) / (2 * half);
        if (part < Sliver || foot > seen.Height)
            return 0;
        float ofHalf = part < 1 - Sliver ? ForHalfScreen : 0;
        return ofHalf + ForHeadBefore * MathF.Min(Hidden(0, 1) + Hidden(seen.Beside, seen.SizeOfFar), 1);

        // A tenth of it is as bad as a third.
        float Hidden(float man, float tall) =>
            seen.Up(Tall, tall, eye) > foot ? 4 * Overlap(middle, half, man, Shoulders * tall) / (2 * half) : 0;
    }

    static float Overlap(float one, float half, float other, float otherHalf) =>
        MathF.Max(MathF.Min(one + half, other + otherHalf) - MathF.Max(one - half, other - otherHalf), 0);

    // From its lower left corner by way of the upper ones to the lower right one.
    static Screen Of(Vertex[] corners) =>
        new(
            (corners[0].Position + corners[2].Position) / 2,
            (corners[3].Position - corners[0].Position) / 2,
            (corners[1].Position.Y - corners[0].Position.Y) / 2
        );

    /// <summary>One of them: its middle, and how far it reaches to its sides and up.</summary>
    readonly record struct Screen(Vector3 Middle, Vector3 Half, float HalfHeight);
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The two wickets in a picture of two men: they stand between them, and not before their legs.</summary>
static class WicketsAround
{
    // From a man's middle to where a wicket is clear of his legs, and to where it stands before them.
    const float Legs = 6.5f;
    const float InLegs = 4;

    // Degrees from the line of the crease at which three stumps are one post, and how far apart two wickets aren't one clump.
    const float OnePost = 22;
    const float Clump = 5;

    // A wicket that is nearer to the picture's edge is cut by it.
    const float AtEdge = 4;

    // What each fault costs.
    const float ForLegs = 4.5f;
    const float ForOnePost = 11;
    const float ForClump = 3;
    const float ForCut = 2.5f;
    const float ForOutside = 0.8f;

    /// <summary>How much they spoil it, or how little they tell.</summary>
    /// <param name="nearest">Things that are nearer to the camera are left out.</param>
    public static float FaultIn(DuelFraming seen, float nearest)
    {
        var (upper, lower) = (ChasedPlay.WicketAt(StumpLocation.Upper), ChasedPlay.WicketAt(StumpLocation.Lower));
        bool areBoth = IsSeen(upper, seen, nearest) && IsSeen(lower, seen, nearest);
        float clump = areBoth ? MathF.Max(1 - MathF.Abs(seen.Across(upper) - seen.Across(lower)) / Clump, 0) : 0;
        return FaultOf(upper, seen, nearest) + FaultOf(lower, seen, nearest) + ForClump * MathF.Min(2 * clump, 1);
    }

    /// <summary>One of them is in it as a whole.</summary>
    /// <param name="nearest">Things that are nearer to the camera are left out.</param>
    public static bool IsAny(DuelFraming seen, float nearest) =>
        IsWhole(ChasedPlay.WicketAt(StumpLocation.Upper), seen, nearest)
        || IsWhole(ChasedPlay.WicketAt(StumpLocation.Lower), seen, nearest);

    static bool IsWhole(Vector3 wicket, DuelFraming seen, float nearest) =>
        IsSeen(wicket, seen, nearest) && seen.ToEdge(seen.Across(wicket)) > AtEdge;

    static float FaultOf(Vector3 wicket, DuelFraming seen, float nearest)
    {
        if (!IsSeen(wicket, seen, nearest))
            return ForOutside;
        float across = seen.Across(wicket);
        var way = Vector3.Normalize(seen.Near + seen.Way * seen.Away - wicket);
        float atLegs = MathF.Max(AtLegs(across), AtLegs((across - seen.Beside) / seen.SizeOfFar));
        bool isBetween = across * seen.Beside > 0 && MathF.Abs(across) < MathF.Abs(seen.Beside);
        return ForLegs * atLegs
            + ForOnePost * Sight.MergedStumps(way, OnePost)
            + (seen.ToEdge(across) < AtEdge ? ForCut : 0)
            + (isBetween ? 0 : ForOutside / 2);
    }

    static bool IsSeen(Vector3 wicket, DuelFraming seen, float nearest) =>
        seen.SizeAt(wicket) is > 0 and var size && seen.Away / size >= nearest && seen.ToEdge(seen.Across(wicket)) > -AtEdge;

    // From 0, clear of him, to 1, right before his legs or between them.
    static float AtLegs(float gap) => Math.Clamp((Legs - MathF.Abs(gap)) / (Legs - InLegs), 0, 1);
}

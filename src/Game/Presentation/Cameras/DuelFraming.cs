using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Where two men and the wickets appear in a picture. All widths are those that they would have beside the near man.</summary>
/// <param name="Near">Where the near one is.</param>
/// <param name="Far">Where the other one is.</param>
/// <param name="Way">From the near one to the camera.</param>
/// <param name="Away">How far that is.</param>
readonly record struct DuelFraming(Vector3 Near, Vector3 Far, Vector3 Way, float Away)
{
    /// <summary>How far the near one is above the picture's foot.</summary>
    public const float AboveFoot = 3.4f;

    // So much of that is under the score.
    const float Score = 1.8f;

    // How much fits into the picture's height at the near one.
    const float Least = 23;

    // The picture opens for whoever still comes from the side. Both need so much room beside them.
    const float Wings = 20;
    const float Aspect = 16 / 9f;

    // The map lies in the upper right corner: both stand so far to the left of the middle.
    const float BesideMap = 2;

    // From a man's middle to where a wicket is clear of his legs.
    const float Shoulder = 9;

    // Degrees from the line of the crease at which three stumps are one post.
    const float OnePost = 22;

    // A wicket that is nearer to the picture's edge is cut by it.
    const float AtEdge = 4;

    // What each fault of a wicket costs.
    const float ForLegs = 3.5f;
    const float ForOnePost = 5;
    const float ForCut = 2.5f;
    const float ForOutside = 0.8f;

    /// <summary>How far to the right of the near one the other is seen.</summary>
    public float Beside => Across(Far);

    /// <summary>How large the other looks beside the near one.</summary>
    public float SizeOfFar => SizeAt(Far);

    public float Height => MathF.Max(Least, (MathF.Abs(Beside) + Wings) / Aspect);

    /// <summary>How far to the right of the near one the picture's middle is.</summary>
    public float Middle => Beside / 2 + BesideMap;

    /// <summary>A ball is seen there.</summary>
    /// <param name="eye">How high the camera is.</param>
    public bool Shows(Vector3 ball, float eye)
    {
        float size = SizeAt(ball);
        float up = eye + (ball.Y - eye) * size + AboveFoot;
        return size > 0 && up > Score && up < Height && ToEdge(Across(ball)) > 0;
    }

    /// <summary>How much the wickets spoil it, or how little they tell.</summary>
    /// <param name="nearest">Things that are nearer to the camera are left out.</param>
    public float FaultOfWickets(float nearest) =>
        FaultOf(ChasedPlay.WicketAt(StumpLocation.Upper), nearest) + FaultOf(ChasedPlay.WicketAt(StumpLocation.Lower), nearest);

    float FaultOf(Vector3 wicket, float nearest)
    {
        float size = SizeAt(wicket);
        float across = Across(wicket);
        float toEdge = ToEdge(across);
        if (size <= 0 || Away / size < nearest || toEdge < -AtEdge)
            return ForOutside;
        var way = Vector3.Normalize(Near + Way * Away - wicket);
        float atLegs = MathF.Max(Closeness(across, Shoulder), Closeness(across - Beside, Shoulder * SizeOfFar));
        bool isBetween = across * Beside > 0 && MathF.Abs(across) < MathF.Abs(Beside);
        return ForLegs * atLegs
            + ForOnePost * Sight.MergedStumps(way, OnePost)
            + (toEdge < AtEdge ? ForCut : 0)
            + (isBetween ? 0 : ForOutside / 2);
    }

    // From 0, clear of him, to 1, right before his legs or between them.
    static float Closeness(float gap, float clear) => MathF.Min(2 * MathF.Max(1 - MathF.Abs(gap) / clear, 0), 1);

    float ToEdge(float across) => Height * Aspect / 2 - MathF.Abs(across - Middle);

    float Across(Vector3 place) => Vector3.Dot(place - Near, Sight.RightOf(Way)) * SizeAt(place);

    // Behind the camera it is negative.
    float SizeAt(Vector3 place) => Away / (Away - Vector3.Dot(place - Near, Way));
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where two men, the wickets, the ball and the big screens appear in a picture. All widths are those that they would have beside the near
/// man.
/// </summary>
/// <param name="Near">Where the near one is.</param>
/// <param name="Far">Where the other one is.</param>
/// <param name="Way">From the near one to the camera.</param>
/// <param name="Away">How far that is.</param>
/// <param name="Reach">How far the near one's hands and bat reach.</param>
/// <param name="FarReach">And the other one's.</param>
readonly record struct DuelFraming(Vector3 Near, Vector3 Far, Vector3 Way, float Away, DuelFraming.Room Reach, DuelFraming.Room FarReach)
{
    /// <summary>How far the near one is above the picture's foot.</summary>
    public const float AboveFoot = 3.4f;

    // So much of that is under the score.
    const float Score = 1.8f;

    // How much fits into the picture's height at the near one.
    const float Least = 23;
    const float Aspect = 16 / 9f;

    // How wide and tall a man is.
    const float Shoulders = 4.5f;
    const float Tall = 18;

    // The map and the speed lie in the upper right corner, as shares of the picture's width and height.
    const float Map = 0.14f;
    const float BelowMap = 0.68f;

    // From a man's middle to where a wicket is clear of his legs, and to where it stands before them.
    const float Legs = 8;
    const float InLegs = 4;

    // Degrees from the line of the crease at which three stumps are one post, and how far apart two wickets aren't one clump.
    const float OnePost = 22;
    const float Clump = 5;

    // A wicket that is nearer to the picture's edge is cut by it, and so is a ball.
    const float AtEdge = 4;
    const float Ball = 1;

    // What is seen less of a screen is no screen.
    const float Sliver = 0.06f;

    // What each fault of a wicket costs.
    const float ForLegs = 4.5f;
    const float ForOnePost = 7;
    const float ForClump = 3;
    const float ForCut = 2.5f;
    const float ForOutside = 0.8f;

    // And of a screen.
    const float ForHalfScreen = 1.4f;
    const float ForHeadBefore = 1.6f;

    /// <summary>How far somebody reaches to the left, to the right and up.</summary>
    public readonly record struct Room(float Left, float Right, float Up);

    /// <summary>How far to the right of the near one the other is seen.</summary>
    public float Beside => Across(Far);

    /// <summary>How large the other looks beside the near one.</summary>
    public float SizeOfFar => SizeAt(Far);

    /// <summary>The picture opens for whoever still comes from the side.</summary>
    public float Height => MathF.Max(MathF.Max(Least, Reach.Up + AboveFoot), (RightEnd + LeftEnd) / Aspect);

    /// <summary>How far to the right of the near one the picture's middle is.</summary>
    public float Middle => (RightEnd - LeftEnd) / 2;

    float LeftEnd => MathF.Max(Reach.Left, FarReach.Left * SizeOfFar - Beside);
    float RightEnd => MathF.Max(Reach.Right, FarReach.Right * SizeOfFar + Beside);

    /// <summary>A ball is seen there as a whole.</summary>
    /// <param name="eye">How high the camera is.</param>
    public bool Shows(Vector3 ball, float eye) => SizeAt(ball) > 0 && ToEdgeOf(ball, eye) > Ball;

    /// <summary>The picture's edge or the score cuts a ball there.</summary>
    public bool Cuts(Vector3 ball, float eye) => SizeAt(ball) > 0 && MathF.Abs(ToEdgeOf(ball, eye)) < Ball;

    /// <summary>How much the wickets spoil it, or how little they tell.</summary>
    /// <param name="nearest">Things that are nearer to the camera are left out.</param>
    public float FaultOfWickets(float nearest)
    {
        var (upper, lower) = (ChasedPlay.WicketAt(StumpLocation.Upper), ChasedPlay.WicketAt(StumpLocation.Lower));
        bool areBoth = IsSeen(upper, nearest) && IsSeen(lower, nearest);
        float clump = areBoth ? MathF.Max(1 - MathF.Abs(Across(upper) - Across(lower)) / Clump, 0) : 0;
        return FaultOf(upper, nearest) + FaultOf(lower, nearest) + ForClump * MathF.Min(2 * clump, 1);
    }

    /// <summary>How much the big screens spoil it: one is seen whole and clear of heads, or not at all.</summary>
    /// <param name="eye">How high the camera is.</param>
    public float FaultOfScreens(IReadOnlyList<ScreensAround.Screen> screens, float eye)
    {
        float fault = 0;
        for (int i = 0; i < screens.Count; i++)
            fault += FaultOf(screens[i], eye);
        return fault;
    }

    float FaultOf(ScreensAround.Screen screen, float eye)
    {
        float size = SizeAt(screen.Middle);
        if (size is <= 0 or > 1)
            return 0;
        float half = MathF.Abs(Vector3.Dot(screen.Half, Sight.RightOf(Way))) * size;
        float middle = Across(screen.Middle);
        float top = Up(screen.Middle.Y + screen.HalfHeight, size, eye);
        float foot = Up(screen.Middle.Y - screen.HalfHeight, size, eye);
        float wide = Height * Aspect;
        float end = Middle + wide * (top > BelowMap * Height ? 0.5f - Map : 0.5f);
        float seen = Overlap(middle, half, (Middle - wide / 2 + end) / 2, (end - Middle + wide / 2) / 2) / (2 * half);
        if (seen < Sliver || foot > Height)
            return 0;
        float hidden = Hidden(0, 1) + Hidden(Beside, SizeOfFar);
        return (seen < 1 - Sliver ? ForHalfScreen : 0) + ForHeadBefore * MathF.Min(hidden, 1);

        // A tenth of it is as bad as a third.
        float Hidden(float man, float tall) =>
            Up(Tall, tall, eye) > foot ? 4 * Overlap(middle, half, man, Shoulders * tall) / (2 * half) : 0;
    }

    static float Overlap(float one, float half, float other, float otherHalf) =>
        MathF.Max(MathF.Min(one + half, other + otherHalf) - MathF.Max(one - half, other - otherHalf), 0);

    float FaultOf(Vector3 wicket, float nearest)
    {
        if (!IsSeen(wicket, nearest))
            return ForOutside;
        float across = Across(wicket);
        var way = Vector3.Normalize(Near + Way * Away - wicket);
        float atLegs = MathF.Max(AtLegs(across), AtLegs((across - Beside) / SizeOfFar));
        bool isBetween = across * Beside > 0 && MathF.Abs(across) < MathF.Abs(Beside);
        return ForLegs * atLegs
            + ForOnePost * Sight.MergedStumps(way, OnePost)
            + (ToEdge(across) < AtEdge ? ForCut : 0)
            + (isBetween ? 0 : ForOutside / 2);
    }

    bool IsSeen(Vector3 wicket, float nearest) =>
        SizeAt(wicket) is > 0 and var size && Away / size >= nearest && ToEdge(Across(wicket)) > -AtEdge;

    // From 0, clear of him, to 1, right before his legs or between them.
    static float AtLegs(float gap) => Math.Clamp((Legs - MathF.Abs(gap)) / (Legs - InLegs), 0, 1);

    // Outside it is negative.
    float ToEdgeOf(Vector3 ball, float eye)
    {
        float up = Up(ball.Y, SizeAt(ball), eye);
        return MathF.Min(MathF.Min(up - Score, Height - up), ToEdge(Across(ball)));
    }

    float ToEdge(float across) => Height * Aspect / 2 - MathF.Abs(across - Middle);

    float Across(Vector3 place) => Vector3.Dot(place - Near, Sight.RightOf(Way)) * SizeAt(place);

    static float Up(float high, float size, float eye) => eye + (high - eye) * size + AboveFoot;

    // Behind the camera it is negative.
    float SizeAt(Vector3 place) => Away / (Away - Vector3.Dot(place - Near, Way));
}

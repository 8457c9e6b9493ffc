using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Where two men, and what is around them, appear in a picture. All widths are those that they would have beside the near man.
/// </summary>
/// <param name="Near">Where the near one is.</param>
/// <param name="Far">Where the other one is.</param>
/// <param name="Way">From the near one to the camera.</param>
/// <param name="Away">How far that is.</param>
/// <param name="Reach">How far the near one's hands and bat reach.</param>
/// <param name="FarReach">And the other one's.</param>
readonly record struct DuelFraming(Vector3 Near, Vector3 Far, Vector3 Way, float Away, DuelFraming.Room Reach, DuelFraming.Room FarReach)
{
    // From farther away the camera looks down so steeply, or the ground between the two would be a mere line. It is higher than their shoulders
    // only outside the field.
    const float Down = 0.03f;

    // So much of that is under the score.
    const float Score = 1.8f;

    const float Aspect = 16 / 9f;

    // A ball that is nearer to the picture's edge is cut by it.
    const float Ball = 1;

    /// <summary>How far somebody reaches to the left, to the right and up.</summary>
    public readonly record struct Room(float Left, float Right, float Up);

    /// <summary>How far to the right of the near one the other is seen.</summary>
    public float Beside => Across(Far);

    /// <summary>How large the other looks beside the near one.</summary>
    public float SizeOfFar => SizeAt(Far);

    /// <summary>The picture opens for whoever still comes from the side.</summary>
    public float Height => MathF.Max(MathF.Max(DuelSize.Least, Reach.Up - DuelSize.Foot), (RightEnd + LeftEnd) / Aspect);

    public float Width => Height * Aspect;

    /// <summary>How far to the right of the near one the picture's middle is.</summary>
    public float Middle => (RightEnd - LeftEnd) / 2;

    /// <summary>Where the camera is.</summary>
    public Vector3 Eye
    {
        get
        {
            var eye = Near + Way * Away;
            return eye with
            {
                Y = MathF.Max(Math.Clamp(Down * Away, DuelSize.LowestEye, DuelSize.HighestEye), Standpoint.HeightOutside(Near, eye)),
            };
        }
    }

    float LeftEnd => MathF.Max(Reach.Left, FarReach.Left * SizeOfFar - Beside);
    float RightEnd => MathF.Max(Reach.Right, FarReach.Right * SizeOfFar + Beside);

    /// <summary>A ball is seen there as a whole.</summary>
    /// <param name="eye">How high the camera is.</param>
    public bool Shows(Vector3 ball, float eye) => SizeAt(ball) > 0 && ToEdgeOf(ball, eye) > Ball;

    /// <summary>The picture's edge or the score cuts a ball there.</summary>
    public bool Cuts(Vector3 ball, float eye) => SizeAt(ball) > 0 && MathF.Abs(ToEdgeOf(ball, eye)) < Ball;

    /// <summary>How far from the picture's nearer side something is. Outside it is negative.</summary>
    public float ToEdge(float across) => Width / 2 - MathF.Abs(across - Middle);

    /// <summary>How far to the right of the near one a place is seen.</summary>
    public float Across(Vector3 place) => Vector3.Dot(place - Near, Sight.RightOf(Way)) * SizeAt(place);

    /// <summary>How far above the picture's foot something is seen.</summary>
    /// <param name="high">How high it is.</param>
    /// <param name="size">How large it looks.</param>
    /// <param name="eye">How high the camera is.</param>
    public float Up(float high, float size, float eye) => eye + (high - eye) * size - DuelSize.Foot;

    /// <summary>How large something looks there beside the near one. Behind the camera it is negative.</summary>
    public float SizeAt(Vector3 place) => Away / (Away - Vector3.Dot(place - Near, Way));

    // Outside it is negative.
    float ToEdgeOf(Vector3 ball, float eye)
    {
        float up = Up(ball.Y, SizeAt(ball), eye);
        return MathF.Min(MathF.Min(up - Score, Height - up), ToEdge(Across(ball)));
    }
}

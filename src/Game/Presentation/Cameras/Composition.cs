using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A man and what he has to do with: the ball, a wicket, another man. The lens holds both above the score, as large as they can be. Where
/// he would get small for that, he has the picture for himself, and looks into it.
/// </summary>
/// <param name="Man">His feet, or the lowest part of him that matters.</param>
/// <param name="Facing">Where he looks. Who looks after the ball may be seen from behind, and needs none.</param>
/// <param name="Other">What else belongs into the picture.</param>
readonly record struct Composition(Vector3 Man, Vector3? Facing, Vector3 Other)
{
    const float Aspect = 16 / 9f;

    // Shares of the picture, from its middle: at the foot lies the score, and nobody fills the whole.
    const float Top = 0.4f;
    const float Foot = 0.37f;
    const float MostSeen = 0.74f;

    // What is nearer to the edge than this isn't seen.
    const float Wings = 0.465f;

    // He never stands farther aside: his bat needs room.
    const float ManAside = 0.25f;

    const float WidestFov = 58;

    // The other may be so much too far away before the picture gives him up.
    const float Patience = 1.3f;

    // From his middle to an elbow or his bat.
    const float Reach = 8;

    // How high a man's chest is, and the top of his head.
    const float Chest = 12;
    const float Crown = 19;

    // So much of the picture's width is left free before a man who looks across it.
    const float LookRoom = 0.15f;

    /// <summary>Where the camera is.</summary>
    public Vector3 Eye { get; init; }

    /// <summary>How high he is from there.</summary>
    public float Height { get; init; } = 19;

    /// <summary>How far up from his feet the picture begins: a close one leaves his legs out.</summary>
    public float SeenFrom { get; init; }

    /// <summary>He has the picture for himself, with his face.</summary>
    public bool IsPortrait { get; init; }

    /// <summary>He runs after the ball: the camera keeps it in the picture, and sees his stride from beside it.</summary>
    public bool IsRunning { get; init; }

    /// <summary>Better no ball in the picture than his back.</summary>
    public bool IsFaceFirst { get; init; }

    /// <summary>Better his back than no ball in the picture.</summary>
    public bool IsBallFirst { get; init; }

    /// <summary>Who or what would be welcome behind him.</summary>
    public Vector3? Company { get; init; }

    /// <summary>Where the ball flies by meanwhile. It shall not do so right before the lens.</summary>
    public (Vector3 From, Vector3 To)? Passing { get; init; }

    /// <summary>How much of the picture's width there is for them on either side of its middle.</summary>
    public float Side { get; init; } = 0.42f;

    /// <summary>How far to the right of the middle he may stand himself.</summary>
    public float ManRight { get; init; } = ManAside;

    /// <summary>The least part of the picture's height that he takes.</summary>
    public float LeastSeen { get; init; } = 0.66f;

    /// <summary>How far away from him the camera may be.</summary>
    public float Farthest { get; init; } = 600;

    /// <summary>Where to look, and how wide the lens is.</summary>
    public Framing Aim()
    {
        // In degrees, as the eye sees them.
        float feet = Elevation(Man - Eye + Vector3.UnitY * SeenFrom);
        float head = Elevation(Man - Eye + Vector3.UnitY * Height);
        float other = Elevation(Other - Eye);
        float lowest = MathF.Min(other, feet);
        float highest = MathF.Max(other, head);
        float aside = Turn.Between(Man - Eye, Other - Eye);

        float lead = MathF.Min(aside < 0 ? ManRight : ManAside, Side);
        float forBoth = MathF.Max((highest - lowest) / (Top + Foot), MathF.Abs(aside) / ((lead + Side) * Aspect));
        float widest = MathF.Min((head - feet) / LeastSeen, WidestFov);
        // The farther the other is outside, the more the picture is his alone: he grows, and comes to its middle.
        float shared = MathF.Min(Patience * widest / forBoth, 1);
        lead *= shared * shared;
        float fov = MathF.Min(MathF.Max(MathF.Min(forBoth, widest) * shared, (head - feet) / MostSeen), widest);
        float up = MathF.Max(lowest + Foot * fov, highest - Top * fov);
        up = MathF.Max(MathF.Min(up, feet + Foot * fov), head - Top * fov);
        // What passes behind the camera changes sides there: he is in the middle then.
        float turn = MathF.Min(MathF.Min(MathF.Abs(aside), 180 - MathF.Abs(aside)) / 2, lead * Aspect * fov);
        turn = MathF.CopySign(turn, aside) + LookRoom * Aspect * fov * Across;
        float withOther = Math.Clamp(turn, aside - Side * Aspect * fov, aside + Side * Aspect * fov);
        turn = float.Lerp(turn, withOther, shared * shared);
        turn = Math.Clamp(turn, -ManRight * Aspect * fov, ManAside * Aspect * fov);
        var look = Vector3.Transform(Vector3.UnitZ, Turn.By(-up, Turn.YawOf(Man - Eye) + turn));
        float away = Vector3.Distance(Eye, Man);
        return new(Eye, Eye + look * away, 2 * MathF.Tan(float.DegreesToRadians(fov) / 2) * away);
    }

    /// <summary>A place is in that picture, and the score doesn't hide it.</summary>
    public static bool Shows(Framing picture, Vector3 place)
    {
        var (across, high, depth) = At(picture, place);
        return depth > 0 && MathF.Abs(across) < Wings && high is > -Foot and < Wings;
    }

    /// <summary>The edge of that picture goes through the man who stands there.</summary>
    public static bool Cuts(Framing picture, Vector3 man)
    {
        var (across, _, depth) = At(picture, man);
        return depth > 0 && MathF.Abs(MathF.Abs(across) - 0.5f) < Reach / (depth * picture.Height * Aspect);
    }

    /// <summary>Whoever stands there is in that picture without his feet.</summary>
    public static bool CutsFeet(Framing picture, Vector3 man)
    {
        var (across, high, depth) = At(picture, man);
        return depth > 0 && MathF.Abs(across) < 0.5f && high < -0.5f;
    }

    /// <summary>Of whoever stands there only the head comes up over the lower edge of that picture.</summary>
    public static bool ShowsHeadOnly(Framing picture, Vector3 man)
    {
        var (across, chest, depth) = At(picture, man + Vector3.UnitY * Chest);
        return depth > 0 && MathF.Abs(across) < 0.5f && chest < -0.5f && At(picture, man + Vector3.UnitY * Crown).High > -0.5f;
    }

    // From -1, he looks to the left, to 1.
    float Across => Facing is { } facing ? MathF.Sin(float.DegreesToRadians(Turn.Between(Man - Eye, facing))) : 0;

    // As shares of the picture, from its middle.
    static (float Across, float High, float Depth) At(Framing picture, Vector3 place)
    {
        var ahead = picture.Target - picture.From;
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        var up = Vector3.Normalize(Vector3.Cross(ahead, right));
        var way = place - picture.From;
        float depth = Vector3.Dot(way, ahead) / ahead.LengthSquared();
        float size = depth * picture.Height;
        return (Vector3.Dot(way, right) / (size * Aspect), Vector3.Dot(way, up) / size, depth);
    }

    static float Elevation(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, (way with { Y = 0 }).Length()));
}

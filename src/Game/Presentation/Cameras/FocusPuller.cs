using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Keeps those sharp who are at work, and lets what lies behind them melt away, as a photographer beside the field does.
/// </summary>
sealed class FocusPuller(View view)
{
    const float Aspect = 16 / 9f;

    // So much is sharp behind the farthest man who matters: a part of his distance, up to a limit, and some steps.
    const float Depth = 0.25f;
    const float Deepest = 180;
    const float Steps = 30;

    // Whoever looks at least so large beside the man in the middle of the picture matters as well.
    const float Alike = 0.35f;

    // A man, and the part of the picture's height that he takes at least where he matters.
    const float Tall = 18;
    const float Tiny = 0.06f;

    // How much less somebody at the edge of the picture counts.
    const float Beside = 0.6f;

    // How soft stands are behind people who are seen whole, and at most: behind a face, and where the crowd is near. One still sees a crowd
    // and reads the score.
    const float Blur = 0.0022f;
    const float MostBlur = 0.0038f;

    // So much of the picture's height a man takes in the one and in the other; and so much a spectator.
    const float Whole = 0.7f;
    const float CloseUp = 1.6f;
    const float FarCrowd = 0.07f;
    const float NearCrowd = 0.17f;

    // About the seconds that a change takes. A camera that has gone or turned farther in a frame has cut.
    const float Haste = 0.25f;
    const float Cut = 20;
    const float SameWay = 0.95f;

    Vector3 place;
    Vector3 way;
    float reach;
    float softness;

    public void Pull(float seconds)
    {
        var eye = view.Camera;
        float height = 2 * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2));
        float man = DistanceOfPlay(eye);
        if (Tall < Tiny * height * man)
            return; // it shows the stadium
        float wanted =
            eye.BlurBeyond > 0 ? eye.BlurBeyond
            : man > 0 ? man + MathF.Min(man * Depth, Deepest) + Steps
            : reach;
        float size = man > 0 ? Tall / (height * man) : 0;
        float soft = MathF.Max(Ease.Part(size, Whole, CloseUp - Whole), Ease.Part(eye.SizeInStands(Tall), FarCrowd, NearCrowd - FarCrowd));
        bool hasCut = Vector3.Distance(place, eye.Position) > Cut || Vector3.Dot(way, eye.Forward) < SameWay;
        reach += Vector3.Dot(place - eye.Position, eye.Forward); // whoever was sharp stays so while the camera goes back
        float part = hasCut ? 1 : 1 - MathF.Exp(-seconds / Haste);
        (reach, softness) = (float.Lerp(reach, wanted, part), float.Lerp(softness, float.Lerp(Blur, MostBlur, soft), part));
        (place, way) = (eye.Position, eye.Forward);
        eye.BlurBeyond = reach;
        eye.Blur = softness;
    }

    // Of the farthest among those who are about as large as whoever has the picture; zero without anybody.
    float DistanceOfPlay(Camera eye)
    {
        float most = 0;
        float nearest = 0;
        foreach (var figure in view.Figures)
            if (Seen(eye, figure) is { Weight: > 0 } seen && seen.Weight > most)
                (most, nearest) = (seen.Weight, seen.Away);
        float farthest = nearest;
        foreach (var figure in view.Figures)
            if (Seen(eye, figure) is { Weight: > 0 } seen && seen.Away * Alike < nearest)
                farthest = MathF.Max(farthest, seen.Away);
        return farthest;
    }

    static (float Weight, float Away) Seen(Camera eye, Figure figure)
    {
        var spot = eye.Project(figure.Joint(Bone.Chest), Aspect);
        float aside = MathF.Abs(2 * spot.X - 1);
        bool isSeen = figure.Visible && spot.Z > eye.NearestPerson && aside < 1 && spot.Y is > 0 and < 1;
        return isSeen ? ((1 - Beside * aside) / spot.Z, spot.Z) : default;
    }
}

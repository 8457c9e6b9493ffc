using System.Numerics;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// Keeps the people sharp whom a picture is about, and blurs what lies behind them, as a photographer beside the field does.
/// </summary>
sealed class FocusPuller(View view)
{
    const float Aspect = 16 / 9f;

    // How far the picture is sharp behind the farthest person who matters: a share of his distance, up to a limit, and some units more.
    const float SharpShareBehind = 0.25f;
    const float MostSharpBehind = 180;
    const float SharpUnitsBehind = 30;

    // The largest person in the picture matters, and so does everybody who looks at least this large beside him.
    const float LeastRelativeSize = 0.35f;

    // The height of a person. If he takes less than this share of the picture's height, the picture shows the stadium, and all of it is
    // sharp.
    const float PersonHeight = 18;
    const float LeastShareOfPicture = 0.06f;

    // How much less a person counts at the edge of the picture than in its middle.
    const float LessAtEdge = 0.6f;

    // How soft the background is behind people who are seen whole, and at most. The softest still lets one read the scoreboard.
    const float Blur = 0.0022f;
    const float MostBlur = 0.0038f;

    // The blur grows with the share of the picture's height that a person takes in front, from a whole man to a close-up, and with the
    // share that a spectator takes behind him.
    const float WholePersonShare = 0.7f;
    const float CloseUpShare = 1.6f;
    const float FarSpectatorShare = 0.07f;
    const float NearSpectatorShare = 0.17f;

    // How long most of a change takes. A camera that has moved or turned farther than this in one frame has cut.
    const float SecondsToChange = 0.25f;
    const float DistanceOfCut = 20;
    const float LeastTurnCosine = 0.95f;

    Vector3 place;
    Vector3 way;
    float reach;
    float softness;

    public void Pull(float seconds)
    {
        var eye = view.Camera;
        float height = ViewAngle.HeightAt(1, eye.FieldOfView);
        float man = DistanceOfPlay(eye);
        if (PersonHeight < LeastShareOfPicture * height * man)
            return;
        float wanted =
            eye.BlurBeyond > 0 ? eye.BlurBeyond
            : man > 0 ? man + MathF.Min(man * SharpShareBehind, MostSharpBehind) + SharpUnitsBehind
            : reach;
        float size = man > 0 ? PersonHeight / (height * man) : 0;
        float soft = MathF.Max(
            Ease.Part(size, WholePersonShare, CloseUpShare - WholePersonShare),
            Ease.Part(
                BackgroundLens.SizeAtEdge(eye, GroundMaker.Arena, PersonHeight),
                FarSpectatorShare,
                NearSpectatorShare - FarSpectatorShare
            )
        );
        bool hasCut = Vector3.Distance(place, eye.Position) > DistanceOfCut || Vector3.Dot(way, eye.Forward) < LeastTurnCosine;
        reach += Vector3.Dot(place - eye.Position, eye.Forward); // while the camera moves, whoever was sharp stays sharp
        float part = hasCut ? 1 : 1 - MathF.Exp(-seconds / SecondsToChange);
        (reach, softness) = (float.Lerp(reach, wanted, part), float.Lerp(softness, float.Lerp(Blur, MostBlur, soft), part));
        (place, way) = (eye.Position, eye.Forward);
        eye.BlurBeyond = reach;
        eye.Blur = softness;
    }

    // The distance of the farthest person who matters. Zero without anybody.
    float DistanceOfPlay(Camera eye)
    {
        float most = 0;
        float nearest = 0;
        foreach (var figure in view.Figures)
            if (Seen(eye, figure) is { Weight: > 0 } seen && seen.Weight > most)
                (most, nearest) = (seen.Weight, seen.Away);
        float farthest = nearest;
        foreach (var figure in view.Figures)
            if (Seen(eye, figure) is { Weight: > 0 } seen && seen.Away * LeastRelativeSize < nearest)
                farthest = MathF.Max(farthest, seen.Away);
        return farthest;
    }

    static (float Weight, float Away) Seen(Camera eye, Figure figure)
    {
        var spot = eye.Project(figure.Joint(Bone.Chest), Aspect);
        float aside = MathF.Abs(2 * spot.X - 1);
        bool isSeen = figure.Visible && spot.Z > eye.NearestPerson && aside < 1 && spot.Y is > 0 and < 1;
        return isSeen ? ((1 - LessAtEdge * aside) / spot.Z, spot.Z) : default;
    }
}

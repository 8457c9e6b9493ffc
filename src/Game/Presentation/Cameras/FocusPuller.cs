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

    const float PersonHeight = 18;

    // If people take less than this share of the picture's height, the picture is about the stadium, and all of it is sharp.
    const float LeastShareOfPicture = 0.06f;

    // How much less a person counts at the edge of the picture than in its middle.
    const float LessAtEdge = 0.6f;

    // How soft the background is behind people who are seen whole, and behind a close-up. Even then the scoreboard can be read.
    const float LeastBlur = 0.0022f;
    const float MostBlur = 0.0038f;

    // The blur grows with the share of the picture's height that a person takes in front, from a whole man to a close-up, and with the
    // share that a spectator takes behind him.
    const float WholePersonShare = 0.7f;
    const float CloseUpShare = 1.6f;
    const float FarSpectatorShare = 0.07f;
    const float NearSpectatorShare = 0.17f;

    // How long most of a change takes.
    const float SecondsToChange = 0.25f;

    // A camera that has moved farther than this in one frame, or turned so far that this cosine is smaller, has cut.
    const float DistanceOfCut = 20;
    const float CosineOfCut = 0.95f;

    Vector3 lastPosition;
    Vector3 lastForward;

    // How far from the camera the picture is sharp, and how soft it is behind that.
    float sharpDistance;
    float blur;

    public void Pull(float seconds)
    {
        var eye = view.Camera;
        float playDistance = DistanceOfPlay(eye);
        float personShare = playDistance > 0 ? PersonHeight / ViewAngle.HeightAt(playDistance, eye.FieldOfView) : 0;
        if (playDistance > 0 && personShare < LeastShareOfPicture)
            return;
        bool hasCut = Vector3.Distance(lastPosition, eye.Position) > DistanceOfCut || Vector3.Dot(lastForward, eye.Forward) < CosineOfCut;
        float part = hasCut ? 1 : 1 - MathF.Exp(-seconds / SecondsToChange);
        float wanted = WantedSharpDistance(eye, playDistance);
        sharpDistance += Vector3.Dot(lastPosition - eye.Position, eye.Forward); // while the camera moves, whoever was sharp stays sharp
        sharpDistance = float.Lerp(sharpDistance, wanted, part);
        blur = float.Lerp(blur, WantedBlur(eye, personShare), part);
        (lastPosition, lastForward) = (eye.Position, eye.Forward);
        (eye.BlurBeyond, eye.Blur) = (sharpDistance, blur);
    }

    // The script of a cut scene may set the distance itself. In a picture without people, it stays as it was.
    float WantedSharpDistance(Camera eye, float playDistance)
    {
        if (eye.BlurBeyond > 0)
            return eye.BlurBeyond;
        return playDistance > 0
            ? playDistance + MathF.Min(playDistance * SharpShareBehind, MostSharpBehind) + SharpUnitsBehind
            : sharpDistance;
    }

    static float WantedBlur(Camera eye, float personShare)
    {
        float spectatorShare = BackgroundLens.SizeAtEdge(eye, GroundMaker.Arena, PersonHeight);
        float forPerson = Ease.Part(personShare, WholePersonShare, CloseUpShare - WholePersonShare);
        float forSpectator = Ease.Part(spectatorShare, FarSpectatorShare, NearSpectatorShare - FarSpectatorShare);
        return float.Lerp(LeastBlur, MostBlur, MathF.Max(forPerson, forSpectator));
    }

    // The distance of the farthest person who matters, or 0 if nobody is in the picture.
    float DistanceOfPlay(Camera eye)
    {
        float mainWeight = 0;
        float mainDistance = 0;
        foreach (var figure in view.Figures)
            if (Seen(eye, figure) is { Weight: > 0 } seen && seen.Weight > mainWeight)
                (mainWeight, mainDistance) = (seen.Weight, seen.Away);
        float farthest = mainDistance;
        foreach (var figure in view.Figures)
            if (Seen(eye, figure) is { Weight: > 0 } seen && seen.Away * LeastRelativeSize < mainDistance)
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

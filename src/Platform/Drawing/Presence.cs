using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Drawing;

/// <summary>
/// How much of everybody is in the sharp part of a picture, and how much in the blurred one. While the camera moves, nobody changes his
/// focus from one frame to the next. After a cut, all is as it shall be.
/// </summary>
public sealed class Presence
{
    const float SecondsToRefocus = 0.25f;

    // A frame in which time stands still moves things on as well, or a pause would hold somebody half in focus.
    const float LeastSeconds = 0.01f;

    // A camera may dash along its look, but one that has gone farther aside, or turned farther, has cut. The last of these is a cosine.
    const float FarAhead = 200;
    const float FarAside = 20;
    const float SameDirection = 0.95f;

    // So many frames after a cut, the new picture's people have found their places, and its lens its focus.
    public const int FramesToSettle = 4;

    readonly Dictionary<Figure, Shares> people = [];
    View? view;
    Vector3 place;
    Vector3 forward;
    float time;
    int frames;

    /// <summary>How much of somebody is seen sharply and out of focus, each from 0 to 1.</summary>
    public readonly record struct Shares(float Sharp, float Soft)
    {
        public static readonly Shares None = new(0, 0);
        public static readonly Shares AllSharp = new(1, 0);
        public static readonly Shares AllSoft = new(0, 1);

        // What is wanted comes first, and only then does the other go: in between nobody can be seen through.
        public Shares Towards(Shares wanted, float step) =>
            wanted == None || this == None ? wanted
            : wanted == AllSharp ? new(MathF.Min(Sharp + 2 * step, 1), Sharp < 1 ? Soft : MathF.Max(Soft - 2 * step, 0))
            : new(Soft < 1 ? Sharp : MathF.Max(Sharp - 2 * step, 0), MathF.Min(Soft + 2 * step, 1));
    }

    /// <summary>Takes a step with the view's own camera, the only one whose people change gradually.</summary>
    public void Follow(View now)
    {
        var camera = now.Camera;
        if (now != view || HasCut(camera))
            frames = 0;
        if (frames++ < FramesToSettle)
            people.Clear();
        float step = MathF.Max(now.Time - time, LeastSeconds) / SecondsToRefocus;
        (view, place, forward, time) = (now, camera.Position, camera.Forward, now.Time);
        foreach (var figure in now.Figures)
        {
            var wanted = Wanted(camera, figure);
            if (!figure.Visible)
                people.Remove(figure);
            else
                people[figure] = people.TryGetValue(figure, out var shares) ? shares.Towards(wanted, step) : wanted;
        }
    }

    /// <summary>How much of somebody is seen through a camera.</summary>
    public Shares Of(Camera camera, Figure figure) =>
        camera == view?.Camera && people.TryGetValue(figure, out var shares) ? shares : Wanted(camera, figure);

    static Shares Wanted(Camera camera, Figure figure)
    {
        float away = Vector3.Distance(figure.Joint(Bone.Pelvis), camera.Position);
        return away < camera.NearestPerson ? Shares.None
            : camera.BlurBeyond > 0 && away >= camera.BlurBeyond ? Shares.AllSoft
            : Shares.AllSharp;
    }

    bool HasCut(Camera camera)
    {
        var moved = camera.Position - place;
        float ahead = Vector3.Dot(moved, forward);
        return MathF.Abs(ahead) > FarAhead
            || (moved - ahead * forward).Length() > FarAside
            || Vector3.Dot(forward, camera.Forward) < SameDirection;
    }
}

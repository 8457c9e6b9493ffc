using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Drawing;

/// <summary>
/// How much of everybody is in the sharp part of a picture, and how much in the blurred one. While the camera moves, nobody goes, comes or
/// changes his focus from one frame to the next. After a cut, all is as it shall be.
/// </summary>
public sealed class Presence
{
    // For another focus, and for somebody in the way, through whom one sees meanwhile.
    const float Seconds = 0.25f;
    const float GoingFaster = 3;

    // A frame in which time stands still moves things on as well, or a pause would hold somebody half there.
    const float LeastSeconds = 0.01f;

    // A camera may dash along its look, but one that has gone farther aside, or turned farther, has cut.
    const float FarAhead = 200;
    const float FarAside = 20;
    const float SameWay = 0.95f;

    // So many frames after a cut, the new picture's people have found their places, and its lens its focus.
    const int Settled = 4;

    // Half of what somebody takes up across and up, with an arm's length of air.
    static readonly Vector2 room = new(3.2f, 9);

    // Pads, a bat and elbows.
    static readonly Vector2 roomOfPadded = new(4.7f, 9);

    // Who leads needs more: he runs and throws.
    static readonly Vector2 roomOfLead = new(7, 9);

    const float Aspect = 16 / 9f;
    const float HalfFence = 1.2f;

    // From the neck to the top of a cap or a helmet.
    static readonly Vector3 crown = new(0, 3, 0);

    readonly Dictionary<Figure, Shares> people = [];
    View? view;
    Vector3 place;
    Vector3 way;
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
            wanted == AllSharp ? new(MathF.Min(Sharp + 2 * step, 1), Sharp < 1 ? Soft : MathF.Max(Soft - 2 * step, 0))
            : wanted == AllSoft ? new(Soft < 1 ? Sharp : MathF.Max(Sharp - 2 * step, 0), MathF.Min(Soft + 2 * step, 1))
            : new(MathF.Max(Sharp - GoingFaster * step, 0), MathF.Max(Soft - GoingFaster * step, 0));
    }

    /// <summary>Takes a step with the view's own camera.</summary>
    public void Follow(View now)
    {
        var camera = now.Camera;
        if (now != view || HasCut(camera))
            frames = 0;
        if (frames++ < Settled)
            people.Clear();
        float step = MathF.Max(now.Time - time, LeastSeconds) / Seconds;
        (view, place, way, time) = (now, camera.Position, camera.Forward, now.Time);
        foreach (var figure in now.Figures)
        {
            bool isLeftOut =
                (camera.ShowsOnlyLeads && !IsLead(camera, figure))
                || IsInTheWay(camera, figure)
                || IsInPieces(camera, figure)
                || IsRightBehind(camera, figure)
                || (figure.GivesWay && !IsLead(camera, figure) && (camera.LeavesOutWhoGivesWay || IsBehindSomebody(now, figure)));
            var wanted = isLeftOut ? Shares.None : Wanted(camera, figure);
            if (!figure.Visible)
                people.Remove(figure);
            else
                people[figure] = people.TryGetValue(figure, out var shares) ? shares.Towards(wanted, step) : wanted;
        }
    }

    /// <summary>Of somebody who is seen by a camera; only the view's own is followed.</summary>
    public Shares Of(Camera camera, Figure figure) =>
        camera == view?.Camera && people.TryGetValue(figure, out var shares) ? shares : Wanted(camera, figure);

    static Shares Wanted(Camera camera, Figure figure)
    {
        var way = figure.Joint(Bone.Pelvis) - camera.Position;
        float away = way.Length();
        bool isBeside = MathF.Abs(Vector3.Dot(way, camera.Right)) > camera.WidestPerson * MathF.Abs(Vector3.Dot(way, camera.Forward));
        return IsTooNear(camera, figure) || away > camera.FarthestPerson || isBeside ? Shares.None
            : camera.BlurBeyond > 0 && away >= camera.BlurBeyond ? Shares.AllSoft
            : Shares.AllSharp;
    }

    static bool IsRightBehind(Camera camera, Figure figure) =>
        figure != camera.Clear
        && (
            (camera.Clear is { } clear && Overlap(camera, figure, clear, roomOfPadded) is > 0)
            || (camera.Foreground is { } nearest && Overlap(camera, figure, nearest, roomOfPadded) is > 0)
        );

    static bool IsBehindSomebody(View view, Figure figure)
    {
        foreach (var other in view.Figures)
            if (
                other is { Visible: true, GivesWay: false }
                && !IsTooNear(view.Camera, other)
                && Overlap(view.Camera, figure, other, room) is > 0
            )
                return true;
        return false;
    }

    static bool IsTooNear(Camera camera, Figure figure) =>
        figure != camera.Foreground && Vector3.Distance(figure.Joint(Bone.Pelvis), camera.Position) < camera.NearestPerson;

    static bool IsLead(Camera camera, Figure figure) => figure == camera.Leads.One || figure == camera.Leads.Other;

    static bool IsInTheWay(Camera camera, Figure figure)
    {
        var (one, other) = camera.Leads;
        return one != null && figure != one && figure != other && (other != null || Overlap(camera, figure, one, roomOfLead) != null);
    }

    // Half of him would be hidden, and the picture isn't about him.
    static bool IsInPieces(Camera camera, Figure figure)
    {
        var (one, other) = camera.Leads;
        if (one == null || IsLead(camera, figure))
            return false;
        var head = camera.Project(figure.Joint(Bone.Head) + crown, Aspect);
        if (camera.CoveredCorner is { } corner && head.X > corner.X && head.Y < corner.Y)
            return true;
        var (place, away) = Seen(camera, figure.Joint(Bone.Pelvis));
        for (int i = 0; i < camera.Fences.Count; i++)
        {
            var (before, nearer) = Seen(camera, camera.Fences[i]);
            if (nearer > 0 && nearer < away && MathF.Abs(place.X - before.X) < room.X / away + HalfFence / nearer)
                return true;
        }
        return false;
    }

    // How far one is behind the other, if they overlap.
    static float? Overlap(Camera camera, Figure one, Figure other, Vector2 room)
    {
        var (place, away) = Seen(camera, one.Joint(Bone.Pelvis));
        var (otherPlace, otherAway) = Seen(camera, other.Joint(Bone.Pelvis));
        if (away <= 0 || otherAway <= 0)
            return null;
        var apart = Vector2.Abs(place - otherPlace);
        var needed = room / away + room / otherAway;
        return apart.X < needed.X && apart.Y < needed.Y ? away - otherAway : null;
    }

    /// <summary>Where a point is in a picture that is as wide as it is far away, and how far that is.</summary>
    static (Vector2 Place, float Away) Seen(Camera camera, Vector3 point)
    {
        var way = point - camera.Position;
        float away = Vector3.Dot(way, camera.Forward);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, camera.Forward));
        return (new Vector2(Vector3.Dot(way, right), Vector3.Dot(way, Vector3.Cross(camera.Forward, right))) / away, away);
    }

    bool HasCut(Camera camera)
    {
        var moved = camera.Position - place;
        float ahead = Vector3.Dot(moved, way);
        return MathF.Abs(ahead) > FarAhead || (moved - ahead * way).Length() > FarAside || Vector3.Dot(way, camera.Forward) < SameWay;
    }
}

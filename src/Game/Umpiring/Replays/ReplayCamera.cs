using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// The camera of one take: it goes evenly along its path, and so near that its subject fills the picture and nothing of it is cut off.
/// </summary>
sealed class ReplayCamera
{
    const int Keys = 41;

    // The picture follows the mean of so many keys before and after, so that it moves more calmly than its subject.
    const int Calm = 6;

    // How much of the picture's height and width the subject takes at most, between the strips, and how far it is beside the middle.
    const float Fill = 0.92f;
    const float FillWide = 0.86f;
    const float Aside = 0.36f;
    const float Shape = 16 / 9f;

    // A bat that swings up or towards the eye may leave the picture rather than make its man small: it gets so much wider at most.
    const float Wider = 1.25f;

    // What comes nearer to the camera looks larger; but nothing comes nearer than this part of the way.
    const float Nearest = 0.4f;

    // How large and how far aside it looks depends on where the camera will be, and that on how it looks.
    const int Passes = 4;

    // It may stand so far beyond the rope: behind the boards it would see only their backs.
    const float BeforeBoards = -20;

    readonly Key[] keys = new Key[Keys];
    readonly ReplayAngle angle;
    readonly ViewPath path;
    readonly float usual;

    /// <param name="spots">What has to be in the picture after a part of the take.</param>
    /// <param name="room">Where there should be room beside the subject: where the ball goes.</param>
    public ReplayCamera(ReplayAngle angle, ViewPath path, Func<float, IReadOnlyList<Spot>> spots, Vector3 room)
    {
        this.angle = angle;
        this.path = path;
        var seen = new IReadOnlyList<Spot>[Keys];
        var middles = new Vector3[Keys];
        for (int i = 0; i < Keys; i++)
        {
            seen[i] = spots(PartOf(i));
            middles[i] = seen[i][0].Place with { Y = 0 };
        }
        middles = Calmed(middles, Vector3.Lerp);
        usual = angle.Away;
        for (int pass = 0; pass < Passes; pass++)
        {
            Frame(seen, middles, room);
            usual = keys.Average(static key => key.Half) / MathF.Tan(float.DegreesToRadians(angle.Lens / 2));
            middles = [.. keys.Select(static key => key.Middle with { Y = 0 })];
        }
    }

    public void Film(Camera eye, float part)
    {
        float at = Math.Clamp(part, 0, 1) * (Keys - 1);
        int before = Math.Min((int)at, Keys - 2);
        var middle = Vector3.Lerp(keys[before].Middle, keys[before + 1].Middle, at - before);
        float half = float.Lerp(keys[before].Half, keys[before + 1].Half, at - before);
        float wanted = half / MathF.Tan(float.DegreesToRadians(angle.Lens / 2));
        var place = Boundary.Within((middle + wanted * WayAt(part)) with { Y = 0 }, BeforeBoards);
        float away = Vector3.Distance(place, middle with { Y = 0 });
        eye.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(half / away));
        eye.Position = place with { Y = path.Height };
        eye.BlurBeyond = 0;
        eye.LookAt(middle);
    }

    void Frame(IReadOnlyList<Spot>[] seen, Vector3[] middles, Vector3 room)
    {
        var boxes = new Vector4[Keys];
        for (int i = 0; i < Keys; i++)
            boxes[i] = BoxOf(seen[i], middles[i], WayAt(PartOf(i)));
        boxes = Calmed([.. boxes.Select((_, i) => Around(i, Calm).Select(near => boxes[near]).Aggregate(Vector4.Max))], Vector4.Lerp);
        float widest = angle.Subject == ReplaySubject.Striker ? Wider * boxes.Min(HalfOf) : float.MaxValue;
        for (int i = 0; i < Keys; i++)
        {
            var way = WayAt(PartOf(i));
            var (left, right, foot, top) = (-boxes[i].X, boxes[i].Y, -boxes[i].Z, boxes[i].W);
            float full = MathF.Min(HalfOf(boxes[i]), widest);
            float half = full / angle.Size;
            float free = MathF.Min(Aside, Shape * FillWide - (right - left) / (2 * half)) * half;
            float aside = free * Math.Clamp(Vector3.Dot(room, RightOf(way)), -1, 1);
            float height = MathF.Min((top + foot) / 2, foot + Fill * full) + half - full;
            keys[i] = new(middles[i] + RightOf(way) * ((left + right) / 2 + aside) + Vector3.UnitY * height, half);
        }
    }

    // Half of the height that a picture needs for all of it.
    static float HalfOf(Vector4 box) => MathF.Max((box.W + box.Z) / Fill, (box.X + box.Y) / (FillWide * Shape)) / 2;

    static float PartOf(int key) => key / (Keys - 1f);

    static Vector3 RightOf(Vector3 towardsEye) => Vector3.Cross(towardsEye, Vector3.UnitY);

    static IEnumerable<int> Around(int key, int reach) =>
        Enumerable.Range(key - reach, 2 * reach + 1).Select(static near => Math.Clamp(near, 0, Keys - 1));

    // Twice the mean: so it has no corners.
    static T[] Calmed<T>(T[] values, Func<T, T, float, T> mix)
    {
        for (int pass = 0; pass < 2; pass++)
            values = [.. values.Select((_, i) => Mean(Around(i, Calm / 2).Select(near => values[near])))];
        return values;

        T Mean(IEnumerable<T> some)
        {
            var (mean, count) = (default(T)!, 0);
            foreach (var one in some)
                mean = mix(mean, one, 1f / ++count);
            return mean;
        }
    }

    // To the left, to the right, down and up: each positive outwards from the middle, as seen in its plane.
    Vector4 BoxOf(IReadOnlyList<Spot> spots, Vector3 middle, Vector3 way)
    {
        var box = new Vector4(float.MinValue);
        var right = RightOf(way);
        foreach (var (place, room) in spots)
        {
            var off = place - middle;
            float larger = 1 / (1 - MathF.Min(Vector3.Dot(off, way) / usual, 1 - Nearest));
            float across = Vector3.Dot(off, right) * larger;
            float up = path.Height + (off.Y - path.Height) * larger;
            float around = room * larger;
            box = Vector4.Max(box, new(around - across, around + across, around - up, around + up));
        }
        return box;
    }

    Vector3 WayAt(float part) => Turn.Ahead(float.Lerp(path.FirstSide, path.LastSide, part));

    readonly record struct Key(Vector3 Middle, float Half);
}

/// <summary>Something that has to be in a picture, with the room around it.</summary>
readonly record struct Spot(Vector3 Place, float Room);

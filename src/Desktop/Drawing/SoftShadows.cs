using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The people and things that have soft shadows, as the shader needs them.</summary>
sealed class SoftShadows
{
    // The shader has room for as many.
    const int Most = 32;

    const int PointsEach = 4;

    // How far outside the picture something may stand and still throw a shadow into it, in world units.
    const float ThingReach = 12;
    const float PersonReach = 30;

    // How far the soles lie below the joints, in world units.
    const float SoleBelowAnkle = 0.85f;
    const float SoleBelowToes = 0.28f;

    // A knee whose joint is no higher than this rests on the ground.
    const float RestingKnee = 1.5f;

    // Half the width of a person's shadow. That of things is given as a share of it.
    const float PersonWidth = 1.5f;

    // Things wider than a ball are furniture, which has no soft shadow.
    const float WidestThing = 0.5f;

    // Whatever is shorter than this is a ball. Its shadow tells how high it flies, and so is never too small to be seen.
    const float TallestBall = 1;
    const float LeastPixels = 3;

    // Four for each: left foot, right foot, hips and head. Behind their coordinates stand the thickness, the direction of the left foot, 1
    // for a thing, and the direction of the right foot. A thing has one shadow, and a person one from every lamp.
    readonly Vector4[] points = new Vector4[Most * PointsEach];
    int count;

    public int Count => count;

    public ReadOnlySpan<Vector4> Points => points;

    public void Gather(in Shot shot, GpuStore store)
    {
        count = 0;
        foreach (var prop in shot.View.Props)
            if (prop.Visible && !Visibility.IsLeftOut(shot, prop) && shot.Lens.Sees(prop.Place.Translation, ThingReach))
                Add(prop, shot.Lens);
        foreach (var figure in shot.View.Figures)
        {
            if (!figure.Visible || Visibility.IsLeftOut(shot, figure) || !store.HasPicturesOf(figure.Body))
                continue;
            if (shot.Lens.Sees(figure.Joint(Bone.Pelvis), PersonReach))
                Add(figure);
        }
    }

    void Add(Figure figure)
    {
        var left = Support(figure, Bone.LeftShin, Bone.LeftFoot, Bone.LeftToes);
        var right = Support(figure, Bone.RightShin, Bone.RightFoot, Bone.RightToes);
        if (!Add(left, right, figure.Joint(Bone.Pelvis), figure.Joint(Bone.Head), thickness: 1, isThing: false))
            return;
        var four = points.AsSpan((count - 1) * PointsEach, PointsEach);
        four[1].W = YawOfFoot(figure, Bone.LeftFoot, Bone.LeftToes);
        four[3].W = YawOfFoot(figure, Bone.RightFoot, Bone.RightToes);
    }

    void Add(Prop prop, in Lens lens)
    {
        var shape = ThingShape.Of(prop.Body);
        if (shape.IsFlat || shape.Width >= WidestThing)
            return;
        Vector3 low = Vector3.Transform(new(0, shape.Low, 0), prop.Place);
        Vector3 high = Vector3.Transform(new(0, shape.High, 0), prop.Place);
        if (low.Y > high.Y)
            (low, high) = (high, low);
        low.Y = MathF.Max(low.Y, 0);
        bool isBall = shape.High - shape.Low < TallestBall;
        float width = isBall ? MathF.Max(shape.Width, LeastPixels / lens.Pixels(low, 1)) : shape.Width;
        Add(low, low, (low + high) / 2, high, width / PersonWidth, isThing: true);
    }

    bool Add(Vector3 left, Vector3 right, Vector3 middle, Vector3 top, float thickness, bool isThing)
    {
        if (count == Most)
            return false;
        var four = points.AsSpan(count++ * PointsEach);
        four[0] = new(left, thickness);
        four[1] = new(right, 0);
        four[2] = new(middle, isThing ? 1 : 0);
        four[3] = new(top, 0);
        return true;
    }

    static float YawOfFoot(Figure figure, Bone ankle, Bone toes)
    {
        var foot = figure.Joint(toes) - figure.Joint(ankle);
        return MathF.Atan2(foot.X, foot.Z);
    }

    static Vector3 Support(Figure figure, Bone knee, Bone ankle, Bone toes) =>
        figure.Joint(knee) is { Y: < RestingKnee } resting ? resting with { Y = 0 } : Sole(figure.Joint(ankle), figure.Joint(toes));

    static Vector3 Sole(Vector3 ankle, Vector3 toes) =>
        ((ankle + toes) / 2) with
        {
            Y = MathF.Max(MathF.Min(ankle.Y - SoleBelowAnkle, toes.Y - SoleBelowToes), 0),
        };
}

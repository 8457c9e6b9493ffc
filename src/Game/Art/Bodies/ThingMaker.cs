using System.Collections.Concurrent;
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Anatomy;
using Zorvanta.Game.Art.Bodies.Equipment;
using Zorvanta.Game.Art.Bodies.Headwear;
using Zorvanta.Game.Art.Bodies.Making;
using Zorvanta.Game.Art.Bodies.Painting;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>Makes what people hold and play with. All of it belongs to the prop bone, so the holder's pose moves it.</summary>
public sealed class ThingMaker(BodyMaker maker)
{
    const int StrongBat = 5;

    readonly ConcurrentDictionary<int, Lazy<BodyModel>> bats = [];
    readonly ConcurrentDictionary<int, Lazy<BodyModel>> specialBats = [];

    /// <summary>A bat with the stickers of a kit.</summary>
    public BodyModel Bat(int kit = 1) => bats.GetOrAdd(kit, _ => new(() => Make(Equipment.Bat.Whole, new BatPaint(kit).At, 512))).Value;

    /// <summary>A bat with a power of its own, by its id.</summary>
    public BodyModel SpecialBat(int id) =>
        OddBats.Exists(id)
            ? specialBats.GetOrAdd(id, _ => new(() => Make(OddBats.Of(id), p => OddBats.Colour(id, p), 4))).Value
            : Bat(StrongBat);

    public BodyModel Ball(BallColour colour = BallColour.White) => Make(Equipment.BallMesh.Whole, new BallPaint(colour).At, 256);

    public BodyModel Stump() => Make(Wicket.Stump, StumpPaint, 4);

    public BodyModel Bail() => Make(Wicket.Bail, _ => new Vector3(0.85f, 0.20f, 0.03f), 4);

    /// <summary>A cup by the name that the game uses for it, such as "wc_cup"; null if there is none.</summary>
    public BodyModel? Trophy(string name) => Trophies.Exists(name) ? Make(Trophies.Of(name), p => Trophies.Colour(name, p), 4) : null;

    /// <summary>A cap that isn't on a head. Its origin is the middle of its band.</summary>
    public BodyModel Cap(Costume costume)
    {
        const int pictureSize = 512;
        var (band, aside) = (new Vector3(0, 1.74f, 0), Turn.Yaw(-110));
        var (crown, peak) = (Headwear.Cap.Loose[0], Headwear.Cap.Loose[1]);
        var (paint, pictures) = (new KitPaint(costume, "", ""), new BodyPictures(pictureSize));
        foreach (var chart in crown.Charts)
            pictures.Paint(chart, maker.Imprint(crown, chart, pictureSize), paint.Cap, null);
        var brushes = new Dictionary<string, Func<Vector3, Vector3>> { [peak.Name] = paint.Peak };
        var mesh = Assembly.Join([(crown, maker.Mesh(crown)[0]), (peak, maker.Mesh(peak)[0])], brushes, point =>
            Vector3.Transform(point - band, aside)
        );
        // The picture's relief is that of a cap that looks ahead.
        foreach (ref var vertex in mesh.Vertices.AsSpan())
            vertex.Material.A = 0;
        return new([mesh], pictures.Albedo, pictures.Relief);
    }

    public LooseKit Kit(Costume costume)
    {
        const int pictureSize = 1024; // as for people on the field, for whom the parts were measured
        var brushes = BodyPaints.Of(new Person(), new Dress(costume, Outfit.Batsman));
        var pictures = new BodyPictures(pictureSize);
        Part[] helmet = [Helmet.Shell, Helmet.Peak, Helmet.NapeGuard, Helmet.Grille];
        foreach (var part in (Part[])[.. helmet, Gloves.Batting, Pads.Batting])
        foreach (var chart in part.Charts)
            pictures.Paint(chart, maker.Imprint(part, chart, pictureSize), brushes[chart.Name], null);
        return new(Lay(p => p, helmet), Lay(PalmDown, Gloves.Batting), Lay(p => p, Pads.Batting));

        BodyModel Lay(Func<Vector3, Vector3> put, params Part[] parts)
        {
            float foot = parts.Min(part => maker.Mesh(part)[0].Vertices.Min(vertex => put(vertex.Position).Y));
            var levels = Enumerable
                .Range(0, PartMesh.Levels)
                .Select(level =>
                    Assembly.Join([.. parts.Select(part => (part, maker.Mesh(part)[level]))], brushes, p => put(p) - Vector3.UnitY * foot)
                );
            return new([.. levels], pictures.Albedo, pictures.Relief);
        }
    }

    // Side by side, with the fingers ahead and the thumbs inside.
    static Vector3 PalmDown(Vector3 p)
    {
        const float apart = 0.075f;
        var hand = BodySide.ToRight(p) - Skeleton.Joint(Bone.RightHand) / Skeleton.Metre;
        var ahead = Vector3.Dot(hand, Skeleton.RightArm);
        return new(MathF.CopySign(apart - hand.Z, p.X), -Vector3.Dot(hand, Skeleton.RightPalm), ahead);
    }

    BodyModel Make(Part part, Func<Vector3, Vector3> brush, int pictureSize)
    {
        var pictures = new BodyPictures(pictureSize);
        foreach (var chart in part.Charts)
            pictures.Paint(chart, maker.Imprint(part, chart, pictureSize), brush, null);
        var brushes = new Dictionary<string, Func<Vector3, Vector3>> { [part.Name] = brush };
        var levels = Array.ConvertAll(maker.Mesh(part), mesh => Assembly.Join([(part, mesh)], brushes, null));
        return new BodyModel(levels, pictures.Albedo, pictures.Relief);
    }

    static Vector3 StumpPaint(Vector3 p) =>
        p.Y switch
        {
            > 0.60f => new(0.90f, 0.24f, 0.04f),
            > 0.25f and < 0.42f => new(0.88f),
            _ => new(0.86f, 0.58f, 0.10f),
        };
}

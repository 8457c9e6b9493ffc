using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>A ground while it is being built: walls, screens, people and lamps around an oval field.</summary>
sealed class Site(Oval rope)
{
    // How far a jumping person's hands reach, in world units.
    static readonly Vector3 leastReach = new(-9, 0, -9);
    static readonly Vector3 mostReach = new(9, 24, 9);

    readonly List<SeatBlock> seats = [];
    readonly List<Spectator> block = [];

    // Who of the crowd's picture was added last. Twins never sit side by side.
    int lastPerson;

    public Oval Rope { get; } = rope;
    public SurfaceBuilder Surfaces { get; } = new();
    public SurfaceBuilder Screens { get; } = new();
    public List<Vector3> Towers { get; } = [];

    public Chalk Chalk { get; } = new();

    public Glints Glints => Surfaces.Glints;

    public SurfaceBuilder Shade { get; } = new();

    public MeshData? Sea { get; set; }

    public Random Random { get; } = new(4);
    public IReadOnlyList<SeatBlock> Seats => seats;

    /// <summary>
    /// A strip between two angles that follows the rope, seen from the field. Its lower and its upper edge each have a distance outside the
    /// rope and a height. The paint goes on from strip to strip.
    /// </summary>
    public void Band(
        float from,
        float to,
        (float Out, float Height) low,
        (float Out, float Height) high,
        Finish finish,
        float bottom = 0,
        float top = 1,
        Finish? atTop = null
    )
    {
        float length = Rope.MetresPerDegree((low.Out + high.Out) / 2);
        Panel(from, to, low, high, finish, (from * length, to * length), bottom, top, atTop);
    }

    /// <summary>The same, but the paint doesn't go on from the last strip.</summary>
    /// <param name="paint">Between which metres of its trim the paint lies.</param>
    public void Panel(
        float from,
        float to,
        (float Out, float Height) low,
        (float Out, float Height) high,
        Finish finish,
        (float From, float To) paint,
        float bottom = 0,
        float top = 1,
        Finish? atTop = null
    ) =>
        Surfaces.Quad(
            Rope.At(from, low.Out, low.Height),
            Rope.At(from, high.Out, high.Height),
            Rope.At(to, high.Out, high.Height),
            Rope.At(to, low.Out, low.Height),
            finish,
            paint.From,
            paint.To,
            bottom,
            top,
            atTop
        );

    /// <summary>The same, seen from outside or from below.</summary>
    public void BackBand(
        float from,
        float to,
        (float Out, float Height) low,
        (float Out, float Height) high,
        Finish finish,
        Finish? atTop = null
    ) => Band(to, from, low, high, finish, atTop: atTop);

    /// <summary>Builds a thing at some distance outside the rope. Its front, which is its −z, looks towards the field.</summary>
    public void Place(float angle, float outwards, Action<SurfaceBuilder> build, float turn = 0) =>
        Surfaces.Place(Rope.At(angle, outwards), angle + turn, () => build(Surfaces));

    /// <summary>Adds people side by side, around an angle.</summary>
    public void AddGroup(float angle, float outwards, int count, bool stands, float height = 0)
    {
        float apart = 0.68f / Rope.MetresPerDegree(outwards);
        for (int i = 0; i < count; i++)
        {
            var feet = Rope.At(angle + (i - (count - 1) / 2f) * apart, outwards + (stands ? Random.NextSingle() : 0), height);
            AddSpectator(feet, 0.95f, Random.Next(4) == 0 ? 1 : 0, stands: stands);
        }
    }

    /// <summary>A random number between two.</summary>
    public float Between(float least, float most) => least + (most - least) * Random.NextSingle();

    /// <summary>Adds somebody who watches from here. Loyalty is 1 for the home team, −1 for the visitors and 0 for neither.</summary>
    public void AddSpectator(Vector3 feet, float light, int loyalty, Vector3? shirt = null, bool stands = false, bool isOnDuty = false)
    {
        lastPerson = isOnDuty
            ? Followers.Sober[Random.Next(Followers.Sober.Length)]
            : (lastPerson + Random.Next(2, 31)) % SpectatorPicture.Persons;
        Glints.AddPhone(feet, light);
        var own = shirt ?? Followers.Clothes(Random, feet);
        block.Add(
            new Spectator
            {
                Place = feet * Skeleton.Metre,
                Yaw = MathF.Atan2(-feet.X, -feet.Z) * 180 / MathF.PI,
                Shirt = new(
                    Root(own.X),
                    Root(own.Y),
                    Root(own.Z),
                    loyalty switch
                    {
                        > 0 => 255,
                        < 0 => 0,
                        _ => 128,
                    }
                ),
                Character = new(
                    (byte)(lastPerson * 256 / SpectatorPicture.Persons + 4),
                    (byte)(stands ? 0 : Ramp.Mix(isOnDuty ? 150 : 30, 255, Followers.CalmAt(Random, feet))),
                    (byte)Random.Next(256),
                    (byte)(Ramp.Clamp(light) * 255)
                ),
            }
        );
    }

    /// <summary>Closes a part of the surfaces together with the people on it, because what comes next is far from it.</summary>
    public void ClosePiece()
    {
        Surfaces.ClosePart();
        CloseBlock();
    }

    /// <summary>Puts everybody who was added since the last time into one block of seats.</summary>
    public void CloseBlock()
    {
        if (block.Count == 0)
            return;
        // The front rows come first, because they hide others. Every second person is in the first half of the list, which is enough for a
        // distant crowd.
        var rows = block.OrderBy(person => person.Place.Y).ToArray();
        Spectator[] people = [.. rows.Where((_, i) => i % 2 == 0), .. rows.Where((_, i) => i % 2 == 1)];
        var box = new Bounds(people[0].Place, people[0].Place);
        foreach (var person in people)
            box = box.And(person.Place + leastReach).And(person.Place + mostReach);
        seats.Add(new SeatBlock(people, box));
        block.Clear();
    }

    // The shader squares it again.
    static byte Root(float light) => (byte)(MathF.Sqrt(Ramp.Clamp(light)) * 255);
}

using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>What a piece of a spectator is made of.</summary>
enum Stuff
{
    Skin,
    Hair,
    Shirt,
    Trousers,
    Shoes,
    Hat,
}

/// <summary>A spectator made of soft sausages, in metres, feet at the origin, facing +z.</summary>
sealed class SpectatorModel
{
    readonly List<(Vector3 From, Vector3 To, float Thick, float Thin, Stuff Stuff)> pieces = [];

    /// <param name="seated">On a seat of 45 cm, or on their feet.</param>
    /// <param name="arms">Where the left and the right hand are, seen from the shoulder.</param>
    /// <param name="lean">How far the trunk bends to a side and to the front.</param>
    public SpectatorModel(int person, bool seated, (Vector3 Left, Vector3 Right) arms, Vector2 lean)
    {
        var random = new Random(person * 31 + 5);
        float build = 0.92f + 0.2f * random.NextSingle(),
            hips = seated ? 0.50f : 0.90f;
        bool longHair = person % 3 == 1;
        for (int side = -1; side <= 1; side += 2)
        {
            Vector3 hip = new(side * 0.09f, hips, 0),
                knee = new(side * 0.13f, seated ? 0.50f : 0.49f, seated ? 0.40f : 0.03f),
                foot = new(side * 0.13f, 0.06f, seated ? 0.36f : 0);
            Add(hip, knee, 0.095f * build, 0.068f, Stuff.Trousers);
            Add(knee, foot, 0.062f, 0.045f, Stuff.Trousers);
            Add(foot, foot + new Vector3(side * 0.02f, -0.02f, 0.12f), 0.045f, 0.04f, Stuff.Shoes);
        }
        Vector3 waist = new(0, hips + 0.10f, 0),
            chest = new(lean.X, hips + 0.40f, lean.Y),
            neck = chest + new Vector3(lean.X * 0.3f, 0.13f, lean.Y * 0.3f);
        Add(waist - new Vector3(0.05f, 0, 0), waist + new Vector3(0.05f, 0, 0), 0.135f * build, 0.135f * build, Stuff.Shirt);
        Add(chest - new Vector3(0.085f, 0, 0), chest + new Vector3(0.085f, 0, 0), 0.128f * build, 0.128f * build, Stuff.Shirt);
        Add(waist, chest, 0.14f * build, 0.14f * build, Stuff.Shirt);
        for (int side = -1; side <= 1; side += 2)
        {
            var shoulder = chest + new Vector3(side * 0.185f * build, 0.06f, 0);
            var hand = shoulder + (side < 0 ? arms.Left : arms.Right);
            var way = hand - shoulder;
            // The elbow hangs below and outside the straight line by what is left of the arm's length.
            float spare = MathF.Sqrt(MathF.Max(0.30f * 0.30f - way.LengthSquared() / 4, 0.0004f));
            var elbow = (shoulder + hand) / 2 + Vector3.Normalize(new Vector3(side * 0.8f, -0.8f, -0.1f)) * spare;
            var sleeve = Vector3.Lerp(shoulder, elbow, 0.62f);
            Add(shoulder, sleeve, 0.066f * build, 0.060f, Stuff.Shirt);
            Add(sleeve, elbow, 0.043f, 0.040f, Stuff.Skin);
            Add(elbow, hand, 0.040f, 0.030f, Stuff.Skin);
            Add(hand, hand + Vector3.Normalize(hand - elbow) * 0.07f, 0.042f, 0.030f, Stuff.Skin);
        }
        var head = neck + new Vector3(lean.X * 0.2f, 0.145f, 0.02f);
        Add(neck - new Vector3(0, 0.04f, 0), head, 0.048f, 0.048f, Stuff.Skin);
        Add(head - new Vector3(0, 0.035f, -0.012f), head + new Vector3(0, 0.03f, 0), 0.078f, 0.092f, Stuff.Skin);
        Add(head + new Vector3(0, 0.045f, -0.030f), head + new Vector3(0, 0.03f, -0.035f), 0.100f, 0.098f, Stuff.Hair);
        if (longHair)
            Add(head + new Vector3(0, 0, -0.05f), neck + new Vector3(0, -0.05f, -0.06f), 0.100f, 0.085f, Stuff.Hair);
        if (person % 4 == 2)
        {
            Add(head + new Vector3(0, 0.065f, -0.01f), head + new Vector3(0, 0.065f, 0), 0.104f, 0.104f, Stuff.Hat);
            Add(head + new Vector3(-0.05f, 0.055f, 0.10f), head + new Vector3(0.05f, 0.055f, 0.10f), 0.022f, 0.022f, Stuff.Hat);
        }
    }

    /// <summary>How far away the surface is, and what it is made of.</summary>
    public (float Distance, Stuff Stuff) At(Vector3 place)
    {
        float nearest = float.MaxValue;
        var stuff = Stuff.Shirt;
        foreach (var piece in pieces)
        {
            var way = piece.To - piece.From;
            float along = Ramp.Clamp(Vector3.Dot(place - piece.From, way) / MathF.Max(way.LengthSquared(), 1e-6f));
            float distance = Vector3.Distance(place, piece.From + way * along) - Ramp.Mix(piece.Thick, piece.Thin, along);
            if (distance >= nearest)
                continue;
            (nearest, stuff) = (distance, piece.Stuff);
        }
        return (nearest, stuff);
    }

    void Add(Vector3 from, Vector3 to, float thick, float thin, Stuff stuff) => pieces.Add((from, to, thick, thin, stuff));
}

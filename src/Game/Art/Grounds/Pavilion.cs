using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>
/// The members' house along the rope: a few rows of seats, two lit balconies behind white posts, gables in a tiled roof, and a tower with a
/// clock. Lengths are metres.
/// </summary>
sealed record Pavilion(float From, float To)
{
    const float StepDegrees = 3;
    const int Floors = 2;
    const float FloorHeight = 4;
    const float Deep = 3.2f;
    const float RoofRise = 5.2f;
    const int StepsPerGable = 3;

    static readonly Finish white = Finish.Plain(0.52f, 0.50f, 0.46f);
    static readonly Finish tiles = Finish.Gray(Trim.Tiles, 0.85f);
    static readonly Finish brick = Finish.Gray(Trim.Brick, 0.55f, 0.8f);

    // Warm lamps behind the glass: they part the house from the blue evening.
    static readonly Finish rooms = new(Trim.Boxes, new Vector3(0.42f), 0.5f) { Glow = 0.16f, Lamp = 0.26f };

    /// <summary>The balconies' front, so far outside the rope, and the height of the first.</summary>
    public required float Out { get; init; }
    public required float Height { get; init; }

    float Eaves => Height + Floors * FloorHeight;

    public void Build(Site site)
    {
        int steps = Math.Max(1, (int)MathF.Round((To - From) / StepDegrees));
        float step = (To - From) / steps;
        for (int i = 0; i < steps; i++)
        {
            float from = From + i * step;
            for (int floor = 0; floor < Floors; floor++)
                BuildBalcony(site, from, from + step, Height + floor * FloorHeight);
            BuildRoof(site, from, from + step);
            if (i % StepsPerGable == 1)
                BuildGable(site, from, from + step);
            if (i % 5 == 4)
                site.ClosePiece();
        }
        site.ClosePiece();
        BuildClock(site, (From + To) / 2);
        site.ClosePiece();
    }

    void BuildBalcony(Site site, float from, float to, float floor)
    {
        float back = Out + Deep;
        float ceiling = floor + FloorHeight - 0.5f;
        site.Band(from, to, (Out, floor - 0.5f), (Out, floor + 0.1f), white);
        site.Band(from, to, (Out, floor + 0.1f), (Out, floor + 0.85f), Finish.Plain(0.05f, 0.07f, 0.12f));
        site.Band(from, to, (Out, floor + 0.85f), (Out, floor + 1), white);
        site.Band(from, to, (Out, floor), (back, floor), Finish.Gray(Trim.Plain, 0.12f, 0.5f));
        site.Band(from, to, (back, floor), (back, ceiling), rooms);
        site.BackBand(from, to, (Out, ceiling), (back, ceiling), Finish.Plain(0.42f, 0.34f, 0.24f, 0.4f) with { Lamp = 0.07f });
        AddPost(site, from, floor);
        site.Glints.AddLamp(
            site.Rope.At((from + to) / 2, Out + 0.4f, ceiling - 0.3f),
            -Oval.Outwards(from),
            new(0.85f, 0.58f, 0.28f),
            0.2f
        );
        float apart = 0.75f / site.Rope.MetresPerDegree(Out);
        for (float angle = from + apart; angle < to - apart / 2; angle += apart)
            if (site.Random.Next(5) > 0)
                site.AddSpectator(site.Rope.At(angle, Out + site.Between(0.4f, 0.9f), floor), 0.9f, site.Random.Next(3) == 0 ? 1 : 0);
    }

    static void AddPost(Site site, float angle, float floor, float outwards) =>
        site.Place(angle, outwards, post => post.Box(new(-0.2f, floor, -0.1f), new(0.2f, floor + FloorHeight - 0.5f, 0.2f), white));

    void AddPost(Site site, float angle, float floor) => AddPost(site, angle, floor, Out);

    void BuildRoof(Site site, float from, float to)
    {
        var (eaves, ridge) = ((Out - 0.9f, Eaves), (Out + Deep + 4, Eaves + RoofRise));
        site.Band(from, to, (Out, Eaves - 0.5f), (Out, Eaves), white);
        site.BackBand(from, to, eaves, (Out, Eaves), Finish.Gray(Trim.Plain, 0.30f, 0.6f));
        site.Band(from, to, (Out - 0.9f, Eaves), (Out - 0.9f, Eaves + 0.3f), white);
        const int courses = 4;
        for (int i = 0; i < courses; i++)
            site.Band(from, to, Mix(eaves, ridge, i / (float)courses), Mix(eaves, ridge, (i + 1f) / courses), tiles);
        site.BackBand(from, to, (Out + 2 * Deep + 8, 0), ridge, brick);
    }

    // A white triangle with a round window, under a little roof of its own.
    void BuildGable(Site site, float from, float to)
    {
        const float half = 3.4f;
        const float high = 4.4f;
        site.Place((from + to) / 2, Out - 1, gable =>
        {
            Vector3 top = new(0, Eaves + high, 0);
            Vector3 left = new(-half, Eaves, 0);
            Vector3 right = new(half, Eaves, 0);
            Vector3 behind = new(0, 0, 7);
            gable.Quad(left, top, top, right, white);
            gable.Quad(
                left + new Vector3(-0.5f, -0.2f, -0.3f),
                left + behind,
                top + behind,
                top + new Vector3(0, 0.4f, -0.3f),
                tiles,
                0,
                5
            );
            gable.Quad(
                top + new Vector3(0, 0.4f, -0.3f),
                top + behind,
                right + behind,
                right + new Vector3(0.5f, -0.2f, -0.3f),
                tiles,
                0,
                5
            );
            gable.Plate(
                new(0, Eaves + high * 0.38f, -0.06f),
                new(0.8f, 0, 0),
                new(0, 0.8f, 0),
                Finish.Plain(0.9f, 0.62f, 0.30f) with
                {
                    Lamp = 0.12f,
                }
            );
        });
    }

    // It stands before the house, so that it parts the long roof.
    void BuildClock(Site site, float angle)
    {
        const float half = 2.9f;
        float tall = Eaves + 8;
        site.Place(angle, Out + half - 0.8f, tower =>
        {
            tower.Box(new(-half, 0, -half), new(half, tall, half), brick with { Open = 1 });
            foreach (float ledge in (ReadOnlySpan<float>)[Height - 0.5f, Eaves - 0.3f, tall - 0.5f])
                tower.Box(new(-half - 0.25f, ledge, -half - 0.25f), new(half + 0.25f, ledge + 0.6f, half + 0.25f), white);
            Vector3 top = new(0, tall + 6, 0);
            Vector3[] corners =
            [
                new(-half - 0.5f, tall, -half - 0.5f),
                new(half + 0.5f, tall, -half - 0.5f),
                new(half + 0.5f, tall, half + 0.5f),
                new(-half - 0.5f, tall, half + 0.5f),
            ];
            for (int i = 0; i < 4; i++)
                tower.Quad(corners[i], top, top, corners[(i + 1) % 4], tiles, 0, 5);
            Vector3 face = new(0, tall - 3.6f, -half - 0.08f);
            tower.Plate(face, new(1.9f, 0, 0), new(0, 1.9f, 0), Finish.Plain(0.95f, 0.84f, 0.60f) with { Lamp = 0.16f });
            var hand = Finish.Gray(Trim.Plain, 0.02f);
            tower.Beam(face - 0.05f * Vector3.UnitZ, face + new Vector3(0.2f, 1.5f, -0.05f), -Vector3.UnitZ, 0.22f, hand);
            tower.Beam(face - 0.05f * Vector3.UnitZ, face + new Vector3(-1, -0.4f, -0.05f), -Vector3.UnitZ, 0.26f, hand);
            tower.Beam(top, top + new Vector3(0, 4, 0), -Vector3.UnitZ, 0.12f, white);
            tower.Flag(top + new Vector3(0, 2.4f, 0), new(2.6f, 0, 0), 1.5f, 1);
        });
    }

    static (float, float) Mix((float Out, float Height) low, (float Out, float Height) high, float share) =>
        (low.Out + (high.Out - low.Out) * share, low.Height + (high.Height - low.Height) * share);
}

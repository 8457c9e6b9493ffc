/*
 * Builds a long two-storey house that bends with the rope between two angles. Build cuts the arc
 * into equal steps and gives each one its balconies and a stretch of roof, with a gable or a
 * chimney on some of them; a clock tower in the middle comes last. Heights hang on Height and
 * Eaves, and depths on Out and Deep, so the parts stay joined when those change. Curved parts are
 * laid straight from angles, while posts, gables, chimneys and the tower are made in local axes
 * through site.Place, with z pointing away from the field.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>The members' house along the rope. Lengths are metres.</summary>
sealed record Pavilion(float From, float To)
{
    const float StepDegrees = 3;
    const int Floors = 2;
    const float FloorHeight = 4;
    const float Deep = 3.2f;
    const float RoofRise = 5.2f;
    const int StepsPerGable = 3;

    /// <summary>
    /// These finishes are shared by all houses. Where a part needs a variant, "with" makes a
    /// changed copy and leaves the shared one as it is.
    /// </summary>
    static readonly Finish white = Finish.Plain(0.44f, 0.39f, 0.32f);
    static readonly Finish tiles = Finish.Gray(Trim.Roofing, 0.62f);
    static readonly Finish brick = Finish.Gray(Trim.Brick, 0.42f, 0.8f);

    // Warm lamps behind the glass set the house off against the blue evening.
    static readonly Finish rooms = new(Trim.Parlours, new Vector3(0.42f), 0.5f) { Glow = 0.14f, Lamp = 0.24f };

    /// <summary>How far outside the rope the front of the balconies is, and the height of the first one.</summary>
    public required float Out { get; init; }
    public required float Height { get; init; }

    /// <summary>
    /// With a Height of 1.5, the eaves are at 9.5 metres and the ridge at 14.7.
    /// </summary>
    float Eaves => Height + Floors * FloorHeight;

    public void Build(Site site)
    {
        // The arc is divided evenly, so a step is only about three degrees: 10 degrees make three
        // steps of 3.33. At least one step remains for a very short arc, which also avoids a
        // division by zero.
        int steps = Math.Max(1, (int)MathF.Round((To - From) / StepDegrees));
        float step = (To - From) / steps;
        for (int i = 0; i < steps; i++)
        {
            float from = From + i * step;
            // Adding 5 a step and 7 a floor keeps neighbours different. Since 5 and 12 share no
            // factor, a floor goes through all 12 painted parlours before one returns.
            for (int floor = 0; floor < Floors; floor++)
                BuildBalcony(site, from, from + step, Height + floor * FloorHeight, i * 5 + floor * 7);
            BuildRoof(site, from, from + step);
            // Gables fall on steps 1, 4, 7 and so on, and chimneys on 3, 9, 15, so they never meet
            // on one step.
            if (i % StepsPerGable == 1)
                BuildGable(site, from, from + step, i / StepsPerGable);
            else if (i % (2 * StepsPerGable) == 3)
                BuildChimney(site, from);
            if (i % 5 == 4)
                site.ClosePiece();
        }
        site.ClosePiece();
        BuildClock(site, (From + To) / 2);
        site.ClosePiece();
    }

    /// <param name="room">Which of the painted rooms and railings it shows.</param>
    void BuildBalcony(Site site, float from, float to, float floor, int room)
    {
        float back = Out + Deep;
        // The half metre above the ceiling is the next floor's slab, whose front is covered by the
        // lower part of the next railing panel. The topmost one is covered by the valance.
        float ceiling = floor + FloorHeight - 0.5f;
        site.Panel(from, to, (Out, floor - 0.5f), (Out, floor + 1), Finish.Gray(Trim.Balustrade, 0.62f), (room, room + 1));
        site.Band(from, to, (Out, floor), (back, floor), Finish.Gray(Trim.Plain, 0.12f, 0.5f));
        site.Panel(from, to, (back, floor), (back, ceiling), rooms, (room, room + 1));
        site.BackBand(from, to, (Out, ceiling), (back, ceiling), Finish.Plain(0.30f, 0.22f, 0.15f, 0.4f) with { Lamp = 0.07f });
        // A step sets a post only at its start, as the next step brings the one at its end.
        AddPost(site, from, floor);
        site.Glints.AddLamp(
            site.Rope.At((from + to) / 2, Out + 0.4f, ceiling - 0.3f),
            -Oval.Outwards(from),
            new(0.85f, 0.58f, 0.28f),
            0.2f
        );
        // Turns 0.75 metres into degrees at this distance. If a degree is 1.4 metres long, people
        // sit about 0.54 degrees apart, and a step of three degrees has five places. Stopping half
        // a space early leaves the gap to the next step's first place.
        float apart = 0.75f / site.Rope.MetresPerDegree(Out);
        for (float angle = from + apart; angle < to - apart / 2; angle += apart)
            if (site.Random.Next(5) > 0)
                site.AddSpectator(site.Rope.At(angle, Out + site.Between(0.4f, 0.9f), floor), 0.9f, site.Random.Next(3) == 0 ? 1 : 0);
    }

    void AddPost(Site site, float angle, float floor) =>
        site.Place(angle, Out, post => post.Box(new(-0.2f, floor, -0.1f), new(0.2f, floor + FloorHeight - 0.5f, 0.2f), white));

    void BuildRoof(Site site, float from, float to)
    {
        // The ridge lies Deep + 4 metres behind the front. The back surface starts at ground level
        // twice as far out and leans up to the ridge, so it closes the house behind.
        var (eaves, ridge) = ((Out - 0.9f, Eaves), (Out + Deep + 4, Eaves + RoofRise));
        site.Band(from, to, (Out, Eaves - 0.5f), (Out, Eaves), Finish.Gray(Trim.Valance, 0.62f));
        site.BackBand(from, to, eaves, (Out, Eaves), Finish.Gray(Trim.Plain, 0.30f, 0.6f));
        site.Band(from, to, (Out - 0.9f, Eaves), (Out - 0.9f, Eaves + 0.3f), white);
        site.Band(from, to, eaves, ridge, tiles);
        site.BackBand(from, to, (Out + 2 * Deep + 8, 0), ridge, brick);
    }

    void BuildGable(Site site, float from, float to, int number)
    {
        const float half = 3.4f;
        const float high = 4.4f;
        site.Place((from + to) / 2, Out - 1, gable =>
        {
            // The gable's own ridge runs 7 metres back, level at 4.4 above the eaves. The main
            // roof has climbed about 4.4 there too, so the small roof runs into the slope without
            // a gap.
            Vector3 top = new(0, Eaves + high, 0);
            Vector3 left = new(-half, Eaves, 0);
            Vector3 right = new(half, Eaves, 0);
            Vector3 behind = new(0, 0, 7);
            Vector3 ridge = top + new Vector3(0, 0.4f, -0.3f);
            gable.Triangle(left, top, right, Finish.Gray(Trim.PavilionPieces, 0.85f), PavilionPieces.Gables + number % 2);
            gable.Quad(left + behind, top + behind, ridge, left + new Vector3(-0.5f, -0.2f, -0.3f), tiles, 0, 7);
            gable.Quad(right + new Vector3(0.5f, -0.2f, -0.3f), ridge, top + behind, right + behind, tiles, 0, 7);
            var window = new Finish(Trim.PavilionPieces, new Vector3(0.6f)) { Glow = 0.08f, Lamp = number % 3 == 1 ? 0.06f : 0.18f };
            // The gable pattern alternates and the casement changes after every two, so four
            // gables in a row show all four pairs.
            int pane = PavilionPieces.Casements + number / 2 % 2;
            gable.Plate(new(0, Eaves + high * 0.36f, -0.06f), new(0.95f, 0, 0), new(0, 0.85f, 0), window, pane, pane + 1);
        });
    }

    void BuildChimney(Site site, float angle) => site.Place(angle, Out + Deep + 3, stack =>
        {
            // The roof is between 4.2 and 4.9 metres above the eaves where the stack passes
            // through, so a foot at 3 stays hidden below the tiles.
            var (low, high) = (Eaves + 3, Eaves + RoofRise + 2.4f);
            stack.Sides(new(-0.9f, low, -0.6f), new(0.9f, high, 0.6f), Finish.Gray(Trim.PavilionPieces, 0.7f), PavilionPieces.Chimney);
            foreach (float x in (ReadOnlySpan<float>)[-0.45f, 0.45f])
                stack.Tube(new(x, high, 0), new(x, high + 0.8f, 0), 0.28f, 0.22f, Finish.Plain(0.20f, 0.09f, 0.06f));
        });

    // The clock tower stands in front of the house, and so divides the long roof.
    void BuildClock(Site site, float angle)
    {
        const float half = 2.9f;
        float tall = Eaves + 8;
        // The tower's front has two plates, ivy below and the clock above, which meet here. The
        // middle ledge reaches from 0.3 below this height to 0.2 above it and covers the joint.
        float waist = Eaves + 0.8f;
        site.Place(angle, Out + half - 0.8f, tower =>
        {
            tower.Box(new(-half, 0, -half), new(half, tall, half), brick with { Open = 1 });
            Front(Height - 0.5f, waist, Finish.Gray(Trim.PavilionPieces, 0.7f) with { Lamp = 0.03f }, PavilionPieces.Ivy);
            Front(waist, tall, Finish.Gray(Trim.PavilionPieces, 0.7f) with { Lamp = 0.10f }, PavilionPieces.Clock);
            foreach (float ledge in (ReadOnlySpan<float>)[Height - 0.5f, waist - 0.3f, tall - 0.5f])
                tower.Box(new(-half - 0.25f, ledge, -half - 0.25f), new(half + 0.25f, ledge + 0.5f, half + 0.25f), white);
            Vector3 top = new(0, tall + 6, 0);
            Vector3[] corners =
            [
                new(-half - 0.5f, tall, -half - 0.5f),
                new(half + 0.5f, tall, -half - 0.5f),
                new(half + 0.5f, tall, half + 0.5f),
                new(-half - 0.5f, tall, half + 0.5f),
            ];
            // The corners go round in order, and the remainder leads the last one back to the
            // first.
            for (int i = 0; i < 4; i++)
                tower.Triangle(corners[i], top, corners[(i + 1) % 4], tiles, 0, 7);
            tower.Beam(top, top + new Vector3(0, 4, 0), -Vector3.UnitZ, 0.12f, white);
            tower.Flag(top + new Vector3(0, 2.4f, 0), new(2.6f, 0, 0), 1.5f, 1);

            // A plate takes its middle and half its extent each way, so the two heights are
            // converted here. It stands 0.08 before the wall, and the ledges stand out further, by
            // 0.25.
            void Front(float low, float high, Finish finish, int piece) =>
                tower.Plate(
                    new(0, (low + high) / 2, -half - 0.08f),
                    new(half, 0, 0),
                    new(0, (high - low) / 2, 0),
                    finish,
                    piece,
                    piece + 1
                );
        });
    }
}

using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Presentation.CutScenes.Ceremonies;

/// <summary>
/// Fireworks, fountains of sparks and confetti. The place of each spark follows from the time alone, so nothing is kept from frame to
/// frame.
/// </summary>
sealed class Fireworks(Place stage, TeamColors team)
{
    // So many rockets go up together, before the others follow one by one.
    const int FirstSalvo = 5;

    // The stars of one rocket, each with its tail in so many pieces, the sparks of one fountain, and the scraps of confetti.
    const int Stars = 84;
    const int StarPieces = 3;
    const int FountainSparks = 110;
    const int Scraps = 1100;

    const float SecondsBetweenShells = 0.19f;
    const float ClimbSeconds = 0.8f;
    const float BurnSeconds = 2.3f;
    const float SparkSeconds = 1.1f;
    const float Gravity = 98.1f;

    static readonly Vector3 gold = new(1, 0.72f, 0.22f);

    // Numbers from 0 to 1 that look random, and are always the same.
    static readonly Vector4[] dice = RollDice(4096);

    readonly Vector3[] colors = [gold, Brightest(team.First), new(0.9f, 0.93f, 1), Brightest(team.Second), gold, Brightest(Tone.Ball)];

    /// <param name="time">Seconds since the first rockets burst. It is negative while they climb.</param>
    public void Show(List<Particle> sky, float time)
    {
        if (time < -ClimbSeconds)
            return;
        for (int shell = Math.Max(0, (int)((time - BurnSeconds) / SecondsBetweenShells)); BurstOf(shell) < time + ClimbSeconds; shell++)
            AddShell(sky, shell, time - BurstOf(shell));
        if (time < 0)
            return;
        for (int i = 0; i < Podium.Fountains.Length; i++)
            AddFountain(sky, i, time);
        for (int i = 0; i < Scraps; i++)
            AddScrap(sky, i, time);
    }

    /// <summary>The time at which a rocket bursts. The first rockets go up together.</summary>
    public static float BurstOf(int shell) => shell < FirstSalvo ? 0.04f * shell : (shell - FirstSalvo + 1) * SecondsBetweenShells;

    public Vector3 PlaceOf(int shell) => stage.Carry(HeartOf(shell));

    // Steps of the golden ratio spread the rockets evenly over the sky.
    static Vector3 HeartOf(int shell)
    {
        var luck = Luck(shell);
        return new((shell * 0.618f % 1 - 0.5f) * 860, (shell < FirstSalvo ? 400 : 200) + 240 * luck.X, -430 - 110 * luck.Y);
    }

    void AddShell(List<Particle> sky, int number, float age)
    {
        if (age is < -ClimbSeconds or > BurnSeconds)
            return;
        var (luck, heart) = (Luck(number), HeartOf(number));
        if (age < 0)
        {
            float climbAhead = -age / ClimbSeconds;
            Add(sky, heart with { Y = heart.Y * (1 - climbAhead * climbAhead) }, new(0, 22 * climbAhead, 0), 1.8f, new(gold, 0.9f));
            return;
        }
        var color = colors[number % colors.Length];
        float radius = 75 + 55 * luck.Z;
        float strength = MathF.Min(1, 2.2f * (1 - age / BurnSeconds));
        if (age < 0.3f)
            Add(sky, heart, default, radius * 0.9f, new(color, 0.6f - 2 * age));
        for (int star = 0; star < Stars; star++)
        {
            var own = Luck(number * Stars + star);
            var way = OnSphere(star, luck.W * MathF.Tau) * radius * (0.88f + 0.12f * own.X);
            float twinkle = age > BurnSeconds / 2 ? 0.65f + 0.35f * MathF.Sin(age * 34 + own.Y * 40) : 1;
            var head = Flown(way, age);
            Add(sky, heart + head, default, 3.8f, new(color, strength * twinkle));
            for (int piece = 1; piece < StarPieces; piece++)
            {
                var tail = Flown(way, MathF.Max(0, age - piece * 0.22f));
                Add(sky, heart + (head + tail) / 2, (head - tail) * 0.7f, 2.2f, new(color, strength * 0.85f / piece));
                head = tail;
            }
        }
    }

    // The air soon stops a spark, and then it sinks.
    static Vector3 Flown(Vector3 way, float age) => way * (1 - MathF.Exp(-2.8f * age)) - new Vector3(0, 9 * age * age, 0);

    void AddFountain(List<Particle> sky, int number, float time)
    {
        var mouth = Podium.Fountains[number];
        for (int spark = 0; spark < FountainSparks; spark++)
        {
            float lived = time / SparkSeconds - spark / (float)FountainSparks;
            if (lived < 0)
                return;
            var luck = Luck(number * 577 + spark + (int)lived * FountainSparks);
            float age = lived % 1 * SparkSeconds;
            var speed = new Vector3(11 * (luck.X - 0.5f), 62 + 24 * luck.Z, 11 * (luck.Y - 0.5f));
            var fall = new Vector3(0, -Gravity * age, 0);
            Add(
                sky,
                mouth + (speed + fall / 2) * age,
                (speed + fall) * 0.022f,
                0.26f,
                new(gold, MathF.Min(1, 3 * (1 - age / SparkSeconds)))
            );
        }
    }

    // Confetti is shot up from both sides and floats down. Near the ground, it starts again at the top.
    void AddScrap(List<Particle> sky, int number, float time)
    {
        const float top = 64;
        var (luck, more) = (Luck(number), Luck(number + Scraps));
        var cannon = Podium.Fountains[number % Podium.Fountains.Length];
        float height = top * (0.3f + 0.7f * luck.Y) - (5 + 3 * luck.W) * time;
        float turn = time * (4 + 6 * more.X) + 40 * more.Y;
        var adrift = new Vector3(130 * (luck.X - 0.5f), (height % top + top) % top, 66 * luck.Z - 36);
        adrift += 1.3f * new Vector3(MathF.Sin(turn * 0.4f), 0, MathF.Cos(turn * 0.3f));
        var along = Vector3.Normalize(new(MathF.Cos(turn * 0.5f), MathF.Sin(turn * 0.37f), more.Z)) * 0.34f;
        float broad = MathF.Abs(MathF.Cos(turn));
        var place = Vector3.Lerp(adrift, cannon, MathF.Exp(-(2 + 2 * more.W) * time));
        Add(sky, place, along, 0.04f + 0.17f * broad, new(colors[number / 7 % 5] * (0.6f + 0.4f * broad), 1), glows: false);
    }

    void Add(List<Particle> sky, Vector3 place, Vector3 along, float width, Vector4 color, bool glows = true) =>
        sky.Add(new(stage.Carry(place), Vector3.Transform(along, stage.Rotation), width, color, glows));

    // Points on a spiral from pole to pole are evenly spread.
    static Vector3 OnSphere(int star, float turn)
    {
        float height = 1 - 2 * (star + 0.5f) / Stars;
        var (sin, cos) = MathF.SinCos(star * 2.4f + turn);
        return new Vector3(sin, 0, cos) * MathF.Sqrt(1 - height * height) + Vector3.UnitY * height;
    }

    // Even a team in navy or black has bright sparks.
    static Vector3 Brightest(SKColor color)
    {
        var light = new Vector3(color.Red, color.Green, color.Blue) + new Vector3(24);
        return light / MathF.Max(light.X, MathF.Max(light.Y, light.Z));
    }

    static Vector4 Luck(int number) => dice[number % dice.Length];

    static Vector4[] RollDice(int count)
    {
        var chance = new Random(count);
        return
        [
            .. Enumerable
                .Range(0, count)
                .Select(_ => new Vector4(chance.NextSingle(), chance.NextSingle(), chance.NextSingle(), chance.NextSingle())),
        ];
    }
}

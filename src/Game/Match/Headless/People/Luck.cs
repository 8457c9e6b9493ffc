namespace Zorvanta.Game.Match.Headless.People;

/// <summary>The random errors of a simulated person.</summary>
sealed class Luck(int seed)
{
    readonly Random random = new(seed);

    /// <summary>Draws an error around zero, from a normal distribution.</summary>
    public float Miss(float usual)
    {
        double size = Math.Sqrt(-2 * Math.Log(1 - random.NextDouble()));
        return usual * (float)(size * Math.Cos(Math.Tau * random.NextDouble()));
    }

    public bool Happens(int of100) => random.Next(100) < of100;

    public T AnyOf<T>(IReadOnlyList<T> things) => things[random.Next(things.Count)];

    public float Between(float least, float most) => least + (most - least) * random.NextSingle();
}

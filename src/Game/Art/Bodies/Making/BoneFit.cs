using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>Finds the shares of some bones that bring a point nearest to its goal, over many poses.</summary>
sealed class BoneFit(int bones)
{
    readonly float[,] products = new float[bones, bones];

    /// <param name="misses">How far each bone alone would carry the point past its goal.</param>
    public void Add(ReadOnlySpan<Vector3> misses)
    {
        for (var a = 0; a < bones; a++)
        for (var b = 0; b < bones; b++)
            products[a, b] += Vector3.Dot(misses[a], misses[b]);
    }

    /// <summary>Improves shares that add up to 1, by passing a part of one bone's share on to another wherever that helps.</summary>
    /// <param name="wanted">Shares to stay close to.</param>
    /// <param name="pull">How much that counts.</param>
    public void Improve(Span<float> shares, ReadOnlySpan<float> wanted, float pull)
    {
        for (var a = 0; a < bones; a++)
        for (var b = 0; b < a; b++)
        {
            var slope = pull * (shares[a] - wanted[a] - shares[b] + wanted[b]);
            for (var c = 0; c < bones; c++)
                slope += (products[a, c] - products[b, c]) * shares[c];
            var bend = products[a, a] + products[b, b] - 2 * products[a, b] + 2 * pull;
            var passed = Math.Clamp(-slope / bend, -shares[a], shares[b]);
            shares[a] += passed;
            shares[b] -= passed;
        }
    }
}

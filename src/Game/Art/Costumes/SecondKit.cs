using System.Numerics;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>Keeps two sides apart: visitors who would look too much like their hosts play in their second colour.</summary>
static class SecondKit
{
    // How different two shirts look, where black and white are 1.7 apart.
    const float TooNear = 0.39f;

    // How different a name must be from its shirt, on the same scale.
    const float Readable = 0.5f;

    public static Costume Against(this Costume visitors, Costume hosts) =>
        visitors.Away is { } away && Apart(visitors, hosts) < TooNear
            ? visitors with
            {
                Shirt = away,
                Second = visitors.Shirt,
                Trousers = Darkest(visitors),
                Cap = away,
                Lettering = Apart(visitors.Lettering, away) < Readable ? visitors.Shirt : visitors.Lettering,
            }
            : visitors;

    /// <summary>Trousers in the same colour as a bright shirt would look like pyjamas.</summary>
    static Vector3 Darkest(Costume side)
    {
        Vector3[] own = [side.Trousers, side.Shirt, side.Cap];
        return own.MinBy(colour => colour.LengthSquared());
    }

    /// <summary>How different two sides look, on the field and on the strip that shows the score.</summary>
    public static float Apart(Costume one, Costume other) => MathF.Min(Apart(one.Shirt, other.Shirt), Apart(one.KnownBy, other.KnownBy));

    public static float Apart(Vector3 one, Vector3 other) => Vector3.Distance(Vector3.SquareRoot(one), Vector3.SquareRoot(other));
}

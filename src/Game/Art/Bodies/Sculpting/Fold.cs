using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Art.Bodies.Sculpting;

/// <summary>
/// A fold of cloth, drawn on the flat in metres: x around the body, y up. It starts where the cloth is held, and fades on its way.
/// </summary>
/// <param name="Height">How far it stands off the cloth.</param>
/// <param name="Bow">How far it curves away from the straight line, as a share of its length.</param>
readonly record struct Fold(Vector2 From, Vector2 To, float Width, float Height, float Bow)
{
    // The curve is followed in so many straight pieces.
    const int Steps = 12;

    // How much steeper the underside is than the upper side.
    const float Steepness = 1.45f;

    /// <summary>Folds that spread from the point where the cloth is held.</summary>
    /// <param name="first">Where the first one leads, in degrees: 0 is around the body, and 90 up.</param>
    /// <param name="last">Where the last one leads.</param>
    /// <param name="seed">Makes one bundle differ from another.</param>
    public static IEnumerable<Fold> Fan(Vector2 held, float first, float last, int count, float length, float width, float height, int seed)
    {
        var dice = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            var angle = Ramp.Mix(first, last, (i + 0.5f * dice.NextSingle()) / MathF.Max(1, count - 0.5f)) * MathF.PI / 180;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            var reach = length * (0.65f + 0.55f * dice.NextSingle());
            yield return new Fold(
                held + way * length * (0.04f + 0.10f * dice.NextSingle()),
                held + way * reach,
                width * (0.8f + 0.5f * dice.NextSingle()),
                height * (0.6f + 0.5f * dice.NextSingle()),
                0.22f * (dice.NextSingle() - 0.4f)
            );
        }
    }

    public Fold Mirrored => new(From with { X = -From.X }, To with { X = -To.X }, Width, Height, -Bow);

    /// <summary>A rectangle that holds the whole fold.</summary>
    public (Vector2 Low, Vector2 High) Box
    {
        get
        {
            var room = new Vector2(Width + MathF.Abs(Bow) * Vector2.Distance(From, To));
            return (Vector2.Min(From, To) - room, Vector2.Max(From, To) + room);
        }
    }

    /// <summary>How far the fold stands off the cloth at a spot.</summary>
    public float At(Vector2 spot)
    {
        var way = To - From;
        var bend = (From + To) / 2 + new Vector2(-way.Y, way.X) * Bow * 2;
        var (nearest, along, aside) = (float.MaxValue, 0f, 0f);
        var from = From;
        for (var i = 1; i <= Steps; i++)
        {
            var t = (float)i / Steps;
            var to = Vector2.Lerp(Vector2.Lerp(From, bend, t), Vector2.Lerp(bend, To, t), t);
            var step = to - from;
            var share = Ramp.Clamp(Vector2.Dot(spot - from, step) / step.LengthSquared());
            var off = spot - from - step * share;
            if (off.LengthSquared() < nearest)
            {
                nearest = off.LengthSquared();
                along = (i - 1 + share) / Steps;
                aside = step.X * off.Y - step.Y * off.X;
            }
            from = to;
        }
        var width = Width * (0.55f + 0.45f * along);
        var distance = MathF.Sqrt(nearest) / width * (aside * way.X < 0 ? Steepness : 1);
        var crest = MathF.Max(0, 1.05f - MathF.Sqrt(distance * distance + 0.02f));
        return Height * crest * crest * (1.5f - 0.5f * crest) * SoftStep.Between(0, 0.32f, along) * SoftStep.Between(1, 0.35f, along);
    }
}

using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>How the picture of a body is divided: the face and the shirt get most.</summary>
static class Atlas
{
    public static readonly Patch Head = new(0, 0, 0.5f, 0.5f);
    public static readonly Patch Shirt = new(0.5f, 0, 0.5f, 0.5f);
    public static readonly Patch Sleeve = new(0, 0.5f, 0.25f, 0.125f);
    public static readonly Patch Trousers = new(0.25f, 0.5f, 0.25f, 0.5f);
    public static readonly Patch Arm = new(0.75f, 0.5f, 0.25f, 0.25f);
    public static readonly Patch Palm = new(0.75f, 0.75f, 0.125f, 0.125f);
    public static readonly Patch BackOfHand = new(0.875f, 0.75f, 0.125f, 0.125f);
    public static readonly Patch Eye = new(0, 0.625f, 0.0625f, 0.0625f);

    /// <summary>A white spot for parts that are coloured corner by corner.</summary>
    public static readonly Vector2 Blank = new(0.245f, 0.995f);
}

using System.Numerics;

namespace Zorvanta.Game.Art.Bodies.Making;

/// <summary>How the picture of a body is divided, in sixteenths. Face and shirt get half of it.</summary>
static class Atlas
{
    public static readonly Patch Head = At(0, 0, 8, 8);
    public static readonly Patch Shirt = At(8, 0, 8, 8);
    public static readonly Patch Trousers = At(0, 8, 4, 6);
    public static readonly Patch Eye = At(0, 14, 2, 2);
    public static readonly Patch Shoe = At(2, 14, 2, 1);
    public static readonly Patch Arm = At(4, 8, 4, 2);
    public static readonly Patch Sleeve = At(4, 10, 4, 3);
    public static readonly Patch Palm = At(4, 13, 2, 2);
    public static readonly Patch BackOfHand = At(6, 13, 2, 2);
    public static readonly Patch Hair = At(8, 8, 4, 3);
    public static readonly Patch Cap = At(8, 11, 4, 2);
    public static readonly Patch SunHat = At(4, 15, 4, 1);

    // A batsman has both, because he wears the cap against spin.
    public static readonly Patch Helmet = At(8, 13, 4, 2);
    public static readonly Patch HelmetRim = At(8, 15, 4, 1);

    public static readonly Patch Pad = At(12, 8, 4, 4);
    public static readonly Patch GlovePalm = At(12, 12, 2, 2);
    public static readonly Patch BackOfGlove = At(14, 12, 2, 2);

    public static readonly Patch Cuff = At(12, 14, 4, 1);
    public static readonly Patch TopOfShoe = At(12, 15, 4, 1);

    /// <summary>Gray strands for every lock of hair, which has a colour of its own.</summary>
    public static readonly Patch Strands = At(2, 15, 1, 1);

    /// <summary>A white point for parts that are coloured vertex by vertex.</summary>
    public static readonly Vector2 Blank = new Vector2(3.5f, 15.5f) / 16;

    static Patch At(int x, int y, int width, int height) => new(x / 16f, y / 16f, width / 16f, height / 16f);
}

using System.Numerics;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The colours that hair and eyes come in, as light thrown back.</summary>
static class Colouring
{
    public static readonly Vector3 Black = new(0.026f, 0.020f, 0.019f);
    public static readonly Vector3 DarkBrown = new(0.060f, 0.032f, 0.020f);
    public static readonly Vector3 Brown = new(0.125f, 0.060f, 0.028f);
    public static readonly Vector3 LightBrown = new(0.22f, 0.115f, 0.046f);
    public static readonly Vector3 Blond = new(0.46f, 0.275f, 0.095f);
    public static readonly Vector3 Ginger = new(0.36f, 0.105f, 0.028f);
    public static readonly Vector3 Grey = new(0.40f, 0.39f, 0.38f);

    public static readonly Vector3 BrownEyes = new(0.170f, 0.068f, 0.022f);
    public static readonly Vector3 DarkEyes = new(0.085f, 0.034f, 0.014f);
    public static readonly Vector3 BlueEyes = new(0.065f, 0.170f, 0.300f);
    public static readonly Vector3 GreenEyes = new(0.100f, 0.170f, 0.065f);
}

/*
 * Keeps fixed colours as red, green and blue shares between 0 and 1, in that order, readable from
 * anywhere in the assembly and never reassigned.
 */
using System.Numerics;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The colours of hair and eyes, as the light that they reflect.</summary>
static class Colouring
{
    /// <summary>
    /// Above 0 in each channel, because a 0 would stay 0 under any light multiplied with it.
    /// </summary>
    public static readonly Vector3 Black = new(0.026f, 0.020f, 0.019f);
    public static readonly Vector3 DarkBrown = new(0.060f, 0.032f, 0.020f);
    public static readonly Vector3 Brown = new(0.125f, 0.060f, 0.028f);
    public static readonly Vector3 LightBrown = new(0.22f, 0.115f, 0.046f);
    public static readonly Vector3 Blond = new(0.42f, 0.235f, 0.085f);
    public static readonly Vector3 Ginger = new(0.30f, 0.090f, 0.030f);
    /// <summary>
    /// Red exceeds blue by only 0.02, against 0.335 in blond, so hardly any warmth is left.
    /// </summary>
    public static readonly Vector3 Grey = new(0.33f, 0.32f, 0.31f);

    public static readonly Vector3 BrownEyes = new(0.170f, 0.068f, 0.022f);
    public static readonly Vector3 DarkEyes = new(0.085f, 0.034f, 0.014f);
    public static readonly Vector3 BlueEyes = new(0.065f, 0.170f, 0.300f);
    public static readonly Vector3 GreenEyes = new(0.100f, 0.170f, 0.065f);
}

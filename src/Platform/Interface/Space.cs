namespace Zorvanta.Platform.Interface;

/// <summary>Distances and places on the 1920 x 1080 canvas. Distances are multiples of 8.</summary>
public static class Space
{
    public const float Tight = 8;
    public const float Near = 16;
    public const float Gap = 24;
    public const float Wide = 32;

    /// <summary>Between the content and the left and right edge.</summary>
    public const float Margin = 64;

    /// <summary>The height of a control, and of the large buttons at the foot of a screen.</summary>
    public const float Control = 72;
    public const float Large = 88;

    public const float Title = 40;
    public const float Content = 152;
    public const float Foot = 936;

    public const float Across = Ui.Width - 2 * Margin;

    /// <summary>How much every slanted edge leans right per unit of height: about 12 degrees.</summary>
    public const float Lean = 0.21f;
}

namespace Zorvanta.Platform.Drawing;

/// <summary>How much work goes into a frame. Low runs on a processor alone, high wants a graphics card.</summary>
public enum Quality
{
    Low,
    Medium,
    High,
}

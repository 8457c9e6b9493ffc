using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>
/// A picture with a blurred distance is drawn in two parts, <see cref="Sharp"/> and <see cref="Blurred"/>, and any other at once.
/// </summary>
enum Focus
{
    Everything,
    Sharp,
    Blurred,
}

static class FocusDistance
{
    public static bool Includes(this Focus focus, float distance, Camera camera) =>
        focus switch
        {
            Focus.Sharp => distance < camera.BlurBeyond,
            Focus.Blurred => distance >= camera.BlurBeyond,
            _ => true,
        };
}

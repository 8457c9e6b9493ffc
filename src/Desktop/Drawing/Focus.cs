using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The parts of a picture that are drawn one after the other if its distance is out of focus.</summary>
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

using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Everything that the painters need to know to draw a frame.</summary>
readonly ref struct Shot(
    View view,
    Camera camera,
    Ground? ground,
    ref readonly Lens lens,
    Shaders shaders,
    Quality quality,
    Presence presence
)
{
    public readonly ref readonly Lens Lens = ref lens;

    public View View { get; } = view;

    public Camera Camera { get; } = camera;

    /// <summary>The ground on the graphics card. It is the view's own, or for a moment the one before.</summary>
    public Ground? Ground { get; } = ground;

    public Shaders Shaders { get; } = shaders;

    public Quality Quality { get; } = quality;

    public Presence Presence { get; } = presence;
}

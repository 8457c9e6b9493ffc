using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>All that the painters need to know to draw a frame.</summary>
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

    /// <summary>The view's own, or that of one of its insets.</summary>
    public Camera Camera { get; } = camera;

    /// <summary>The ground that stands on the graphics card: the view's own, or its predecessor for a moment.</summary>
    public Ground? Ground { get; } = ground;

    public Shaders Shaders { get; } = shaders;

    public Quality Quality { get; } = quality;

    public Presence Presence { get; } = presence;
}

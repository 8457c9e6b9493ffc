using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Where the screens with the score stand. A head before their writing, or half of one, spoils a picture.</summary>
sealed class ScreensAround(Ground? ground)
{
    const int Corners = 4;

    /// <summary>One of them: its middle, and how far it reaches to its sides and up.</summary>
    public readonly record struct Screen(Vector3 Middle, Vector3 Half, float HalfHeight);

    public IReadOnlyList<Screen> All { get; } = [.. (ground?.Screens.Vertices ?? []).Chunk(Corners).Select(Of)];

    // From its lower left corner by way of the upper ones to the lower right one.
    static Screen Of(Vertex[] corners) =>
        new(
            (corners[0].Position + corners[2].Position) / 2,
            (corners[3].Position - corners[0].Position) / 2,
            (corners[1].Position.Y - corners[0].Position.Y) / 2
        );
}

using System.Numerics;

namespace Zorvanta.Platform.Interface;

/// <summary>Moves and fades whatever is shown until it is disposed of. Controls react where they will come to rest.</summary>
public readonly ref struct Shift
{
    readonly Ui ui;
    readonly Vector2 offsetBefore;
    readonly float opacityBefore;

    internal Shift(Ui ui, Vector2 offset, float opacity)
    {
        this.ui = ui;
        offsetBefore = ui.Offset;
        opacityBefore = ui.Opacity;
        ui.Offset += offset;
        ui.Opacity *= opacity;
    }

    public void Dispose()
    {
        ui.Offset = offsetBefore;
        ui.Opacity = opacityBefore;
    }
}

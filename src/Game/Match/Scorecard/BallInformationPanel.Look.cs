using Zorvanta.Game.Match.Hud;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Scorecard;

// The balls of the over as a row of discs, as a part of the score strip.
public sealed partial class BallInformationPanel
{
    internal void Show(Ui ui, float x, float y, float width, float height, float seen)
    {
        const float side = 34,
            widest = 58;
        ui.Show(new OverLook(), x, y, width, height, seen);
        float step = MathF.Min((width - 2 * side) / bowlingItems.Count, widest),
            size = step - 6;
        float left = x + (width - step * bowlingItems.Count) / 2 + 3;
        foreach (var ball in bowlingItems)
        {
            ui.Show(new BallLook(ball.GetText()), left, y + (height - size) / 2, size, size, seen);
            left += step;
        }
    }
}

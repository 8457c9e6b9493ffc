using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// A small picture that stays with the ball while the large one waits for it at the wicket. It closes when the throw comes in sight there.
/// </summary>
sealed class ThrowInset(View view)
{
    const float Width = 480;
    const float Height = 270;

    readonly Inset inset = new();
    bool isOnLeft;

    ReplayCamera Camera => field ??= new(inset.Camera);

    /// <summary>Takes over the ball from the large picture's camera, which is about to leave it.</summary>
    public void Begin(Camera wicket)
    {
        inset.Camera.Position = wicket.Position;
        inset.Camera.Rotation = wicket.Rotation;
        inset.Camera.Near = wicket.Near;
        inset.Visible = true;
        view.Insets.Add(inset);
    }

    /// <param name="wicket">The large picture's camera.</param>
    public void Follow(Vector3 ball, float seconds, Camera wicket)
    {
        if (!inset.Visible)
            return;
        Camera.FocusTarget(ball, seconds);
        const float aspect = Ui.Width / Ui.Height;
        isOnLeft = wicket.Project(Vector3.Zero, aspect).X > 0.5f; // the batsman comes from the other side
        if (wicket.Project(ball, aspect) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })
            End();
    }

    public void End()
    {
        inset.Visible = false;
        view.Insets.Remove(inset);
    }

    public void Show(Ui ui, Box room)
    {
        if (!inset.Visible)
            return;
        var box = (isOnLeft ? room.AtLeft(Width) : room.AtRight(Width)).AtTop(Height);
        ui.Place(inset, box);
        ui.Show(new InsetFrame(), box);
    }
}

/*
 * Shows the bowler in an inset over the main view while Enable has switched it on and time isn't
 * held. OnLateStep decides the visibility and aims the camera, and OnShow relies on that decision
 * when it places the picture and its frame.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>A small picture of the bowler as the batsman sees him, from his run-up to the release.</summary>
sealed class BowlerFocusCam : Component
{
    const float Width = 320;
    const float Height = 300;

    readonly Inset inset = new() { Camera = { Position = new(9, 13, -12) } };
    Actor target = null!;
    bool isEnabled;

    public void Enable(bool enable) => isEnabled = enable;

    protected override void OnCreate() => target = Require<Bowler>().Object.Require<Actor>();

    protected override void OnSwitchedOn() => Host.View.Insets.Add(inset);

    protected override void OnSwitchedOff() => Host.View.Insets.Remove(inset);

    protected override void OnLateStep()
    {
        inset.Visible = isEnabled && !Time.IsHeld;
        if (!inset.Visible)
            return;
        var cam = inset.Camera;
        // The fixed height keeps the picture from bobbing with the pelvis as he runs.
        var bowler = target.Joint(Bone.Pelvis) with { Y = Skeleton.Metre };
        cam.LookAt(bowler);
        // The camera stands at Z -12, so a bowler at Z 188 gives 17 + 200 / 20 = 27, and the angle
        // narrows as he comes closer.
        cam.FieldOfView = 17 + (bowler.Z - cam.Position.Z) / 20;
    }

    protected override void OnShow(Ui ui)
    {
        if (!inset.Visible)
            return;
        var box = Layout.Hud(ui).AtRight(Width).AtTop(Height);
        ui.Place(inset, box);
        ui.Show(new InsetFrame(), box);
    }
}

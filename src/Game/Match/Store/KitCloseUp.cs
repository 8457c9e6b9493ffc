/*
 * Shows the striker in a small inset with its own camera and a caption. Show picks his actor and
 * opens the screen; opening and closing add the inset to the view and take it out again. While it
 * is open OnLateStep aims the camera at him, and Draw places picture, frame and caption and closes
 * the screen after four seconds.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Store;

/// <summary>A small picture of the striker, for a moment after he has got something: from behind the bowler nobody would see it.</summary>
sealed class KitCloseUp() : Screen(ScreenLayer.Overlay)
{
    const float Seconds = 4;
    const float Width = 300;
    const float Height = 400;
    const float CaptionHeight = 52;

    // In front of him on the side that he faces, a little below his eyes.
    static readonly Vector3 away = new(-17, 13, -30);

    readonly Inset inset = new() { Camera = { FieldOfView = 29 } };
    Actor? striker;
    string caption = "";

    public void Show(IBatsman batsman, string what)
    {
        striker = (batsman as Batsman)?.Object.Require<Actor>();
        caption = what;
        // Closing first ends a picture that is still up. If the batsman is no Batsman, there is no
        // actor and the screen stays closed.
        Close();
        if (striker != null)
            Open();
    }

    protected override void OnCreate() => Close();

    protected override void OnOpened() => Host.View.Insets.Add(inset);

    protected override void OnClosed() => Host.View.Insets.Remove(inset);

    protected override void OnSwitchedOff() => Close();

    protected override void OnLateStep()
    {
        if (!IsOpen || striker == null)
            return;
        var middle = striker.Joint(Bone.Pelvis) with { Y = Skeleton.Metre };
        // For a left-hander the camera goes to the other side of him, x 17 instead of -17.
        var side = striker.IsLeftHanded ? new Vector3(-1, 1, 1) : Vector3.One;
        inset.Camera.Position = middle with { Y = 0 } + away * side;
        inset.Camera.LookAt(middle);
    }

    protected override void Draw(Ui ui)
    {
        inset.Visible = Require<MatchManager>().IsGameUIShown && !Time.IsHeld;
        // Comes before the return below, so a hidden picture is closed too once its time is up.
        if (Age > Seconds)
            Close();
        if (!inset.Visible || !IsOpen)
            return;
        var box = Layout.Hud(ui).AtLeft(Width).AtTop(Height).Moved(0, Space.Control + Space.Gap);
        ui.Place(inset, box);
        ui.Show(new InsetFrame(), box);
        ui.Show(new CaptionLook(caption), box.AtBottom(CaptionHeight).Moved(0, CaptionHeight / 2).Inset(Space.Near, 0));
    }

    readonly record struct CaptionLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Write(Text, width / 2, height / 2, Face.Action, Tone.Night, Align.Center, width - 2 * Space.Wide);
        }
    }
}

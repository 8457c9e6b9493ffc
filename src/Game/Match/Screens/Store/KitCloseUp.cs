using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Store;

/// <summary>
/// Shows the striker from near for a moment when he has got something, because the view from behind the bowler is too far away.
/// </summary>
sealed class KitCloseUp() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float SecondsInNewClothes = 2;
    const float MostSeconds = 3;
    const float Width = 560;
    const float Height = 720;
    const float CaptionHeight = 88;

    // The camera stands in front of him on the side that he faces, a little below his eyes.
    static readonly Vector3 away = new(-17, 13, -30);

    readonly Inset inset = new() { Camera = { FieldOfView = 30 }, Visible = true };
    Actor? striker;
    string caption = "";
    float secondsSeen;

    public bool IsExpected { get; private set; }

    /// <summary>Shows him as soon as nothing else holds the match, such as the advert that he got it for.</summary>
    public void Expect(IBatsman batsman, string what)
    {
        striker = (batsman as Batsman)?.Object.Require<Actor>();
        caption = what;
        IsExpected = Host.HasWindow && striker != null;
        if (!IsExpected)
            Require<ReadyPrompt>().Ask();
    }

    protected override void OnFrame()
    {
        if (!IsExpected || Time.IsHeld)
            return;
        IsExpected = false;
        Open();
    }

    protected override void OnOpened()
    {
        secondsSeen = 0;
        var middle = striker!.Joint(Bone.Pelvis) with { Y = Skeleton.Metre };
        var side = striker.IsLeftHanded ? new Vector3(-1, 1, 1) : Vector3.One;
        inset.Camera.Position = middle with { Y = 0 } + away * side;
        inset.Camera.LookAt(middle);
        Host.View.Insets.Add(inset);
    }

    protected override void OnClosed() => Host.View.Insets.Remove(inset);

    protected override void OnSwitchedOff() => Close();

    protected override void Draw(Ui ui)
    {
        // The time counts once his new clothes are made. Until then he is shown in the old ones.
        if (!BodyLoader.Of(Host).IsBusy)
            secondsSeen += ui.Seconds;
        ui.Control("go on", ui.Window, out bool goesOn, first: true);
        if (goesOn || secondsSeen > SecondsInNewClothes || Age > MostSeconds)
        {
            Close();
            Require<ReadyPrompt>().Ask();
        }

        var box = Layout.Canvas.Centered(Width, Height).Moved(0, -Space.Margin);
        ui.Place(inset, box);
        ui.Show(new InsetFrame(), box);
        ui.Show(new CaptionLook(caption), box.AtBottom(CaptionHeight).Moved(0, CaptionHeight / 2).Inset(-Space.Near, 0));
    }

    readonly record struct CaptionLook(string Text) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Write(Text, width / 2, height / 2, Face.Head, Tone.Night, Align.Center, width - 2 * Space.Wide);
        }
    }
}

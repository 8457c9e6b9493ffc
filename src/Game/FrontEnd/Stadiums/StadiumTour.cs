using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Stadiums;

/// <summary>A slow flight round the chosen ground. While it is being made, a picture takes its place.</summary>
sealed class StadiumTour : Component
{
    static readonly Vector3 eye = new(-110, 62, -430);
    static readonly Vector3 gaze = new(0, 22, 0);

    Task making = Task.CompletedTask;
    GroundAndSky ordered;
    GroundAndSky made;

    public static StadiumTour AddTo(SceneDirector scene)
    {
        var tour = scene.Add("tour");
        tour.Add<LivingBackground>();
        tour.Add<AutoRotate>();
        return tour.Add<StadiumTour>();
    }

    /// <summary>Call in every frame, as the ground of a page.</summary>
    public void Show(Ui ui, GroundAndSky wanted, Postcard standIn)
    {
        // One ground is made at a time, even if the player turns the cards quickly.
        if (making.IsCompleted)
        {
            made = ordered;
            if (wanted != ordered)
                Order(wanted);
        }
        bool isMade = (made.Model, made.Grass) == (wanted.Model, wanted.Grass);
        ui.Fill(standIn, ui.Glide("stand-in", isMade ? 0 : 1, TransitionTimes.Count));
    }

    protected override void OnLateStep()
    {
        var camera = Host.View.Camera;
        camera.Position = Vector3.Transform(eye, Object.Rotation);
        camera.LookAt(gaze);
        camera.FieldOfView = 52;
        camera.Near = 10;
        Host.View.Time += Time.WallDelta;
    }

    void Order(GroundAndSky setting)
    {
        ordered = setting;
        making = GroundLoader.Of(Host).Prepare(setting);
        GroundLoader.Of(Host).Show(setting);
    }
}

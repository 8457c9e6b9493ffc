/*
 * Puts a cup on a ground and films it. PutUp asks for the ground and the model, and the model's
 * callback sets the cup; until then OnLateStep leaves the camera alone. From then on each step
 * turns the cup and sets the whole camera again. IsReady tells the winner's panel when both ground
 * and cup are there.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tournaments.Fixtures;

/// <summary>The trophy, which turns slowly on the ground in the left half of the picture.</summary>
sealed class TrophyStage : Component
{
    const float TurnsPerSecond = 0.05f;

    // Every cup is shown this tall.
    const float Height = 6;

    static readonly Vector3 spot = new(-60, 0, 160);
    static readonly Vector3 eye = spot + new Vector3(-5, 2.6f, -13.5f);

    Prop? cup;
    float scale;
    float angle;

    public bool IsReady => cup != null && Host.View.Ground != null;

    public static void AddTo(SceneDirector scene)
    {
        var trophy = scene.Add("trophy");
        trophy.Add<LivingBackground>();
        trophy.Add<TrophyStage>();
    }

    public void PutUp(string trophy, GroundAndSky ground)
    {
        // Once the cup stands, opening the panel again adds no second one.
        if (cup != null)
            return;
        GroundLoader.Of(Host).Show(ground);
        BodyLoader
            .Of(Host)
            .Make(
                this,
                studio => studio.Things.Trophy(trophy),
                model =>
                {
                    // A model 3 high gets scale 2, one 12 high gets 0.5.
                    scale = Height / model.Height;
                    Host.View.Props.Add(cup = new(model));
                }
            );
    }

    protected override void OnLateStep()
    {
        if (cup == null)
            return;
        // At 0.05 turns a second, a full turn takes 20 seconds.
        angle += Time.WallDelta * TurnsPerSecond * MathF.Tau;
        // Scale and turn come before the move; turning after it would swing the cup around the
        // world's origin.
        cup.Place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(angle) * Matrix4x4.CreateTranslation(spot);

        var camera = Host.View.Camera;
        camera.Position = eye;
        camera.LookAt(spot + Vector3.UnitY * (Height * 0.48f));
        camera.Shift = new(-0.46f, 0);
        camera.FieldOfView = 30;
        camera.Near = 1;
        // The cup is about 14 from the eye, well within this distance.
        camera.BlurBeyond = 30;
        camera.Blur = 0.012f;
        Host.View.Time += Time.WallDelta;
    }
}

/*
 * Builds and starts the practice scene of the batsman trainer. The recipe prepares the home
 * ground, and Build puts both sides of play and the trainer's own object together. OnCreate then
 * shows the ground and sets the camera, and OnStart readies two fixed batsmen and hands the
 * striker to the trainer with the chosen action.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>
/// The scene of the <see cref="BatsmanTrainer"/>. Preferences choose its action and the camera: trainer_action (Predict, AutoTrial,
/// ManualTrial) and trainer_view (bowler, side, front).
/// </summary>
sealed class TrainerScene : Component
{
    /// <summary>
    /// Eye and target are points in the scene, and Field is the camera's field of view. The keys
    /// are the values that trainer_view accepts.
    /// </summary>
    static readonly Dictionary<string, (Vector3 Eye, Vector3 Target, float Field)> views = new()
    {
        ["bowler"] = (new(0, 42, -190), new(0, 8, 60), 24),
        ["side"] = (new(-70, 14, 82), new(0, 9, 82), 26),
        ["front"] = (new(-12, 12, 20), new(0, 9, 88), 26),
    };

    static readonly XMLGamePlayers.Player striker = new()
    {
        id = 1,
        faceId = "IND_4_1",
        jerseyName = "KARNOR",
        jerseyNum = 7,
    };
    static readonly XMLGamePlayers.Player partner = new()
    {
        id = 2,
        faceId = "IND_3_2",
        jerseyName = "LINDOW",
        jerseyNum = 18,
    };

    public static SceneRecipe Recipe { get; } =
        new(SceneNames.BatsmanTrainer, Build, static (host, _) => GroundLoader.Of(host).Prepare(GroundAndSky.Home));

    protected override void OnCreate()
    {
        GroundLoader.Of(Host).Show(GroundAndSky.Home);
        // An unset or unknown view falls back to "side", so that key must stay in the table.
        var (eye, target, field) = views.GetValueOrDefault(Host.Preferences.Get("trainer_view", ""), views["side"]);
        Host.View.Camera.Position = eye;
        Host.View.Camera.FieldOfView = field;
        Host.View.Camera.LookAt(target);
    }

    protected override void OnStart()
    {
        // The faces are assigned before Ready, and the striker is fetched only after it, for his
        // hit detectors and for the trainer.
        var batting = Require<BattingController>();
        batting.AssignFaceToOpeningBatsmen(striker, partner);
        batting.Ready();
        batting.GetStriker().Body.EnableHitDetectors(false);
        // The name must match in case: "Predict" is taken, while "predict" or an empty preference
        // gives AutoTrial.
        if (!Enum.TryParse(Host.Preferences.Get("trainer_action", ""), out BatsmanTrainer.Action action))
            action = BatsmanTrainer.Action.AutoTrial;
        Object.Require<BatsmanTrainer>().Begin(action, batting.GetStriker());
    }

    static void Build(SceneDirector scene)
    {
        BattingSide.AddTo(scene);
        BowlingScene.AddTo(scene);
        var trainer = scene.Add("trainer");
        trainer.Add<BatsmanTrainer>();
        trainer.Add<TrainerScene>();
        trainer.Add<Coach>();
        trainer.Add<EmptyGround>();
    }
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>
/// A net for whoever makes strokes: a machine bowls, and the player bats or every shot is played in turn. Preferences choose what is seen:
/// trainer_bowling and trainer_length (numbers), trainer_angle (degrees; below 0 all shots in turn, left out the player bats),
/// trainer_loft, trainer_runs, trainer_left_hand, trainer_view (bowler, side, front, off, pitch) and trainer_speed.
/// </summary>
public sealed class BatsmanTrainer : Component
{
    public const string Scene = "SceneBatsmanTrainer";

    // Seconds of game time between two balls, for each run that is taken, and until the machine bowls.
    const float Round = 4,
        OneRun = 4,
        Wait = 1;

    static readonly Dictionary<string, (Vector3 Eye, Vector3 Target, float Field)> views = new()
    {
        ["bowler"] = (new(0, 42, -190), new(0, 8, 60), 24),
        ["side"] = (new(-70, 14, 82), new(0, 9, 82), 26),
        ["front"] = (new(-12, 12, 20), new(0, 9, 88), 26),
        ["off"] = (new(-44, 22, 50), new(0, 8, 84), 28),
        ["pitch"] = (new(-190, 60, 0), new(0, 0, 0), 58),
    };

    static readonly XMLGamePlayers.Player striker = new()
    {
        id = 1,
        battingStyle = "Right",
        faceId = "IND_4_1",
        jerseyName = "KARNOR",
        jerseyNum = 7,
    };
    static readonly XMLGamePlayers.Player partner = new()
    {
        id = 2,
        battingStyle = "Right",
        faceId = "IND_3_2",
        jerseyName = "LINDOW",
        jerseyNum = 18,
    };

    BattingController batting = null!;
    Ball ball = null!;
    BowlingMachine machine = null!;
    int shots;
    float? angle;
    bool isLoft;

    public static SceneRecipe Recipe { get; } =
        new(Scene, Build, static (host, _) =>
            Task.WhenAll(
                ArtRoom.Of(host).Prepare(Setting.Home),
                Dresser
                    .Of(host)
                    .Prepare(static studio =>
                        [
                            .. new[] { striker, partner }.Select(man =>
                                TeamWear.Dressed(studio, man, default, Outfit.Batsman, Headgear.Helmet)
                            ),
                        ]
                    )
            )
        );

    static void Build(SceneDirector scene)
    {
        BattingSide.AddTo(scene);
        BowlingScene.AddTo(scene);
        var trainer = scene.Add("trainer");
        trainer.Add<BatsmanTrainer>();
        trainer.Add<Coach>();
        trainer.Add<EmptyGround>();
    }

    protected override void OnCreate()
    {
        batting = Require<BattingController>();
        ball = Require<Ball>();
        machine = new BowlingMachine(Host);
        ArtRoom.Of(Host).Show(Setting.Home);
        Time.Scale = Host.Preferences.Get("trainer_speed", 1f);
    }

    protected override void OnStart()
    {
        string hand = Host.Preferences.Get("trainer_left_hand", 0) == 1 ? "Left" : "Right";
        batting.AssignFaceToOpeningBatsmen(striker with { battingStyle = hand }, partner);
        batting.SetControlType(ControlType.Manual);
        NextBall();
    }

    void NextBall()
    {
        ball.Stop();
        ball.SetPosition(new(-6, 20, -84));
        batting.Ready();
        batting.StartBatting();
        ChooseShot();
        After(Wait, () =>
            machine.Bowl(
                ball,
                batting,
                (BowlingType)Host.Preferences.Get("trainer_bowling", 1),
                (BallLength)Host.Preferences.Get("trainer_length", 2)
            )
        );
        After(Round + OneRun * Host.Preferences.Get("trainer_runs", 0), NextBall);
    }

    void ChooseShot()
    {
        var preferences = Host.Preferences;
        if (!preferences.Has("trainer_angle"))
            return;
        angle = preferences.Get("trainer_angle", 0);
        isLoft = preferences.Get("trainer_loft", 0) == 1;
        if (angle >= 0)
            return;
        var bands = batting.Book.Shots;
        var band = bands[shots / 2 % bands.Count];
        (angle, isLoft) = ((band.fromAngle + band.toAngle) / 2, shots % 2 == 1);
        shots++;
    }

    protected override void OnFrame()
    {
        if (batting.BallStrikePoint != default && batting.GetStriker().Runner.RunCount < Host.Preferences.Get("trainer_runs", 0))
            batting.Running.Run();
        if (angle is not { } way || !batting.IsBallInTheAir)
            return;
        var striker = batting.GetStriker();
        if (striker.Strokes.GetPlayProperty(batting.GetPlayType(way, isLoft, striker.IsLeftHand)) is not { } shot)
            return;
        if (striker.Strokes.GetActionTime(shot.hitTrigger.GrabPoint) is not (ActionTime.Good or ActionTime.Perfect))
            return;
        Require<LoftToggle>().IsOn = isLoft;
        batting.PlayShot(way);
    }

    protected override void OnLateStep()
    {
        var (eye, target, field) = views.GetValueOrDefault(Host.Preferences.Get("trainer_view", "bowler"), views["bowler"]);
        (Host.View.Camera.Position, Host.View.Camera.FieldOfView) = (eye, field);
        Host.View.Camera.LookAt(target);
        Host.View.Time += Time.WallDelta;
    }
}

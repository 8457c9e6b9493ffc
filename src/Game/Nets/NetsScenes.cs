using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>The scene of the nets. Ball, bowler and batsman are those of a match, but a coach takes the referee's place.</summary>
static class NetsScenes
{
    public static void Register(SceneDirector scenes) => scenes.Register(new(SceneNames.Nets, Build, Prepare, "The nets are being put up"));

    static Task Prepare(Host host, IProgress<float> progress)
    {
        var joint = new JointProgress(progress, 2);
        return Task.WhenAll(
            joint.Begin(part => GroundLoader.Of(host).Prepare(GroundAndSky.Nets, part)),
            joint.Begin(part => NetPlayers.Prepare(host, part))
        );
    }

    static void Build(SceneDirector scene)
    {
        // First, so that the batting side finds these rules before the match's.
        scene.Add("shots").Add<NetPracticeStrikeController>();
        BattingSide.AddTo(scene, static batsman => batsman.Add<NetPracticeAIBatsman>());
        BowlingScene.AddTo(scene);
        SoundManager.AddTo(scene);
        var nets = scene.Add("nets");
        nets.Add<Netting>();
        nets.Add<NetCamera>();
        nets.Add<BowlerFocusCam>();
        nets.Add<NetDisplay>();
        nets.Add<NetPracticeShowResult>();
        nets.Add<NetPracticePlayerSelector>();
        nets.Add<NetPracticePauseMenu>();
        nets.Add<NetPracticeManager>();
        nets.Add<EmptyGround>();
    }
}

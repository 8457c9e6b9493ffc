/*
 * Runs the trainer scene from outside and checks what comes of it: one test compares the timing
 * table it writes with the shipped one, the other watches an automatic trial for the moments when
 * time slows down. Both start through Begin, which hands back a host whose scene has already
 * played a frame.
 */
using System.Numerics;
using System.Xml.Linq;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.BallPlay.Training;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class BatsmanTrainerTests
{
    [Fact]
    public void The_shipped_timing_table_is_what_the_trainer_measures()
    {
        var (host, trainer) = Begin(BatsmanTrainer.Action.Predict);
        // Gives the trainer up to 100 seconds, in steps of 0.1, and stops early once its action is
        // back to None.
        for (int i = 0; i < 1000 && trainer.Doing != BatsmanTrainer.Action.None; i++)
            host.Advance(0.1f);
        string measured = host.Data.PathOf(BatsmanShotAnimationsXML.XML_FILE);
        string shipped = host.Assets.Find(BatsmanShotAnimationsXML.XML_FILE)!;
        Assert.True(
            XNode.DeepEquals(XElement.Load(measured), XElement.Load(shipped)),
            "A shot has changed. Run --scene SceneBatsmanTrainer --set trainer_action=Predict, and copy the table from the data folder to the assets."
        );
        Assert.Contains("s_cover_drive_1", BatsmanShotAnimationsXML.LoadShotTimings(host).Keys);
    }

    [Fact]
    public void In_a_trial_the_ball_is_at_the_bat_when_the_picture_freezes()
    {
        var (host, _) = Begin(BatsmanTrainer.Action.AutoTrial);
        var (ball, striker) = (host.Scenes.Find<Ball>()!, host.Scenes.Find<BattingController>()!.GetStriker());
        int freezes = 0;
        for (int frame = 0; frame < 1200; frame++)
        {
            // The scale is read before and after the frame, so a freeze counts once, on the frame
            // where it falls from above 1, however long it lasts.
            bool wasRunning = host.Time.Scale > 1;
            host.Frame(0.01f);
            if (!wasRunning || host.Time.Scale > 1)
                continue;
            freezes++;
            Assert.InRange(Vector3.Distance(ball.Position, striker.Body.BatHitPoint), 0, 6);
        }
        Assert.InRange(freezes, 3, 6);
    }

    static (Host, BatsmanTrainer) Begin(BatsmanTrainer.Action action)
    {
        var host = new Host(new());
        // The action is stored before the game begins, so that the scene finds it there when it
        // loads.
        host.Preferences.Set("trainer_action", action.ToString());
        ZorvantaGame.Begin(host, SceneNames.BatsmanTrainer);
        host.AwaitScene(SceneNames.BatsmanTrainer);
        host.Frame(0);
        return (host, host.Scenes.Find<BatsmanTrainer>()!);
    }
}

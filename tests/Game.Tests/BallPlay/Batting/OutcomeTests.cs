/*
 * Writes a table of ball flights for a person to read; it asserts nothing. For three stretches it
 * strikes a ball with each result at two angles, follows it frame by frame, and notes its height,
 * landing and end. The folder of the output must exist already.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Physics;
using Result = Zorvanta.Game.BallPlay.StrikeController.Result;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

public class OutcomeTests
{
    [Fact]
    public void Flights()
    {
        var log = new List<string>();
        foreach (float stretch in new[] { 1.05f, 1.5f, 2.1f })
        {
            var net = new Net(confidence: stretch);
            var strikes = net.Host.Scenes.Find<StrikeController>()!;
            foreach (var result in Enum.GetValues<Result>())
                foreach (float angle in new[] { 95f, 175f })
                {
                    net.Ready();
                    strikes.HandleBotStrike(net.Ball, new(-1.5f, 3, 83), angle, result, "s_ff_defence_1_v2");
                    // Results that leave no struck ball in motion have no flight to log.
                    if (net.Ball.Thrower != PlayerType.Batsman || net.Ball.IsStopped) continue;
                    var rope = new OutsideVolume(580, 648);
                    float passed = 0, high = 0; bool onFull = false; Vector3 landed = default; float landTime = 0;
                    // Cleared so that only bounces after the strike count.
                    net.Ball.GroundPitchCount = 0;
                    // Stops after 12 seconds, beyond the rope, or when the ball has slowed to a
                    // speed of 1 or less.
                    while (passed < 12 && !rope.Beyond(net.Ball.Position) && net.Ball.Velocity.Length() > 1)
                    {
                        net.Frame(); passed += 1 / 60f; high = MathF.Max(high, net.Ball.Position.Y);
                        // Keeps the first landing only, as it stands at the end of that frame.
                        if (landed == default && net.Ball.GroundPitchCount > 0) (landed, landTime) = (net.Ball.Position, passed);
                    }
                    onFull = net.Ball.GroundPitchCount == 0;
                    log.Add($"{result,-18} x{stretch:0.00} {angle,4} {(rope.Beyond(net.Ball.Position) ? onFull ? "SIX " : "FOUR" : "    ")} after {passed:0.0}s high {high:0} lands {Vector3.Distance(landed, new(0, 0, 88)):0} at {landTime:0.0}s ends {Vector3.Distance(net.Ball.Position, new(0, 0, 88)):0}");
                }
        }
        // Sorted as text, which brings the lines of one result together.
        File.WriteAllLines("/tmp/batting/flights.txt", log.Order());
    }
}

/*
 * Hits balls straight from the bat of a FieldingGround and lets the fielders deal with them. Each
 * round waits for a ball, replaces its flight by an angle, a distance and a time, and polls until
 * it is held or another end is reached.
 */
using Zorvanta.Game.Match;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Fielding;

public class ChaseTests
{
    [Fact]
    public void Wherever_a_ball_goes_somebody_picks_it_up_or_it_crosses_the_rope()
    {
        using var ground = new FieldingGround();
        (float Away, float Seconds)[] shots = [(20, 0.3f), (60, 0.3f), (90, 0.3f), (120, 0.32f), (160, 0.34f), (430, 2), (545, 3.5f)];
        for (int i = 0; i < 42; i++)
        {
            var (away, seconds) = shots[i % shots.Length];
            // Steps of 103 degrees share no factor with 360, so the 42 balls take 42 different
            // directions, and each of the seven shots comes six times.
            float angle = i * 103 % 360;
            ground.AwaitBall();
            ground.Hit(angle, away, seconds);
            Assert.True(ground.PlayUntil(() => ground.Ball.IsHolded || ground.Match.States.Contains(MatchManager.State.Boundary)
                || ground.Match.States.Contains(MatchManager.State.Sixer) || ground.Match.States.Contains(MatchManager.State.StumpHit), 12),
                $"A ball hit to {angle} degrees, {away} units in {seconds} s, lies at {ground.Ball.Position}.");
        }
    }

    [Fact]
    public void A_high_ball_that_comes_down_near_a_man_is_caught()
    {
        using var ground = new FieldingGround();
        int caught = 0;
        for (int i = 0; i < 8; i++)
        {
            ground.AwaitBall();
            var man = ground.Fielders.GetAllFielders().First(static fielder => !fielder.IsInField).Position - FieldingGround.Bat;
            // Aims from 4 degrees to one side of him to 3 to the other, 60 units short.
            ground.Hit(Turn.YawOf(man) + i - 4, man.Length() - 60, seconds: 4);
            if (ground.PlayUntil(() => ground.Ball.IsHolded, 8) && ground.Ball.GroundPitchCount == 0) caught++;
        }
        Assert.InRange(caught, 7, 8);
    }
}

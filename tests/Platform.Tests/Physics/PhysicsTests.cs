/*
 * Flies a ball through a small physics world and checks what it touches, how it bounces and when
 * it rolls. The constructor puts the ball into the world, and Watch adds volumes that write their
 * names into the shared list when the ball enters them. Fly moves time on in fixed steps and looks
 * for touches after each one. xUnit builds a new instance for every test, so neither world nor
 * list carries over.
 */
using System.Numerics;
using Zorvanta.Platform.Physics;

namespace Zorvanta.Platform.Tests.Physics;

public class PhysicsTests
{
    const float Step = 0.01f;

    readonly PhysicsWorld world = new();
    readonly List<string> touched = [];

    public PhysicsTests() => world.Add(Ball);

    BallBody Ball { get; } = new() { IsFree = true };

    [Fact]
    public void A_fast_ball_touches_all_that_it_flies_through_in_the_order_of_its_way()
    {
        // The far stumps are added first, so the expected order can't come from the order of
        // adding. The ball passes the leg's axis at 0.5, inside its radius of 0.8, while the wide
        // stumps stand 5 to the side and must stay out of the list.
        Watch("far stumps", new BoxVolume(new(0, 3.5f, 103), new(2.3f, 7, 0.4f)));
        Watch("near stumps", new BoxVolume(new(0, 3.5f, 101), new(2.3f, 7, 0.4f)));
        Watch("wide stumps", new BoxVolume(new(5, 3.5f, 101), new(2.3f, 7, 0.4f)));
        Watch("leg", new CapsuleVolume(0.8f) { Start = new(0.5f, 0, 100), End = new(0.5f, 8, 100) });
        Ball.PutAt(new(0, 5, 98));
        Ball.MoveTo(new(0, 5, 106));
        world.Touch();
        Assert.Equal(["leg", "near stumps", "far stumps"], touched);

        world.Touch(); // it stands still now
        Assert.Equal(3, touched.Count);
    }

    [Fact]
    public void The_rope_notices_the_ball_once_where_it_crosses()
    {
        var place = Vector3.Zero;
        var rope = new OutsideVolume(580, 648);
        rope.Entered += point => place = point;
        Watch("rope", rope);
        Ball.PutAt(new(577, 1, 0));
        // At 400 a second a step of 0.01 covers about 4, so the first one goes from 577 to near
        // 581. The reported point must still round to 580, the crossing itself and not the end of
        // the step.
        Ball.Velocity = new(400, 0, 0);
        Fly(0.5f);
        Assert.Equal(["rope"], touched);
        Assert.Equal(580, place.X, 0);
    }

    [Fact]
    public void A_dropped_ball_bounces_lower_each_time_then_rolls_and_rests()
    {
        int landings = 0;
        float highest = 0;
        // A landing resets the height, so that the highest point is measured afresh for every
        // bounce.
        Ball.Landed += () => (landings, highest) = (landings + 1, 0);
        Ball.PutAt(new(0, 20, 0));
        Ball.Velocity = new(30, 0, 0);
        var peaks = new List<float>();
        for (int i = 0; i < 800; i++)
        {
            int before = landings;
            // Taken before the step, because a landing within it sets the height back to 0.
            float peak = highest;
            Fly(Step);
            // The first landing ends the drop from 20, which is no bounce, so peaks count from the
            // second landing on.
            if (landings > before && before > 0)
                peaks.Add(peak);
            highest = MathF.Max(highest, Ball.Position.Y);
        }
        Assert.True(peaks.Count >= 2 && peaks.SequenceEqual(peaks.OrderDescending()), string.Join(" ", peaks));
        Assert.Equal(Vector3.Zero, Ball.Velocity);
        Assert.Equal(Ball.Radius, Ball.Position.Y, 3);
    }

    [Fact]
    public void A_ball_that_has_rolled_falls_again_from_a_hand()
    {
        Ball.PutAt(new(0, 1, 0));
        Ball.Velocity = new(50, 0, 0);
        Fly(1);
        Assert.True(Ball.IsRolling);
        Ball.PutAt(new(0, 15, 0));
        Ball.Velocity = new(50, -1, 0);
        Fly(0.3f);
        // The starting velocity alone would lower the ball by 0.3 in this time. Losing more than 3
        // takes gravity, so PutAt must have ended the rolling.
        Assert.True(Ball.Position.Y < 12, $"{Ball.Position} floats");
    }

    void Watch(string name, Volume volume)
    {
        volume.Entered += _ => touched.Add(name);
        world.Add(volume);
    }

    void Fly(float seconds)
    {
        // Adding 0.01 again and again gathers rounding errors; stopping half a step early keeps
        // them from adding or losing a step. Fly(Step) thus makes exactly one.
        for (float passed = 0; passed < seconds - Step / 2; passed += Step)
        {
            world.Fly(Step);
            world.Touch();
        }
    }
}

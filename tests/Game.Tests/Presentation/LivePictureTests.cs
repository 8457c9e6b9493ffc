/*
 * Plays whole matches at sixty frames a second and follows the main camera while a bowled ball is
 * live. It counts in how many frames the ball can be seen, separately for batting, bowling and
 * watching, and compares the camera with the frame before to find cuts. A cut is allowed only
 * where the name of the view changes with it.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Headless.People;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Tests.Presentation;

/// <summary>Whole matches, as a player or a spectator sees them.</summary>
public class LivePictureTests
{
    const float Aspect = 16 / 9f;

    // The height of an ordinary screen, in pixels.
    const float PictureHeight = 1080;

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    public void The_ball_is_seen_from_the_hand_until_it_is_dead_and_only_a_stroke_a_long_throw_and_a_broken_wicket_cut(int seed, bool plays)
    {
        using var match = new PacedMatch
        {
            Seed = seed,
            IsBeach = false,
            IsWatched = true,
            Player = plays ? Skill.Middling : null,
        };
        match.Begin();
        var cameras = match.Host.Scenes.Require<CameraManager>();
        var (ball, eye) = (match.Host.Scenes.Require<Ball>(), match.Host.View.Camera);
        Dictionary<string, (int Seen, int All)> roles = [];
        var before = (eye.Position, eye.Forward, View: View());
        while (!match.Play(1 / 60f))
        {
            var now = (eye.Position, eye.Forward, View: View());
            if (match.Match.Engine.InPlay is { WasBowled: true, IsDead: false, IsBeingReturned: false, HasEnded: false })
            {
                string role = match.Match.IsPlayerTeamBatting() ? "bats" : "bowls";
                if (!plays)
                    role = "watches";
                var (seen, all) = roles.GetValueOrDefault(role);
                roles[role] = (seen + (IsSeen() ? 1 : 0), all + 1);
                // A cut is a move of more than 25 units or a turn of more than about 18 degrees,
                // whose cosine is 0.95, within one frame.
                bool hasCut = Vector3.Distance(now.Position, before.Position) > 25 || Vector3.Dot(now.Forward, before.Forward) < 0.95f;
                Assert.False(hasCut && now.View == before.View, $"{now.View} cuts after {string.Join(' ', match.Match.States)}.");
            }
            // Kept up to date between balls as well, so that a comparison spans one frame and no
            // more.
            before = now;
        }
        // A player must have both batted and bowled, or one of the two shares below would go
        // unchecked.
        Assert.Equal(plays ? 2 : 1, roles.Count);
        Assert.All(roles, static role => Assert.True(role.Value.Seen > 0.95f * role.Value.All, $"Who {role.Key} sees {role.Value}."));

        bool IsSeen()
        {
            var spot = eye.Project(ball.Position, Aspect);
            float height = ViewAngle.HeightAt(spot.Z, eye.FieldOfView);
            // The ball must be at least two pixels wide. Where the picture is 540 units high, a
            // radius of 0.5 gives 1 / 540 * 1080 = 2, which is just enough.
            return spot is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } && 2 * ball.Radius / height * PictureHeight >= 2;
        }

        string View()
        {
            // The first camera that is on gives the name, so a throw goes before a broken wicket,
            // and both go before the chase.
            if (cameras.BodyCamera.Object.IsOn)
                return "throw";
            if (cameras.StumpsHitCamera.Object.IsOn)
                return "wicket";
            // After a stroke, the view of the delivery stays for a moment.
            return cameras.FielderCamera is { Object.IsOn: true, HasTakenOver: true } ? "chase" : "delivery";
        }
    }
}

/*
 * Checks the picture of the run-up, the release and the stroke against the joints of the people in
 * it. The first test tries the types of bowling from both sides and gathers what Faults finds
 * until the ball is let go; the second turns IsWatched on and looks at the release, the flight and
 * the hit. Both rest on Spots, which projects the far end of each limb, with the head first. Sizes
 * and places are in fractions of the picture, with Y growing downwards.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class RunUpTests
{
    const float Aspect = 16f / 9;

    // Around the middle of a head, with a helmet on.
    const float HeadRadius = 1.3f;

    // Head, trunk and legs: an arm or a bat may cross somebody for a moment.
    static readonly (Bone From, Bone To, float Radius)[] limbs =
    [
        (Bone.Neck, Bone.Head, 1.3f),
        (Bone.Chest, Bone.Pelvis, 1.9f),
        (Bone.LeftThigh, Bone.LeftShin, 1),
        (Bone.LeftShin, Bone.LeftFoot, 0.7f),
        (Bone.RightThigh, Bone.RightShin, 1),
        (Bone.RightShin, Bone.RightFoot, 0.7f),
    ];

    // What lies over the picture: the pause button, and the map with the speed below it.
    static readonly (Vector2 From, Vector2 To)[] covers = [(new(0.03f, 0.03f), new(0.085f, 0.11f)), (new(0.87f, 0.02f), new(0.97f, 0.28f))];

    [Fact]
    public void The_striker_is_large_from_the_guard_to_the_ball_and_bowler_and_keeper_are_whole_whoever_bowls_to_whom()
    {
        using var ground = new FieldingGround(seed: 5);
        var scenes = ground.Host.Scenes;
        var (bowling, bowler, eye) = (scenes.Require<BowlingController>(), scenes.Require<Bowler>(), ground.Host.View.Camera);
        var types = Enum.GetValues<BowlingType>();
        HashSet<(BowlingSide, bool)> seen = [];
        // A fault that shows in many frames is listed once.
        SortedSet<string> faults = [];
        for (int ball = 0; ball < 3 * types.Length; ball++)
        {
            Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready && bowler.SecondsToRelease > 0, 120));
            // Two balls in a row have the same type, one from either side: balls 0 and 1 have the
            // first type, 2 and 3 the second. With n types, 2n balls try them all from both sides,
            // and the rest begin again.
            var (type, side) = (types[ball / 2 % types.Length], (BowlingSide)(ball % 2));
            bowler.SetBowling(bowling.GetBowling(type));
            bowling.BowlingSideChanged(side);
            var striker = ground.Batting.GetStriker();
            seen.Add((side, striker.IsLeftHand));
            // Made anew for each ball, because another striker or bowler may have come in.
            var men = new Men(
                striker.Object.Require<Actor>(),
                bowler.Object.Require<Actor>(),
                ground.Fielders.Field.GetKeeper()!.Object.Require<Actor>(),
                [scenes.Require<Umpire>().Object.Require<Actor>(), ground.Batting.GetNonStriker().Object.Require<Actor>()]
            );
            ground.PlayUntil(static () => false, 1); // the camera has followed him to the other side
            var before = eye.Project(men.Striker.Joint(Bone.Chest), Aspect);
            ground.PlayUntil(
                () =>
                {
                    bool isFlying = ground.Match.CurrentState == MatchManager.State.BallDelivered;
                    // Before the release this stops when the state leaves Ready for anything but a
                    // delivery, afterwards when the ball first touches the ground.
                    if (isFlying ? ground.Ball.GroundPitchCount > 0 : ground.Match.CurrentState != MatchManager.State.Ready)
                        return true;
                    string when = $"{type} from the {side}, {(striker.IsLeftHand ? "left" : "right")}-hander";
                    var now = eye.Project(men.Striker.Joint(Bone.Chest), Aspect);
                    // Measured from the frame before, so a steady drift is allowed but a leap of
                    // more than a fiftieth of the picture isn't.
                    if (Vector2.Distance(now.AsVector2(), before.AsVector2()) > 0.02f)
                        faults.Add($"{when}: the picture jumps");
                    before = now;
                    // People are judged only before the release, the jump of the picture until the
                    // bounce. UnionWith takes the faults at once, while the joints are still those
                    // of this frame.
                    if (!isFlying)
                        faults.UnionWith(Faults(eye, men, bowler.SecondsToRelease).Select(fault => $"{when}: {fault}"));
                    return false;
                },
                10
            );
        }
        // Both sides have been bowled from to left-handers and to right-handers.
        Assert.Equal(4, seen.Count);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    // Drives and pulls, balls at his head, and such as go past a bat that can't reach them, on to his pad or his wicket.
    [Theory]
    [InlineData(2)]
    [InlineData(7)]
    [InlineData(13)]
    [InlineData(18)]
    [InlineData(23)]
    [InlineData(26)]
    [InlineData(84)]
    [InlineData(85)]
    public void Who_only_watches_sees_the_ball_leave_the_bowlers_hand_and_then_a_large_striker(int seed)
    {
        using var ground = new FieldingGround(seed);
        var scenes = ground.Host.Scenes;
        var (bowler, cameras) = (scenes.Require<Bowler>(), scenes.Require<CameraManager>());
        scenes.Require<CutSceneRunner>().IsWatched = true;
        ground.AwaitBall();
        int hits = 0;
        for (int ball = 0; ball < 4; ball++)
        {
            // The last fiftieth of a second before the release, when the ball is still with the
            // bowler.
            Assert.True(ground.PlayUntil(() => bowler.SecondsToRelease is > 0 and < 0.02f, 120));
            Assert.True(cameras.BowlerCamera.Object.IsOn && !cameras.CutSceneCamera.Object.IsOn);
            Assert.True(
                IsInPicture(ground.Host.View.Camera.Project(ground.Ball.Position, Aspect)),
                "the ball leaves his hand outside the picture"
            );
            var batting = ground.Batting;
            // The seconds go below zero after the release, so this is a tenth of a second into the
            // flight.
            Assert.True(ground.PlayUntil(() => batting.IsBallInTheAir && bowler.SecondsToRelease < -0.1f, 1));
            Assert.True(IsInPicture(Striker()[0]), "one doesn't see to whom the ball flies");
            float? width = null;
            int comes = 0;
            Assert.True(
                ground.PlayUntil(
                    () =>
                    {
                        // What is passed over isn't shown and so isn't judged, but the wait must
                        // still end with the flight.
                        if (ground.Host.View.IsPassedOver)
                            return !batting.IsBallInTheAir;
                        var eye = ground.Host.View.Camera;
                        // Keeps the field of view of the first frame that is shown, to compare it
                        // with that at the hit.
                        width ??= eye.FieldOfView;
                        comes += IsInPicture(eye.Project(BallSeen(), Aspect)) ? 1 : 0;
                        return !batting.IsBallInTheAir;
                    },
                    5
                )
            );
            if (!batting.GetStriker().Strokes.IsHit)
                continue; // of a ball that he misses, blocks or leaves alone there is nothing to see
            Assert.True(comes > 0, "one doesn't see the ball come to his bat");
            // Only a ball that was last sent on its way by the batsman is judged as a hit.
            if (ground.Ball.Thrower != PlayerType.Batsman)
                continue;
            // The view may not zoom between the first shown frame and the hit: a field of 40
            // degrees must stay between 38.8 and 41.2.
            Assert.InRange(ground.Host.View.Camera.FieldOfView / (width ?? 0), 0.97f, 1.03f);
            hits++;
            Assert.True(IsSeen(), $"one doesn't see the striker with the ball when he hits it at {ground.Ball.Position}");
            // From his head to his lowest joint he must fill more than 0.4 of the height.
            Assert.True(Striker().Max(static spot => spot.Y) - Striker()[0].Y > 0.4f, "the striker is small when he hits it");
            var man = batting.GetStriker().Object.Require<Actor>();
            var toEye = Vector3.Normalize(ground.Host.View.Camera.Position - man.Joint(Bone.Head));
            // The angle between his look and the way to the camera must be less than about 84
            // degrees, whose cosine is 0.1.
            Assert.True(Vector3.Dot(man.Facing(Bone.Head), toEye) > 0.1f, "the striker turns his face away when he hits it");
        }
        // The balls that were skipped above prove nothing about a hit, so at least one must have
        // come this far.
        Assert.True(hits > 0);

        Vector3[] Striker() => Spots(ground.Host.View.Camera, ground.Batting.GetStriker().Object.Require<Actor>());

        // Before who only watches it isn't drawn where play has it.
        Vector3 BallSeen() => new StrokeLight().PlaceOf(ground.Ball, 0, ground.Batting.GetStriker(), ground.Host.View.Camera);

        // From near without his legs, when he meets a ball above his knees.
        bool IsSeen() =>
            Striker()
                .Take(ground.Ball.Height > 4 ? 2 : limbs.Length)
                .Append(ground.Host.View.Camera.Project(BallSeen(), Aspect))
                .All(IsInPicture);
    }

    /// <summary>
    /// The others are looked at only as people who may stand in the way, not for being whole.
    /// </summary>
    sealed record Men(Actor Striker, Actor Bowler, Actor Keeper, Actor[] Others);

    /// <param name="left">Seconds until the bowler lets the ball go.</param>
    static IEnumerable<string> Faults(Camera eye, Men men, float left)
    {
        var (striker, bowler) = (Spots(eye, men.Striker), Spots(eye, men.Bowler));
        if (!striker.All(IsInPicture))
            yield return "the striker is cut off";
        // Less is asked while the release has a finite time. A head at 0.4 and a foot at 0.7 give
        // 0.3, which is enough then but too small otherwise.
        if (striker.Max(static spot => spot.Y) - striker[0].Y < (float.IsFinite(left) ? 0.26f : 0.5f))
            yield return "the striker is small";
        if (limbs.Any(limb => Covers(eye, men.Bowler, men.Striker.Joint(limb.To))))
            yield return "the bowler hides the striker";
        // His right hand is added to the joints, because none of the limbs ends in a hand.
        if (float.IsFinite(left) && !bowler.Append(eye.Project(men.Bowler.Joint(Bone.RightHand), Aspect)).All(IsInPicture))
            yield return "the bowler is cut off";
        if (!Spots(eye, men.Keeper).All(IsInPicture))
            yield return "the keeper is cut off";
        // Whoever gives way is left out, so only the others can hide somebody.
        foreach (var (name, man) in new[] { ("striker", men.Striker), ("bowler", men.Bowler), ("keeper", men.Keeper) })
            if (men.Others.Any(other => !other.GivesWay && limbs.Any(limb => Covers(eye, other, man.Joint(limb.To)))))
                yield return $"umpire or non-striker hide the {name}";
        foreach (var (name, man) in new[] { ("striker", men.Striker), ("bowler", men.Bowler), ("keeper", men.Keeper) })
        {
            var head = eye.Project(man.Joint(Bone.Head), Aspect);
            float radius = HeadRadius * Scale(eye, head.Z);
            // The radius is a fraction of the height. Across, it has to be divided by the aspect:
            // 0.09 of the height is about 0.05 of the width.
            var reach = new Vector2(radius / Aspect, radius);
            // An edge runs through a head whose middle is nearer to it than the radius: with a
            // reach of 0.04, one at 0.03 is cut by the left edge.
            if (MathF.Abs(head.X) < reach.X || MathF.Abs(head.X - 1) < reach.X || MathF.Abs(head.Y) < reach.Y)
                yield return $"half the {name}'s head is seen";
            if (
                Array.Exists(covers, cover =>
                    head.X + reach.X > cover.From.X
                    && head.X - reach.X < cover.To.X
                    && head.Y + reach.Y > cover.From.Y
                    && head.Y - reach.Y < cover.To.Y
                )
            )
                yield return $"a button or the map lies on the {name}'s head";
        }
    }

    /// <summary>
    /// The margin is wider at the bottom than at the other edges. A spot behind the camera is out,
    /// whatever its X and Y.
    /// </summary>
    static bool IsInPicture(Vector3 spot) => spot is { X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.95f, Z: > 0 };

    static Vector3[] Spots(Camera eye, Actor man) => [.. limbs.Select(limb => eye.Project(man.Joint(limb.To), Aspect))];

    /// <summary>
    /// The part of the picture's height that one unit fills at this distance. Dividing by 360
    /// halves the angle and turns degrees into radians: with a field of 90 degrees and a distance
    /// of 10 it is 1 / (2 * 10 * 1) = 0.05, so a head of radius 1.3 has 0.065.
    /// </summary>
    static float Scale(Camera eye, float away) => 1 / (2 * away * MathF.Tan(eye.FieldOfView * MathF.PI / 360));

    /// <summary>
    /// Tells whether a place lies on one of his limbs in the flat picture. A limb is a line between
    /// two joints, as thick as its radius appears at the distance of its To end.
    /// </summary>
    static bool Covers(Camera eye, Actor man, Vector3 place)
    {
        var spot = InPicture(place);
        return Array.Exists(limbs, limb =>
        {
            var (from, to) = (InPicture(man.Joint(limb.From)), InPicture(man.Joint(limb.To)));
            var way = to - from;
            // How far along the limb its nearest point lies, from 0 to 1. For a limb from (0, 0)
            // to (0, 0.2) and a spot at (0.1, 0.05) it is 0.01 / 0.04 = 0.25. The tiny lower bound
            // avoids a division by zero when both joints fall on one point.
            float part = Math.Clamp(Vector2.Dot(spot - from, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1);
            return Vector2.Distance(spot, from + way * part) < limb.Radius * Scale(eye, eye.Project(man.Joint(limb.To), Aspect).Z);
        });
        // Stretches X by the aspect, so that both axes are measured in picture heights and a
        // distance means the same in any direction, as the radius from Scale needs.
        Vector2 InPicture(Vector3 point) => eye.Project(point, Aspect).AsVector2() * new Vector2(Aspect, 1);
    }
}

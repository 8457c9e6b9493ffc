using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class RunUpTests
{
    const float Aspect = 16f / 9;
    const float Stumps = 100.75f;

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

    [Fact]
    public void From_the_mark_to_the_crease_everybody_is_seen_whole_whoever_bowls_to_whom()
    {
        using var ground = new FieldingGround(seed: 5);
        var scenes = ground.Host.Scenes;
        var (bowling, bowler, eye) = (scenes.Require<BowlingController>(), scenes.Require<Bowler>(), ground.Host.View.Camera);
        var types = Enum.GetValues<BowlingType>();
        HashSet<(BowlingSide, bool)> seen = [];
        SortedSet<string> faults = [];
        for (int ball = 0; ball < 3 * types.Length; ball++)
        {
            Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready && bowler.SecondsToRelease > 0, 120));
            var (type, side) = (types[ball / 2 % types.Length], (BowlingSide)(ball % 2));
            bowler.SetBowling(bowling.GetBowling(type));
            bowling.BowlingSideChanged(side);
            var striker = ground.Batting.GetStriker();
            seen.Add((side, striker.IsLeftHand));
            (string Name, Actor Actor)[] men =
            [
                ("bowler", bowler.Object.Require<Actor>()),
                ("umpire", scenes.Require<Umpire>().Object.Require<Actor>()),
                ("non-striker", ground.Batting.GetNonStriker().Object.Require<Actor>()),
                ("striker", striker.Object.Require<Actor>()),
            ];
            ground.PlayUntil(static () => false, 0.7f); // the camera has followed him to the other side
            ground.PlayUntil(
                () =>
                {
                    if (ground.Match.CurrentState != MatchManager.State.Ready)
                        return true;
                    string when = $"{type} from the {side}, {(striker.IsLeftHand ? "left" : "right")}-hander";
                    faults.UnionWith(Faults(eye, men).Select(fault => $"{when}: {fault}"));
                    return false;
                },
                10
            );
        }
        Assert.Equal(4, seen.Count);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static IEnumerable<string> Faults(Camera eye, (string Name, Actor Actor)[] men)
    {
        foreach (var (name, man) in men)
        {
            Vector3[] points = [.. limbs.Select(limb => eye.Project(man.Joint(limb.To), Aspect))];
            if (points.Any(static point => point is not { X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.95f, Z: > 0 }))
                yield return $"the {name} is cut off";
            if (name == "striker" && points.Max(static point => point.Y) - points[0].Y < 0.15f)
                yield return "the striker is small";
            foreach (var (other, behind) in men)
                if (
                    points[0].Z < eye.Project(behind.Joint(Bone.Head), Aspect).Z
                    && limbs.Any(limb => Covers(eye, man, behind.Joint(limb.To)))
                )
                    yield return $"the {name} hides the {other}";
            if (
                points[0].Z < eye.Project(new(0, 0, -Stumps), Aspect).Z
                && (Covers(eye, man, new(0, 7, -Stumps)) || Covers(eye, man, new(0, 1, -Stumps)))
            )
                yield return $"the {name} hides the stumps";
        }
    }

    static bool Covers(Camera eye, Actor man, Vector3 place)
    {
        var spot = InPicture(place);
        return Array.Exists(limbs, limb =>
        {
            var (from, to) = (InPicture(man.Joint(limb.From)), InPicture(man.Joint(limb.To)));
            var way = to - from;
            float part = Math.Clamp(Vector2.Dot(spot - from, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1);
            float scale = 1 / (2 * eye.Project(man.Joint(limb.To), Aspect).Z * MathF.Tan(eye.FieldOfView * MathF.PI / 360));
            return Vector2.Distance(spot, from + way * part) < limb.Radius * scale;
        });
        Vector2 InPicture(Vector3 point) => eye.Project(point, Aspect).AsVector2() * new Vector2(Aspect, 1);
    }
}

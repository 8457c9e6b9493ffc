/*
 * Checks what the cameras show of a match: whether the ball, the batsmen and the fielders are in
 * the picture, large enough and turned towards the viewer. Many tests let a match run on a
 * FieldingGround, where the condition given to PlayUntil doubles as the check of each frame;
 * several of them count good frames against all frames, so a few poor ones are allowed. Others use
 * Play, which offers just a ball and the cameras in a chosen style, and move the ball themselves.
 * Places are judged as projected on a 16:9 picture, where X and Y run from 0 to 1, Y grows
 * downwards and Z is the depth.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Presentation;

public class CameraTests
{
    /// <summary>
    /// Each host gets a new folder, so the style written to its settings is seen by no other test.
    /// In the $$ string just the doubled braces are filled in, and the single ones stay as JSON.
    /// The settings must be on disk before the host is made from that folder, and one frame without
    /// length is run before the host is handed out.
    /// </summary>
    static Host Play(string style)
    {
        var folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        File.WriteAllText(Path.Combine(folder, "settings.json"), $$"""{ "afterShotCamera": "{{style}}" }""");
        var host = new Host(new() { DataPath = folder });
        host.Scenes.Register(new("Test", scene =>
            {
                scene.Add("ball").Add<Ball>();
                CameraManager.AddTo(scene);
            }));
        host.Scenes.Load("Test");
        host.Frame(0);
        return host;
    }

    [Fact]
    public void The_view_of_a_delivery_never_jumps_and_ends_with_the_keeper_in_it()
    {
        using var ground = new FieldingGround();
        var eye = ground.Host.View.Camera;
        ground.AwaitBall();
        // PlayUntil returns whether its condition came true within the time limit, so this fails
        // if the bowler isn't ready after 30 seconds.
        Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready, 30));
        // A condition that is never true just lets the given time pass; the tests below use this
        // to skip the moments that they don't judge.
        ground.PlayUntil(static () => false, 0.05f);
        var before = Batsman();
        ground.PlayUntil(
            () =>
            {
                // Arguments are evaluated from left to right: the old place is read first, then
                // the new one is stored for the next frame. Between two frames the batsman may
                // shift by no more than a fiftieth of the picture.
                Assert.InRange(Vector2.Distance(before, before = Batsman()), 0, 0.02f);
                return ground.Match.CurrentState == MatchManager.State.BallDelivered;
            },
            10
        );
        var keeper = ground.Men.Single(static man => man.IsKeeper);
        // The point is just above the head of a standing keeper, and has to be in the upper half
        // of the picture.
        Assert.InRange(eye.Project(keeper.Position + Vector3.UnitY * 19, 16 / 9f).Y, 0, 0.5f);
        Vector2 Batsman() => eye.Project(FieldingGround.Bat, 16 / 9f).AsVector2();
    }

    [Fact]
    public void A_ball_is_in_the_picture_from_hand_to_bat_whoever_bowls_it()
    {
        using var ground = new FieldingGround(seed: 3, overs: 5);
        HashSet<BowlingType> seen = [];
        ground.PlayUntil(
            () =>
            {
                // Until the bat may have met it.
                if (ground.Match.CurrentState == MatchManager.State.BallDelivered && ground.Ball.Position.Z < 80)
                {
                    var spot = ground.Host.View.Camera.Project(ground.Ball.Position, 16 / 9f);
                    Assert.InRange(spot.X, 0.05f, 0.95f);
                    Assert.InRange(spot.Y, 0.02f, 0.95f);
                    // Noted just in frames that were checked, so the count at the end speaks for
                    // deliveries that were really judged.
                    seen.Add(ground.Host.Scenes.Require<BowlingController>().GetBowlingType());
                }
                return false;
            },
            400
        );
        // Guards against a test that passes because too little was bowled: at least three kinds
        // must have been in the picture.
        Assert.True(seen.Count > 2, string.Join(", ", seen));
    }

    [Theory]
    [InlineData(255, 200, 0.8f)]
    [InlineData(110, 200, 0.8f)]
    [InlineData(190, 160, 0.9f)]
    [InlineData(330, 260, 1.1f)]
    public void Whoever_thinks_of_a_run_sees_the_ball_and_the_man_who_goes_for_it(float angle, float away, float seconds)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        LetPlayerBat(ground);
        ground.Hit(angle, away, seconds);
        ground.PlayUntil(static () => false, 0.5f);
        (int seen, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                var eye = ground.Host.View.Camera;
                // Before anybody goes for the ball this waits. Once frames have been counted, the
                // first one without a pursuer or a free ball ends the test, so that what follows
                // the pick-up isn't judged.
                if (ground.Fielders.Duties.Pursuer is not { } man || !ground.Fielders.Pursuit.IsBallFree)
                    return all > 0;
                all++;
                seen += IsSeen(eye, ground.Ball.Position) && IsSeen(eye, man.Position + Vector3.UnitY * 11) ? 1 : 0;
                return false;
            },
            4
        );
        // More than ten frames must have been counted, as a share of very few would prove little;
        // four fifths of them must show both.
        Assert.True(all > 10 && seen > all * 0.8f, $"Both are seen for {seen} of {all} frames.");
    }

    [Fact]
    public void Whoever_bats_sees_the_ball_for_as_long_as_he_may_run()
    {
        // What one frame adds to the length of a gap.
        const float frame = 1 / 60f;
        using var ground = new FieldingGround(seed: 3, isBeach: false);
        var (eye, pilot) = (ground.Host.View.Camera, ground.Host.Scenes.Require<AutoPilot>());
        // The fixed seed makes the choice of strokes the same in each run.
        var (run, chance) = (ground.Host.Scenes.Require<RunUI>(), new Random(3));
        (int lost, int offered, float gap, float longest) = (0, 0, 0, 0);
        ground.PlayUntil(
            () =>
            {
                // The pilot plays until the ball is bowled, then the test takes the bat as a
                // player would. Clearing PlaysToo also makes sure that this happens once for each
                // delivery.
                if (ground.Match.CurrentState == MatchManager.State.Ready)
                    pilot.PlaysToo = true;
                else if (ground.Match.CurrentState == MatchManager.State.BallDelivered && pilot.PlaysToo)
                {
                    pilot.PlaysToo = false;
                    ground.Match.PlayerAutoPlay(false);
                }
                bool mayHit = ground.Batting is { IsPlayerFacing: true, IsBallInTheAir: true };
                // One stroke for each ball, at the perfect moment, in a random direction, and
                // lofted one time in four. Without the look at HasPlayed the stroke would be asked
                // for again in the frames that follow.
                if (mayHit && !ground.Batting.GetStriker().Strokes.HasPlayed && ground.Batting.Drive.Timing == ActionTime.Perfect)
                {
                    ground.Host.Scenes.Require<LoftToggle>().IsOn = chance.Next(4) == 0;
                    ground.Batting.PlayShot(chance.Next(360));
                }
                if (run.OffersRun)
                    run.Run();
                // A missing ball counts just while the run is offered and is worth running, since
                // a view without it does no harm to a player who has nothing to decide.
                bool isLost = run.IsShown && ground.Batting.Running.IsWorthRunning && !IsSeen(eye, ground.Ball.Position);
                offered += run.IsShown ? 1 : 0;
                lost += isLost ? 1 : 0;
                // Grows while the ball stays out of the picture and falls back to 0 as soon as it
                // is seen, so the longest gap is one unbroken stretch. Many single frames and one
                // long blackout are thus told apart.
                gap = isLost ? gap + frame : 0;
                longest = MathF.Max(longest, gap);
                return false;
            },
            300
        );
        Assert.True(offered > 1000, $"He may run for {offered} frames only.");
        // Two limits are needed: under 5% of the frames in sum, and no single gap of 0.4 s, which
        // is about 24 frames.
        Assert.True(lost < offered * 0.05f && longest < 0.4f, $"It is missing in {lost} of {offered} frames, once for {longest:0.0} s.");
    }

    [Theory]
    [InlineData(200)]
    [InlineData(100)]
    [InlineData(340)]
    public void A_players_lofted_hit_is_seen_to_fly_off_beside_the_batsman(float angle)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        var (eye, striker) = (ground.Host.View.Camera, ground.Batting.GetStriker());
        LetPlayerBat(ground);
        ground.Hit(angle, away: 480, seconds: 3);
        // The first moments after the hit are left out. From then on every frame must hold both,
        // without the allowance that the counting tests make.
        ground.PlayUntil(static () => false, 0.2f);
        ground.PlayUntil(
            () =>
            {
                Assert.True(IsSeen(eye, ground.Ball.Position), "The ball isn't in it.");
                Assert.True(IsLarge(eye, striker.Object.Position), "The batsman isn't in it, or small.");
                return false;
            },
            0.7f
        );
    }

    [Theory]
    [InlineData(200)]
    [InlineData(100)]
    [InlineData(340)]
    public void Who_has_hit_a_high_ball_is_large_and_shows_his_face_to_whoever_watches(float angle)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        var (eye, striker) = (ground.Host.View.Camera, ground.Batting.GetStriker());
        ground.Hit(angle, away: 480, seconds: 3);
        ground.PlayUntil(static () => false, 0.5f); // the stroke itself has a picture of its own
        var body = striker.Object.Require<Actor>();
        ground.PlayUntil(
            () =>
            {
                if (ground.Batting.IsRunUnderWay)
                    return true; // then he is seen with the fielder
                Assert.True(IsLarge(eye, striker.Object.Position, least: 0.6f), "The batsman isn't in it, or small.");
                // The head's turn is relative to the body, so it is applied first and the body's
                // own turn after it; the result is where he looks in the world.
                var face = Vector3.Transform(Vector3.UnitZ, striker.Object.Rotation * body.Motion.Pose.Joint(Bone.Head).Turn);
                // The product is -1 for a man who looks straight at the camera and 1 for one who
                // looks the same way as it does. Below 0.3 he may be turned up to some 17 degrees
                // beyond the side view.
                Assert.True(Vector3.Dot(face, eye.Forward) < 0.3f, $"He looks away: {Vector3.Dot(face, eye.Forward)}.");
                return false;
            },
            0.7f
        );
    }

    /// <summary>
    /// The last value tells whether the ball has to be in the picture too. That is asked just of
    /// the low hit at 328 degrees; in the other rows the face and the bat are enough.
    /// </summary>
    [Theory]
    [InlineData(200, 480, 3, false)]
    [InlineData(100, 480, 3, false)]
    [InlineData(328, 330, 1.2f, true)]
    [InlineData(190, 330, 1.4f, false)]
    [InlineData(225, 330, 1.4f, false)]
    [InlineData(90, 250, 1.2f, false)]
    [InlineData(50, 330, 1.4f, false)]
    public void Who_only_watches_sees_the_face_and_the_bat_of_who_has_hit_it_and_a_low_ball_too_if_he_is_seen_along_its_way(
        float angle,
        float away,
        float seconds,
        bool isBallSeen
    )
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        // Set before the hit, because the pictures that follow are to be those for somebody who
        // watches and doesn't play.
        ground.Host.Scenes.Require<CutSceneRunner>().IsWatched = true;
        var (eye, striker) = (ground.Host.View.Camera, ground.Batting.GetStriker());
        var body = striker.Object.Require<Actor>();
        ground.Hit(angle, away, seconds);
        ground.PlayUntil(static () => false, 0.25f); // the touch itself is seen from near him
        ground.PlayUntil(
            () =>
            {
                Assert.True(
                    !isBallSeen || IsSeen(eye, ground.Ball.Position),
                    $"The ball is at {eye.Project(ground.Ball.Position, 16 / 9f)}."
                );
                Assert.True(IsLarge(eye, striker.Object.Position, least: 0.55f), "The batsman isn't in it, or small.");
                // Just the place across the picture is tested: a raised bat may reach out of it at
                // the top.
                Assert.InRange(eye.Project(striker.Body.BatTip, 16 / 9f).X, 0.05f, 0.95f);
                var face = Vector3.Transform(Vector3.UnitZ, striker.Object.Rotation * body.Motion.Pose.Joint(Bone.Head).Turn);
                Assert.True(Vector3.Dot(face, eye.Forward) < 0.3f, $"He looks away: {Vector3.Dot(face, eye.Forward)}.");
                return false;
            },
            0.3f
        );
    }

    [Fact]
    public void Who_only_watches_sees_a_stroke_from_one_place_and_then_the_face_of_a_batsman_who_need_not_run()
    {
        using var ground = new FieldingGround(isBeach: false);
        var scenes = ground.Host.Scenes.Require<CutSceneRunner>();
        scenes.IsWatched = true;
        var (eye, striker) = (ground.Host.View.Camera, ground.Batting.GetStriker());
        Vector3? atTouch = null;
        float turned = 0;
        bool isShown = ground.PlayUntil(
            () =>
            {
                // Asked for again in each frame, since the batsmen change ends in a match that
                // goes on for minutes.
                striker = ground.Batting.GetStriker();
                // True for the first 0.35 s after the bat has sent the ball off.
                bool isHit = ground.Ball.Thrower == PlayerType.Batsman && ground.Host.Time.Now - ground.Ball.ThrowTime < 0.35f;
                var way = Vector3.Transform(Vector3.UnitZ, eye.Rotation);
                // Keeps the camera's direction from the first frame of a stroke and drops it
                // afterwards, so that each stroke is compared with its own beginning and not with
                // that of an earlier one.
                atTouch = isHit ? atTouch ?? way : null;
                // The largest turn in degrees over all strokes until the wait ends. A view from
                // one place may follow by 12 degrees at most.
                turned = atTouch is { } first ? MathF.Max(turned, MathF.Abs(Turn.Between(first, way))) : turned;
                return striker.Strokes.IsShown && !scenes.IsOn("Reaction_NoRun");
            },
            600
        );
        Assert.True(isShown, "Nobody is glad of his stroke.");
        Assert.InRange(turned, 0, 12);
        ground.PlayUntil(static () => false, 0.3f);
        Assert.True(striker.Strokes.IsShown && striker.Body.BatTip.Y > 16, "His bat isn't up.");
        Assert.True(IsLarge(eye, striker.Object.Position), "He isn't in it, or small.");
        // His chest has to point to the camera to within 45 degrees, to either side.
        Assert.InRange(MathF.Abs(Turn.Between(ChestOf(striker.Object), eye.Position - striker.Object.Position)), 0, 45);
    }

    [Theory]
    [InlineData(225, 330, 2)]
    [InlineData(80, 500, 1.5f)]
    [InlineData(0, 620, 1.7f)]
    public void From_the_stroke_to_the_return_somebody_is_large_and_has_the_ball_beside_him_while_he_can_get_it(
        float angle,
        float away,
        float seconds
    )
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(angle, away, seconds);
        ground.PlayUntil(static () => false, 0.7f); // the stroke itself has a picture of its own
        (int large, int withBall, int near, int all) = (0, 0, 0, 0);
        ground.PlayUntil(
            () =>
            {
                var eye = ground.Host.View.Camera;
                // The striker is added to the fielders because right after the stroke he may be
                // the one who fills the picture.
                var men = ground.Men.Select(static man => man.Position).Append(ground.Batting.GetStriker().Object.Position);
                all++;
                large += men.Any(man => IsLarge(eye, man, least: 0.33f)) ? 1 : 0;
                // The ball is within reach of the man who goes for it: less than 30 from him and
                // lower than 15. Just in these frames must it be in the picture.
                bool isNear =
                    ground.Fielders.Duties.Pursuer is { } man
                    && Vector3.Distance(man.Position, ground.Ball.Position) < 30
                    && ground.Ball.Height < 15;
                near += isNear ? 1 : 0;
                withBall += isNear && IsSeen(eye, ground.Ball.Position) ? 1 : 0;
                return ground.Match.States.Any(static state => state is MatchManager.State.Boundary or MatchManager.State.Sixer);
            },
            6
        );
        Assert.True(large > all * 0.95f, $"He is large in {large} of {all} frames.");
        // With "at least" a hit that nobody comes near passes as well: 0 of 0 frames are enough.
        Assert.True(withBall >= near * 0.8f, $"The ball is in {withBall} of {near} frames.");
    }

    [Theory]
    [InlineData(225, 330, 1.4f)]
    [InlineData(80, 250, 1.2f)]
    [InlineData(200, 330, 1.5f)]
    public void Who_bowls_sees_a_runner_or_who_goes_for_the_ball_with_the_ball(float angle, float away, float seconds)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(angle, away, seconds);
        ground.PlayUntil(static () => false, 1.9f); // the stroke itself has a picture of its own, in which he looks after the ball
        var eye = ground.Host.View.Camera;
        (int seen, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                if (ground.Fielders.Duties.Pursuer is not { } man || !ground.Fielders.Pursuit.IsBallFree)
                    return all > 0;
                all++;
                // He stoops for it, and his head is lower than when he stands.
                float size = eye.Project(man.Position, 16 / 9f).Y - eye.Project(man.Position + Vector3.UnitY * 18, 16 / 9f).Y;
                // Whoever is nearer to the eye than NearestPerson isn't drawn, so a face that
                // would project into the picture doesn't count then.
                bool isFaceSeen =
                    Vector3.Distance(eye.Position, man.Position) > eye.NearestPerson
                    && IsSeen(eye, man.Object.Require<Actor>().Joint(Bone.Head));
                bool isManSeen = isFaceSeen && size > 0.2f && IsSeen(eye, ground.Ball.Position);
                // Either will do: the fielder with his face and the ball, at more than a fifth of
                // the picture's height, or a runner who takes up three quarters of it. The runner
                // can count without the ball.
                seen += isManSeen || ground.Batting.Lineup.Both.Any(runner => IsLarge(eye, runner.Object.Position, least: 0.75f)) ? 1 : 0;
                return false;
            },
            6
        );
        Assert.True(all > 5 && seen > all * 0.9f, $"They are seen for {seen} of {all} frames.");
    }

    [Fact]
    public void Who_only_watches_a_hit_nearly_always_sees_the_ball_a_wicket_a_run_a_throw_who_goes_for_the_ball_or_who_has_just_hit_it()
    {
        using var ground = new FieldingGround(isBeach: false);
        var eye = ground.Host.View.Camera;
        var cameras = ground.Host.Scenes.Require<CameraManager>();
        ground.Host.Scenes.Require<CutSceneRunner>().IsWatched = true;
        (int told, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                // Frames of other cameras, and those that the viewer is spared, are neither good
                // nor bad.
                if (!cameras.FielderCamera.Object.IsOn || ground.Host.View.IsPassedOver)
                    return false;
                all++;
                // One reason is enough. The wicket is tried at both ends, and the people are
                // judged by the local functions below, each of which asks for size and for a
                // moment or a direction that makes the man worth seeing.
                bool isTold =
                    IsSeen(eye, ground.Ball.Position)
                    || IsWicketSeen(1)
                    || IsWicketSeen(-1)
                    || ground.Batting.Lineup.Both.Any(IsRunSeen)
                    || IsHitterSeen(ground.Batting.GetStriker())
                    || ground.Batting.Lineup.Both.Any(IsHomeSeen)
                    || ground.Men.Any(man => IsThrowSeen(man) || IsFaceSeen(man));
                told += isTold ? 1 : 0;
                return false;
            },
            600
        );
        // The lower limit on the frames keeps a match with hardly any hits from passing.
        Assert.True(all > 150 && told > all * 0.95f, $"They are seen in {told} of {all} frames.");

        // He comes towards us, and is large.
        bool IsRunSeen(Batsman man) =>
            man.CurrentState == Batsman.State.Run
            && IsLarge(eye, man.Object.Position)
            && MathF.Abs(Turn.Between(ChestOf(man.Object), eye.Position - man.Object.Position)) < 90;

        // He has just hit it, or looks after it with his bat still up.
        bool IsHitterSeen(Batsman man) =>
            ground.Ball.Thrower == PlayerType.Batsman
            && (ground.Host.Time.Now - ground.Ball.ThrowTime < 0.4f || man.Body.BatTip.Y > 12)
            && IsLarge(eye, man.Object.Position)
            && MathF.Abs(Turn.Between(ChestOf(man.Object), eye.Position - man.Object.Position)) < 60;

        // The ball comes back, and he shows his face: he is home.
        bool IsHomeSeen(Batsman man) =>
            ground.Ball.Thrower == PlayerType.Fielder
            && man.Ends.DestinationReached
            && IsLarge(eye, man.Object.Position)
            && MathF.Abs(Turn.Between(ChestOf(man.Object), eye.Position - man.Object.Position)) < 60;

        // The ball has just left his hand, and his arm still swings: soon after it there is nothing more to see of him.
        bool IsThrowSeen(Fielder man) =>
            ground.Ball.Thrower == PlayerType.Fielder
            && ground.Host.Time.Now - ground.Ball.ThrowTime < 0.2f
            && Vector3.Distance(ground.Ball.OriginPosition, man.Position) < 25
            && IsLarge(eye, man.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 });

        // He awaits a throw or goes for the ball, and one sees his face.
        bool IsFaceSeen(Fielder man) =>
            (ground.Ball.Thrower == PlayerType.Fielder || man == ground.Fielders.Duties.Pursuer)
            && IsLarge(eye, man.Position, least: 0.7f)
            && MathF.Abs(Turn.Between(ChestOf(man.Object), eye.Position - man.Position)) < 60;

        // The wicket stands at z 100.75 or -100.75, depending on the sign of the end. Its foot and
        // a point 7 above it must both be in the picture, and it must not be closer to the eye
        // than NearestThing.
        bool IsWicketSeen(int end)
        {
            var foot = new Vector3(0, 0, end * 100.75f);
            return Vector3.Distance(foot, eye.Position) > eye.NearestThing && IsSeen(eye, foot) && IsSeen(eye, foot + Vector3.UnitY * 7);
        }
    }

    [Fact]
    public void Who_only_watches_a_hit_hardly_ever_sees_the_back_of_whom_it_is_about()
    {
        using var ground = new FieldingGround(isBeach: false);
        var eye = ground.Host.View.Camera;
        var cameras = ground.Host.Scenes.Require<CameraManager>();
        ground.Host.Scenes.Require<CutSceneRunner>().IsWatched = true;
        (int backs, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                if (!cameras.FielderCamera.Object.IsOn || ground.Host.View.IsPassedOver)
                    return false;
                var people = ground
                    .Men.Select(static man => man.Object)
                    .Concat(ground.Batting.Lineup.Both.Select(static man => man.Object));
                // The smallest depth stands for the largest man. MinBy gives null if nobody is in
                // the picture; such a frame still counts in the total, but not as a back.
                var largest = people.Where(IsIn).MinBy(man => SpotOf(man).Z);
                all++;
                // 90 degrees is a pure side view, so he shows his back once he has turned 15
                // degrees further away than that.
                backs += largest != null && MathF.Abs(Turn.Between(ChestOf(largest), eye.Position - largest.Position)) > 105 ? 1 : 0;
                return false;
            },
            600
        );
        Assert.True(all > 150 && backs < all * 0.04f, $"One sees his back in {backs} of {all} frames.");

        Vector3 SpotOf(SceneObject man) => eye.Project(man.Require<Actor>().Joint(Bone.Chest), 16 / 9f);

        // While the camera shows only its leads, a man counts if his figure is one of the two.
        bool IsDrawn(SceneObject man) =>
            !eye.ShowsOnlyLeads || (man.Require<Actor>().Figure is var figure && (figure == eye.Leads.One || figure == eye.Leads.Other));

        // Judged at the chest. A man whose depth isn't between NearestPerson and FarthestPerson is
        // passed over, however well he would fit into the frame.
        bool IsIn(SceneObject man) =>
            IsDrawn(man)
            && SpotOf(man) is { X: > 0.03f and < 0.97f, Y: > 0.05f and < 1 } spot
            && spot.Z > eye.NearestPerson
            && spot.Z < eye.FarthestPerson;
    }

    /// <summary>
    /// Where his chest points in the world: the joint's turn is applied first, then that of the
    /// whole man. Compared with the way to the camera it tells front from back.
    /// </summary>
    static Vector3 ChestOf(SceneObject man) =>
        Vector3.Transform(Vector3.UnitZ, man.Rotation * man.Require<Actor>().Motion.Pose.Joint(Bone.Chest).Turn);

    [Fact]
    public void Whoever_runs_to_a_ball_before_him_is_seen_half_from_the_side()
    {
        // The least angle, in degrees, between his way and the direction to the camera. At 0 he
        // would run straight at the viewer, and his stride couldn't be seen.
        const float stride = 25;
        using var ground = new FieldingGround(isBeach: false);
        var eye = ground.Host.View.Camera;
        var cameras = ground.Host.Scenes.Require<CameraManager>();
        var before = ground.Men.ToDictionary(static man => man, static man => man.Position);
        (int strides, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                if (cameras.FielderCamera.Object.IsOn && ground.Fielders.Pursuit.IsBallFree && ground.Fielders.Duties.Pursuer is { } man)
                {
                    // What he has moved since the frame before, which gives the direction of his
                    // run without asking him for it.
                    var step = man.Position - before[man];
                    bool isNear = Vector3.Distance(man.Position, ground.Ball.Position) < 60;
                    // Slow steps are left out because their direction says little; at 0.7 or less
                    // in a frame he is hardly running.
                    if (isNear && step.Length() > 0.7f && IsLarge(eye, man.Position))
                    {
                        all++;
                        strides += MathF.Abs(Turn.Between(step, eye.Position - man.Position)) > stride ? 1 : 0;
                    }
                }
                // Brought up to date in every frame, also in those that aren't counted. Otherwise
                // the next step would span several frames and look too long.
                foreach (var other in ground.Men)
                    before[other] = other.Position;
                return false;
            },
            600
        );
        Assert.True(all > 200 && strides > all * 0.85f, $"One sees how he strides in {strides} of {all} frames.");
    }

    [Fact]
    public void Who_runs_between_the_wickets_is_seen_from_his_head_to_his_knees()
    {
        using var ground = new FieldingGround();
        var eye = ground.Host.View.Camera;
        var cameras = ground.Host.Scenes.Require<CameraManager>();
        var (knees, head) = (5.5f * Vector3.UnitY, 18 * Vector3.UnitY);
        (int whole, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                foreach (var man in ground.Batting.Lineup.Both)
                {
                    // He has the picture.
                    var chest = eye.Project(man.Object.Position + Vector3.UnitY * 12, 16 / 9f);
                    // His chest is in the middle half of the picture, and he isn't too near to be
                    // drawn. A runner at the edge is somebody else's background and isn't judged.
                    bool isHis = chest is { X: > 0.25f and < 0.75f, Y: > 0 and < 1 } && chest.Z > eye.NearestPerson;
                    if (!cameras.FielderCamera.Object.IsOn || !isHis || man.Ends.DestinationReached || !IsLarge(eye, man.Object.Position))
                        continue;
                    all++;
                    // Needed because IsLarge looks at a point below the head and doesn't mind feet
                    // outside the picture. Here 5.5 and 18 above the ground must both be visible.
                    whole += IsSeen(eye, man.Object.Position + knees) && IsSeen(eye, man.Object.Position + head) ? 1 : 0;
                }
                // Stops as soon as there are enough samples, in which each of the two batsmen
                // counts for himself; the time limit is for a match that yields too few.
                return all > 600;
            },
            600
        );
        Assert.True(all > 600 && whole > all * 0.9f, $"He is seen in {whole} of {all} frames.");
    }

    [Fact]
    public void Who_only_watches_is_spared_the_time_in_which_nothing_happens_and_misses_no_catch_and_no_wicket()
    {
        using var ground = new FieldingGround(isBeach: false);
        var scenes = ground.Host.Scenes.Require<CutSceneRunner>();
        scenes.IsWatched = true;
        (int spared, int runs, int moments) = (0, 0, 0);
        (bool wasCaught, bool wasBroken) = (false, false);
        // The moment at which a throw broke the wicket, for as long as no appeal has shown it;
        // otherwise null.
        double? untold = null;
        ground.PlayUntil(
            () =>
            {
                bool isSpared = ground.Host.View.IsPassedOver;
                // The batsman was the last to send it, it hasn't touched the ground, and somebody
                // holds it: a catch.
                bool isCaught = ground.Ball is { IsHolded: true, HasBounced: false, Thrower: PlayerType.Batsman };
                bool isBroken = ground.Match.Engine.InPlay is { IsBrokenInVain: false } ball && ball.Has(MatchManager.State.StumpHit);
                // Just the frame in which it happens counts, not the following ones in which the
                // ball is still held or the wicket still broken.
                bool isMoment = (isCaught && !wasCaught) || (isBroken && !wasBroken);
                // Of a wicket that a throw breaks he soon sees what the two make of it.
                if (isBroken && !wasBroken && ground.Ball.Thrower == PlayerType.Fielder)
                    untold = ground.Host.Time.Now;
                else
                    Assert.False(isSpared && isMoment, $"{(isCaught ? "A catch" : "A wicket")} is missed.");
                if (scenes.IsOn("Appeal"))
                    untold = null;
                // A comparison with null is false, so this holds while nothing waits to be told.
                // After a run-out the appeal must begin within a second.
                Assert.False(ground.Host.Time.Now - untold > 1, "Nothing tells of a run-out.");
                (wasCaught, wasBroken) = (isCaught, isBroken);
                moments += isMoment ? 1 : 0;
                runs += ground.Batting.IsRunUnderWay ? 1 : 0;
                spared += isSpared && ground.Batting.IsRunUnderWay ? 1 : 0;
                return false;
            },
            1500
        );
        Assert.True(moments > 5, $"Only {moments} catches and wickets.");
        // More than 60% of the frames with a run under way must be skipped, or the viewer would be
        // spared too little.
        Assert.True(spared > runs * 0.6f, $"Of {runs} frames of runs only {spared} are spared.");
    }

    [Fact]
    public void Who_only_watches_sees_who_throws_himself_after_a_four_all_of_him_with_the_ball()
    {
        using var ground = new FieldingGround(isBeach: false);
        var eye = ground.Host.View.Camera;
        var cameras = ground.Host.Scenes.Require<CameraManager>();
        ground.Host.Scenes.Require<CutSceneRunner>().IsWatched = true;
        (int seen, int all) = (0, 0);
        ground.PlayUntil(
            () =>
            {
                if (!cameras.FielderCamera.Object.IsOn)
                    return false;
                var diver = ground.Men.FirstOrDefault(static man => man.Reactions.Dived != 0);
                // Counted while the camera looks over the rope and the ball is still inside it;
                // once it has crossed, the dive is decided.
                if (diver != null && eye.LooksOverRope && !Boundary.IsOut(ground.Ball.Position))
                    (seen, all) = (seen + (IsShown(diver) ? 1 : 0), all + 1);
                return false;
            },
            900
        );
        Assert.True(all > 40 && seen > all * 0.85f, $"A dive is seen in {seen} of {all} frames.");

        // Head, both hands and the toes of both feet stand for the whole body, which is stretched
        // out in a dive; the ball has to be in the picture with them.
        bool IsShown(Fielder man) =>
            IsSeen(eye, ground.Ball.Position)
            && new[] { Bone.Head, Bone.LeftHand, Bone.RightHand, Bone.LeftToes, Bone.RightToes }.All(bone =>
                IsSeen(eye, man.Object.Require<Actor>().Joint(bone))
            );
    }

    [Theory]
    [InlineData(220)]
    [InlineData(260)]
    [InlineData(280)]
    public void The_camera_runs_into_nobody_who_follows_the_ball_to_the_rope(float angle)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        ground.Hit(angle, away: 560, seconds: 2.6f);
        var (eye, cameras) = (ground.Host.View.Camera, ground.Host.Scenes.Require<CameraManager>());
        ground.PlayUntil(static () => false, 0.5f);
        ground.PlayUntil(
            () =>
            {
                if (!cameras.FielderCamera.Object.IsOn)
                    return true;
                // Measured to the middle of each man, 10 above the ground, and just for those who
                // are drawn.
                float nearest = ground
                    .Men.Select(man => Vector3.Distance(man.Position + Vector3.UnitY * 10, eye.Position))
                    .Where(IsDrawn)
                    .Min();
                Assert.True(nearest > 30, $"Somebody is {nearest} away.");
                return false;
            },
            6
        );
        // The camera leaves out people nearer than NearestPerson, so it can't be seen to run into
        // them.
        bool IsDrawn(float away) => away >= eye.NearestPerson;
    }

    [Theory]
    [InlineData(140, 600, 2.6f)]
    [InlineData(180, 700, 3.4f)]
    [InlineData(240, 600, 2.6f)]
    public void The_rope_never_rises_before_whoever_plays(float angle, float away, float seconds)
    {
        // The height at which the top of the rope is tested.
        const float wedge = 2.6f;
        using var ground = new FieldingGround();
        ground.AwaitBall();
        LetPlayerBat(ground);
        ground.Hit(angle, away, seconds);
        var eye = ground.Host.View.Camera;
        // One point for each quarter of a degree around the field, close enough together that no
        // part of the rope slips between them unnoticed.
        var rope = Enumerable.Range(0, 1440).Select(static i => MathF.SinCos(i * MathF.Tau / 1440));
        var tops = rope.Select(static at => new Vector3(at.Sin * Boundary.HalfWidth, wedge, at.Cos * Boundary.HalfLength)).ToArray();
        ground.PlayUntil(
            () =>
            {
                // It has no back: who looks in from outside sees the grass there.
                var front = tops.Where(top => Vector3.Dot(Boundary.OutwardsFrom(top), eye.Position - top) < 0);
                // A point fails if it is in the picture above its lowest three tenths, and nearer
                // than half of NearestPerson. The rope may thus be seen far away, or low at the
                // bottom edge.
                foreach (var top in front.Select(top => eye.Project(top, 16 / 9f)))
                    Assert.False(top is { X: > 0 and < 1, Y: < 0.7f } && top.Z > eye.Near / 2 && top.Z < eye.NearestPerson / 2, $"{top}");
                return false;
            },
            6
        );
    }

    /// <summary>
    /// Takes the bat from the pilot and from the striker's own play, so that the cameras treat him
    /// as a player's man. The tests call it when the ball is awaited and before the hit, because it
    /// acts on whoever is the striker at that moment.
    /// </summary>
    static void LetPlayerBat(FieldingGround ground)
    {
        ground.Host.Scenes.Require<AutoPilot>().PlaysToo = false;
        ground.Batting.GetStriker().AI!.IsAutoPlay = false;
    }

    /// <summary>
    /// Size is the share of the picture's height between his feet and a point 18 above them. The
    /// feet may lie below the edge: with feet at 1.2 and head at 0.5 he measures 0.7. Just the
    /// point 14 above the ground has to be visible, and he must be far enough away to be drawn.
    /// </summary>
    static bool IsLarge(Camera eye, Vector3 man, float least = 0.45f) =>
        Vector3.Distance(eye.Position, man) > eye.NearestPerson
        && IsSeen(eye, man + Vector3.UnitY * 14)
        && eye.Project(man, 16 / 9f).Y - eye.Project(man + Vector3.UnitY * 18, 16 / 9f).Y > least;

    /// <summary>
    /// Leaves a margin of one hundredth at each edge. The depth must be positive, since a place
    /// behind the eye can project into the frame too. Whether something stands in front of the
    /// place isn't tested.
    /// </summary>
    static bool IsSeen(Camera eye, Vector3 place) =>
        eye.Project(place, 16 / 9f) is { X: > 0.01f and < 0.99f, Y: > 0.01f and < 0.99f, Z: > 0 };

    [Fact]
    public void A_close_view_within_the_delay_keeps_the_after_shot_camera_off()
    {
        var host = Play("CricBroadcastCamera");
        var cameras = host.Scenes.Find<CameraManager>()!;
        // The close view comes before these 0.2 s are over and must cancel the wait, although 0.5
        // s pass afterwards.
        cameras.DelayEnableFielderCamera(0.2f);
        cameras.EnableUmpireCamera();
        host.Advance(0.5f);
        Assert.True(cameras.UmpireCamera.Object.IsOn);
        Assert.False(cameras.FielderCamera.Object.IsOn);

        // The same call without a close view after it: now the delay runs out and the fielder
        // camera replaces the umpire's. This shows that the first result came from the cancelling
        // and not from a delay that doesn't work.
        cameras.DelayEnableFielderCamera(0.2f);
        host.Advance(0.5f);
        Assert.True(cameras.FielderCamera.Object.IsOn);
        Assert.False(cameras.UmpireCamera.Object.IsOn);
    }

    [Fact]
    public void Each_view_has_its_map()
    {
        var cameras = Play("SpiderCamera").Scenes.Require<CameraManager>();
        Assert.Equal(Radar.Fielders, cameras.Radar);
        cameras.EnableFielderCamera();
        Assert.Equal(Radar.Runners, cameras.Radar);
        cameras.EnableUmpireCamera();
        Assert.Equal(Radar.None, cameras.Radar);
    }

    [Theory]
    [InlineData(45)]
    [InlineData(90)]
    [InlineData(180)]
    [InlineData(270)]
    [InlineData(315)]
    public void The_broadcast_hands_a_shot_to_the_camera_of_its_side(float angle)
    {
        var host = Play("BroadCastCamera");
        var (ball, way) = (host.Scenes.Require<Ball>(), Vector3.Transform(Vector3.UnitZ, Turn.Yaw(angle)));
        ball.SetPosition(FieldingGround.Bat);
        host.Scenes.Require<CameraManager>().EnableFielderCamera();
        // 120 frames of 0.01 s move the ball from the bat to 476 away, in a straight line and
        // without its own flight.
        for (float away = 0; away < 480; away += 4)
        {
            ball.SetPosition(FieldingGround.Bat + way * away);
            host.Frame(0.01f);
        }
        // Seen from the middle of the ground, with the height left out, the camera must stand in
        // the direction of the shot to within one degree.
        Assert.InRange(Turn.Between(way, host.View.Camera.Position with { Y = 0 }), -1, 1);
    }

    [Fact]
    public void The_body_camera_gives_back_the_speed_that_it_has_taken_and_no_other()
    {
        var host = Play("SpiderCamera");
        var (camera, man) = (host.Scenes.Require<CameraManager>().BodyCamera, host.Scenes.Add("fielder"));
        // The first use asks for slow motion, so the camera changes the time scale itself and has
        // to set it again when it ends.
        camera.SetPosition(man, Vector3.UnitZ, FielderBodyCamera.CamPosition.top, 65, isSlowMotion: true);
        Assert.Equal(0.3f, host.Time.Scale);
        host.Advance(6);
        Assert.Equal(1.15f, host.Time.Scale);

        camera.Ready();
        camera.SetPosition(man, Vector3.UnitZ, FielderBodyCamera.CamPosition.back_close, 65);
        // The second use didn't ask for slow motion. A scale set by somebody else meanwhile must
        // survive the end of the view, which is why both the scale and the switched-off camera are
        // checked.
        host.Time.Scale = 0.5f;
        host.Advance(6);
        Assert.Equal((0.5f, false), (host.Time.Scale, camera.Object.IsOn));
    }

    [Theory]
    [InlineData("SpiderCamera")]
    [InlineData("FollowSpiderCamera")]
    [InlineData("BroadCastCamera")]
    [InlineData("CricBroadcastCamera")]
    [InlineData("ProChaseCamera")]
    public void Every_style_keeps_a_shot_to_any_side_in_the_picture(string style)
    {
        // Each direction gets a host of its own, so no camera starts from where the last shot has
        // left it.
        foreach (float angle in (float[])[20, 95, 170, 260, 340])
        {
            var host = Play(style);
            var ball = host.Scenes.Find<Ball>()!;
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            ball.SetPosition(new(0, 6, 90));
            // The target lies on an ellipse around the bat, 550 to the sides and 500 along the
            // pitch. For 95 degrees that is about x 548 and z 46.
            ball.SetDestination(new(550 * sin, 0, 90 + 500 * cos), 2.6f);
            ball.Reset();
            ball.Throw(PlayerType.Batsman);
            host.Scenes.Find<CameraManager>()!.EnableFielderCamera();
            // The change to the new view is over by then; the ball is followed for the next
            // second, frame by frame.
            host.Advance(1.2f);
            for (int i = 0; i < 60; i++)
            {
                host.Frame(1 / 60f);
                var seen = host.View.Camera.Project(ball.Position, 16 / 9f);
                Assert.True(seen is { X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.98f, Z: > 0 }, $"{angle} degrees: the ball is at {seen}");
            }
        }
    }

    /// <summary>
    /// The two rows send the throw to opposite ends, from opposite sides of the ground. The next
    /// shot then goes to the other side, so a camera that stays with the throw would be found out.
    /// </summary>
    [Theory]
    [InlineData(400, 60, 1)]
    [InlineData(-300, -250, -1)]
    public void A_long_throw_is_seen_over_its_wicket_and_the_next_shot_from_behind_the_ball(float x, float z, int end)
    {
        var host = Play("FollowSpiderCamera");
        var (ball, cameras, eye) = (host.Scenes.Require<Ball>(), host.Scenes.Require<CameraManager>(), host.View.Camera);
        Launch(PlayerType.Batsman, new(0, 6, 90), new(x, 0, z));
        cameras.EnableFielderCamera();
        host.Advance(1.2f);
        Launch(PlayerType.Fielder, new(x, 15, z), new(0, 8, end * 100.75f));
        for (int i = 0; i < 60; i++)
        {
            host.Frame(1 / 60f);
            // The ball and a point 6 above the foot of the wicket must be in the same picture for
            // the whole second.
            Assert.True(IsSeen(eye, ball.Position) && IsSeen(eye, new(0, 6, end * 100.75f)), $"Frame {i} misses the ball or the wicket.");
        }

        // The view for the next delivery comes between the throw and the new shot, as the cameras
        // must forget the throw before they follow the ball again.
        cameras.EnableBowlerCamera();
        host.Frame(1 / 60f);
        Launch(PlayerType.Batsman, new(0, 6, 90), new(-x, 0, z));
        cameras.EnableFielderCamera();
        host.Frame(1 / 60f);
        Assert.True(eye.NearestPerson == 0, "The striker is left out, as if he were in the way of the throw.");
        host.Advance(1.2f);
        Assert.True(IsSeen(eye, ball.Position));
        Assert.True(Vector3.Distance(eye.Position, new(0, 0, end * 100.75f)) > 150, "It is still at the wicket.");

        // Sets the ball's place and target before the throw, and names who sends it: that name is
        // what tells the cameras a shot from a return.
        void Launch(PlayerType thrower, Vector3 from, Vector3 to)
        {
            ball.SetPosition(from);
            ball.SetDestination(to, 2);
            ball.Reset();
            ball.Throw(thrower);
        }
    }
}

/*
 * Plays the scripted scenes on a test ground and checks their staging, length, captions, skipping
 * and the way back to the match. Most tests start a scene with a callback that tells when the
 * match may go on, then run frames until a condition holds or the scene reaches a given age.
 * Scenes are started through the runner, through the showcase that TakeTheField returns, or by the
 * match itself when a test begins from preferences. Others examine scripts and fielder numbers
 * without playing anything, and the last plays whole matches to show that scenes leave the score
 * alone.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Presentation.CutScenes.Intro;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Tests.Presentation;

public class CutSceneTests
{
    // A scene that begins this many seconds after a skipped one isn't skipped with it.
    const float NextDecision = 0.6f;

    [Fact]
    public void A_scene_that_the_match_waits_for_is_not_ended_by_one_that_nobody_waits_for()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        bool goesOn = false;
        ground.Runner.Play("BowlerShowOff_HatrickWickets", () => goesOn = true);
        ground.Host.Frame(0.1f);
        ground.Runner.PlayMeanwhile("BowlerNotHappy");
        // Gives up after 600 frames, or 60 seconds, so that a lost callback fails the assertion
        // instead of hanging the test.
        for (int frame = 0; frame < 600 && !goesOn; frame++)
            ground.Host.Frame(0.1f);
        Assert.True(goesOn);
    }

    [Theory]
    [InlineData("MatchIntro")]
    [InlineData("FieldersEntry")]
    [InlineData("BatsmenEntry")]
    [InlineData("BatsmanEnter")]
    [InlineData("BowlerIntro_Fast")]
    [InlineData("BowlerIntro_MediumFast")]
    [InlineData("BowlerIntro_Spin")]
    public void Nobody_rejoices_or_despairs_before_anything_has_happened(string scene)
    {
        string[] afterEvents = ["joy_", "sad_", "cheer_", "jump_", "bat_roar", "bat_disbelief"];
        using var ground = new SceneGround();
        // Reads the scripts without playing them, so all takes are covered, whichever one a match
        // would draw. Fixed roles are left out.
        var seen =
            from take in SceneBook.Of(ground.Host)[scene].Takes
            from role in take.Roles
            where !role.IsFixed
            from motion in role.Beats.SelectMany(static beat => beat.Motions)
            where afterEvents.Any(motion.StartsWith)
            select $"{role.Who}: {motion}";
        Assert.Empty(seen);
    }

    [Fact]
    public void In_no_take_does_anybody_walk_through_another_or_into_the_camera_or_out_of_his_own_shot()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        var (runner, motions) = (ground.Runner, Motions.Of(ground.Host));
        // Faults are gathered over all scenes and reported together. The set keeps one copy of a
        // fault that lasts for many frames.
        SortedSet<string> faults = [];
        foreach (var script in SceneBook.Of(ground.Host).Values)
        foreach (var (number, take) in script.Takes.Index())
        {
            string name = $"{script.Name}:{number + 1}";
            Assert.All(take.Roles.SelectMany(role => role.Beats).SelectMany(beat => beat.Motions), motion =>
                Assert.True(motions.Has(motion), motion)
            );
            // Takes count from 0 here but from 1 in the reported name. Fixing the take is what
            // lets the loop reach all of them.
            runner.FixedTake = number;
            runner.Play(script.Name, () => { });
            // One man can be on stage under two role names. Without DistinctBy he would be
            // compared with himself, at distance 0, and reported for walking into himself.
            var men = runner.Troupe.OnStage.DistinctBy(role => role.Value).ToArray();
            while (runner.Playing != null)
            {
                // Remembered before the frame so that a collision is blamed on a man who moved in
                // it, and not on one who was standing still.
                var before = Array.ConvertAll(men, man => man.Value.Object.Position);
                ground.Host.Frame(0.1f);
                var camera = ground.Host.View.Camera;
                var feet = Array.ConvertAll(men, man => man.Value.Feet);
                var hips = Array.ConvertAll(men, man => man.Value.Actor.Joint(Bone.Pelvis).Y);
                for (int i = 0; i < men.Length; i++)
                {
                    // Treats a man as a column 17 high. Up to that height the distance is purely
                    // horizontal: a camera at 10 is compared with a point at 10 above his feet.
                    // One at 25 straight above him is 8 away and passes.
                    if (Vector3.Distance(camera.Position, feet[i] with { Y = MathF.Min(camera.Position.Y, 17) }) < 6)
                        faults.Add($"{name}: the camera is in {men[i].Key}");
                    // The test for movement sits in the loop's condition, so a man who stood still
                    // is compared with nobody.
                    for (int other = 0; other < men.Length && men[i].Value.Object.Position != before[i]; other++)
                        if (other != i && Vector3.Distance(feet[i], feet[other]) < 5 && MathF.Abs(hips[i] - hips[other]) < 5) // or he carries him
                            faults.Add($"{name}: {men[i].Key} walks into {men[other].Key}");
                }
                // Takes the last shot that has begun by now, which relies on shots being listed in
                // order of their start. A shot without a subject has nobody to keep in the
                // picture.
                if (take.Shots.FindLast(shot => shot.Move.Begin <= runner.Age)?.Subject is not { } subject)
                    continue;
                // The head has to stay inside the margins of a 4:3 picture, from 0.08 to 0.92
                // across and from 0.08 to 0.75 in Y.
                var head = camera.Project(runner.Troupe.OnStage[subject].Actor.Joint(Bone.Head), aspect: 4f / 3);
                if (head is not { X: > 0.08f and < 0.92f, Y: > 0.08f and < 0.75f, Z: > 0 })
                    faults.Add($"{name}: {subject} leaves the picture");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Whole is the length when left alone, SkippedAtOnce the length after a tap at the start.
    /// Equal numbers mean that the scene can't be skipped, as with RetireBatsmenEntry at 6 and 6,
    /// while BatsmanEnter falls from 5.5 to 1.
    /// </summary>
    [Fact]
    public void Scenes_last_their_time_and_only_some_can_be_skipped()
    {
        // csharpier-ignore
        (string Scene, float Whole, float SkippedAtOnce)[] times =
        [
            ("FieldersEntry", 5.1f, 0.1f), ("BatsmenEntry", 10, 0), ("RetireBatsmenEntry", 6, 6),
            ("BatsmanEnter", 5.5f, 1), ("RetireBatsmanEnter", 7, 7), ("BatsmanExit_Proud", 5, 1), ("RetireBatsmanExit", 21, 21),
            ("BatsmanShowOff_HalfCentury", 7, 7), ("BatsmanShowOff_FullCentury", 10, 10),
            ("BowlerIntro_Spin", 4, 1), ("BowlerShowOff_HatrickWickets", 2, 1), ("PlayersExit_BowlingTeamWon", 6, 6),
        ];
        using var ground = new SceneGround();
        var showcase = ground.TakeTheField();
        Assert.All(times, row =>
        {
            Assert.InRange(Length(row.Scene, taps: false), row.Whole, row.Whole + 0.1f);
            Assert.InRange(Length(row.Scene, taps: true), row.SkippedAtOnce, row.SkippedAtOnce + 0.25f);
        });

        float Length(string scene, bool taps)
        {
            // Keeps the tap of the row before from skipping this scene too.
            ground.Host.Advance(NextDecision);
            bool isOver = false;
            showcase.Play(scene, () => isOver = true);
            if (taps)
                ground.Host.Ui.Hands.Tap(new(400, 200));
            ground.PlayUntil(() => isOver);
            // The runner keeps the age of a scene that has ended, so the length can be read after
            // the callback.
            return ground.Runner.Age;
        }
    }

    [Fact]
    public void A_skip_leads_to_the_next_decision_and_no_further()
    {
        using var ground = new SceneGround();
        var showcase = ground.TakeTheField();
        double after = 0;
        // The second scene starts inside the callback of the first, so no time passes between them
        // and the skip carries over. If it ended with the first scene, the two would take about 1
        // + 5.5 seconds instead of at most 1.5.
        showcase.Play("BatsmanExit_Proud", () => showcase.Play("BatsmanEnter", () => after = ground.Host.Time.Now));
        ground.Host.Ui.Hands.Tap(new(400, 200));
        double start = ground.Host.Time.Now;
        ground.PlayUntil(() => after > 0);
        Assert.InRange(after - start, 1, 1.5);

        ground.Host.Advance(NextDecision);
        showcase.Play("BatsmanEnter", static () => { });
        ground.Host.Advance(NextDecision);
        Assert.NotNull(ground.Runner.Playing);
    }

    [Fact]
    public void Only_who_is_at_the_controls_sees_how_to_skip_and_the_button_answers_unseen()
    {
        using var ground = new SceneGround();
        var showcase = ground.TakeTheField();
        bool isOver = false;
        showcase.Play("BatsmanExit_Proud", () => isOver = true);
        ground.PlayTo(1);
        Assert.Contains("SKIP", ground.Words); // he has started the match, and may not know yet
        ground.PlayTo(4.5f);
        Assert.DoesNotContain("SKIP", ground.Words);

        // Nothing is touched from here until the second showing, so that one starts with an idle
        // player and no hint.
        ground.PlayUntil(() => isOver);
        ground.Host.Advance(NextDecision);
        showcase.Play("BatsmanExit_Proud", static () => { });
        ground.PlayTo(1);
        Assert.DoesNotContain("SKIP", ground.Words);
        // The button works although its word isn't on the screen. This press also counts as a sign
        // of the player, which brings the hint back in the third showing.
        ground.Host.Ui.Press("SKIP");
        ground.PlayTo(1.2f);
        Assert.False(ground.Runner.CanSkip);

        // Waits beyond the time in which the skip would carry over to the next scene.
        ground.Host.Advance(NextDecision + 1);
        showcase.Play("BatsmanExit_Proud", static () => { });
        ground.PlayTo(1);
        Assert.Contains("SKIP", ground.Words);
    }

    [Fact]
    public void A_new_scene_drops_the_callback_of_the_last_and_the_next_camera_finds_everybody_where_he_was()
    {
        using var ground = new SceneGround();
        var showcase = ground.TakeTheField();
        var men = ground.Find<FielderController>().Team.Fielders.ConvertAll(fielder => fielder.Object.Require<Actor>());
        // Noted before any scene has moved the players, for the comparison at the end.
        var places = men.ConvertAll(man => man.Object.Place);
        List<string> ended = [];
        showcase.Play("BatsmanEnter", () => ended.Add("first"));
        ground.PlayTo(1);
        showcase.Play("RetireBatsmenEntry", () => ended.Add("second"));
        // The second scene lasts 6 seconds, so it is over by now. The fielders stay hidden all the
        // same, until a camera of the match takes over and clears the stage.
        ground.PlayTo(8);
        Assert.Equal(["second"], ended);
        Assert.All(men, man => Assert.True(man.IsUnseen));

        ground.Find<CameraManager>().EnableBowlerCamera();
        Assert.Empty(ground.Runner.Troupe.OnStage);
        Assert.All(men, man => Assert.False(man.IsUnseen));
        Assert.Equal(places, men.ConvertAll(man => man.Object.Place));
    }

    [Fact]
    public void Captions_come_in_their_time_and_the_exit_follows_the_runs()
    {
        using var ground = new SceneGround();
        var showcase = ground.TakeTheField();
        var batting = ground.Find<BattingController>().Lineup;
        // In the order in which the captions name them: the non-striker first, the striker from
        // about the sixth second.
        string[] names = [batting.NonStriker.GetProfile().name, batting.Striker.GetProfile().name];
        showcase.Play("BatsmenEntry", () => { });
        foreach (var (time, named) in new (float, string?)[] { (0.8f, null), (1.5f, names[0]), (5.5f, names[0]), (6.5f, names[1]) })
        {
            ground.PlayTo(time);
            // SingleOrDefault also throws if both names are on the screen together.
            Assert.Equal(named, ground.Words.SingleOrDefault(names.Contains));
        }

        // The cases lie on the edges: 0 is shame, 1 to 50 frustration, and pride starts at 51.
        foreach (var (runs, mood) in new[] { (0, "Shame"), (1, "Frustrated"), (50, "Frustrated"), (51, "Proud") })
        {
            // A batsman can be out without having faced a ball, which leaves no strike rate to
            // calculate. The caption must then not print NaN.
            var card = new BatsmanScore
            {
                id = batting.NonStriker.Id,
                runs = runs,
                strikeRate = float.NaN,
                wicketBy = "RUNOUT",
            };
            ground.Find<BatsmanExitCutScene>().StartBatsmenExitScene("", card, () => { });
            ground.PlayTo(1.5f);
            Assert.Equal($"BatsmanExit_{mood}", ground.Runner.Playing!.Name);
            // The performer on stage is a double, and Original leads to the player of the match
            // whom he portrays.
            Assert.Equal(batting.NonStriker.Object, ground.Runner.PerformerOf("hero")!.Original!.Object);
            Assert.Equal(runs == 0, ground.Words.Contains("DUCK"));
            Assert.Contains("run out", ground.Words);
            Assert.DoesNotContain("NaN", ground.Words);
        }
    }

    [Theory]
    [InlineData(1, 0, "BatsmenEntry")]
    [InlineData(1, 1, "RetireBatsmenEntry")]
    [InlineData(4, 0, "BatsmanEnter")]
    [InlineData(4, 1, "RetireBatsmanEnter")]
    public void The_career_batsman_comes_in_with_his_figures_and_in_his_last_match_through_a_guard_of_honour(
        int position,
        int retired,
        string scene
    )
    {
        using var ground = new SceneGround(chosen =>
        {
            chosen.Set(GameData.PREFS_MATCH_FORMAT, GameData.MY_CAREER_MATCH);
            chosen.Set(GameData.PREFS_MATCH_OVERS, 20);
            chosen.Set(GameData.S_MYCAREER_BATTINGPOS, position);
            chosen.Set(GameData.S_MYCAREER_RETIRED, retired);
        });
        ground.PlayUntil(() => ground.Runner.Playing != null);
        ground.Find<MatchIntroScene>().SkipIntro();
        // The condition is also what moves the match on: it accepts any open screen at each step,
        // or the match would stay at the first menu.
        ground.PlayUntil(() =>
        {
            BareGround.AcceptScreens(ground.Host);
            return ground.Runner.Playing?.Name == scene;
        });
        var hero = ground.Runner.PerformerOf("hero")!.Original!.Object.Require<Batsman>();
        Assert.Equal(ground.Find<MatchManager>().GetCareerBatsmanId(), hero.Id);
        // An opener shares his scene with his partner and his figures come late in it, so 7
        // seconds are needed where 2 do for the others.
        ground.PlayTo(position == 1 && retired == 0 ? 7 : 2);
        // With retired at 1, the two texts must not both be there.
        Assert.Equal(retired == 0, ground.Words.Contains("STRIKE RATE") && ground.Words.Contains("0.00"));
    }

    [Fact]
    public void The_intro_tells_the_weather_that_it_has_drawn_and_leads_to_the_toss_once()
    {
        // The stadium and the pitch type are deliberately unknown values. The intro has to run all
        // the same and leave out the pitch caption.
        using var ground = new SceneGround(chosen =>
        {
            chosen.Set(GameData.PREFS_MATCH_TIME, GameData.TIME_NIGHT_OVERCAST);
            chosen.Set(GameData.PREFS_MATCH_OVERS, 20);
            chosen.Set(GameData.PREFS_SELECTED_STADIUM, "no such");
            chosen.Set(GameData.PREFS_PITCH_TYPE, 99);
        });
        ground.PlayUntil(() => ground.Words.Contains("Rain Expected"));
        // The forecast on the screen and the probability that the rules use have to agree, so
        // "Rain Expected" needs 50 to 94.
        Assert.InRange(ground.Find<MatchManager>().RainProbability, 50, 94);
        Assert.DoesNotContain("PITCH", ground.Words);

        ground.Host.Ui.Press("SKIP");
        ground.PlayUntil(() => ground.Words.Contains("HEADS"));
        Assert.Empty(ground.Runner.Troupe.OnStage); // or the captain would stand there twice
        // Long enough for the toss to reach its choice. An intro that led there a second time
        // would disturb the panel shown.
        ground.PlayTo(30);
        Assert.Equal(TossSequence.Panel.ChoosePlay, ground.Find<NewTossScene>().Shown);
    }

    [Fact]
    public void The_bowler_and_the_keeper_cheer_as_the_fifth_and_the_eleventh_and_nobody_has_two_numbers()
    {
        using var ground = new SceneGround();
        ground.TakeTheField();
        var team = ground.Find<FielderController>().Team;
        List<Fielder> order = [.. team.Fielders.Where(fielder => !fielder.IsBowler && !fielder.IsKeeper)];
        // Puts the bowler second and the keeper ninth, away from the slots 5 and 11 that they must
        // get.
        order.Insert(1, team.Bowler);
        order.Insert(8, team.Keeper);
        // Slots follow the order except for two swaps: the bowler trades his 2 for the fifth man's
        // 5, and the keeper his 9 for the eleventh man's 11.
        Assert.Equal([1, 5, 3, 4, 2, 6, 7, 8, 11, 10, 9], SlotsIn(FielderNumbering.Cheering));
        Assert.Equal([1, 0, 2, 4, 0, 6, 7, 8, 0, 10, 0], SlotsIn(FielderNumbering.Farewell));

        // A fielder without a slot comes out as 0, the default of SingleOrDefault. One with two
        // slots makes it throw.
        int[] SlotsIn(FielderNumbering numbering) =>
            [.. order.Select(fielder => FielderSlots.Of(order, numbering).SingleOrDefault(one => one.Fielder == fielder).Slot)];
    }

    [Theory]
    [InlineData("scene A 3\nhero at 0 0 clap", "line 2")]
    [InlineData("scene A 3\nshot\n1 eye 0 0 0\n1 eye 1 1 1", "line 4")]
    [InlineData("scene A 3\nwith nobody", "no group")]
    [InlineData("scene A 3\ntake", "no shot")]
    public void A_faulty_script_says_where_and_why(string script, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<MotionScriptException>(() => SceneReader.Read([("a.scene", script)])).Message);

    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_seed_gives_the_same_card_with_the_scenes_watched_skipped_or_left_out(int seed)
    {
        // The card of a match played without scenes is the measure for the other two. A scene that
        // drew from the chance of the rules would change the balls after it.
        var cards = Cards(watches: false, skips: false);
        Assert.Equal(cards, Cards(watches: true, skips: false));
        Assert.Equal(cards, Cards(watches: true, skips: true));

        List<(int, int, int, string)> Cards(bool watches, bool skips)
        {
            using var ground = new FieldingGround(seed, overs: 10, isBeach: seed % 2 == 0);
            var (runner, result) = (ground.Host.Scenes.Require<CutSceneRunner>(), ground.Host.Scenes.Require<StatsMenu>());
            ground.AwaitBall(); // the toss is no scene: it would draw on the chance of the rules
            runner.ShowsScenes = watches;
            // A match that doesn't finish within 9000 seconds fails here, before half-filled cards
            // can be compared.
            Assert.True(ground.PlayUntil(IsOver, seconds: 9000));
            var teams = ground.Match.GetScoreController().GetScore().GetTeams().Values;
            return [.. teams.SelectMany(team => team.batsmenScore.Values).Select(card => (card.id, card.runs, card.balls, card.wicketBy))];

            bool IsOver()
            {
                // Asked again at each step, because new scenes keep starting throughout the match.
                if (skips)
                    runner.Skip();
                return result.IsOpen;
            }
        }
    }
}

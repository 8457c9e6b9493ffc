/*
 * Lives careers match by match and checks the game's record against a count of its own. Live plays
 * until retirement or a limit, PlayMatch sees one match through a possible kill, and Bat runs
 * frames while Ball scripts each delivery from the batsman's odds. ComeHome then takes the result
 * back to the career page, sometimes without a server. The fields matches and runs grow by one
 * match at a time and must equal the stored figures after each.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform.Timing;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.Career;

/// <summary>
/// Careers that are lived through the page, the match and the server, while the game is killed and the server fails at random.
/// </summary>
public sealed class WholeCareerTests : IDisposable
{
    readonly CareerGame game = new();
    /// <summary>
    /// One seeded source decides balls, kills and server failures alike. An extra draw anywhere
    /// shifts all that follow and gives a different career.
    /// </summary>
    readonly Random chance = new(5);
    int matches;
    int runs;

    /// <summary>How many of a hundred balls go to the boundary, and how many dismiss him.</summary>
    readonly record struct Batsman(int Boundaries, int Dismissals);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_match_that_is_cut_off_is_continued_and_counted_once()
    {
        Begin();
        PlayMatch(new(Boundaries: 40, Dismissals: 3), killAtBall: 3);
        Assert.Equal((1, runs), (game.Record!.matches_played, game.Record.last5InningsInfo.last5InningsScore[0]));
    }

    [Fact]
    public void He_reads_what_his_hands_do_until_he_has_faced_two_overs()
    {
        Begin();
        game.Press("PLAY");
        game.WaitFor(SceneNames.Match);
        var play = game.Host.Scenes.Require<ScriptedPlay>();
        // With no boundaries and no dismissals each ball is a single, so he cannot get out before
        // the count is done.
        play.NextBall = () => Ball(play, new(Boundaries: 0, Dismissals: 0));
        int faced = 0;
        int facedAtLastHint = 0;
        // Two overs are 12 balls. The loop goes on to 15 to see that the hint does not return.
        while (faced < 15)
        {
            game.Host.Frame(0.25f);
            // Here faced is still the count from the frame before, so the hint is matched with the
            // balls he had behind him when it was shown.
            if (game.Reads("just before it bounces"))
                facedAtLastHint = faced;
            if (play.BallsBowled > 0)
                faced = Innings(play).balls;
        }
        Assert.Equal(12, facedAtLastHint);
    }

    [Fact]
    public void Nobody_is_announced_after_him_where_the_rest_is_only_reckoned()
    {
        Begin();
        game.Press("PLAY");
        // On strike he is out on 99 of 100 draws. His partners always get 99, which is not below
        // 99, so they are never bowled and the wicket heard is his.
        Bat(new(Boundaries: 0, Dismissals: 99), killAtBall: null);
        var lines = game.Host.Scenes.Require<Onlookers>().Comments;
        Assert.Contains(Comment.Bowled, lines);
        Assert.DoesNotContain(Comment.NextBatsmanEntry, lines);
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void A_great_batsman_goes_from_the_street_to_his_farewell()
    {
        Live(new(Boundaries: 85, Dismissals: 2), mostMatches: 450);
        Assert.Equal(Retirement.Over, game.Visit!.Retirement);
        Assert.False(game.CanPress("PLAY") || game.CanPress("EDIT"));
    }

    [Theory]
    [Trait("Speed", "Slow")]
    [InlineData(30, 5, 4)]
    [InlineData(8, 15, 1)]
    public void Lesser_batsmen_come_less_far_and_always_have_a_next_match(int boundaries, int dismissals, int leastStage)
    {
        Live(new(boundaries, dismissals), mostMatches: 70);
        // The range has an upper end too: the weakest batsman must end between stages 1 and 7.
        Assert.InRange(game.Record!.stage, leastStage, leastStage + 6);
    }

    void Begin()
    {
        game.Enter();
        game.CreatePlayer();
        game.Settle();
    }

    void Live(Batsman batsman, int mostMatches)
    {
        Begin();
        while (matches < mostMatches && game.Visit!.Retirement != Retirement.Over)
        {
            // A forced retirement has to be announced at the press meeting before the career goes
            // on, so it is dealt with ahead of the next match.
            if (game.Visit.Retirement == Retirement.Forced)
            {
                game.Press("ANNOUNCE RETIREMENT");
                game.WaitFor(SceneNames.PressMeet);
                game.Press("CONTINUE");
                game.WaitFor(SceneNames.MyCareer);
                game.Settle();
            }
            int stage = game.Visit.Stage.Number;
            // About one match in eight is killed, once more than two balls have been bowled.
            PlayMatch(batsman, killAtBall: chance.Next(8) == 0 ? 2 : null);
            // A match may lift him by up to two stages but must never put him back.
            Assert.InRange(game.Record!.stage, stage, stage + 2);
        }
    }

    void PlayMatch(Batsman batsman, int? killAtBall)
    {
        game.Press("PLAY");
        if (!Bat(batsman, killAtBall))
        {
            game.Restart();
            game.Enter();
            Assert.False(game.CanPress("EDIT"));
            game.Press("CONTINUE");
            Bat(batsman, killAtBall: null);
        }
        // After a restart the scene belongs to a new game, so the play is looked up again and not
        // kept from before. The innings has to be read before ComeHome leaves the match.
        var play = game.Host.Scenes.Require<ScriptedPlay>();
        runs += Innings(play).runs;
        matches++;
        ComeHome();
        // The runs were added once, from the finished innings, so a continued match that the game
        // counted twice, or whose first balls it lost, fails here.
        Assert.Equal((matches, runs), (game.Record!.matches_played, game.Record.runs_scored));
    }

    BatsmanScore Innings(ScriptedPlay play)
    {
        string side = game.Host.Preferences.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "");
        return play.Score.GetTeam(side).batsmenScore[play.Match.GetCareerBatsmanId()];
    }

    // Now and then the server is away when the result is sent, or the game is killed on the page.
    void ComeHome()
    {
        game.Host.Scenes.Require<StatsMenu>().RootToModePage();
        game.Pass(frames: 1);
        if (chance.Next(6) == 0)
            TestServer.GoOffline(game.Host);
        game.WaitFor(SceneNames.MyCareer);
        if (chance.Next(6) == 0)
        {
            game.Restart();
            game.Enter();
        }
        game.Settle();
        // Joining comes after the page has settled and whether or not the server was away, so the
        // next match begins with the server there.
        TestServer.Join(game.Host);
    }

    /// <summary>False when he stops before the result.</summary>
    bool Bat(Batsman batsman, int? killAtBall)
    {
        game.WaitFor(SceneNames.Match);
        var (play, result) = (game.Host.Scenes.Require<ScriptedPlay>(), game.Host.Scenes.Require<StatsMenu>());
        play.NextBall = () => Ball(play, batsman);
        for (int frames = 0; !result.IsOpen; frames++)
        {
            // A comparison with null is false, so without a kill the loop ends only when the
            // result opens.
            if (play.BallsBowled > killAtBall)
                return false;
            // At a quarter of a second per frame this allows 25,000 seconds of play before the
            // match counts as stuck.
            Assert.True(frames < 100_000, $"Match {matches + 1} stands still after ball {play.BallsBowled}.");
            game.Host.Frame(0.25f);
        }
        return true;
    }

    // His partners give him the strike.
    IEnumerator<Wait> Ball(ScriptedPlay play, Batsman batsman)
    {
        yield return Wait.Seconds(0.1f);
        play.Deliver();
        // The draw is split into ranges: with 5 dismissals and 30 boundaries, 0 to 4 is a wicket,
        // 5 to 34 a boundary and 35 to 99 a single. A partner's fixed 99 lies beyond both and
        // spends no draw.
        int luck = play.Score.StrikerId == play.Match.GetCareerBatsmanId() ? chance.Next(100) : 99;
        if (luck < batsman.Dismissals)
            play.BreakWicket();
        else if (luck < batsman.Dismissals + batsman.Boundaries)
        {
            bool isSix = chance.Next(2) == 0;
            play.Hit(isSix ? Shot.Six_Level_2 : Shot.Four_Level_1, isSix);
            play.Boundary();
        }
        else
        {
            play.Hit();
            play.Run(1);
            play.Return();
        }
    }
}

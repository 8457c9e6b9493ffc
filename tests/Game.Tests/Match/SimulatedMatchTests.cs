/*
 * Checks matches that the computer plays against itself, from single cards up to statistics over
 * forty seeds. The quick tests ask whether a card adds up, whether a seed repeats its match and
 * whether draws for looks leave the balls alone. The slow ones play many seeds in parallel and
 * hold the shares of runs and wickets within ranges, so a change to ball play can fail them
 * without any single match being wrong.
 */
using System.Numerics;
using System.Text.Json;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Tests.Fielding;

namespace Zorvanta.Game.Tests.Match;

public class SimulatedMatchTests
{
    [Fact]
    public void A_match_of_the_computer_against_itself_ends_adds_up_and_comes_again_with_its_seed()
    {
        var (record, card) = new SimulatedMatch(Seed: 3, Overs: 2, Difficulty: 2, "IND", "AUS").Play();
        Assert.Equal(2, record.Innings.Count);
        Assert.NotEqual("", record.Result);
        foreach (var innings in record.Innings)
        {
            var balls = innings.Overs.SelectMany(static over => over).ToList();
            // Wides and no-balls are listed in the over but do not use up a ball, so an over of
            // seven entries with one "Wd" counts six.
            Assert.Equal(innings.Balls, balls.Count(static ball => ball is not ("Wd" or "Nb")));
            Assert.Equal(innings.Wickets, balls.Count(static ball => ball == "W"));
            var (how, extras) = (innings.Dismissals, innings.Extras);
            Assert.Equal(innings.Wickets, how.Caught + how.Bowled + how.Lbw + how.RunOut + how.Stumped);
            int offTheBat = card.GetTeam(innings.Team).batsmenScore.Values.Sum(static batsman => batsman.runs);
            Assert.Equal(innings.Runs, offTheBat + extras.Wides + extras.NoBalls + extras.Byes + extras.LegByes);
        }
        var again = new SimulatedMatch(3, Overs: 2, Difficulty: 2, "IND", "AUS").Play().Record;
        // Compared as text, so that the contents of the nested lists count and not whether they
        // are the same objects.
        Assert.Equal(JsonSerializer.Serialize(record), JsonSerializer.Serialize(again));
    }

    [Fact]
    public void What_is_only_seen_changes_no_ball()
    {
        Assert.Equal(Balls(drawsOfLooks: 0), Balls(drawsOfLooks: 1));

        static List<(int Runs, int Wickets, Vector3 Ball)> Balls(int drawsOfLooks)
        {
            using var ground = new FieldingGround(overs: 5);
            var score = ground.Match.GetScoreController();
            List<(int, int, Vector3)> balls = [];
            while (balls.Count < 30)
            {
                // An extra draw before each ball shifts all later values of LooksRandom. If ball
                // play took anything from that generator, the two lists would drift apart.
                for (int i = 0; i < drawsOfLooks; i++)
                    ground.Host.LooksRandom.Next();
                ground.AwaitBall();
                balls.Add((score.RunsTaken, score.Wickets, ground.Ball.Position));
            }
            return balls;
        }
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void A_chase_of_two_overs_is_open()
    {
        const int matches = 40;
        int won = Enumerable
            .Range(1, matches)
            .AsParallel()
            .Select(static seed => new SimulatedMatch(seed, Overs: 2, Difficulty: 2, "IND", "AUS").Play().Record.Innings)
            .Count(static innings => innings[1].Runs > innings[0].Runs);
        // That is 12 to 32 wins out of 40; a tie is not counted as won.
        Assert.InRange(won, matches * 0.3, matches * 0.8);
    }

    /// <summary>In so many matches luck decides little: a change of play that leaves the game alone also leaves the ranges alone.</summary>
    [Fact]
    [Trait("Speed", "Slow")]
    public void Matches_of_twenty_overs_look_like_cricket()
    {
        var innings = Enumerable
            .Range(1, 40)
            .AsParallel()
            .SelectMany(static seed => new SimulatedMatch(seed, Overs: 20, Difficulty: 2, "IND", "AUS").Play().Record.Innings)
            .ToList();
        var balls = innings.SelectMany(static played => played.Overs).SelectMany(static over => over).ToList();
        // The share in percent of all entries, wides and no-balls included.
        double Of100(string ball) => 100.0 * balls.Count(other => other == ball) / balls.Count;
        // Kept as a double so that the shares below are not cut to whole numbers.
        double wickets = innings.Sum(static played => played.Wickets);

        // Runs an over, by legal balls only: 160 runs off 120 balls would be 8.
        Assert.InRange(6.0 * innings.Sum(static played => played.Runs) / innings.Sum(static played => played.Balls), 6.8, 10);
        Assert.InRange(Of100("0"), 27, 42);
        Assert.InRange(Of100("1"), 31, 46);
        Assert.InRange(Of100("2"), 2, 7);
        Assert.InRange(Of100("4"), 7, 15);
        Assert.InRange(Of100("6"), 3, 9);
        Assert.InRange(Of100("W"), 3, 7);
        Assert.InRange(innings.Sum(static played => played.Dismissals.Caught) / wickets, 0.42, 0.75);
        Assert.InRange(innings.Sum(static played => played.Dismissals.Bowled) / wickets, 0.2, 0.56);
    }
}

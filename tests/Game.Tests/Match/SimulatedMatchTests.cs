using System.Text.Json;
using Zorvanta.Game.Match.Simulation;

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
            Assert.Equal(innings.Balls, balls.Count(static ball => ball is not ("Wd" or "Nb")));
            Assert.Equal(innings.Wickets, balls.Count(static ball => ball == "W"));
            var (how, extras) = (innings.Dismissals, innings.Extras);
            Assert.Equal(innings.Wickets, how.Caught + how.Bowled + how.Lbw + how.RunOut + how.Stumped);
            int offTheBat = card.GetTeam(innings.Team).batsmenScore.Values.Sum(static batsman => batsman.runs);
            Assert.Equal(innings.Runs, offTheBat + extras.Wides + extras.NoBalls + extras.Byes + extras.LegByes);
        }
        var again = new SimulatedMatch(3, 2, 2, "IND", "AUS").Play().Record;
        Assert.Equal(JsonSerializer.Serialize(record), JsonSerializer.Serialize(again));
    }
}

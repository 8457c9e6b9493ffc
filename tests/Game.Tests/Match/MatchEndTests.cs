/*
 * Checks how a finished match is reported: the words of the result, the player's outcome, the man
 * of the match and the target after rain. Most tests script each ball through MatchGround.Hit and
 * let PlayOut reach the result, while the last one asks RainDLSCalculator directly.
 */
using Zorvanta.Game.Match.Rules.Rain;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Tests.Match;

public sealed class MatchEndTests
{
    /// <summary>One over each: seven runs for the first side, five for the second, and these off its last ball.</summary>
    [Theory]
    [InlineData(1, "IND WON AUS BY 1 RUN(S)", PlayerResult.Win, "P1 7* (6)")]
    [InlineData(2, "MATCH TIED", PlayerResult.Tied, "")]
    [InlineData(3, "AUS WON IND BY 10 WICKET(S)", PlayerResult.Loose, "P21 5* (5)")]
    public void The_last_ball_decides(int lastRuns, string info, PlayerResult result, string award)
    {
        using var ground = new MatchGround(1);
        ground.Hit(4, 0, 0, 0, 0, 3);
        // The first side's 7 sets a target of 8, and five balls bring 5. One more run makes 6 and
        // loses by 1, two tie, and three win. The single off the fifth ball gives P22 the strike,
        // which leaves P21 on 5 off 5.
        ground.Hit(4, 0, 0, 0, 1, lastRuns);
        ground.PlayOut();
        Assert.Equal((info, result), (ground.Result.Info, ground.Result.CurMatchResult));
        Assert.Equal(award, ground.Result.ManOfTheMatch is var (best, deeds) ? $"{best.name} {deeds}" : "");
    }

    [Fact]
    public void The_man_of_the_match_has_played_for_the_winners_also_when_the_losers_have_him_too()
    {
        using var ground = new MatchGround(1);
        ground.Hit(4, 0, 0, 0, 0, 3);
        // Both first batsmen get the same name, so only the team id can tell which of them is
        // chosen.
        foreach (string team in (string[])["IND", "AUS"])
            ground.Score.GetTeam(team).team.players[0] = ground.Score.GetTeam(team).team.players[0] with { name = "ALL THE BEST" };
        ground.Hit(4, 4);
        ground.PlayOut();
        Assert.Equal(("AUS", "8* (2)"), (ground.Result.ManOfTheMatch?.Player.teamId, ground.Result.ManOfTheMatch?.Deeds));
    }

    /// <summary>Rain has left three overs and a target of 40.</summary>
    [Theory]
    [InlineData(38, "IND WON AUS BY 1 RUN(S)")]
    [InlineData(39, "MATCH TIED")]
    [InlineData(40, "AUS WON IND BY 10 WICKET(S)")]
    public void A_revised_target_is_won_with_its_last_run_on_the_last_ball(int runs, string info)
    {
        using var ground = new MatchGround(5, saves: false);
        for (int ball = 0; ball < 30; ball++)
            ground.Hit(2);
        ground.Match.Engine.Rain.Revise(40, 3);
        // Three overs are 18 balls. Seventeen twos make 34, so the last ball has to bring 4, 5 or
        // 6 to end on 38, 39 or 40.
        const int ballsBeforeLast = 17;
        for (int ball = 0; ball < ballsBeforeLast; ball++)
            ground.Hit(2);
        ground.Hit(runs - 2 * ballsBeforeLast);
        ground.PlayOut();
        Assert.Equal(info, ground.Result.Info);
    }

    [Fact]
    public void The_revised_target_follows_from_what_the_rain_took()
    {
        var table = new RainDLSCalculator(new AssetFolder(Path.Combine(AppContext.BaseDirectory, "assets")));
        var first = new TeamScoreInfo(RunsScored: 160, BallsFaced: 120, WicketsLost: 5);
        var chase = new TeamScoreInfo(RunsScored: 70, BallsFaced: 54, WicketsLost: 2); // so three of twelve overs are left
        Assert.Equal(95, table.RevisedTarget(first, chase, totalOvers: 20, revisedOvers: 12));
        // When no overs are lost, the answer is 0 and not the ordinary target.
        Assert.Equal(0, table.RevisedTarget(first, chase, totalOvers: 20, revisedOvers: 20));
    }
}

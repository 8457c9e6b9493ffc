/*
 * Checks the shipped challenges twice: as a list that the manager holds, and by playing each
 * through a Challenger. The list must be sorted by difficulty, cover nine pairs of mode and
 * difficulty, and have stories that wrap into one to four lines. The theory then opens the game at
 * each id, compares the first ball with the written record and bats until some seed wins.
 */
using Zorvanta.Game.Career.Challenges;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tests.Career.Challenges;

/// <summary>The challenges that the game ships.</summary>
public class ChallengeListTests
{
    const int Count = 42;
    const int Attempts = 40;

    public static TheoryData<int> Ids => [.. Enumerable.Range(1, Count)];

    [Fact]
    public void They_rise_in_difficulty_in_all_three_modes_and_every_story_finds_room()
    {
        using var player = new Challenger();
        var rows = player.Find<ChallengesManager>().Rows;
        Assert.Equal(Count, rows.Count);
        Assert.Equal(rows.Select(row => row.Challenge.difficulty_level).Order(), rows.Select(row => row.Challenge.difficulty_level));
        Assert.Equal(3 * 3, rows.DistinctBy(row => (row.Challenge.challenge_mode, row.Challenge.difficulty_level)).Count());
        foreach (var row in rows)
            Assert.InRange(Brush.Wrap(row.Challenge.challenge_desc, Face.Body with { Size = 30 }, 756).Count, 1, 4);
    }

    [Theory, MemberData(nameof(Ids)), Trait("Speed", "Slow")]
    public void Each_begins_as_it_is_written_and_can_be_won(int id)
    {
        // Each seed starts a new game, so a single win is enough and a lost attempt only leads to
        // the next seed.
        for (int seed = 1; seed <= Attempts; seed++)
        {
            using var player = new Challenger(open: id, seed);
            var written = player.Find<ChallengesManager>().GetAllChallenges()[id];
            player.Press("PLAY");
            if (player.Play(atFirstBall: () => AssertStart(written, player.Find<ScoreController>())))
                return;
        }
        Assert.Fail($"Not won in {Attempts} attempts.");
    }

    static void AssertStart(ChallengeParcer.Challenge written, ScoreController score)
    {
        Assert.Equal((written.player_team_striker_id, written.opponent_team_bowler_id), (score.StrikerId, score.BowlerId));
        // The ball on its way is already in BallsComplete, hence the 1: a record with 12 balls
        // faced must show 13 here.
        Assert.Equal(
            (written.player_team_runs_taken, written.player_team_wickets_lost, written.player_team_balls_faced + 1),
            (score.RunsTaken, score.Wickets, score.BallsComplete)
        );
    }
}

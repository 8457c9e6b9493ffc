using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Headless.People;

namespace Zorvanta.Game.Tests.Match;

/// <summary>
/// People with eyes and hands play whole matches. The bounds leave room for the luck of so few; "./play trial" prints the whole table.
/// </summary>
[Trait("Speed", "Slow")]
public class PlayerSkillTests
{
    const int Matches = 24;

    // Runs and wickets show in a few matches. How often somebody wins takes more, and by what share he concedes less, most.
    const int MatchesForWins = 60;
    const int MatchesForShares = 240;

    [Fact]
    public void Skill_decides_a_match_of_two_overs()
    {
        double[] won = [.. Skill.All.Select(skill => Play(new(skill, Difficulty: 2, Overs: 2), MatchesForWins).Won)];
        Assert.InRange(won[0], 8, 60);
        Assert.InRange(won[1], won[0] + 10, 95);
        Assert.InRange(won[2], 80, 100);
        var plain = new Trial(Skill.Middling, Difficulty: 2, Overs: 2) { Habits = new Habits().WithPlainBowling() };
        Assert.InRange(Play(plain, MatchesForWins).Won, won[1] / 2, 95); // two thirds, but for luck
    }

    [Fact]
    public void What_he_bowls_lofts_and_runs_matters()
    {
        var usual = new Trial(Skill.Middling, Difficulty: 2, Overs: 2);
        var played = Play(usual, MatchesForShares);
        var attacked = Play(usual with { Habits = new(Attacks: true) }, MatchesForShares);
        var slogged = Play(usual with { Habits = new(Lofts: true) });
        Assert.InRange(attacked.Conceded, 2, played.Conceded * 0.75);
        Assert.InRange(slogged.WicketsLost, played.WicketsLost + 1, 9);
        Assert.InRange(Play(usual with { Habits = new(Runs: true) }).RunOuts, played.RunOuts + 0.2, 3);
    }

    [Fact]
    public void Who_runs_when_the_button_says_so_gets_home()
    {
        var played = Play(new(Skill.Middling, Difficulty: 1, Overs: 2) { Habits = new(FollowsButton: 0.5f) });
        Assert.InRange(played.RunOuts, 0, 0.09);
        Assert.InRange(played.Ran, 1, 12);
    }

    [Fact]
    public void A_field_saves_runs_where_the_ball_is_hit()
    {
        Assert.InRange(
            Conceded("Death yorkers", "Safe new ball", "Web"),
            5,
            0.85 * Conceded("Death short", "Short ball", "Spread spin", "Middle spin")
        );

        static double Conceded(params string[] fields) =>
            Play(new(Skill.Good, Difficulty: 2, Overs: 2) { Habits = new(Length: BallLength.Yorker, Fields: fields) }).Conceded;
    }

    static Trial.Outcome Play(Trial trial, int matches = Matches) => trial.Play(matches, Environment.ProcessorCount);
}

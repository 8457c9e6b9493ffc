/*
 * Builds a playable challenge from the facts of one story, and looks up its players in the almanac
 * of squads. ToChallenge runs the readers in turn, and they all fill the same challenge, so later
 * ones rely on what earlier ones stored. A fact that doesn't fit its pattern, or that contradicts
 * another, ends the work with the story's FormatException, which names the place on the page.
 */
using System.Globalization;
using System.Xml;
using Zorvanta.Game.Career.Challenges;

namespace Zorvanta.Tools.Challenges;

/// <summary>Turns a story's facts into the record that the game plays, and refuses what can't happen in a match.</summary>
sealed class Situation(Story story, XmlDocument almanac)
{
    const int BallsPerOver = 6;
    const int Eleven = 11;
    /// <summary>
    /// Sets each bowler's limit: 20 overs allow him 4, and 50 allow him 10.
    /// </summary>
    const int BowlersNeeded = 5;
    const int LeastBowlingSkill = 50;

    // A dead pitch at dusk, as every match has under the beach profile.
    const int Pitch = 2;
    const int MatchTime = 7;

    /// <summary>
    /// The place in this list gives the difficulty: easy is 1 and hard is 3.
    /// </summary>
    static readonly string[] levels = ["easy", "medium", "hard"];

    /// <summary>
    /// The keys are the words that a Task fact may begin with; ReadTask builds its pattern from
    /// them.
    /// </summary>
    static readonly Dictionary<string, string> modes = new()
    {
        ["the team"] = ChallengeParcer.MODE_TEAM,
        ["the striker"] = ChallengeParcer.MODE_STRIKER_ONLY,
        ["the pair"] = ChallengeParcer.MODE_PARTNERSHIP,
    };

    readonly ChallengeParcer.Challenge challenge = new()
    {
        challenge_msg = story.Title,
        challenge_desc = story.Text,
        pitch_type = Pitch,
        weather = MatchTime,
    };

    /// <summary>
    /// The order matters: players are looked up by the teams from ReadMatch and checked against the
    /// score, the task is checked against overs and balls faced, and the chase needs the task's
    /// runs.
    /// </summary>
    public ChallengeParcer.Challenge ToChallenge()
    {
        ReadMatch();
        ReadScore();
        ReadPlayers();
        ReadTask();
        ReadChase();
        return challenge;
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    void ReadMatch()
    {
        string[] match = story.Fact("Match", @"(\w+), (\w+) v (\w+), (20|50) overs");
        challenge.player_team_type = challenge.opponent_team_type = match[0];
        challenge.player_team_id = challenge.batting_team_id = match[1];
        challenge.opponent_team_id = match[2];
        challenge.total_overs = Number(match[3]);
        challenge.max_bowler_overs = challenge.total_overs / BowlersNeeded;
        challenge.difficulty_level = 1 + Array.IndexOf(levels, story.Fact("Level", $"({string.Join('|', levels)})")[0]);
        challenge.stadium = story.Fact("Ground", @"(\d+)")[0];
    }

    void ReadScore()
    {
        int[] score = Array.ConvertAll(story.Fact("Score", @"(\d+)-(\d) after (\d+)\.([0-5])"), Number);
        challenge.player_team_runs_taken = score[0];
        challenge.player_team_wickets_lost = score[1];
        // 15.2 overs are 15 * 6 + 2 = 92 balls. The pattern allows no more than 5 balls after the
        // point.
        challenge.player_team_balls_faced = score[2] * BallsPerOver + score[3];
    }

    void ReadPlayers()
    {
        (challenge.player_team_striker_id, challenge.player_team_striker_runs, int strikersPlace) = Batsman("Striker");
        (challenge.player_team_non_striker_id, challenge.player_team_non_striker_runs, int partnersPlace) = Batsman("Partner");
        // Two batsmen open and each wicket brings in one more, so after 3 wickets number 5 is the
        // last in and must still be batting.
        int lastIn = challenge.player_team_wickets_lost + 2;
        Demand(strikersPlace != partnersPlace && Math.Max(strikersPlace, partnersPlace) == lastIn, $"number {lastIn} came in last");
        int theirRuns = challenge.player_team_striker_runs + challenge.player_team_non_striker_runs;
        // They may have fewer, since batsmen who are out and extras also add to the score.
        Demand(theirRuns <= challenge.player_team_runs_taken, "the two batsmen have more than their side");

        var bowler = Player(challenge.opponent_team_id, story.Fact("Bowler", "(.+)")[0]);
        Demand(Number(bowler["bowlingskill"]!.InnerText) > LeastBowlingSkill, "he is no bowler");
        challenge.opponent_team_bowler_id = Number(bowler.GetAttribute("id"));
    }

    void ReadTask()
    {
        // Neither number can be 0, so the run rate below never divides by zero.
        string[] task = story.Fact("Task", $@"({string.Join('|', modes.Keys)}), ([1-9]\d*) in ([1-9]\d*)");
        int runs = Number(task[1]);
        int balls = Number(task[2]);
        Demand(challenge.player_team_balls_faced + balls <= challenge.total_overs * BallsPerOver, "the innings hasn't so many balls left");
        // From 4 balls, 24 runs pass and 25 don't.
        Demand(runs <= 6 * balls, "not even sixes would do");
        challenge.challenge_mode = modes[task[0]];
        challenge.challenge_remaining_runs = runs;
        challenge.challenge_remaining_balls = balls;
        // Runs per over: 30 runs in 20 balls make 9.
        challenge.potential_run_rate = MathF.Round((float)runs * BallsPerOver / balls, 2);
    }

    void ReadChase()
    {
        // The Chasing fact is optional, and its presence alone makes this the second innings.
        challenge.innings = story.Has("Chasing") ? 2 : 1;
        if (challenge.innings == 1)
            return;
        int[] first = Array.ConvertAll(story.Fact("Chasing", @"(\d+)-(\d|10)"), Number);
        // Winning takes one run more than the first innings: against 180, a side on 150 must be
        // asked for 31.
        Demand(
            challenge.player_team_runs_taken + challenge.challenge_remaining_runs == first[0] + 1,
            "the task must be what wins the match"
        );
        challenge.opponent_team_runs_taken = first[0];
        challenge.opponent_team_wickets_lost = first[1];
        challenge.opponent_team_balls_faced = challenge.total_overs * BallsPerOver;
    }

    (int Id, int Runs, int Place) Batsman(string fact)
    {
        string[] parts = story.Fact(fact, @"(.+), (\d+)");
        var player = Player(challenge.player_team_id, parts[0]);
        return (Number(player.GetAttribute("id")), Number(parts[1]), Number(player.GetAttribute("battingorder")));
    }

    /// <summary>
    /// Only the first eleven players listed for the team count, so a reserve further down is
    /// refused like an unknown name.
    /// </summary>
    XmlElement Player(string team, string name) =>
        almanac
            .SelectNodes($"groups/teams[@type='{challenge.player_team_type}']/team[@id='{team}']/players/player")!
            .OfType<XmlElement>()
            .Take(Eleven)
            .FirstOrDefault(player => player["name"]!.InnerText == name)
        ?? throw story.Wrong($"{name} isn't in the eleven of {team}");

    /// <summary>
    /// Here, otherwise tells what is wrong when the condition fails, not what was expected.
    /// </summary>
    void Demand(bool holds, string otherwise)
    {
        if (!holds)
            throw story.Wrong(otherwise);
    }
}

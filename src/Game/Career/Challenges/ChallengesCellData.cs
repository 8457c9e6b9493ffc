/*
 * Joins a challenge to its id, its state in the list and the badges of both sides, and derives the
 * texts of a row or card from the record. The mode is put in lower case before it is compared,
 * because ChallengeXml.ReadList delivers it in capitals.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A challenge as a list shows it.</summary>
sealed record ChallengesCellData(
    int ChallengeId,
    ChallengeParcer.Challenge Challenge,
    ChallengeState State,
    TeamBadge TeamA,
    TeamBadge TeamB
)
{
    public string Number => $"# {ChallengeId}";
    public string ChallengeInfo => Challenge.challenge_msg;

    /// <summary>"18 RUNS IN 6 BALLS".</summary>
    public string Task =>
        $"{Challenge.challenge_remaining_runs} RUNS IN {Challenge.challenge_remaining_balls} {(Challenge.challenge_remaining_balls == 1 ? "BALL" : "BALLS")}";

    /// <summary>
    /// Levels count from 1, so level 1 takes the first name. A level outside the names gives an
    /// empty text and no exception.
    /// </summary>
    public string Level => GameData.DIFFICULTY_NAMES.ElementAtOrDefault(Challenge.difficulty_level - 1) ?? "";

    /// <summary>Whose runs count, and what loses.</summary>
    public string Rule =>
        Challenge.challenge_mode.ToLowerInvariant() switch
        {
            ChallengeParcer.MODE_STRIKER_ONLY => "Only the striker's runs count, and he must not get out",
            ChallengeParcer.MODE_PARTNERSHIP => "The pair's runs count, and neither may get out",
            _ => "Every run counts, whoever makes it",
        };

    public static ChallengesCellData Of(Host host, int id, ChallengeParcer.Challenge challenge, ChallengeState state)
    {
        // Made first, because the other side's badge is adapted to it below.
        var own = TeamBadge.Of(host, challenge.player_team_type, challenge.player_team_id);
        var other = TeamBadge.Of(host, challenge.opponent_team_type, challenge.opponent_team_id);
        return new(id, challenge, state, own, other.Beside(own));
    }
}

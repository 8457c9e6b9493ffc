using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Editor;
using Zorvanta.Game.Career.Rules;

namespace Zorvanta.Game.Tests.Career;

/// <summary>Records of careers at some point of their way.</summary>
static class Careers
{
    /// <summary>A batsman who has just what it took to reach this stage, and his old sides.</summary>
    public static MyCareerState At(int stage, string fixtures = "")
    {
        var career = new PlayerDraft
        {
            FirstName = "Ravi",
            LastName = "Marlow",
            JerseyName = "Marlow",
            JerseyNumber = "7",
        }.NewCareer();
        career.stage = stage;
        career.curStageFixture = fixtures;
        career.matches_played = 6 * (stage - 1);
        career.myTeamsIds = string.Concat(
            new (int FromStage, string Side)[] { (1, "STREET-LOCH:"), (3, "SCHOOL-NRS:"), (5, "CLUB-RTIG:"), (9, "STATE-AGRP:") }
                .Where(side => side.FromStage <= stage)
                .Select(side => side.Side)
        );
        return career.With(new CareerStage(stage - 1).CumulativeObjectives);
    }

    public static MyCareerState With(this MyCareerState career, ObjectiveCounts totals)
    {
        (career.runs_scored, career.sixes, career.fours, career.momawards_won) = totals;
        return career;
    }

    public static MyCareerState WithObjectivesMet(this MyCareerState career) => career.With(CareerStage.Of(career).CumulativeObjectives);

    public static MyCareerState After(this MyCareerState career, string teamType, string teamId, string matchType, bool isWon)
    {
        career.lastPlayedTeamType = teamType;
        career.myCurTeamId = teamId;
        career.lastPlayedMatchType = matchType;
        career.lastMatchWon = isWon;
        return career;
    }

    /// <summary>
    /// "WWL-?" becomes a list of fixtures: two won, one lost, one to play, and one for which no opponent is known yet.
    /// </summary>
    public static string Fixtures(string results, string opponent = "COLK") =>
        string.Concat(results.Select(result => result == '?' ? "TBD_0:" : $"{opponent}_{"-WL".IndexOf(result)}:"));
}

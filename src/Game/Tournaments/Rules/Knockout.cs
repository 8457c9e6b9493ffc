using System.Collections.Immutable;
using Zorvanta.Game.Tournaments.Records;
using static Zorvanta.Game.Tournaments.Records.PlayOffsFixture;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>
/// The knockout of a running tournament. Its bracket is filled from the tables, and then by the winners and losers of earlier matches.
/// </summary>
/// <param name="slots">One of <see cref="KnockoutBrackets"/>.</param>
/// <param name="namesLosers">Whether it notes who lost a match. Playoffs do, and the stages of a cup don't.</param>
sealed class Knockout(ImmutableArray<BracketSlot> slots, List<PlayOffsFixture> fixtures, bool namesLosers)
{
    public ImmutableArray<BracketSlot> Slots => slots;

    /// <summary>One for each slot. It is empty before the bracket is set.</summary>
    public IReadOnlyList<PlayOffsFixture> Fixtures => fixtures;

    public bool IsSet => fixtures.Count > 0;

    /// <summary>Null until the final has been played.</summary>
    public TournamentOutcome? Outcome =>
        fixtures is [.., { isFinished: true } final] ? new(final.winningTeam, final.OpponentOf(final.winningTeam)) : null;

    public void SetPlayOffsRound(IReadOnlyList<IReadOnlyList<PointsTable>> tables)
    {
        string TeamOf(BracketEntry entry) =>
            entry is BracketEntry.Placed placed ? tables[placed.TableIndex][placed.Place - 1].teamName : TBD;

        foreach (var slot in slots)
            fixtures.Add(
                new()
                {
                    matchNum = fixtures.Count + 1,
                    teamA = TeamOf(slot.A),
                    teamB = TeamOf(slot.B),
                    winningTeam = TBD,
                    losingTeam = namesLosers ? TBD : null,
                }
            );
    }

    /// <summary>Decides the matches before the player's next one, or all that are left if he is out.</summary>
    public void UpdatePlayOffsMatchResults(string playerTeam, ImmutableArray<string> strongTeams)
    {
        // By index, because each result fills in a later match.
        for (int i = 0; i < fixtures.Count; i++)
        {
            if (fixtures[i].isFinished)
                continue;
            if (fixtures[i].Involves(playerTeam))
                return;
            Decide(fixtures[i], AutoResults.WinnerOf(fixtures[i], strongTeams));
        }
    }

    /// <summary>Does nothing unless the team is in that match and has an opponent.</summary>
    public void SetMyTeamPlayOffsResult(int matchNum, string playerTeam, bool isWon)
    {
        var fixture = fixtures.Find(f => f.matchNum == matchNum);
        if (fixture.Involves(playerTeam) && !fixture.Involves(TBD))
            Decide(fixture, isWon ? playerTeam : fixture.OpponentOf(playerTeam));
    }

    void Decide(PlayOffsFixture fixture, string winner)
    {
        string loser = fixture.OpponentOf(winner);
        string TeamOf(BracketEntry entry, string currentTeam) =>
            entry == new BracketEntry.WinnerOf(fixture.matchNum) ? winner
            : entry == new BracketEntry.LoserOf(fixture.matchNum) ? loser
            : currentTeam;

        fixtures[fixture.matchNum - 1] = fixture with { isFinished = true, winningTeam = winner, losingTeam = namesLosers ? loser : null };
        for (int i = fixture.matchNum; i < fixtures.Count; i++)
            fixtures[i] = fixtures[i] with { teamA = TeamOf(slots[i].A, fixtures[i].teamA), teamB = TeamOf(slots[i].B, fixtures[i].teamB) };
    }
}

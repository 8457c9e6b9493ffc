using System.Collections.Immutable;
using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>Who plays whom in a kind of tournament, and how the matches of the other teams are decided.</summary>
sealed record TournamentRules
{
    /// <summary>Two teams play match after match, without groups, a table or a bracket.</summary>
    public static readonly TournamentRules Series = new();

    /// <summary>The first set to which the player's team belongs takes part, or otherwise the last.</summary>
    public ImmutableArray<TeamSet> TeamSets { get; init; } = [];

    public Func<IReadOnlyList<string>, List<MatchFixture>> ListMatches { get; init; } = Schedule.InRounds;

    public ImmutableArray<BracketSlot> Bracket { get; init; } = [];

    /// <summary>Teams that beat all others in the simulated matches of a group.</summary>
    public ImmutableArray<string> StrongInGroups { get; init; } = [];

    /// <summary>Teams that beat all others in the simulated matches of the bracket.</summary>
    public ImmutableArray<string> StrongInKnockouts { get; init; } = [];

    public bool IsSeries => TeamSets.IsEmpty;

    public int GroupCount => IsSeries ? 0 : TeamSets[0].Groups.Length;

    /// <summary>How many teams of each table reach the bracket.</summary>
    public int Qualifiers =>
        Bracket.SelectMany(slot => new[] { slot.A, slot.B }).Count(entry => entry is BracketEntry.Placed { TableIndex: 0 });

    public TeamSet TeamsFor(string playerTeam) => TeamSets.FirstOrDefault(teams => teams.Contains(playerTeam)) ?? TeamSets[^1];
}

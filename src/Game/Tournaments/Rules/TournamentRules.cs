using System.Collections.Immutable;
using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>Who plays whom in a kind of tournament, and how the matches of the other teams are decided.</summary>
sealed record TournamentRules
{
    /// <summary>Two teams play match after match, without a field, a table or a bracket.</summary>
    public static readonly TournamentRules Series = new();

    /// <summary>The first field to which the player's team belongs is used, or otherwise the last.</summary>
    public ImmutableArray<TournamentGroups> Fields { get; init; } = [];

    public Func<IReadOnlyList<string>, List<MatchFixture>> ListMatches { get; init; } = Schedule.InRounds;

    public ImmutableArray<BracketSlot> Bracket { get; init; } = [];

    /// <summary>Teams that beat all others in the simulated matches of a group.</summary>
    public ImmutableArray<string> StrongInGroups { get; init; } = [];

    /// <summary>Teams that beat all others in the simulated matches of the bracket.</summary>
    public ImmutableArray<string> StrongInKnockouts { get; init; } = [];

    public bool IsSeries => Fields.IsEmpty;

    public int GroupCount => IsSeries ? 0 : Fields[0].Groups.Length;

    public int Qualifiers => Bracket.SelectMany(slot => new[] { slot.A, slot.B }).Count(entry => entry is BracketEntry.Seed { Group: 0 });

    public TournamentGroups FieldOf(string playerTeam) => Fields.FirstOrDefault(field => field.Contains(playerTeam)) ?? Fields[^1];
}

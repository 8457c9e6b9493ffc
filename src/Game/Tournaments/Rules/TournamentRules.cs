using System.Collections.Immutable;
using Zorvanta.Game.Tournaments.Records;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>Who plays whom in a kind of tournament, and how the matches of the other teams are decided.</summary>
sealed record TournamentRules
{
    /// <summary>Two teams, match after match: no field, no table and no bracket.</summary>
    public static readonly TournamentRules Series = new();

    /// <summary>The player's team picks the first field that it belongs to, or else the last.</summary>
    public ImmutableArray<TournamentGroups> Fields { get; init; } = [];

    /// <summary>Lays out the matches of one group.</summary>
    public Func<IReadOnlyList<string>, List<MatchFixture>> ListMatches { get; init; } = Schedule.InRounds;

    public ImmutableArray<BracketSlot> Bracket { get; init; } = [];

    /// <summary>They beat all others in the simulated matches of a group.</summary>
    public ImmutableArray<string> StrongInGroups { get; init; } = [];

    /// <summary>They beat all others in the simulated matches of the bracket.</summary>
    public ImmutableArray<string> StrongInKnockouts { get; init; } = [];

    public bool IsSeries => Fields.IsEmpty;

    public int GroupCount => IsSeries ? 0 : Fields[0].Groups.Length;

    /// <summary>How many teams of each group reach the bracket.</summary>
    public int Qualifiers => Bracket.SelectMany(slot => new[] { slot.A, slot.B }).Count(entry => entry is BracketEntry.Seed { Group: 0 });

    public TournamentGroups FieldOf(string playerTeam) => Fields.FirstOrDefault(field => field.Contains(playerTeam)) ?? Fields[^1];
}

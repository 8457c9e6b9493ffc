using System.Collections.Immutable;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>The teams of a tournament by group, in their order before the draw.</summary>
sealed record TeamSet(string TeamType, ImmutableArray<ImmutableArray<string>> Groups)
{
    /// <param name="groups">The team ids of each group, separated by spaces.</param>
    public static TeamSet Of(string teamType, params string[] groups) =>
        new(teamType, [.. groups.Select(ids => ImmutableArray.Create(ids.Split(' ')))]);

    /// <summary>Whether a player whose team isn't in any group replaces one of the teams.</summary>
    public bool AdmitsGuest { get; init; }

    public bool Contains(string team) => Groups.Any(group => group.Contains(team));
}

using System.Collections.Immutable;

namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>The teams of a tournament, group by group, in their order before the draw.</summary>
sealed record TournamentGroups(string TeamType, ImmutableArray<ImmutableArray<string>> Groups)
{
    /// <param name="groups">The team ids of each group, with spaces between them.</param>
    public static TournamentGroups Of(string teamType, params string[] groups) =>
        new(teamType, [.. groups.Select(ids => ImmutableArray.Create(ids.Split(' ')))]);

    /// <summary>A player whose team is not among these takes the place of one of them.</summary>
    public bool AdmitsGuest { get; init; }

    public bool Contains(string team) => Groups.Any(group => group.Contains(team));
}

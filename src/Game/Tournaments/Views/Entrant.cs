using Zorvanta.Game.Screens;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A team as the tournament's screens show it.</summary>
readonly record struct Entrant(string Id, string Name, TeamBadge Badge, bool IsMine);

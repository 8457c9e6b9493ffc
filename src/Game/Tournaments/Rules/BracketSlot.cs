namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>A match of a bracket before anybody is in it.</summary>
/// <param name="Round">Counted from 0; the matches of a round stand above each other.</param>
sealed record BracketSlot(string Name, int Round, BracketEntry A, BracketEntry B);

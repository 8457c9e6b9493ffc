namespace Zorvanta.Game.Tournaments.Rules;

/// <summary>A match of a bracket before its teams are known.</summary>
/// <param name="Round">Counted from 1. The matches of a round are shown one above the other.</param>
sealed record BracketSlot(string Name, int Round, BracketEntry A, BracketEntry B);

namespace Zorvanta.Game.Match.Rules.Rain;

/// <summary>One side's totals, from which a revised target is worked out.</summary>
readonly record struct TeamScoreInfo(int RunsScored, int BallsFaced, int WicketsLost);

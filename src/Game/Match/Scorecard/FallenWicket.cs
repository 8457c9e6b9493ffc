using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A wicket that everybody has seen fall, before it is on the card.</summary>
/// <param name="Fielders">The ids of those who had the ball, in that order.</param>
/// <param name="VoidRuns">Runs of this ball that the wicket takes back.</param>
/// <param name="VoidAs">How those runs were credited.</param>
readonly record struct FallenWicket(int BatsmanId, WicketType How, IReadOnlyList<int> Fielders, int VoidRuns, RunType VoidAs);

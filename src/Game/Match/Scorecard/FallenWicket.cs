using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A wicket that everybody has seen fall, before it is on the card.</summary>
/// <param name="Fielders">Those who have had the ball, the last one last.</param>
/// <param name="VoidRuns">Runs of this ball that don't count after it.</param>
/// <param name="VoidAs">To whom they were credited.</param>
readonly record struct FallenWicket(int BatsmanId, WicketType How, IReadOnlyList<int> Fielders, int VoidRuns, RunType VoidAs);

using System.Numerics;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>Where the tracked ball was at one of its three points, and whether that goes against the batsman.</summary>
readonly record struct Finding(Vector3 Position, bool IsInLine);

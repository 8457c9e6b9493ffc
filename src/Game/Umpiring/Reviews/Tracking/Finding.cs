using System.Numerics;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>Where the tracked ball was at one of three points, and whether that is bad for the batsman.</summary>
readonly record struct Finding(Vector3 Position, bool IsInLine);

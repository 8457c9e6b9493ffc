using System.Numerics;

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>Where somebody is put into a picture.</summary>
/// <param name="Yaw">Where his chest points, in degrees.</param>
/// <param name="Watched">What he looks at.</param>
readonly record struct StagedPlace(Vector3 Place, float Yaw, Vector3 Watched);

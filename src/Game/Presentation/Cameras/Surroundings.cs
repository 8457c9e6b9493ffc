using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What a camera has to mind around the man whom it shows.</summary>
/// <param name="People">Who else is on the field: nobody shall hide him, or be cut by the edge of the picture.</param>
/// <param name="Light">Towards the strongest light: it shall fall on the side that is seen.</param>
readonly record struct Surroundings(IReadOnlyList<Vector3> People, Vector3 Light);

using System.Numerics;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Where a ball in the air has got to at one moment of a scene.</summary>
/// <param name="Catcher">Whose hand it comes to and stays in, wherever that is by then.</param>
/// <param name="IsThrown">It leaves that hand again.</param>
public readonly record struct BallKey(float Time, Vector3 Place, (string Role, Bone Hand)? Catcher = null, bool IsThrown = false);

using System.Numerics;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Where a moving camera is at one moment, and what it sees.</summary>
/// <param name="BlurBeyond">Everything farther away is out of focus. Zero keeps all sharp.</param>
public readonly record struct CameraKey(float Time, Vector3 Eye, Vector3 Target, float FieldOfView, float BlurBeyond = 0);

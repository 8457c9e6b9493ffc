/*
 * Gives fixed answers about the view and ignores every request to change it, so that a match runs
 * without cameras. The radar is always the fielders' one, and swipes are never reversed.
 */
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in for the cameras of a headless match.</summary>
sealed class NoCameras : Component, ICameraManager
{
    public Radar Radar => Radar.Fielders;
    public bool ReversesSwipes => false;
    public FielderCameraController.CameraType AfterShotCamera => FielderCameraController.CameraType.BroadCastCamera;

    public void EnableFielderCamera() { }

    public void DelayEnableFielderCamera(float delay) { }

    public void EnableUmpireCamera() { }

    public void BallReachedBoundary() { }

    public void BallHitStump(StumpLocation end) { }

    public void FocusRainCover() { }
}

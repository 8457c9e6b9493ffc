using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Chooses the camera through which the match is seen.</summary>
interface ICameraManager
{
    /// <summary>The style in which the ball is followed after a hit.</summary>
    FielderCameraController.CameraType AfterShotCamera { get; }

    Radar Radar { get; }

    /// <summary>Whether the player looks from the striker's end, so that his swipes and the small map are turned round.</summary>
    bool ReversesSwipes { get; }

    void EnableFielderCamera() { }

    void DelayEnableFielderCamera(float delay) { }

    void EnableUmpireCamera() { }

    void BallReachedBoundary() { }

    void BallHitStump(StumpLocation end) { }

    void FocusRainCover() { }
}

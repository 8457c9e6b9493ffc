using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Chooses the camera through which the match is seen.</summary>
interface ICameraManager
{
    /// <summary>How the camera follows the ball after a shot.</summary>
    FielderCameraController.CameraType AfterShotCamera { get; }

    Radar Radar { get; }

    /// <summary>The player looks from the striker's end: his swipes, and the map, lie the other way round.</summary>
    bool ReversesSwipes { get; }

    void EnableFielderCamera();

    /// <summary>Switches to the camera that follows the ball, after a delay.</summary>
    void DelayEnableFielderCamera(float delay);

    void EnableUmpireCamera();

    /// <summary>The ball is watched a little longer, and then those whom it matters to.</summary>
    void BallReachedBoundary(bool isHit);

    /// <summary>The after-shot camera turns to a broken wicket.</summary>
    void BallHitStump(StumpLocation end);

    void FocusRainCover();
}

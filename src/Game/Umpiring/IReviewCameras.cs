using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring;

/// <summary>Switches to the cameras of signals, replays and reviews. Whoever owns such a camera goes on moving it.</summary>
interface IReviewCameras
{
    void EnableUmpireCamera();

    /// <summary>Makes this the only view until somebody switches to another.</summary>
    void EnableReviewCamera(Camera eye);

    /// <summary>Shows this view over the present one, or the present one again if it is null.</summary>
    void EnableReplayCamera(Camera? eye);
}

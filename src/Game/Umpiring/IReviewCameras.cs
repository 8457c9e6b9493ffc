using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Umpiring;

/// <summary>Puts the cameras of signals, replays and reviews on air. Their owners go on moving them.</summary>
interface IReviewCameras
{
    /// <summary>The umpire alone is seen.</summary>
    void EnableUmpireCamera();

    /// <summary>Makes this the only view, until somebody switches to another.</summary>
    void EnableReviewCamera(Camera eye);

    /// <summary>Lays this view over the one that is on; none uncovers that again.</summary>
    void EnableReplayCamera(Camera? eye);
}

namespace Zorvanta.Game.Presentation.Cameras;

sealed partial class FielderCameraController
{
    /// <summary>How the camera follows the ball after a shot.</summary>
    public enum CameraType
    {
        SpiderCamera,
        FollowSpiderCamera,
        BroadCastCamera,
        CricBroadcastCamera,
        ProChaseCamera,
    }
}

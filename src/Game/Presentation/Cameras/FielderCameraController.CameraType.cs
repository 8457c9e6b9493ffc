namespace Zorvanta.Game.Presentation.Cameras;

sealed partial class FielderCameraController
{
    /// <summary>The style in which the camera follows the ball after a hit.</summary>
    public enum CameraType
    {
        SpiderCamera,
        FollowSpiderCamera,
        BroadCastCamera,
        CricBroadcastCamera,
        ProChaseCamera,
    }
}

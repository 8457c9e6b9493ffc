namespace Zorvanta.Game.Presentation;

public partial class FielderCameraController
{
    /// <summary>How the camera follows the ball after a shot.</summary>
    public enum CameraType { SpiderCamera, FollowSpiderCamera, BroadCastCamera, CricBroadcastCamera, ProChaseCamera }
}

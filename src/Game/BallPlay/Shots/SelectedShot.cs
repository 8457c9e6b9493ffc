namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The shot that the striker has chosen for a ball.</summary>
public sealed record SelectedShot(string animation, PlayProperty shot, float shotAngle, ActionTime actionTime)
{
    public PlayType PlayType => shot.playType;
}

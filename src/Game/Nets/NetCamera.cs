/*
 * Sets the view's camera on each late step to one of three fixed places: beside the set-up, behind
 * the batsman, or beyond the bowler. The manager calls DecideCamPos whenever a play is chosen, and
 * the answer stays in ReversesSwipes, which OnLateStep reads to pick the view. The remaining
 * methods of the delivery camera do nothing here, since the view doesn't follow the ball.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>Shows the nets from beyond the bowler, or in the pro view from behind the batsman.</summary>
sealed class NetCamera : Component, IDeliveryCamera
{
    static readonly (Place Place, float FieldOfView) behindBatsman = (new(new(0, 20, 145), Turn.By(11, 180)), 35);
    static readonly (Place Place, float FieldOfView) beyondBowler = (new(new(0, 35, -320), Turn.By(6, 0)), 10);
    static readonly (Place Place, float FieldOfView) besideSetUp = (new(new(17, 13, 22), Turn.By(0.5f, -29.5f)), 34);

    NetPracticePlayerSelector selector = null!;

    public bool ReversesSwipes { get; private set; }

    public bool ShowsPlay => !selector.IsOpen;

    /// <summary>
    /// The preference is read just here, so a change to it shows only after the next choice of
    /// play.
    /// </summary>
    public void DecideCamPos(bool playerBats) =>
        ReversesSwipes = playerBats && Host.Preferences.Get(GameData.PREFS_BATSMAN_CAM_ID, 2) == GameData.BATSMAN_PRO_CAM;

    public void EnableBowlerCamera() { }

    public void FocusPitchTargetSelection() { }

    public void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner) { }

    protected override void OnCreate() => selector = Require<NetPracticePlayerSelector>();

    protected override void OnLateStep()
    {
        // An open panel comes first, so it overrides the pro view.
        var (place, fieldOfView) =
            selector.IsOpen ? besideSetUp
            : ReversesSwipes ? behindBatsman
            : beyondBowler;
        var eye = Host.View.Camera;
        eye.Position = place.Position;
        eye.Rotation = place.Rotation;
        eye.FieldOfView = fieldOfView;
        Host.View.Time += Time.WallDelta;
    }
}

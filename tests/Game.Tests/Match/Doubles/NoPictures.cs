/*
 * Lets one component fill the roles of cameras, stadium, replays and tutorial. It states only the
 * answers given here and leaves the rest to the interfaces' default bodies. A playback runs its
 * callback before returning, so the match goes on at once.
 */
using Zorvanta.Game.Match.Rules.Partners;
using Zorvanta.Game.Presentation.Cameras;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in for everything that only shows or explains a match.</summary>
sealed class NoPictures : Component, ICameraManager, IStadiumManager, IReplayController, ITutorialController
{
    public Radar Radar => Radar.Fielders;
    public bool ReversesSwipes => false;
    public FielderCameraController.CameraType AfterShotCamera => FielderCameraController.CameraType.BroadCastCamera;
    public bool IsReplayPlaying => false;

    public void StartPlayBack(ReplayController.ReplayType replayType, Curtain.EventType curtainEventType, Action callback) => callback();
}

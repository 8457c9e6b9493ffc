using System.Numerics;
using Zorvanta.Game.Presentation;
using Zorvanta.Platform.Scenes;
using CameraType = Zorvanta.Game.Presentation.FielderCameraController.CameraType;
using StumpLocation = Zorvanta.Game.BallPlay.StumpController.StumpLocation;

namespace Zorvanta.Game.Fielding;

// What all of them do together: appeal and celebrate.
public sealed partial class FielderController
{
    const float APPEAL_CAMERA_FOV = 40;

    // Seconds for which a broken wicket fills the picture.
    const float WicketSeen = 1.2f;

    // So near they come to the man who has taken a wicket.
    const float Huddle = 11;

    bool isCelebrating;

    public void Appeal(Vector3 target, Fielder.AppealType appealType)
    {
        StopFielding();
        if (appealType == Fielder.AppealType.bowled)
            Celebrate(bowler, hasOwnJoy: true); // flying stumps need no asking
        else
            foreach (var fielder in fielders)
                if (fielder.IsInField)
                    fielder.Appeal(target);
        if (cameras != null)
            ShowAppeal(cameras, target, appealType);
    }

    public void WicketByFielder(IFielder fielder) => Celebrate((Fielder)fielder);

    public void WicketCelebrate() => Celebrate(Holder ?? bowler);

    /// <param name="hasOwnJoy">The bowling side sees to his motion.</param>
    void Celebrate(Fielder? hero, bool hasOwnJoy = false)
    {
        if (isCelebrating || hero == null)
            return;
        isCelebrating = true;
        StopFielding();
        if (hasOwnJoy)
            hero.LeavePlay();
        else
            hero.ReactionWicket();
        // Who is first takes the place on his own side of the huddle.
        var huddle = fielders
            .Select((_, i) => Vector3.Transform(Vector3.UnitZ * (Huddle + i % 3 * 3), Turn.Yaw(360f * i / fielders.Count)))
            .ToList();
        foreach (
            var fielder in fielders.Where(fielder => fielder != hero).OrderBy(fielder => Vector3.Distance(fielder.Position, hero.Position))
        )
        {
            var place = huddle.MinBy(beside => Vector3.Distance(hero.Position + beside, fielder.Position));
            huddle.Remove(place);
            fielder.Congratulate(hero, place);
        }
    }

    /// <summary>The broken wicket, if there is one, and then the bowler if it is his; else the question to the umpire.</summary>
    void ShowAppeal(CameraManager views, Vector3 target, Fielder.AppealType appealType)
    {
        if (appealType is Fielder.AppealType.bowled or Fielder.AppealType.runout_upper or Fielder.AppealType.runout_lower)
        {
            views.ShowWicket(appealType == Fielder.AppealType.runout_lower ? StumpLocation.Lower : StumpLocation.Upper);
            if (appealType == Fielder.AppealType.bowled)
                After(WicketSeen, () =>
                {
                    if (views.StumpsHitCamera.Object.IsOn)
                        views.ShowMan(bowler!.Object, APPEAL_CAMERA_FOV);
                });
        }
        else if (views.AfterShotCamera is CameraType.SpiderCamera or CameraType.BroadCastCamera)
            views.ShowMan(bowler!.Object, APPEAL_CAMERA_FOV, target);
        else
        {
            views.EnableStumpsHitCamera(target);
            views.StumpsHitCamera.LookAt(StumpsHitCamera.DefaultPosition, target, 10);
        }
    }
}

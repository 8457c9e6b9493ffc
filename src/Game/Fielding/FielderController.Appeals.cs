using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

// What all of them do together: appeal and celebrate.
public sealed partial class FielderController
{
    // So near they come to the man who has taken a wicket.
    const float Huddle = 11;

    bool isCelebrating;

    public void Appeal(Vector3 target, AppealType appealType)
    {
        StopFielding();
        if (appealType == AppealType.bowled)
            Celebrate(bowler, hasOwnJoy: true); // flying stumps need no asking
        else
            foreach (var fielder in fielders)
                if (fielder.IsInField)
                    fielder.Appeal(target);
        Cameras?.ShowAppeal(bowler!.Object, target, appealType);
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
}

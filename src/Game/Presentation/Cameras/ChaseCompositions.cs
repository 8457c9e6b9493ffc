using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What belongs into each picture of a chase, now and in the next moments.</summary>
sealed class ChaseCompositions(ChasedPlay play, PictureChoice choice)
{
    // How high somebody is who holds his bat up, and where the upper half of a man begins.
    const float WithBatUp = 23;
    const float Legs = 7;
    const float ArmUp = 21;

    // Degrees from the line of a throw to where the thrower's chest looks while his arm goes over.
    const float ThrowingSide = 30;

    // So far behind the rope the ball is of no more interest: the face of the man whom it has beaten is.
    const float Beaten = 20;

    // Two men who stand so near to each other are seen together.
    const float Together = 55;

    // Units a second.
    const float RunningSpeed = 48;

    // RUN and the view of the runners lie over the right third of the picture. Ball and fielder come before size then.
    const float SideBesideRun = 0.25f;
    const float LeastSeenBesideRun = 0.36f;
    const float FarthestBesideRun = 160;

    // Without players there is only the ball to follow.
    const float FarthestFromBall = 130;

    /// <param name="ahead">In so many seconds.</param>
    public Composition Look(float ahead)
    {
        var seen = choice.Picture switch
        {
            ChasePicture.Stroke => OfStriker(ahead),
            ChasePicture.Hope => OfHope(),
            ChasePicture.Landing => OfOnlooker(ahead),
            ChasePicture.Runner => OfRunner(ahead),
            ChasePicture.Throw => OfThrow(),
            ChasePicture.Return => OfReturn(ahead),
            ChasePicture.Bowler => OfBowler(),
            _ => OfFielder(ahead),
        };
        if (play.Side == null)
            return seen with { LeastSeen = 0.01f, Facing = null, Farthest = FarthestFromBall };
        return play.IsRunOffered ? seen with { Side = SideBesideRun, LeastSeen = LeastSeenBesideRun, Farthest = FarthestBesideRun } : seen;
    }

    /// <summary>Everybody who plays.</summary>
    public IReadOnlyList<Vector3> People()
    {
        if (play.Side == null || play.Batting == null)
            return [];
        var batsmen = play.Batting.Lineup;
        return [.. play.Side.Team.Fielders.Select(static man => man.Position), PelvisOf(batsmen.Batsman1), PelvisOf(batsmen.Batsman2)];
    }

    Composition OfStriker(float ahead) =>
        new(PelvisOf(play.Batting!.GetStriker()), FromBat - Vector3.UnitZ / 2, play.BallIn(ahead))
        {
            Height = WithBatUp,
            LeastSeen = 0.65f,
            Company = play.Side == null ? null : play.Fielder.Ahead(ahead, play.Side)?.Place,
        };

    // His face while he looks after the ball, and his wicket behind him.
    Composition OfHope()
    {
        var striker = play.Batting!.GetStriker();
        var man = PelvisOf(striker);
        var head = striker.Object.Rotation * striker.Object.Require<Actor>().Motion.Pose.Joint(Bone.Head).Turn;
        return new(man, Vector3.Transform(Vector3.UnitZ, head), man)
        {
            LeastSeen = 0.65f,
            Company = ChasedPlay.WicketAt(StumpLocation.Upper),
        };
    }

    Composition OfRunner(float ahead)
    {
        var man = choice.Runner!;
        var place = PlaceOf(man, ahead);
        var wicket = ChasedPlay.WicketAt(man.Ends.TargetStump);
        var partner = PlaceOf(play.Batting!.Lineup.PartnerOf(man), ahead);
        return new(place, wicket - place with { X = 0 }, play.BusyEnd == null ? partner : wicket) { Company = play.BallIn(ahead) };
    }

    Composition OfFielder(float ahead)
    {
        var ball = play.BallIn(ahead);
        var man = play.Side == null ? null : play.Fielder.Ahead(ahead, play.Side);
        var place = man?.Place ?? OnGround(ball);
        if (man != null && !play.IsThrown && !play.Ball.IsHolded && play.Fielder.SecondsToBall(play.Side!) < ahead)
            ball = place + Vector3.UnitY * Legs; // it is in his hands by then
        return new(place, man?.Facing, IsBeaten ? place : ball);
    }

    // He stands across the line of his throw, and so one sees his chest and the wicket from behind his right arm.
    Composition OfThrow()
    {
        var man = play.Fielder.Ahead(0, play.Side!)!.Value.Place;
        var wicket = ChasedPlay.WicketAt(play.BusyEnd ?? ChasedPlay.EndNear(man));
        var chest = Vector3.Transform(wicket - man, Turn.Yaw(ThrowingSide));
        return new(man, chest, wicket) { Height = ArmUp, Company = play.Ball.Position };
    }

    // He looks up to it, and then after it into the stands: from before him one sees his face, and it flies over him.
    Composition OfOnlooker(float ahead)
    {
        var man = choice.Onlooker!;
        return new(man.Position, man.Forward, IsBeaten ? man.Position : play.BallIn(ahead));
    }

    bool IsBeaten => Boundary.IsOut(play.Ball.Position, margin: -Beaten);

    // The ball comes to him, and then the batsman who is home, or not, stands with him in the picture.
    Composition OfReturn(float ahead)
    {
        var end = play.BusyEnd ?? ChasedPlay.EndNear(play.Ball.NextTargetPosition);
        var wicket = ChasedPlay.WicketAt(end);
        var man = (play.Side?.Pursuit.Holder ?? play.Side?.Duties.GuardOf(end))?.Position ?? wicket;
        Vector3? batsman = play.Batting == null ? null : PlaceOf(play.Batting.Running.GetBatsman(end), ahead);
        var other =
            !play.Ball.IsHolded ? play.BallIn(ahead)
            : batsman is { } beside && Vector3.Distance(beside, man) < Together ? beside
            : wicket;
        return new(man, play.Ball.OriginPosition - wicket, other) { Company = batsman };
    }

    Composition OfBowler()
    {
        var man = play.Side!.Team.Bowler;
        return new(man.Position, man.Forward, man.Position) { Company = play.Batting!.GetNonStriker().Object.Position };
    }

    Vector3 FromBat => play.Ball.Thrower == PlayerType.Batsman && play.Hit.Length() > 1 ? Vector3.Normalize(play.Hit) : Vector3.Zero;

    static Vector3 PlaceOf(Batsman man, float ahead)
    {
        var place = PelvisOf(man);
        float way = ChasedPlay.WicketAt(man.Ends.TargetStump).Z - place.Z;
        float run = man.CurrentState == Batsman.State.Run ? RunningSpeed * ahead : 0;
        return place + Vector3.UnitZ * Math.Clamp(way, -run, run);
    }

    // Where his body is: he steps out to the ball, and runs at once.
    static Vector3 PelvisOf(Batsman man) => OnGround(man.Object.Require<Actor>().Joint(Bone.Pelvis));

    static Vector3 OnGround(Vector3 place) => place with { Y = 0 };
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How each of its pictures is taken.</summary>
sealed partial class FollowSpiderFielderCamera
{
    Composition Compose(Picture next, bool isNew, float seconds)
    {
        var composition = next switch
        {
            Picture.Stroke => OfStriker(isNew, seconds),
            Picture.Hope => OfHope(isNew, seconds),
            Picture.Runner => OfRunner(isNew, seconds),
            Picture.Fielder => OfFielder(isNew, seconds),
            Picture.Bowler => OfBowler(isNew, seconds),
            Picture.Flight => WithFlight(PelvisOf(striker!), hit, -Vector3.UnitZ, isNew),
            Picture.Landing => OfLanding(isNew),
            Picture.Catch => WithFlight(fielder.Place!.Value, Ball.OriginPosition - fielder.Place.Value, default, isNew),
            Picture.Return => OfReturn(isNew, seconds),
            _ => ForDecision(isNew, seconds),
        };
        if (side == null)
            return composition with { LeastSeen = 0 };
        return IsRunOffered ? composition with { Side = SideBesideRun, LeastSeen = LeastSeenBesideRun } : composition;
    }

    Composition OfStriker(bool isNew, float seconds)
    {
        if (isNew)
            actionView.Begin(-Vector3.UnitZ, hit);
        return actionView.Compose(PelvisOf(striker!), -Vector3.UnitZ, Ball.Position, seconds, WithBatUp) with { LeastSeen = StrikerSeen };
    }

    // His face while he looks after the ball.
    Composition OfHope(bool isNew, float seconds)
    {
        var man = PelvisOf(striker!);
        return Act(man, hit, man, isNew ? -Vector3.UnitZ : null, seconds) with { Man = man + Vector3.UnitY * Legs, Height = 12 };
    }

    // A six flies over the man at the rope and comes down in the stand behind him.
    Composition OfLanding(bool isNew)
    {
        if (isNew)
            onlooker = side!.Team.Fielders.MinBy(man => Vector3.DistanceSquared(man.Position, OnGround(Ball.Position)));
        return WithFlight(onlooker!.Position, hit, -onlooker.Position, isNew);
    }

    Composition OfRunner(bool isNew, float seconds)
    {
        var wicket = WicketAt(runner!.Ends.TargetStump);
        var man = PelvisOf(runner);
        // He runs on towards the picture in which he has played.
        bool isOther = isNew && picture != Picture.Stroke;
        return Act(man, wicket with { X = 0 }, wicket, isOther ? man with { Z = 0 } : null, seconds);
    }

    Composition OfFielder(bool isNew, float seconds)
    {
        var man = fielder.Place!.Value;
        var from = Ball.IsHolded ? Camera.Position : Ball.Position;
        return Act(man, Front, Ball.Thrower == PlayerType.Fielder ? man : Ball.Position, isNew ? from - man : null, seconds);
    }

    Composition OfBowler(bool isNew, float seconds)
    {
        var man = side!.Team.Bowler;
        return Act(man.Position, man.Forward, man.Position, isNew ? Camera.Position - man.Position : null, seconds);
    }

    /// <param name="towards">Where a new picture of him has its camera.</param>
    Composition Act(Vector3 man, Vector3 facing, Vector3 other, Vector3? towards, float seconds)
    {
        if (towards is { } way)
            actionView.Begin(facing, way);
        return actionView.Compose(man, facing, other, seconds);
    }

    // He looks towards the throw over the wicket. Where nobody waits for it, the wicket does.
    Composition OfReturn(bool isNew, float seconds)
    {
        var end = (side == null ? null : BusyEnd) ?? EndNear(Ball.NextTargetPosition);
        var wicket = WicketAt(end);
        var way = Ball.OriginPosition - wicket;
        if ((side?.Pursuit.Holder ?? side?.Duties.GuardOf(end))?.Position is not { } man)
            return WithFlight(wicket, way, wicket, isNew);
        // From beside him, and so that the stumps stand one beside the other.
        var aside = new Vector3(way.Z, 0, -way.X) * (-way.X * way.Z);
        return Act(man, way, wicket, isNew ? aside : null, seconds) with { Height = Crouching };
    }

    Composition WithFlight(Vector3 man, Vector3 way, Vector3 seenFrom, bool isNew)
    {
        if (isNew)
            flightView.Begin(way, seenFrom);
        return flightView.Compose(man, way, Ball.Position);
    }

    Composition ForDecision(bool isNew, float seconds)
    {
        var man = fielder.Place ?? Ball.Position;
        if (isNew)
            pursuitView.Begin(man, Ball.IsHolded ? Camera.Position : Ball.Position);
        return pursuitView.Compose(man, fielder.Facing, Ball.Position, Ball.IsHolded, seconds);
    }

    // Who has the ball is about to turn to a wicket.
    Vector3 Front => held > Gathering && fielder.Place is { } man ? WicketAt(EndNear(man)) - man : fielder.Facing;

    bool IsTurningToThrow => held > Gathering && actionView.IsBehind(Front);

    // Where his body is: he steps out to the ball, and runs at once.
    static Vector3 PelvisOf(Batsman man) => OnGround(man.Object.Require<Actor>().Joint(Bone.Pelvis));

    static StumpLocation EndNear(Vector3 place) => place.Z > 0 ? StumpLocation.Upper : StumpLocation.Lower;

    static Vector3 WicketAt(StumpLocation end) => new(0, 0, end == StumpLocation.Upper ? Creases.Bowling : -Creases.Bowling);

    static Vector3 OnGround(Vector3 place) => place with { Y = 0 };
}

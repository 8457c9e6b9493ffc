using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>What belongs into each picture of a chase, now and in the next moments.</summary>
sealed class ChaseCompositions(ChasedPlay play, PictureChoice choice)
{
    // How high somebody is who holds his bat up, and where the upper half of a man begins.
    const float WithBatUp = 23;
    const float Legs = 7;

    // Who has the picture for himself is seen from there up, and takes so much of its height.
    const float InPortrait = 0.7f;

    // Seconds of a ball's way that are looked at in one piece.
    const float Glimpse = 0.2f;

    // His bat stays clear of the map, and of the speed below it.
    const float BesideMap = 0.08f;

    // Who runs is seen with his legs, and bends forward.
    const float Standing = 19;
    const float Running = 17;

    // Who runs or throws takes so much of the picture's height.
    const float Alone = 0.56f;

    // Seconds before a high ball is down at which it comes into the picture of the man below it.
    const float Falling = 1;

    // He may miss it: for so many seconds longer than it should take him, the ball is looked for.
    const float Fumbling = 0.4f;

    // Seconds until the man who has the ball throws it, and how much of its way is seen with him.
    const float ThrowsIn = 0.5f;
    const float ThrowSeen = 70;

    // So near the rope nobody thinks of a run any more.
    const float NearRope = 100;

    // So near it there is too little grass before him for a long lens from outside.
    const float AtRope = 50;

    // RUN and the view of the runners lie over the right third of the picture. Ball and fielder come before size then.
    const float SideBesideRun = 0.25f;
    const float LeastSeenBesideRun = 0.36f;
    const float FarthestBesideRun = 320;

    // Without players there is only the ball to follow.
    const float FarthestFromBall = 130;

    /// <param name="ahead">In so many seconds.</param>
    public Composition Look(float ahead)
    {
        var seen = choice.Picture switch
        {
            ChasePicture.Stroke => OfStriker(ahead),
            ChasePicture.Face => OfFace(),
            ChasePicture.Return => OfReturn(ahead),
            ChasePicture.Bowler => OfBowler(),
            _ => OfFielder(ahead),
        };
        if (seen.IsPortrait)
            seen = seen with { Passing = (play.BallIn(ahead), play.BallIn(ahead + Glimpse)) };
        if (play.Side == null)
            return seen with { LeastSeen = 0.01f, Facing = null, Farthest = FarthestFromBall };
        return play.IsRunOffered
            ? seen with
            {
                Side = SideBesideRun,
                LeastSeen = LeastSeenBesideRun,
                SeenFrom = 0,
                IsPortrait = false,
                IsBallFirst = true,
                Farthest = FarthestBesideRun,
            }
            : seen;
    }

    Composition OfStriker(float ahead) =>
        new(PelvisOf(play.Batting!.GetStriker()), FromBat / 2 - Vector3.UnitZ, play.BallIn(ahead))
        {
            IsBallFirst = true,
            Height = WithBatUp,
            ManRight = BesideMap,
            LeastSeen = 0.59f,
            Company = play.Side == null ? null : play.Fielder.Ahead(ahead, play.Side)?.Place,
        };

    // The striker looks after the ball, and his wicket is behind him. Where he has missed it he looks round, and soon ahead again.
    Composition OfFace()
    {
        var striker = play.Batting!.GetStriker();
        var body = striker.Object.Require<Actor>();
        var face = body.Facing(Bone.Chest);
        if (play.Ball.Thrower == PlayerType.Batsman)
            face += body.Facing(Bone.Head);
        bool isMissed = play.Ball.Thrower == PlayerType.Bowler && play.Side != null;
        var company = isMissed ? play.Side!.Team.Keeper.Position : ChasedPlay.WicketAt(StumpLocation.Upper);
        return Portrait(PelvisOf(striker), face, company) with { SeenFrom = 0, Height = WithBatUp };
    }

    Composition OfFielder(float ahead)
    {
        // The rope stops what rolls over the grass.
        var ball = play.IsHigh ? play.BallIn(ahead) : Boundary.Within(play.BallIn(ahead), margin: 0);
        var man = play.Side == null ? null : play.Fielder.Ahead(ahead, play.Side);
        var place = man?.Place ?? OnGround(ball);
        bool isHis = play.Ball.IsHolded;
        if (man != null && !play.IsThrown && !isHis && play.Fielder.SecondsToBall(play.Side!) + Fumbling < ahead)
            (isHis, ball) = (true, place + Vector3.UnitY * Legs);
        // Before he throws, there is room for the throw.
        if (man != null && play.Ball.IsHolded && ahead > ThrowsIn)
            ball = place + Vector3.Normalize(man.Value.Facing) * ThrowSeen + Vector3.UnitY * WithBatUp;
        bool isFarAbove = play.IsHigh && play.Falls - ahead > Falling;
        if (isFarAbove && man != null)
            ball = place;
        bool isHopeless = play.Fielder.IsBeaten(play.Side) && Boundary.IsOut(ball, margin: NearRope);
        // He turns to a high ball, wherever he runs.
        var facing = play.IsHigh ? OnGround(play.Ball.OriginPosition) - place : man?.Facing;
        return new(place, facing, ball)
        {
            IsFaceFirst = isHis || isHopeless || play.IsHigh,
            LeastSeen = isHis ? InPortrait : Alone,
            IsBallFirst = play.IsBallFree && !isHopeless,
            Height = play.IsThrown || isHis ? Standing : Running,
            IsRunning = play.IsBallFree && !isHis && !Boundary.IsOut(place, margin: AtRope),
        };
    }

    // Without anybody who takes it, there is only its wicket.
    Composition OfReturn(float ahead)
    {
        var wicket = ChasedPlay.WicketAt(ChasedPlay.EndNear(play.Ball.NextTargetPosition));
        return new(wicket, play.Ball.OriginPosition - wicket, play.Ball.IsHolded ? wicket : play.BallIn(ahead));
    }

    static Composition Portrait(Vector3 man, Vector3 facing, Vector3? company = null) =>
        new(man, facing, man)
        {
            SeenFrom = Legs,
            IsPortrait = true,
            LeastSeen = InPortrait,
            IsFaceFirst = true,
            Company = company,
        };

    Composition OfBowler()
    {
        var man = play.Side!.Team.Bowler;
        return Portrait(man.Position, man.Object.Require<Actor>().Facing(Bone.Chest), play.Batting!.GetNonStriker().Object.Position);
    }

    Vector3 FromBat => play.Ball.Thrower == PlayerType.Batsman && play.Hit.Length() > 1 ? Vector3.Normalize(play.Hit) : Vector3.Zero;

    // Where his body is: he steps out to the ball, and runs at once.
    static Vector3 PelvisOf(Batsman man) => OnGround(man.Object.Require<Actor>().Joint(Bone.Pelvis));

    static Vector3 OnGround(Vector3 place) => place with { Y = 0 };
}

using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman and his opponent in one picture, such as a runner and the man who hunts the ball: one is near us, and the other behind him.
/// A long lens from far away shows both large.
/// </summary>
sealed class DuelView(ChasedPlay play, Surroundings around, ScreensAround screens, RecentWays recent, MatchCamera camera)
{
    // How large the one behind looks beside the near one.
    const float Behind = 0.66f;

    // How far from the near one the camera is.
    const float Nearest = 130;
    const float Farthest = 700;

    // How far beside the near one the other is seen at least, and degrees by which the camera steps out of their line for that at most.
    const float Apart = 17;
    const float Narrowest = 15;
    const float Widest = 21;
    const float MostAside = 80;

    // It is as low as a man's belt, and looks down so steeply at most.
    const float Eye = 4;
    const float Steep = 0.015f;

    // Who goes less far within that time stands.
    const float Step = 3;

    // How far behind his wicket a runner comes to a halt, and how many seconds later at least.
    const float Beyond = 22;
    const float RunsOut = 1;

    // Who or what passes nearer before them is left out.
    const float Beside = 8;

    // Seconds ahead for which it is chosen, and how much each moment counts.
    const float Soon = 0.2f;
    static readonly float[] moments = [Soon, 0.6f, 1.2f];
    static readonly float[] shares = [0.8f, 0.6f, 0.6f];

    // So much better another view of them must be to cut to it, after so many seconds; sooner if this one is spoiled. It is looked for so
    // often.
    const float WorthCut = 3;
    const float Least = 1.2f;
    const float Spoiled = 8;
    const float LeastSpoiled = 0.8f;
    const float Often = 0.15f;

    // Seconds before the ball is picked up from which on nobody wants to see who only looks on, and from then until it is thrown.
    const float Gathering = 1.3f;
    const float Aiming = 0.7f;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 42;
    const float ToBack = 66;

    // From so many degrees beside his way one sees how a runner strides.
    const float Stride = 32;

    // What each fault costs.
    const float ForBack = 8;
    const float ForFarBack = 4.5f;
    const float ForSmall = 3;
    const float ForFielderNear = 0.3f;
    const float ForLookingOut = 1;
    const float ForTurnedBacks = 2;
    const float ForNoStride = 1.2f;
    const float ForMap = 0.15f;
    const float ForWide = 0.3f;
    const float ForNarrow = 0.7f;
    const float ForOtherEnd = 1;
    const float ForSteep = 200;
    const float ForNoBall = 1.2f;
    const float ForCutBall = 1;
    const float ForWrongOrder = 10;
    const float ForSameness = 2;
    const float ForOnlooker = 2;
    const float ForMissedFielding = 30;

    // How far a man's hands and bat reach, and how soon the picture opens for who reaches farther.
    static readonly DuelFraming.Room ofBatsman = new(11, 11, 19.6f);
    static readonly DuelFraming.Room ofFielder = new(9, 9, 19.6f);
    static readonly DuelFraming.Room farthest = new(17, 17, 26);
    static readonly Bone[] ends = [Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];
    const float Fingers = 2;
    const float Haste = 0.15f;

    // To which side the camera steps out of their line, and how far, as a share of what they need.
    static readonly float[] sides =
    [
        .. (float[])[0.5f, 0.7f, 0.85f, 1, 1.15f, 1.3f, 1.5f, 1.7f, 2],
        .. (float[])[-0.5f, -0.7f, -0.85f, -1, -1.15f, -1.3f, -1.5f, -1.7f, -2],
    ];

    // Where they come so near each other, a camera beside their line would fly round them: it looks the same way all the time.
    const float Together = 65;
    static readonly Vector3[] ways =
    [
        .. Enumerable.Range(0, 60).Select(static step => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(step * 6))),
    ];

    ChasePicture picture;
    Batsman[] batsmen = [];
    Opponent[] opponents = [];

    // Each of them in these moments.
    readonly Man[,] batting = new Man[2, moments.Length];
    readonly Man[,] fielding = new Man[3, moments.Length];
    readonly Vector3[] balls = new Vector3[moments.Length];

    View view;
    (DuelFraming.Room Near, DuelFraming.Room Far) reach;
    bool isNearBall;
    float shown;
    float sinceLook;

    /// <summary>The wicket that the picture is about, when the ball comes back to it.</summary>
    public StumpLocation? End { get; private set; }

    public Vector3 Near => view.IsFielderNear ? OpponentsPlace : BatsmansPlace;

    public Vector3 Far => view.IsFielderNear ? BatsmansPlace : OpponentsPlace;

    // Whoever plays a stroke steps out of his place with it.
    Vector3 BatsmansPlace =>
        batsmen[view.Batsman] is var man && man.Object.Position is var place && man.CurrentState == Batsman.State.Run
            ? place
            : around.PlaceOf(around.At(place), 0);

    Vector3 OpponentsPlace => opponents[view.Opponent].Fielder?.Position ?? Pursuer(0);

    // Where the man will be who goes for the ball.
    Vector3 Pursuer(float ahead) => play.Fielder.Ahead(ahead, play.Side!)!.Value.Place;

    /// <summary>Chooses who is seen, who of them is near, and from which side.</summary>
    /// <param name="about">What it is about.</param>
    /// <param name="end">The wicket that it is about, if the ball comes back to it.</param>
    public void Choose(ChasePicture about, StumpLocation? end)
    {
        (picture, End) = (about, end);
        (batsmen, opponents) = (FindBatsmen(), FindOpponents());
        LookAhead();
        view = Best().View;
        var seen = Frame(Near, Far, view);
        recent.Add(seen.Way);
        reach = (ReachOf(Near, isFielder: view.IsFielderNear, seen.Way), ReachOf(Far, isFielder: !view.IsFielderNear, seen.Way));
        shown = sinceLook = 0;
    }

    /// <summary>
    /// Somebody has turned his back, and there is a better view. Whoever has the ball throws it soon, and another picture follows.
    /// </summary>
    public bool IsPoor
    {
        get
        {
            bool isThrownSoon = End == null && play.Held is > 0 and < Aiming;
            if (shown < LeastSpoiled || sinceLook < Often || isThrownSoon)
                return false;
            sinceLook = 0;
            LookAhead();
            return Fault(view) > Best().Fault + (shown < Least ? Spoiled : WorthCut);
        }
    }

    /// <summary>Things that are nearer to the camera are left out: they would be a fence before the men.</summary>
    public float Clear => NearestThing(Frame(Near, Far, view), view);

    public void Film(float seconds)
    {
        shown += seconds;
        sinceLook += seconds;
        var seen = Frame(Near, Far, view);
        float part = 1 - MathF.Exp(-seconds / Haste);
        reach.Near = Open(reach.Near, ReachOf(seen.Near, isFielder: view.IsFielderNear, seen.Way), part);
        reach.Far = Open(reach.Far, ReachOf(seen.Far, isFielder: !view.IsFielderNear, seen.Way), part);
        seen = seen with { Reach = reach.Near, FarReach = reach.Far };
        var eye = EyeOf(seen);
        float fov = 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / seen.Away));
        camera.LookAt(
            eye,
            seen.Near + Sight.RightOf(seen.Way) * seen.Middle + Vector3.UnitY * (seen.Height / 2 - DuelFraming.AboveFoot),
            fov
        );
    }

    // It only opens: a picture that closed again with every stride would pump.
    static DuelFraming.Room Open(DuelFraming.Room now, DuelFraming.Room wanted, float part) =>
        new(
            now.Left + part * MathF.Max(wanted.Left - now.Left, 0),
            now.Right + part * MathF.Max(wanted.Right - now.Right, 0),
            now.Up + part * MathF.Max(wanted.Up - now.Up, 0)
        );

    // How far he reaches just now, and at least as far as he soon will.
    DuelFraming.Room ReachOf(Vector3 man, bool isFielder, Vector3 way)
    {
        var least = isFielder ? ofFielder : ofBatsman;
        if (around.FigureAt(man) is not { } figure)
            return least;
        var right = Sight.RightOf(way);
        var (left, beside, up) = (least.Left, least.Right, least.Up);
        foreach (var bone in ends)
            Include(figure.Joint(bone));
        if (!isFielder)
            Include(batsmen[view.Batsman].Body.BatTip);
        return new(MathF.Min(left, farthest.Left), MathF.Min(beside, farthest.Right), MathF.Min(up, farthest.Up));

        void Include(Vector3 place)
        {
            float across = Vector3.Dot(place - man, right);
            (left, beside, up) = (MathF.Max(left, Fingers - across), MathF.Max(beside, Fingers + across), MathF.Max(up, Fingers + place.Y));
        }
    }

    (View View, float Fault) Best()
    {
        (View View, float Fault) best = (default, float.MaxValue);
        for (int man = 0; man < batsmen.Length; man++)
        for (int opponent = 0; opponent < opponents.Length; opponent++)
            foreach (bool isFielderNear in (ReadOnlySpan<bool>)[false, true])
            {
                if (isFielderNear && picture == ChasePicture.Face)
                    continue; // it is the hitter's
                var (batsman, fielder) = (batting[man, moments.Length - 1], fielding[opponent, moments.Length - 1]);
                bool areTogether = Vector3.Distance(batsman.Place, fielder.Place) < Together;
                for (int i = 0; i < (areTogether ? ways.Length : sides.Length); i++)
                {
                    var tried = new View(man, opponent, isFielderNear, areTogether ? 0 : sides[i], areTogether ? ways[i] : null);
                    float fault = Fault(tried);
                    if (fault < best.Fault)
                        fault += ForSameness * recent.Sameness(FrameIn(0, tried).Way);
                    if (fault < best.Fault)
                        best = (tried, fault);
                }
            }
        return best;
    }

    Batsman[] FindBatsmen() => End != null || picture == ChasePicture.Duel ? [.. play.Batting!.Lineup.Both] : [play.Batting!.GetStriker()];

    // Without a name it is the man who goes for the ball.
    Opponent[] FindOpponents()
    {
        var side = play.Side!;
        if (End is { } end)
            return [new(side.Pursuit.Holder ?? side.Duties.GuardOf(end) ?? side.Team.Keeper, end)];
        var keeper = new Opponent(side.Duties.GuardOf(StumpLocation.Upper) ?? side.Team.Keeper, StumpLocation.Upper);
        var bowler = new Opponent(side.Duties.GuardOf(StumpLocation.Lower) ?? side.Team.Bowler, StumpLocation.Lower);
        return picture == ChasePicture.Bowler ? [bowler]
            : picture == ChasePicture.Duel && !play.Fielder.IsNobody ? [keeper, bowler, default]
            : [keeper, bowler];
    }

    // Who has the ball throws it at once, and another picture follows.
    void LookAhead()
    {
        isNearBall = !play.Fielder.IsNobody && play.Fielder.SecondsToBall(play.Side!) < Gathering;
        for (int i = 0; i < moments.Length; i++)
        {
            float ahead = End == null && !play.IsRunning && play.Ball.IsHolded ? Soon : moments[i];
            balls[i] = play.BallIn(ahead);
            for (int man = 0; man < batsmen.Length; man++)
                batting[man, i] = BatsmanIn(ahead, batsmen[man]);
            for (int man = 0; man < opponents.Length; man++)
                fielding[man, i] = OpponentIn(ahead, opponents[man]);
        }
    }

    // At a wicket it matters more how they stand at last.
    float Fault(View tried)
    {
        float fault = play.IsThrown && End != null && tried.Way == null ? ForOtherEnd : 0;
        if (picture == ChasePicture.Duel && opponents[tried.Opponent].Fielder != null)
            fault +=
                play.IsRunning ? (isNearBall ? ForOnlooker : 0)
                : isNearBall && play.Held < Aiming ? ForMissedFielding
                : ForOnlooker;
        for (int i = 0; i < moments.Length; i++)
            fault += shares[i] * Fault(tried, i);
        return fault;
    }

    float Fault(View tried, int moment)
    {
        var (near, far) = BothIn(moment, tried);
        var seen = FrameIn(moment, tried);
        var way = seen.Way;
        var eye = EyeOf(seen);
        float beside = seen.Beside;
        // Towards each other it is positive.
        var inwards = Sight.RightOf(way) * MathF.Sign(beside);
        float look = Vector3.Dot(Vector3.Normalize(near.Facing), inwards);
        float otherLook = -Vector3.Dot(Vector3.Normalize(far.Facing), inwards);
        return ForBack * TurnedAway(near.Facing, way)
            + ForFarBack * TurnedAway(far.Facing, way)
            + ForSmall * MathF.Max(1 - seen.SizeOfFar / Behind, 0)
            + (tried.IsFielderNear ? ForFielderNear : 0)
            + ForLookingOut * MathF.Max(-look, 0)
            + ForTurnedBacks * MathF.Max(-look - otherLook, 0)
            + (near.IsRunning ? ForNoStride * MathF.Max(1 - MathF.Abs(Turn.Between(near.Facing, way)) / Stride, 0) : 0)
            + ForSteep * MathF.Max((eye.Y - Eye) / seen.Away - Steep, 0)
            + ForWide * MathF.Max(MathF.Abs(beside) - Widest, 0)
            + ForNarrow * MathF.Max(Narrowest - MathF.Abs(beside), 0)
            + (beside > 0 ? 0 : ForMap)
            + (seen.SizeOfFar > 1.02f ? ForWrongOrder : 0)
            + FaultOfBall(seen, balls[moment], eye.Y)
            + seen.FaultOfWickets(NearestThing(seen, tried))
            + seen.FaultOfScreens(screens.All, eye.Y);
    }

    float FaultOfBall(DuelFraming seen, Vector3 ball, float eye) =>
        play.Ball.IsHolded || play.IsHigh || seen.Shows(ball, eye) ? 0
        : seen.Cuts(ball, eye) ? ForNoBall + ForCutBall
        : ForNoBall;

    (Man Near, Man Far) BothIn(int moment, View seen)
    {
        var (man, opponent) = (batting[seen.Batsman, moment], fielding[seen.Opponent, moment]);
        return seen.IsFielderNear ? (opponent, man) : (man, opponent);
    }

    Man BatsmanIn(float seconds, Batsman man)
    {
        int who = around.At(man.Object.Position);
        var wicket = ChasedPlay.WicketAt(man.Ends.TargetStump);
        bool isStill = man.Ends.DestinationReached && Vector3.Distance(around.PlaceOf(who, Soon), around.PlaceOf(who, 0)) < Step;
        if (isStill)
            return new(around.PlaceOf(who, 0), around.FacingOf(who));
        var place = around.PlaceOf(who, seconds);
        bool isHome = man.Ends.DestinationReached || MathF.Abs(place.Z) > Creases.Bowling;
        if (!isHome)
            return new(Running(man, who, seconds), wicket, IsRunning: true);
        if (man.CurrentState != Batsman.State.Run || seconds < RunsOut)
            return new(place, man.Ends.DestinationReached ? around.FacingOf(who) : wicket);
        // He comes to a halt, and turns round to the pitch.
        return new(End == null && !play.IsRunning ? place : place with { Z = wicket.Z + MathF.CopySign(Beyond, wicket.Z) }, -wicket);
    }

    // Between the wickets he goes on as he does.
    Vector3 Running(Batsman man, int who, float seconds)
    {
        var place = around.PlaceOf(who, 0);
        float speed = (around.PlaceOf(who, Soon) - place).Z / Soon;
        return man.CurrentState != Batsman.State.Run
            ? around.PlaceOf(who, seconds)
            : place with
            {
                Z = Math.Clamp(place.Z + speed * seconds, -Creases.Bowling, Creases.Bowling),
            };
    }

    Man OpponentIn(float seconds, Opponent man)
    {
        if (man.Fielder is { } fielder)
        {
            int who = around.At(fielder.Position);
            if (seconds <= Soon)
                return new(around.PlaceOf(who, seconds), around.FacingOf(who));
            // He goes to his post meanwhile.
            if (play.Ball.IsHolded || (End == null && !play.IsRunning))
                return new(fielder.Position, fielder.Forward);
            var post = play.Side!.Wickets.PostAt(man.End!.Value, play.Ball.OriginPosition);
            return new(play.Side!.Throws.BehindThrow(fielder, post), play.Ball.OriginPosition - post);
        }
        var (place, facing) = play.Fielder.Ahead(seconds, play.Side!)!.Value;
        if (seconds <= Soon || play.Fielder.IsBeaten(play.Side))
            return new(place, around.FacingOf(around.At(Pursuer(0)))); // whoever is beaten doesn't turn round to throw
        // Who runs under a high ball looks ahead, and who waits for it looks back to the bat.
        bool waits = play.IsHigh && Vector3.Distance(Pursuer(seconds + Soon), place) < Step;
        return new(place, waits ? play.Ball.OriginPosition - place : facing);
    }

    // Only a man who guards a wicket has it before him.
    float NearestThing(DuelFraming seen, View of) =>
        of.IsFielderNear && opponents[of.Opponent].End != null ? seen.Away / 2 : seen.Away - Beside;

    DuelFraming FrameIn(int moment, View seen)
    {
        var (near, far) = BothIn(moment, seen);
        return Frame(near.Place, far.Place, seen);
    }

    static DuelFraming Frame(Vector3 near, Vector3 far, View seen) =>
        new(
            near,
            far,
            seen.Way ?? WayTo(near, far, seen.Side),
            AwayFor(near, far),
            seen.IsFielderNear ? ofFielder : ofBatsman,
            seen.IsFielderNear ? ofBatsman : ofFielder
        );

    static Vector3 EyeOf(DuelFraming seen)
    {
        var eye = seen.Near + seen.Way * seen.Away;
        return eye with { Y = MathF.Max(Eye, Standpoint.HeightOutside(seen.Near, eye)) };
    }

    // From the near one to the camera.
    static Vector3 WayTo(Vector3 near, Vector3 far, float side)
    {
        var gap = near - far;
        float apart = MathF.Max(gap.Length(), 1);
        float away = AwayFor(near, far);
        float aside = float.RadiansToDegrees(MathF.Asin(MathF.Min(Apart * (away + apart) / (away * apart), 1)));
        return Vector3.Transform(gap / apart, Turn.Yaw(Math.Clamp(side * aside, -MostAside, MostAside)));
    }

    static float AwayFor(Vector3 near, Vector3 far) => Math.Clamp(Vector3.Distance(near, far) * Behind / (1 - Behind), Nearest, Farthest);

    // A cheek that is turned away a little costs nearly nothing.
    static float TurnedAway(Vector3 facing, Vector3 toCamera)
    {
        float part = Sight.TurnedAway(facing, toCamera, Turned, ToBack);
        return part * part;
    }

    /// <summary>Who is seen, and from where.</summary>
    readonly record struct View(int Batsman, int Opponent, bool IsFielderNear, float Side, Vector3? Way);

    /// <summary>Who it is, and the wicket that he guards.</summary>
    readonly record struct Opponent(Fielder? Fielder, StumpLocation? End);

    /// <summary>Where somebody will be, and where he will look.</summary>
    readonly record struct Man(Vector3 Place, Vector3 Facing, bool IsRunning = false);
}

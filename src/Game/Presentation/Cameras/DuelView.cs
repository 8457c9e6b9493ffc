using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman and his opponent in one picture, such as a runner and the man who hunts the ball: one is near us, and the other behind him.
/// A long lens from far away shows both large.
/// </summary>
sealed class DuelView(ChasedPlay play, Surroundings around, MatchCamera camera)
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

    // How far behind his wicket a runner comes to a halt.
    const float Beyond = 22;

    // Who or what passes nearer before them is left out.
    const float Beside = 8;

    // Seconds ahead for which it is chosen.
    const float Soon = 0.2f;
    const float Later = 1.2f;

    // So much better another view of them must be to cut to it, after so many seconds.
    const float WorthCut = 2.5f;
    const float Least = 0.9f;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 55;
    const float ToBack = 60;

    // What each fault costs.
    const float ForBack = 4;
    const float ForSmall = 3;
    const float ForFielderNear = 0.3f;
    const float ForLookingOut = 1;
    const float ForMap = 0.15f;
    const float ForWide = 0.3f;
    const float ForNarrow = 0.4f;
    const float ForOtherEnd = 1;
    const float ForSteep = 200;
    const float ForNoBall = 1.2f;
    const float ForWrongOrder = 10;

    // To which side the camera steps out of their line, and how far, as a share of what they need.
    static readonly float[] sides = [-1, 1, -0.5f, 0.5f, -0.7f, 0.7f, -1.3f, 1.3f, -1.7f, 1.7f];

    // At a wicket they come so near each other that a camera beside their line would fly round them: there it keeps its side of the wicket.
    static readonly Vector3[] ways =
    [
        .. Enumerable.Range(0, 24).Select(static step => Vector3.Transform(Vector3.UnitZ, Turn.Yaw(step * 15))),
    ];

    ChasePicture picture;
    Batsman[] batsmen = [];
    Fielder?[] opponents = [];
    View view;
    float shown;

    /// <summary>The wicket that the picture is about, while somebody runs or the ball comes back.</summary>
    public StumpLocation? End { get; private set; }

    public Vector3 Near => view.IsFielderNear ? Opponent : Man;

    public Vector3 Far => view.IsFielderNear ? Man : Opponent;

    // Whoever plays a stroke steps out of his place with it.
    Vector3 Man =>
        view.Batsman.Object.Position is var place && view.Batsman.CurrentState == Batsman.State.Run
            ? place
            : around.PlaceOf(around.At(place), 0);

    Vector3 Opponent => view.Opponent?.Position ?? Pursuer(0);

    // Where the man will be who goes for the ball.
    Vector3 Pursuer(float ahead) => play.Fielder.Ahead(ahead, play.Side!)!.Value.Place;

    /// <summary>Chooses who is seen, who of them is near, and from which side.</summary>
    /// <param name="about">What it is about.</param>
    /// <param name="end">The wicket that it is about, if somebody runs or the ball comes back.</param>
    public void Choose(ChasePicture about, StumpLocation? end)
    {
        (picture, End) = (about, end);
        (batsmen, opponents) = (FindBatsmen(), FindOpponents());
        view = Best().View;
        shown = 0;
    }

    /// <summary>Somebody has turned his back, and there is a better view.</summary>
    public bool IsPoor => shown > Least && Fault(view) > Best().Fault + WorthCut;

    /// <summary>Things that are nearer to the camera are left out: they would be a fence before the men.</summary>
    public float Clear => NearestThing(Frame(Near, Far, view));

    public void Film(float seconds)
    {
        shown += seconds;
        var seen = Frame(Near, Far, view);
        var eye = EyeOf(seen);
        float fov = 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / seen.Away));
        camera.LookAt(
            eye,
            seen.Near + Sight.RightOf(seen.Way) * seen.Middle + Vector3.UnitY * (seen.Height / 2 - DuelFraming.AboveFoot),
            fov
        );
    }

    (View View, float Fault) Best()
    {
        (View View, float Fault) best = (default, float.MaxValue);
        foreach (var man in batsmen)
        foreach (var opponent in opponents)
        foreach (bool isFielderNear in (ReadOnlySpan<bool>)[false, true])
        {
            if (isFielderNear && picture == ChasePicture.Face)
                continue; // it is the hitter's
            bool isAtEnd = End is { } end && man == play.Batting!.Running.GetBatsman(end);
            for (int i = 0; i < (isAtEnd ? ways.Length : sides.Length); i++)
            {
                var tried = new View(man, opponent, isFielderNear, isAtEnd ? 0 : sides[i], isAtEnd ? ways[i] : null);
                if (Fault(tried) is var fault && fault < best.Fault)
                    best = (tried, fault);
            }
        }
        return best;
    }

    Batsman[] FindBatsmen() => End != null || picture == ChasePicture.Duel ? [.. play.Batting!.Lineup.Both] : [play.Batting!.GetStriker()];

    // Without a name it is the man who goes for the ball.
    Fielder?[] FindOpponents() =>
        End is { } end ? [play.Side!.Pursuit.Holder ?? play.Side.Duties.GuardOf(end) ?? play.Side.Team.Keeper]
        : picture == ChasePicture.Duel ? [null]
        : picture == ChasePicture.Bowler ? [play.Side!.Team.Bowler]
        : [play.Side!.Team.Keeper, play.Side.Team.Bowler];

    // Who has the ball throws it at once, and another picture follows. At a wicket it matters more how they stand at last.
    float Fault(View tried) =>
        Fault(tried, Soon)
        + Fault(tried, End == null && play.Ball.IsHolded ? Soon : Later)
        + (play.IsThrown && End != null && tried.Way == null ? ForOtherEnd : 0);

    float Fault(View tried, float ahead)
    {
        var ((near, nearFacing), (far, farFacing)) = BothIn(ahead, tried);
        var seen = Frame(near, far, tried);
        var way = seen.Way;
        float beside = seen.Beside;
        float look = Vector3.Dot(Vector3.Normalize(nearFacing), Sight.RightOf(way)) * MathF.Sign(beside);
        return ForBack * (TurnedAway(nearFacing, way) + TurnedAway(farFacing, way))
            + ForSmall * MathF.Max(1 - seen.SizeOfFar / Behind, 0)
            + (tried.IsFielderNear ? ForFielderNear : 0)
            + ForLookingOut * MathF.Max(-look, 0)
            + ForSteep * MathF.Max((EyeOf(seen).Y - Eye) / seen.Away - Steep, 0)
            + ForWide * MathF.Max(MathF.Abs(beside) - Widest, 0)
            + ForNarrow * MathF.Max(Narrowest - MathF.Abs(beside), 0)
            + (beside > 0 ? 0 : ForMap)
            + (seen.SizeOfFar > 1.02f ? ForWrongOrder : 0)
            + (
                (End != null && !play.IsThrown) || play.Ball.IsHolded || play.IsHigh || seen.Shows(play.BallIn(ahead), EyeOf(seen).Y)
                    ? 0
                    : ForNoBall
            )
            + seen.FaultOfWickets(NearestThing(seen));
    }

    ((Vector3 Place, Vector3 Facing) Near, (Vector3 Place, Vector3 Facing) Far) BothIn(float seconds, View seen)
    {
        var (man, opponent) = (BatsmanIn(seconds, seen.Batsman), OpponentIn(seconds, seen.Opponent));
        return seen.IsFielderNear ? (opponent, man) : (man, opponent);
    }

    (Vector3 Place, Vector3 Facing) BatsmanIn(float seconds, Batsman man)
    {
        int who = around.At(man.Object.Position);
        var wicket = ChasedPlay.WicketAt(man.Ends.TargetStump);
        bool isStill = man.Ends.DestinationReached && Vector3.Distance(around.PlaceOf(who, Soon), around.PlaceOf(who, 0)) < Step;
        if (isStill)
            return (around.PlaceOf(who, 0), around.FacingOf(who));
        var place = around.PlaceOf(who, seconds);
        bool isHome = man.Ends.DestinationReached || MathF.Abs(place.Z) > Creases.Bowling;
        if (!isHome)
            return (place, wicket);
        if (man.CurrentState != Batsman.State.Run || seconds <= Soon)
            return (place, man.Ends.DestinationReached ? around.FacingOf(who) : wicket);
        // He comes to a halt, and turns round to the pitch.
        return (End == null ? place : place with { Z = wicket.Z + MathF.CopySign(Beyond, wicket.Z) }, -wicket);
    }

    (Vector3 Place, Vector3 Facing) OpponentIn(float seconds, Fielder? man)
    {
        if (man != null)
        {
            // He goes to his post meanwhile.
            bool isComing = End != null && !play.Ball.IsHolded;
            var post = isComing ? play.Side!.Wickets.PostAt(End!.Value, play.Ball.OriginPosition) : man.Position;
            return (post, isComing ? play.Ball.OriginPosition - post : man.Forward);
        }
        var (place, facing) = play.Fielder.Ahead(seconds, play.Side!)!.Value;
        if (play.Fielder.IsBeaten(play.Side))
            return (place, around.FacingOf(around.At(Pursuer(0)))); // nothing makes him turn round to throw
        // Who runs under a high ball looks ahead, and who waits for it looks back to the bat.
        bool waits = play.IsHigh && Vector3.Distance(Pursuer(seconds + Soon), place) < Step;
        return (place, waits ? play.Ball.OriginPosition - place : facing);
    }

    float NearestThing(DuelFraming seen) => End == null ? seen.Away - Beside : seen.Away / 2;

    static DuelFraming Frame(Vector3 near, Vector3 far, View seen) =>
        new(near, far, seen.Way ?? WayTo(near, far, seen.Side), AwayFor(near, far));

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
    readonly record struct View(Batsman Batsman, Fielder? Opponent, bool IsFielderNear, float Side, Vector3? Way);
}

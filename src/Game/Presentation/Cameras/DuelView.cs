using System.Numerics;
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

    // How much fits into the picture's height at the near one, and how far he is above its foot: there lies the score.
    const float Height = 25;
    const float AboveFoot = 3.4f;

    // The picture opens for whoever still comes from the side. Both need so much room beside them.
    const float Wings = 22;
    const float Aspect = 16 / 9f;

    // The map lies in the upper right corner: both stand so far to the left of the middle.
    const float BesideMap = 2;

    // How far beside the near one the other is seen at least, and degrees by which the camera steps out of their line for that at most.
    const float Apart = 20;
    const float Narrowest = 16;
    const float Widest = 25;
    const float MostAside = 80;

    // It is as low as a man's belt, and looks down so steeply at most.
    const float Eye = 6;
    const float Steep = 0.015f;

    // Who is so near his wicket arrives with the ball.
    const float Arriving = 50;

    // How far behind his wicket a runner comes to a halt.
    const float Beyond = 22;

    // Seconds ahead for which it is chosen.
    const float Soon = 0.2f;
    const float Later = 1.2f;

    // So much better another view of them must be to cut to it, after so many seconds.
    const float WorthCut = 3;
    const float Least = 0.9f;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 55;
    const float ToBack = 60;

    // What each fault costs.
    const float ForNearBack = 4;
    const float ForFarBack = 2;
    const float ForSmall = 3;
    const float ForFielderNear = 0.3f;
    const float ForLookingOut = 0.5f;
    const float ForMap = 0.15f;
    const float ForWide = 0.3f;
    const float ForNarrow = 0.15f;
    const float ForSteep = 300;

    // To which side the camera steps out of their line, and how far, as a share of what they need.
    static readonly float[] sides = [-1, 1, -0.5f, 0.5f, -0.7f, 0.7f, -1.3f, 1.3f, -1.7f, 1.7f];

    ChasePicture picture;
    Batsman[] batsmen = [];
    Fielder?[] opponents = [];
    View view;
    float shown;

    // At a wicket they come so near each other that a camera in their line would fly round them: it stays where it sees them best at last.
    Vector3? meeting;

    /// <summary>The wicket at which they meet, once the ball comes back.</summary>
    public StumpLocation? End { get; private set; }

    public Vector3 Near => view.IsFielderNear ? Opponent : Man;

    public Vector3 Far => view.IsFielderNear ? Man : Opponent;

    // Whoever plays a stroke steps out of his place with it.
    Vector3 Man =>
        view.Batsman.Object.Position is var place && view.Batsman.CurrentState == Batsman.State.Run
            ? place
            : around.PlaceOf(around.At(place), 0);

    Vector3 Opponent => view.Opponent?.Position ?? play.Fielder.Ahead(0, play.Side!)!.Value.Place;

    /// <summary>Chooses who is seen, who of them is near, and from which side.</summary>
    /// <param name="about">What it is about.</param>
    /// <param name="end">The wicket to which the ball comes back.</param>
    public void Choose(ChasePicture about, StumpLocation? end)
    {
        (picture, End) = (about, end);
        (batsmen, opponents) = (FindBatsmen(), FindOpponents());
        view = Best().View;
        shown = 0;
        meeting = end != null && Vector3.Distance(Near, Far) < Arriving ? WayTo(view, Later) : null;
    }

    /// <summary>Somebody has turned his back, and there is a better view.</summary>
    public bool IsPoor => shown > Least && Fault(view) > Best().Fault + WorthCut;

    public void Film(float seconds)
    {
        shown += seconds;
        var (near, far) = (Near, Far);
        var way = meeting ?? WayTo(near, far, view.Side);
        float away = AwayFor(near, far);
        var eye = near + way * away;
        eye.Y = HeightOf(eye, near);
        float beside = Beside(near, far, way, away);
        float height = MathF.Max(Height, (MathF.Abs(beside) + Wings) / Aspect);
        float fov = 2 * float.RadiansToDegrees(MathF.Atan(height / 2 / away));
        camera.LookAt(eye, near + Sight.RightOf(way) * (beside / 2 + BesideMap) + Vector3.UnitY * (height / 2 - AboveFoot), fov);
    }

    (View View, float Fault) Best()
    {
        (View View, float Fault) best = (default, float.MaxValue);
        foreach (var man in batsmen)
        foreach (var opponent in opponents)
        foreach (bool isFielderNear in (ReadOnlySpan<bool>)[false, true])
        foreach (float side in sides)
        {
            if (isFielderNear && picture == ChasePicture.Face)
                continue; // it is the hitter's
            var tried = new View(man, opponent, isFielderNear, side);
            if (Fault(tried) is var fault && fault < best.Fault)
                best = (tried, fault);
        }
        return best;
    }

    Batsman[] FindBatsmen() =>
        End is { } end ? [play.Batting!.Running.GetBatsman(end)]
        : picture == ChasePicture.Duel ? [.. play.Batting!.Lineup.Both]
        : [play.Batting!.GetStriker()];

    // Without a name it is the man who goes for the ball.
    Fielder?[] FindOpponents() =>
        End is { } end ? [play.Side!.Pursuit.Holder ?? play.Side.Duties.GuardOf(end) ?? play.Side.Team.Keeper]
        : picture == ChasePicture.Duel ? [null]
        : picture == ChasePicture.Bowler ? [play.Side!.Team.Bowler]
        : [play.Side!.Team.Keeper, play.Side.Team.Bowler];

    // Who has the ball throws it at once, and another picture follows. At a wicket it matters how they stand at last.
    float Fault(View tried) => Fault(tried, End == null ? Soon : Later) + Fault(tried, End == null && play.Ball.IsHolded ? Soon : Later);

    float Fault(View tried, float ahead)
    {
        var ((near, nearFacing), (far, farFacing)) = BothIn(ahead, tried);
        var way = WayTo(near, far, tried.Side);
        float away = AwayFor(near, far);
        float beside = Beside(near, far, way, away);
        float look = Vector3.Dot(Vector3.Normalize(nearFacing), Sight.RightOf(way)) * MathF.Sign(beside);
        float size = away / (away + Vector3.Distance(near, far));
        return ForNearBack * TurnedAway(nearFacing, way)
            + (End == null ? ForFarBack : ForNearBack) * TurnedAway(farFacing, way)
            + ForSmall * MathF.Max(1 - size / Behind, 0)
            + (tried.IsFielderNear ? ForFielderNear : 0)
            + ForLookingOut * MathF.Max(-look, 0)
            + ForSteep * MathF.Max((HeightOf(near + way * away, near) - Eye) / away - Steep, 0)
            + ForWide * MathF.Max(MathF.Abs(beside) - Widest, 0)
            + ForNarrow * MathF.Max(Narrowest - MathF.Abs(beside), 0)
            + (beside > 0 ? 0 : ForMap);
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
        if (End != null && seconds > Soon && man.CurrentState == Batsman.State.Run)
            return (man.Object.Position with { Z = wicket.Z + MathF.CopySign(Beyond, wicket.Z) }, -wicket);
        var facing =
            !man.Ends.DestinationReached ? wicket
            : man.CurrentState == Batsman.State.Run && seconds > Soon ? -wicket // he turns round to the pitch
            : around.FacingOf(who);
        return (around.PlaceOf(who, seconds), facing);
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
        return (place, play.IsHigh ? play.Ball.OriginPosition - place : facing);
    }

    static float HeightOf(Vector3 eye, Vector3 near) => MathF.Max(Eye, Standpoint.HeightOutside(near, eye));

    Vector3 WayTo(View seen, float ahead)
    {
        var (near, far) = BothIn(ahead, seen);
        return WayTo(near.Place, far.Place, seen.Side);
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

    // How far to the right of the near one the other is seen.
    static float Beside(Vector3 near, Vector3 far, Vector3 way, float away) =>
        Vector3.Dot(far - near, Sight.RightOf(way)) * away / (away - Vector3.Dot(far - near, way));

    // A cheek that is turned away a little costs nearly nothing.
    static float TurnedAway(Vector3 facing, Vector3 toCamera)
    {
        float part = Sight.TurnedAway(facing, toCamera, Turned, ToBack);
        return part * part;
    }

    /// <summary>Who is seen, and from where.</summary>
    readonly record struct View(Batsman Batsman, Fielder? Opponent, bool IsFielderNear, float Side);
}

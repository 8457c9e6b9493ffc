using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman and his opponent in one picture, such as a runner and the man who waits at his wicket: one is near us, and the other behind him.
/// A long lens from far away shows both large.
/// </summary>
sealed class DuelView(Rivals rivals, DuelJudge judge, RecentWays recent, MatchCamera camera)
{
    // So much better another view of them must be to cut to it, after so many seconds; sooner if this one is spoiled. It is looked for so
    // often.
    const float WorthCut = 3;
    const float Least = 1.2f;
    const float Spoiled = 8;
    const float LeastSpoiled = 0.8f;
    const float Often = 0.15f;

    // How far a man's hands and bat reach at most, and how soon the picture opens for them.
    static readonly DuelFraming.Room farthest = new(17, 17, 26);
    static readonly Bone[] ends = [Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];
    const float Fingers = 2;
    const float Haste = 0.15f;

    DuelAngle angle;
    (DuelFraming.Room Near, DuelFraming.Room Far) reach;
    float shown;
    float sinceLook;

    /// <summary>The wicket that the picture is about, when the ball comes back to it.</summary>
    public StumpLocation? End => rivals.End;

    public Vector3 Near => angle.IsFielderNear ? OpponentsPlace : BatsmansPlace;

    public Vector3 Far => angle.IsFielderNear ? BatsmansPlace : OpponentsPlace;

    Vector3 BatsmansPlace => rivals.PlaceOf(rivals.Batsmen[angle.Batsman]);

    Vector3 OpponentsPlace => Rivals.PlaceOf(rivals.Opponents[angle.Opponent]);

    /// <summary>Chooses who is seen, who of them is near, and from which side.</summary>
    /// <param name="about">What it is about.</param>
    /// <param name="end">The wicket that it is about, if the ball comes back to it.</param>
    public void Choose(ChasePicture about, StumpLocation? end)
    {
        rivals.Find(about, end);
        angle = judge.Best().Angle;
        var seen = angle.Frame(Near, Far);
        recent.Add(seen.Way);
        reach = (ReachOf(Near, isFielder: angle.IsFielderNear, seen.Way), ReachOf(Far, isFielder: !angle.IsFielderNear, seen.Way));
        shown = sinceLook = 0;
    }

    /// <summary>Somebody has turned his back, and there is a better view.</summary>
    public bool IsPoor
    {
        get
        {
            if (shown < LeastSpoiled || sinceLook < Often)
                return false;
            sinceLook = 0;
            rivals.LookAhead();
            // Who runs is seen until he has reached for his crease, and turns.
            bool isKept = judge.IsThrownSoon || rivals.Picture == ChasePicture.Run;
            return (!isKept || judge.IsSpent(angle)) && judge.Fault(angle) > judge.Best().Fault + (shown < Least ? Spoiled : WorthCut);
        }
    }

    /// <summary>Things that are nearer to the camera are left out: they would be a fence before the men.</summary>
    public float Clear
    {
        get
        {
            var seen = angle.Frame(Near, Far);
            float part = MathF.Min(Vector3.Distance(camera.Position, Near) / seen.Away, 1); // it may still be on its way there
            return part * judge.NearestThing(seen, angle);
        }
    }

    public void Film(float seconds)
    {
        shown += seconds;
        sinceLook += seconds;
        var seen = angle.Frame(Near, Far);
        float part = 1 - MathF.Exp(-seconds / Haste);
        reach.Near = Open(reach.Near, ReachOf(seen.Near, isFielder: angle.IsFielderNear, seen.Way), part);
        reach.Far = Open(reach.Far, ReachOf(seen.Far, isFielder: !angle.IsFielderNear, seen.Way), part);
        seen = seen with { Reach = reach.Near, FarReach = reach.Far };
        var eye = seen.Eye;
        float fov = 2 * float.RadiansToDegrees(MathF.Atan(seen.Height / 2 / seen.Away));
        var target = seen.Near + Sight.RightOf(seen.Way) * seen.Middle + Vector3.UnitY * (seen.Height / 2 + DuelSize.Foot);
        camera.LookAt(eye, target, fov);
    }

    // A picture that closed again with every stride would pump: it only opens.
    DuelFraming.Room Open(DuelFraming.Room now, DuelFraming.Room wanted, float part)
    {
        return new(Towards(now.Left, wanted.Left), Towards(now.Right, wanted.Right), Towards(now.Up, wanted.Up));

        float Towards(float from, float to) => to > from ? float.Lerp(from, to, part) : from;
    }

    // How far he reaches just now, and at least as far as he soon will.
    DuelFraming.Room ReachOf(Vector3 man, bool isFielder, Vector3 way)
    {
        var least = isFielder ? DuelAngle.OfFielder : DuelAngle.OfBatsman;
        var right = Sight.RightOf(way);
        var who = isFielder ? rivals.Opponents[angle.Opponent].Fielder.Object : rivals.Batsmen[angle.Batsman].Object;
        var actor = who.Require<Actor>();
        var (left, beside, up) = (least.Left, least.Right, least.Up);
        foreach (var bone in ends)
            Include(actor.Joint(bone));
        if (!isFielder)
            Include(rivals.Batsmen[angle.Batsman].Body.BatTip);
        return new(MathF.Min(left, farthest.Left), MathF.Min(beside, farthest.Right), MathF.Min(up, farthest.Up));

        void Include(Vector3 place)
        {
            float across = Vector3.Dot(place - man, right);
            (left, beside, up) = (MathF.Max(left, Fingers - across), MathF.Max(beside, Fingers + across), MathF.Max(up, Fingers + place.Y));
        }
    }
}

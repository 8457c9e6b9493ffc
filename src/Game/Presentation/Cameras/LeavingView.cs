using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman who sets off for a run, as who only watches sees it where nobody goes for the ball behind him: he runs half towards us, and leaves
/// the wicket behind him to the man who comes up to guard it. The camera comes round before him, so that they stay in the picture.
/// </summary>
sealed class LeavingView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From the runner to the camera: from so near he is plainly larger than what he leaves.
    const float Away = 100;

    // How far beside him the guard may be seen, and where he stands, as a share of the way from the middle of the pitch to the wicket.
    static readonly float[] gaps = [-26, 26];
    const float Behind = 1.12f;

    // Degrees beside the way between the two from which he is seen at most.
    const float Aside = 50;

    // So far behind him they have no part in it any more.
    const float Gone = 130;

    // What each fault costs.
    const float ForNoGuard = 2;
    const float ForHiddenBat = 0.5f;
    const float ForScreen = 1;
    const float ForNotTheHitter = 1;
    const float ForSameness = 1;

    // About the seconds in which the picture opens and closes.
    const float Haste = 0.25f;

    readonly Glide glide = new();
    float gap;

    /// <summary>Nobody and nothing that is nearer has a part in it.</summary>
    public const float Clear = Away - Surroundings.Passing;

    /// <summary>Who runs.</summary>
    public Batsman Runner { get; private set; } = null!;

    /// <summary>Who comes up to the wicket that he leaves.</summary>
    public Actor? Guard => GuardBehind(Runner)?.Object.Require<Actor>();

    /// <summary>He is far from there.</summary>
    public bool IsOver => !IsLeaving(Runner);

    /// <summary>Chooses who is seen, and from which side. False when nobody has just set off.</summary>
    public bool Begin()
    {
        float least = float.MaxValue;
        foreach (var man in play.Batting!.Lineup.Both.Where(IsLeaving))
        foreach (float tried in gaps)
        {
            var way = WayNow(man, tried);
            float fault =
                (GuardBehind(man) == null ? ForNoGuard : 0)
                + (tried < 0 == man.IsLeftHand ? ForHiddenBat : 0)
                + ForScreen * screens.PartBehind(PlaceOf(man), way, Away, RunFrame.Least * RunFrame.Aspect / 2)
                + (man == play.Batting.GetStriker() ? 0 : ForNotTheHitter)
                + ForSameness * recent.Sameness(way);
            if (fault < least)
                (Runner, gap, least) = (man, tried, fault);
        }
        if (least == float.MaxValue)
            return false;
        recent.Add(WayNow(Runner, gap));
        glide.Begin(Frame().Framing);
        return true;
    }

    public void Film(float seconds)
    {
        var frame = Frame();
        frame.Film(camera, glide.Towards(frame.Framing, Haste, seconds));
    }

    RunFrame Frame()
    {
        var frame = new RunFrame(PlaceOf(Runner), WayNow(Runner, gap), Away);
        frame.Include(Runner);
        frame.Include(WicketBehind(Runner), 4);
        if (Guard is { } guard)
            frame.Include(guard);
        return frame;
    }

    static Vector3 WayNow(Batsman man, float gap) => RunFrame.WayBeside(PlaceOf(man), Behind * WicketBehind(man), gap, Away, Aside);

    static Vector3 PlaceOf(Batsman man) => RunFrame.PlaceOf(man.Object.Require<Actor>());

    Fielder? GuardBehind(Batsman man) => play.Side!.Duties.GuardOf(BatsmanEnds.Other(man.Ends.TargetStump));

    static Vector3 WicketBehind(Batsman man) => -ChasedPlay.WicketAt(man.Ends.TargetStump);

    static bool IsLeaving(Batsman man) => !man.Ends.DestinationReached && Vector3.Distance(man.Object.Position, WicketBehind(man)) < Gone;
}

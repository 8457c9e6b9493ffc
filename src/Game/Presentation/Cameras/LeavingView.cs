using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman who sets off for a run, as who only watches sees it where nobody goes for the ball behind him: he runs half towards us, and leaves
/// the wicket behind him to the man who comes up to guard it. The camera comes round before him, so that they stay in the picture.
/// </summary>
sealed class LeavingView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From the runner to the camera: from so near he is plainly larger than what he leaves.
    const float Away = 100;

    // How far beside him the guard may be seen.
    static readonly float[] gaps = [-27, 27];
    const float BesideGuard = 6;

    // Degrees beside the way between the two from which he is seen at most.
    const float Aside = 50;

    // So far behind him they have no part in it any more.
    const float Gone = 115;

    // What each fault costs.
    const float ForFar = 0.02f;
    const float ForHiddenBat = 0.5f;
    const float ForScreen = 1.5f;
    const float ForNotTheHitter = 1;
    const float ForSameness = 1;

    // About the seconds in which the picture opens and closes.
    const float Haste = 0.25f;

    readonly Glide glide = new();
    float gap;
    StumpLocation end;

    /// <summary>Nobody and nothing that is nearer has a part in it.</summary>
    public const float Clear = Away - Surroundings.Passing;

    /// <summary>Who runs.</summary>
    public Batsman Runner { get; private set; } = null!;

    /// <summary>Who comes up to the wicket that he leaves.</summary>
    public Actor Guard { get; private set; } = null!;

    /// <summary>He is nearer to the wicket to which he runs.</summary>
    public bool ComesHome => Runner.Ends.TargetStump == end && Vector3.Distance(Runner.Object.Position, WicketBehind(Runner)) > Gone;

    /// <summary>He is, or off for another run, or the ball comes back.</summary>
    public bool IsOver => ComesHome || ChasedPlay.HasLeft(Runner, end) || play.IsThrown;

    /// <summary>Chooses who is seen, and from which side.</summary>
    public void Begin()
    {
        float least = float.MaxValue;
        foreach (var man in play.Batting!.Lineup.Both)
        foreach (float tried in gaps)
        {
            var guard = GuardBehind(man);
            var way = WayBetween(man, guard, tried);
            float fault =
                ForFar * Vector3.Distance(PlaceOf(man), WicketBehind(man))
                + (tried > 0 != man.IsLeftHand ? ForHiddenBat : 0)
                + ForScreen * screens.PartBehind(PlaceOf(man), way, Away, MathF.Abs(tried), tried / 2)
                + (man == play.Batting.GetStriker() ? 0 : ForNotTheHitter)
                + ForSameness * recent.Sameness(way);
            if (fault < least)
                (Runner, Guard, gap, least) = (man, guard, tried, fault);
        }
        end = Runner.Ends.TargetStump;
        recent.Add(WayBetween(Runner, Guard, gap));
        glide.Begin(Frame().Framing);
    }

    public void Film(float seconds)
    {
        var frame = Frame();
        frame.Film(camera, glide.Towards(frame.Framing, Haste, seconds));
    }

    RunFrame Frame()
    {
        var frame = new RunFrame(PlaceOf(Runner), WayBetween(Runner, Guard, gap), Away);
        frame.Include(Runner);
        frame.Include(WicketBehind(Runner), 4);
        frame.Include(Guard);
        frame.OpenTo(gap + MathF.CopySign(BesideGuard, gap)); // he gets there with the first strides
        return frame;
    }

    // Who guards it, or will.
    Actor GuardBehind(Batsman man)
    {
        var guard = play.Side!.Duties.GuardOf(BatsmanEnds.Other(man.Ends.TargetStump))
            ?? play.Side.Team.Fielders.MinBy(one => Vector3.Distance(one.Position, WicketBehind(man)))!;
        return guard.Object.Require<Actor>();
    }

    static Vector3 WayBetween(Batsman man, Actor guard, float gap) =>
        RunFrame.WayBeside(PlaceOf(man), RunFrame.PlaceOf(guard), gap, Away, Aside);

    static Vector3 PlaceOf(Batsman man) => RunFrame.PlaceOf(man.Object.Require<Actor>());

    static Vector3 WicketBehind(Batsman man) => -ChasedPlay.WicketAt(man.Ends.TargetStump);
}

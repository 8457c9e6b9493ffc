using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>How one sees a bowler who lets go.</summary>
/// <param name="Foot">What one sees of him from there up; below his feet there is room for the score.</param>
/// <param name="Top">Up to there, with room for a ball that flies out of a high hand.</param>
abstract record ReleaseView(float Foot, float Top)
{
    // It is seen before every ball, so it differs: over the striker's shoulder, or he towers into the sky before a near eye.
    static readonly ReleaseView[] all =
    [
        new ReleaseDuel(Away: 230, Eye: 11.5f, Apart: 0.4f, Aside: 0.19f, Foot: -4.4f, Top: 27),
        new ReleaseDuel(Away: 170, Eye: 13.5f, Apart: 0.46f, Aside: 0.2f, Foot: -4.4f, Top: 27),
        new LoneRelease(Side: 43, Away: 28, Eye: 4.5f, Foot: -4, Top: 26.2f),
        new LoneRelease(Side: 62, Away: 30, Eye: 2, Foot: -3.7f, Top: 25.8f),
    ];

    /// <summary>Another one than that of the last ball.</summary>
    public static ReleaseView After(ReleaseView? last) => LooksRandom.AnyOf([.. all.Where(view => view != last)]);

    /// <summary>One sees the striker as well.</summary>
    public abstract bool IsOfBoth { get; }

    public abstract Framing Of(Bowler bowler, Batsman striker);

    /// <summary>What is nearer has no part in it.</summary>
    public abstract float NearestIn(Framing picture);

    protected float Height => Top - Foot;

    protected Vector3 Middle => (Foot + Top) / 2 * Vector3.UnitY;

    protected static Vector3 PlaceOf(Platform.Scenes.Component man) => man.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
}

using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The bowler large and alone with the ball, from before him on the side to which his chest opens: trailing leg, trunk and bowling arm are one
/// line from there, and he looks past the eye at the striker.
/// </summary>
/// <param name="Side">Degrees from his way to the eye.</param>
/// <param name="Away">How far away the eye is.</param>
/// <param name="Eye">How high it is.</param>
sealed record LoneRelease(float Side, float Away, float Eye, float Foot, float Top) : ReleaseView(Foot, Top)
{
    // Whoever and whatever is nearer, as a share of the way to him, would stand before him.
    const float Clear = 0.8f;

    public override bool IsOfBoth => false;

    public override Framing Of(Bowler bowler, Batsman striker)
    {
        var man = PlaceOf(bowler);
        return new(man + Away * Turn.Ahead(bowler.IsLeftArm ? -Side : Side) + Eye * Vector3.UnitY, man + Middle, Height);
    }

    public override float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);
}

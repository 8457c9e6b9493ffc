using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The bowler's face past the man at whom he bowls, through a long lens from far behind that one. The striker's chest is turned to the bowler's
/// half of the picture.
/// </summary>
/// <param name="Away">How far the eye is behind the striker.</param>
/// <param name="Eye">How high it is.</param>
/// <param name="Apart">How far they are apart in the picture, as a share of its width.</param>
/// <param name="Aside">How far the bowler is from its middle, on the side that the striker faces.</param>
sealed record ReleaseDuel(float Away, float Eye, float Apart, float Aside, float Foot, float Top) : ReleaseView(Foot, Top)
{
    const float Aspect = 16 / 9f;

    // Stumps beside the striker belong to it, and whoever stands behind him doesn't.
    const float BehindHim = 30;

    public override bool IsOfBoth => true;

    public override Framing Of(Bowler bowler, Batsman striker)
    {
        var (ball, bat) = (PlaceOf(bowler), PlaceOf(striker));
        float length = Vector3.Distance(bat, ball);
        var ahead = (ball - bat) / length;
        var across = Vector3.Cross(Vector3.UnitY, ahead) * (striker.IsLeftHand ? -1 : 1);
        float width = Height * Aspect;
        var eye = bat - Away * ahead + Apart * width * Away / length * across + Eye * Vector3.UnitY;
        return new(eye, ball - Aside * width * across + Middle, Height);
    }

    public override float NearestIn(Framing picture) => Away - BehindHim;
}

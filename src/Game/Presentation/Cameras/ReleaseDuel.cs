using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The bowler and the man at whom he bowls, through a long lens from far behind one of them. The striker's chest is turned to the bowler's half of
/// the picture.
/// </summary>
/// <param name="IsBehindStriker">One looks past the striker at the bowler's face; else past the bowler at the striker's.</param>
/// <param name="Away">How far the eye is behind the nearer man.</param>
/// <param name="Eye">How high it is.</param>
/// <param name="Apart">How far they are apart in the picture, as a share of its width.</param>
/// <param name="Aside">How far the bowler is from its middle, on the side that the striker faces.</param>
sealed record ReleaseDuel(bool IsBehindStriker, float Away, float Eye, float Apart, float Aside, float Foot, float Top)
    : ReleaseView(Foot, Top)
{
    const float Aspect = 16 / 9f;

    // Stumps beside the nearer man belong to it, and whoever stands behind him doesn't.
    const float BehindHim = 30;

    public override bool IsOfBoth => true;

    public override Framing Of(Bowler bowler, Batsman striker)
    {
        var (ball, bat) = (PlaceOf(bowler), PlaceOf(striker));
        var (near, far) = IsBehindStriker ? (bat, ball) : (ball, bat);
        float length = Vector3.Distance(near, far);
        var ahead = (far - near) / length;
        var across = Vector3.Cross(Vector3.UnitY, ahead) * (striker.IsLeftHand ? -1 : 1);
        float width = Height * Aspect;
        float toStriker = IsBehindStriker ? Away : Away + length;
        var eye = near - Away * ahead + Apart * width * toStriker / length * across + Eye * Vector3.UnitY;
        return new(eye, ball - Aside * width * across + Middle, Height);
    }

    public override float NearestIn(Framing picture) => Away - BehindHim;
}

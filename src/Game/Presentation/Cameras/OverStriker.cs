using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler's leap and release from beyond the striker, who waits for him with his bat up: one sees the bowler's face, both his arms and the
/// ball, and whom it is for. A long lens from far away shows both about as large.
/// </summary>
static class OverStriker
{
    // Where a bowler lets go, from the middle stump to his side.
    const float BesideWicket = 6.5f;

    // So many times as far from him as the striker the camera stands.
    const float Farther = 3.5f;
    const float EyeHeight = 16;

    // How far beside the bowler the striker is seen, to the side on which his bat is between them, and the picture's middle.
    const float Apart = 15.5f;
    const float Middle = 4.4f;

    // The picture's foot is above the bowler's knees, so that he is large. Its top has room for an arm above his head.
    const float Foot = 4.6f;
    const float Height = 18.6f;

    // So far behind his crease the bowler's wicket is out of the way.
    const float BehindWicket = 25;

    public static Framing Of(Bowler bowler, Batsman striker)
    {
        var release = new Vector3(bowler.Side == BowlingSide.Left ? -BesideWicket : BesideWicket, 0, -Creases.Popping);
        var side = striker.IsLeftHand ? -Vector3.UnitX : Vector3.UnitX;
        var eye = Vector3.Lerp(release + Apart * side, striker.Object.Position with { Y = 0 }, Farther);
        return new(eye + EyeHeight * Vector3.UnitY, release + Middle * side + (Foot + Height / 2) * Vector3.UnitY, Height);
    }

    /// <summary>Both wickets are nearer: one would see no more than their tops.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) + BehindWicket;
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The wicket that flies apart beside the man who has missed the ball, for whoever only watches: from near, and from the side where his chest is.
/// </summary>
static class BowledView
{
    // Between these seconds after the hit the pieces are in the air, and the bat is out of the way.
    const float Begins = 0.08f;
    const float Ends = 0.225f;

    // Degrees from the pitch, and the way to the man and his wicket.
    const float Side = 58;
    const float Away = 60;
    const float EyeHeight = 3;

    // The picture's foot and top, and how far behind the man its middle is: there the pieces fly.
    const float Foot = -3.4f;
    const float Top = 19;
    const float Behind = 5.5f;

    // Nothing that is nearer than this share of the way has a part in it.
    const float Clear = 0.6f;

    public static bool IsWorthSeeing(float age) => age is > Begins and < Ends;

    public static void Film(MatchCamera camera, Batsman man)
    {
        var target = man.Object.Position + Behind * Vector3.UnitZ;
        target.Y = (Foot + Top) / 2;
        var eye = target + Away * StrokeView.WayFrom(man, Side);
        var seen = new Framing(eye with { Y = EyeHeight }, target, Top - Foot);
        camera.LookAt(seen.From, seen.Target, seen.Fov);
        var figure = man.Object.Require<Actor>().Figure;
        camera.Leads = (figure, figure); // nobody else: a stump would fly into the keeper
        camera.NearestThing = Clear * Away;
    }
}

using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and the bowler who sets off towards him, for whoever doesn't bat. One looks past the striker from behind his wicket, through a long
/// lens that shows the bowler large as well: his name is on his back, and he looks at who comes.
/// </summary>
static class WaitingView
{
    const float Away = 220;
    const float Eye = 16;

    // How much is seen at him: below his feet there is room for the score.
    const float Foot = -3.5f;
    const float Top = 21;

    // How far beside him one sees the bowler, and the picture's middle.
    const float ToBowler = 9;
    const float ToMiddle = 2;

    public static Framing Of(Batsman man, Bowler bowler)
    {
        var place = PlaceOf(man.Object.Require<Actor>());
        var way = place - PlaceOf(bowler.Object.Require<Actor>());
        float far = way.Length();
        float aside = float.RadiansToDegrees(MathF.Asin(ToBowler * (Away + far) / (Away * far)));
        way = Vector3.Transform(way / far, Turn.Yaw(man.IsLeftHand ? -aside : aside));
        var right = Sight.RightOf(way);
        var middle = place + (man.IsLeftHand ? ToMiddle : -ToMiddle) * right + (Foot + Top) / 2 * Vector3.UnitY;
        return new(place + Away * way + Eye * Vector3.UnitY, middle, Top - Foot);
    }

    static Vector3 PlaceOf(Actor man) => man.Joint(Bone.Pelvis) with { Y = 0 };
}

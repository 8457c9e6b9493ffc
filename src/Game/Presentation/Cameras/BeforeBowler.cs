using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The bowler's end, through a long lens from the other one: he runs in past umpire and wicket, and the non-striker backs up. The picture closes
/// in as he comes to them.
/// </summary>
sealed class BeforeBowler(Bowler bowler, BattingController batting)
{
    // All this is told of a bowler who runs in on the left of the wicket.

    // From so far away all of them are of one size. On a beach, where everything is sharp, the people behind them would be as large as they.
    const float InStadium = 950;
    const float OnBeach = 420;

    // For each unit of the way: from so high one sees where each of them stands.
    const float EyeHeight = 0.024f;

    // The bowler stays so far beside the wicket: for that the camera goes round by so many degrees from the pitch towards the non-striker.
    const float BesideWicket = 9.5f;
    const float LeastTurn = 4;
    const float MostTurn = 14;

    // Before his last strides it stands still.
    const float LastStrides = 40;

    // What the men at the picture's sides need beyond the middle of their bodies.
    const float RoomOfBowler = 7.5f;
    const float RoomOfBatsman = 9;

    // The map lies over the upper right corner: his raised arm is beside it.
    const float ClearOfMap = 2.8f;

    // The score lies over the picture's foot. It opens upwards for the bowler's arm, between these seconds before the release.
    const float Foot = -2.8f;
    const float InRunUp = 25;
    const float AtRelease = 27.5f;
    const float Opens = 0.9f;
    const float IsOpen = 0.45f;
    const float Aspect = 16 / 9f;

    // The other end of the pitch, with its men, and whatever stands round the field there would be in the way.
    const float BeforeWicket = 120;

    // Who fields far behind the bowler would stick out from behind him.
    const float BehindWicket = 250;

    static readonly Vector3 wicket = new(0, 0, -Creases.Bowling);

    public float Nearest => Away - BeforeWicket;

    public float Farthest => Away + BehindWicket;

    public Framing Framing
    {
        get
        {
            bool isFromRight = bowler.Side == BowlingSide.Right;
            var man = Seen(bowler);
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(TurnFor(man)));
            var right = Sight.RightOf(way);
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            float to = Across(man) + RoomOfBowler + (isFromRight ? 0 : ClearOfMap * open);
            float from = Across(Seen(batting.GetNonStriker())) - RoomOfBatsman;
            float height = MathF.Max((to - from) / Aspect, float.Lerp(InRunUp, AtRelease, open));
            var middle = wicket + (from + to) / 2 * right;
            var picture = new Framing(
                middle + Away * (way + EyeHeight * Vector3.UnitY),
                middle + (Foot + height / 2) * Vector3.UnitY,
                height
            );
            return isFromRight ? picture.Mirrored : picture;

            Vector3 Seen(Component who)
            {
                var place = who.Object.Position;
                return (isFromRight ? place with { X = -place.X } : place) - wicket;
            }

            // What he covers beside the wicket, however far behind it he is.
            float Across(Vector3 place) => Vector3.Dot(place, right) * Away / (Away - Vector3.Dot(place, way));
        }
    }

    float Away => bowler.Host.View.Ground is { Footing: Footing.Sand } ? OnBeach : InStadium;

    /// <param name="man">Where the bowler is, from the wicket.</param>
    static float TurnFor(Vector3 man)
    {
        var place = new Vector2(-man.X, MathF.Max(-man.Z, LastStrides));
        float turn = MathF.Atan2(place.X, place.Y) - MathF.Asin(BesideWicket / place.Length());
        return Math.Clamp(float.RadiansToDegrees(turn), LeastTurn, MostTurn);
    }
}

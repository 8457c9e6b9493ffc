using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A bowler almost as the striker sees him, through a long lens that keeps before him until his arm has come over: he runs at us, past the umpire
/// and his wicket, which stand beside him and never before his legs.
/// </summary>
sealed class BeforeBowler(Bowler bowler, Umpire umpire)
{
    /// <summary>Behind both of them all is out of focus, whoever fields there.</summary>
    public const float BlurBeyond = Away + 100;

    // All this is told of a bowler who runs in on the left of the wicket, which is the picture's right.

    // Degrees from the pitch to the camera. While he has still to pass the umpire one sees from his side how he strides, and still a little so how
    // far he leaps; then his chest, which turns to the other side as he bowls.
    const float OfStrides = -28;
    const float OfLeap = -11;
    const float OfArm = 12;

    // It swings round where he passes the umpire, and again in these seconds before the release, while he comes down.
    static readonly (float From, float To) passing = (-138, -114);
    static readonly (float From, float To) landing = (0.42f, 0.05f);

    // How far the picture's middle is to the right of him: alone he is in it, and then it moves over quickly to have the umpire in it, too.
    const float Alone = -2;
    const float WithUmpire = -8.5f;
    static readonly (float From, float To) umpireComes = (-154, -138);

    // From so far away the umpire is no larger than a bowler who has still to pass him.
    const float Away = 500;
    const float EyeHeight = 6;

    // For his leap there is room for the arms that go up. Below his feet lies the score, and the map over the picture's upper right corner.
    static readonly View ofStrides = new(Foot: -2.3f, Height: 22);

    // From the other side the umpire comes in below the map.
    static readonly View belowMap = new(Foot: -2.8f, Height: 26);
    static readonly View ofLeap = new(Foot: -3, Height: 28);

    // Seconds before the release.
    const float Opens = 0.9f;
    const float IsOpen = 0.3f;

    // Around whoever or whatever may be seen.
    const float Room = 4;

    static readonly Vector3 wicket = new(0, 0, -Creases.Bowling);

    public Figure? Bowler => bowler.Object.Require<Actor>().Figure;

    public Figure? Umpire => umpire.Object.Require<Actor>().Figure;

    public Framing Framing
    {
        get
        {
            var man = bowler.Object.Position with { Y = 0 };
            bool isOnLeft = bowler.Side == BowlingSide.Left;
            float open = Ease.Cross(Ease.Part(-bowler.SecondsToRelease, -Opens, Opens - IsOpen));
            var seen = (isOnLeft ? ofStrides : belowMap).Towards(ofLeap, open);
            float aside = float.Lerp(float.Lerp(OfStrides, OfLeap, Done(passing, man.Z)), OfArm, Done(landing, bowler.SecondsToRelease));
            var way = Vector3.Transform(Vector3.UnitZ, Turn.Yaw(aside));
            float beside = float.Lerp(Alone, WithUmpire, Done(umpireComes, man.Z));
            var middle = (isOnLeft ? man : man with { X = -man.X }) + beside * Sight.RightOf(way);
            var picture = new Framing(
                middle + Away * way + EyeHeight * Vector3.UnitY,
                middle + (seen.Foot + seen.Height / 2) * Vector3.UnitY,
                seen.Height
            );
            return isOnLeft ? picture : picture.Mirrored;
        }
    }

    /// <summary>Whoever stands nearer has no part in the picture.</summary>
    public float NearestPerson(Framing picture) =>
        MathF.Min(Vector3.Distance(picture.From, bowler.Object.Position), Vector3.Distance(picture.From, umpire.Object.Position)) - Room;

    /// <summary>Nor have things before his own wicket.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, wicket) - Room;

    static float Done((float From, float To) way, float place) => Ease.Cross(Ease.Part(place, way.From, way.To - way.From));

    /// <param name="Foot">The picture's foot, above his feet.</param>
    /// <param name="Height">From there to its top, at him.</param>
    readonly record struct View(float Foot, float Height)
    {
        public View Towards(View other, float part) => new(float.Lerp(Foot, other.Foot, part), float.Lerp(Height, other.Height, part));
    }
}

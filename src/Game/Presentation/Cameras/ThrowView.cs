using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A throw that nobody has to fear, as who bowls sees it: the face of a batsman who is home, from the thigh up, and whoever waits for
/// the ball small behind him, if there is room.
/// </summary>
sealed class ThrowView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From him to the camera, which looks level from the height of his chest.
    const float Away = 42;
    const float High = 11.6f;

    /// <summary>Who is nearer to it would be before him.</summary>
    public const float Clear = Away - 8;

    /// <summary>The foot of a wicket that is nearer would be outside the picture.</summary>
    public const float ClearOfWickets = Away + 34;

    // To the end of a raised bat at most.
    const float Highest = 24;

    // Room beside a hand and over the bat.
    const float Fingers = 2.6f;
    const float Over = 1.6f;

    // A bat that is still going up has room there from the first.
    const float Lifted = 22.4f;

    // Degrees from his chest to the side of his bat. Farther to the other side, his free hand would come before his face.
    static readonly float[] asides = [-36, -30, -24, -18, -12, -6, 0, 6, 12, 18, 24, 30, 36];

    // Degrees from his look at which his face begins to turn away, and from there until nothing is left of it.
    const float FaceTurned = 25;
    const float ToNoFace = 50;

    // He has eyes for his partner or the ball, and not for us.
    const float Stares = 16;

    // Whoever waits for the ball is neither behind the batsman nor cut by an edge.
    const float Shoulders = 6.5f;
    const float Reach = 9;

    // So near the edge of the picture a wicket is cut by it.
    const float AtEdge = 3;

    // What each fault costs.
    const float ForFace = 4;
    const float ForStare = 0.3f;
    const float ForAside = 0.01f;
    const float ForEmptiness = 0.5f;
    const float ForCutWicket = 0.5f;
    const float ForSameness = 0.6f;
    const float ForScreen = 3;

    // About the seconds in which it follows his hands, and his look, and from how many degrees on.
    const float Haste = 0.22f;
    const float Round = 0.2f;
    const float Turned = 20;

    readonly HalfLength picture = new(Away, High, Shoulders, Haste, Highest);
    float yaw;

    /// <summary>Who is seen.</summary>
    public Batsman? Man { get; private set; }

    /// <param name="taker">Where he is who waits for the ball.</param>
    public void Begin(Vector3 taker)
    {
        Man ??= play.Batting!.GetStriker();
        float least = float.MaxValue;
        foreach (var man in play.WhoIsHome)
        foreach (float aside in asides)
        {
            float tried = Turn.YawOf(BatsmansLook.SoonOf(man)) + (man.IsLeftHand ? -aside : aside);
            float fault =
                ForAside * MathF.Abs(aside)
                + ForFace * Sight.TurnedAway(BatsmansLook.FaceOf(man), Turn.Ahead(tried), FaceTurned, ToNoFace)
                + ForStare * MathF.Max(1 - MathF.Abs(Turn.Between(BatsmansLook.FaceOf(man), Turn.Ahead(tried))) / Stares, 0)
                + ForSameness * recent.Sameness(Turn.Ahead(tried))
                + ForScreen * screens.PartBehind(PlaceOf(man), Turn.Ahead(tried), Away, HalfLength.HalfWidth)
                + (IsBehind(taker, PlaceOf(man), Turn.Ahead(tried)) ? 0 : ForEmptiness)
                + (CutsWicket(PlaceOf(man), Turn.Ahead(tried)) ? ForCutWicket : 0);
            if (fault < least)
                (Man, yaw, least) = (man, tried, fault);
        }
        recent.Add(Turn.Ahead(yaw));
        picture.Cut();
    }

    public void Follow(float seconds)
    {
        float beside = Beside;
        yaw += (beside - Math.Clamp(beside, -Turned, Turned)) * (1 - MathF.Exp(-seconds / Round));
        var body = Man!.Body;
        picture.Film(
            camera,
            PlaceOf(Man),
            Turn.Ahead(yaw),
            seconds,
            (PlaceOf(Man) + Lifted * Vector3.UnitY, 0),
            (body.BatTip, Over),
            (body.Joint(Bone.LeftHand), Fingers),
            (body.Joint(Bone.RightHand), Fingers)
        );
    }

    // Degrees by which he has turned past it. Who still turns towards it is waited for.
    float Beside
    {
        get
        {
            var (now, soon) = (
                Turn.Between(Turn.Ahead(yaw), BatsmansLook.ChestOf(Man!)),
                Turn.Between(Turn.Ahead(yaw), BatsmansLook.SoonOf(Man!))
            );
            return now * soon < 0 ? 0 : MathF.MinMagnitude(now, soon);
        }
    }

    /// <summary>Whoever waits for the ball there is seen whole behind him.</summary>
    public bool Shows(Vector3 taker) => IsBehind(taker, PlaceOf(Man!), Turn.Ahead(yaw));

    bool IsBehind(Vector3 taker, Vector3 man, Vector3 way) => picture.HasRoomFor(taker - man, way, Shoulders, Reach, HalfLength.HalfWidth);

    bool CutsWicket(Vector3 man, Vector3 way)
    {
        return IsCut(StumpLocation.Upper) || IsCut(StumpLocation.Lower);

        bool IsCut(StumpLocation end)
        {
            var (across, size) = picture.Seen(ChasedPlay.WicketAt(end) - man, way);
            return size is > 0 and < Away / ClearOfWickets && MathF.Abs(across - HalfLength.HalfWidth) < AtEdge;
        }
    }

    static Vector3 PlaceOf(Batsman man) => man.Body.Joint(Bone.Pelvis) with { Y = 0 };
}

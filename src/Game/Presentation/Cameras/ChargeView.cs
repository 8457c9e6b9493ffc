using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A batsman who comes home before a throw, as who only watches sees it: nearly from beside him, so that his legs part and his bat is seen in all
/// its length. Before him are the wicket to which he runs, the man who awaits the ball there, and the ball as it comes. Who is home turns round,
/// and is seen from the pitch.
/// </summary>
sealed class ChargeView(ChasedPlay play, MatchCamera camera, ScreensAround screens, RecentWays recent)
{
    // From the middle of the pitch to the camera.
    const float Away = 480;

    // Degrees beside his way. From before him his legs would be one, and his bat short; from farther round one would see half his face.
    static readonly float[] asides = [-76, -69, -62, 62, 69, 76];

    // So far beside him the wicket that he leaves is clear of his legs, and it stays so if he doesn't cross it with his first strides.
    const float Legs = 6.5f;
    const float FirstStrides = 24;

    // So far beside him is whoever awaits the ball at least, and so near to his wicket. He shows us his face.
    const float Apart = 12;
    const float AtWicket = 16;
    const float ToProfile = 80;

    const float BesideWicket = 3.5f;

    // What each fault costs.
    const float ForBack = 10;
    const float ForBackYet = 2;
    const float ForScreen = 0.5f;
    const float ForTakersBack = 1.5f;
    const float ForOtherEnd = 3;
    const float ForNotTheHitter = 0.5f;
    const float ForHiddenBat = 1;
    const float ForLegs = 1;
    const float ForSameness = 1.2f;

    // Degrees from which a face begins to turn away, and from there until nothing is left of it.
    const float Turned = 78;
    const float ToBack = 30;

    // He has turned round so far when it is time for another view of him.
    const float Spent = 85;

    // Seconds in which one knows where the ball goes, and about those in which the picture follows.
    const float Soon = 1;
    const float Haste = 0.4f;

    readonly Glide glide = new();
    StumpLocation end;
    Vector3 eye;

    /// <summary>Who runs.</summary>
    public Batsman Runner { get; private set; } = null!;

    /// <summary>Who awaits the ball at the wicket, as soon as he does.</summary>
    public Fielder? Taker { get; private set; }

    /// <summary>Nothing that is nearer has a part in it.</summary>
    public const float Clear = Away / 2;

    /// <summary>Nor has anybody who is.</summary>
    public float NearestPerson => MathF.Min(AwayFrom(Man), AwayFrom(Taker?.Position ?? Man)) - Surroundings.Passing;

    float AwayFrom(Vector3 man) => Vector3.Distance(eye, man);

    /// <summary>He has turned his back to us: he is home, or off for another run.</summary>
    public bool IsSpent => AwayFromUs(BatsmansLook.FaceOf(Runner)) && AwayFromUs(BatsmansLook.ChestOf(Runner));

    bool AwayFromUs(Vector3 look) => MathF.Abs(Turn.Between(look, ToUs(Man, eye))) > Spent;

    /// <summary>Chooses who of them is seen. At a turn it is whoever has come round first.</summary>
    public void Begin()
    {
        float least = float.MaxValue;
        foreach (var man in play.Batting!.Lineup.Both)
        foreach (float aside in asides)
        {
            var wicket = ChasedPlay.WicketAt(man.Ends.TargetStump);
            var way = man.Ends.DestinationReached ? -wicket : wicket;
            var tried = Away * Turn.Ahead(Turn.YawOf(way) + aside);
            var toUs = ToUs(PlaceOf(man), tried);
            var look = man.Ends.DestinationReached ? BatsmansLook.SoonOf(man) : wicket;
            float fault =
                ForBack * Sight.TurnedAway(look, toUs, Turned, ToBack)
                + ForBackYet * Sight.TurnedAway(BatsmansLook.ChestOf(man), toUs, Turned, ToBack)
                + ForScreen * screens.PartBehind(PlaceOf(man), toUs, Away, RunFrame.Least * RunFrame.Aspect / 2)
                + (MathF.Abs(Turn.Between(play.BallIn(Soon) - wicket, toUs)) < ToProfile ? 0 : ForTakersBack)
                + (play.IsThrown && man.Ends.TargetStump != play.WantedEnd ? ForOtherEnd : 0)
                + (man == play.Batting.GetStriker() ? 0 : ForNotTheHitter)
                + (IsOnSideOfBat(man, toUs, look) ? 0 : ForHiddenBat)
                + (IsClear(way + PlaceOf(man), way, Sight.RightOf(toUs)) ? 0 : ForLegs)
                + ForSameness * recent.Sameness(toUs);
            if (fault < least)
                (Runner, end, eye, least) = (man, man.Ends.TargetStump, tried, fault);
        }
        recent.Add(ToUs(Man, eye));
        FindTaker();
        glide.Begin(Frame().Framing);
    }

    public void Film(float seconds)
    {
        FindTaker();
        var frame = Frame();
        frame.Film(camera, glide.Towards(frame.Framing, Haste, seconds));
    }

    RunFrame Frame()
    {
        var frame = new RunFrame(Man, ToUs(Man, eye), Vector3.Distance(Man, eye));
        frame.Include(Runner);
        frame.Include(ChasedPlay.WicketAt(end), BesideWicket);
        frame.IncludeBall(play.Ball.Position);
        if (Taker != null)
            frame.Include(Taker.Object.Require<Actor>());
        return frame;
    }

    static bool IsClear(Vector3 fromWicket, Vector3 way, Vector3 right)
    {
        float now = Vector3.Dot(fromWicket, right);
        float soon = Vector3.Dot(fromWicket + FirstStrides * Vector3.Normalize(way), right);
        return now * soon > 0 && MathF.Min(MathF.Abs(now), MathF.Abs(soon)) > Legs;
    }

    // His trunk would hide it from the other one.
    static bool IsOnSideOfBat(Batsman man, Vector3 toUs, Vector3 look) => Turn.Between(look, toUs) > 0 != man.IsLeftHand;

    // Who looks past us to the ball, and has come to his wicket. As soon as he turns round, he has no part in it any more.
    void FindTaker()
    {
        var guard = play.TakerAt(end);
        var (place, wicket) = (guard.Position, ChasedPlay.WicketAt(end));
        bool isThere =
            Vector3.Distance(place, wicket) < AtWicket
            && MathF.Abs(Turn.Between(play.BallIn(Soon) - wicket, ToUs(wicket, eye))) < ToProfile
            && MathF.Abs(Vector3.Dot(place - Man, Sight.RightOf(ToUs(Man, eye)))) > Apart
            && MathF.Abs(Turn.Between(guard.Object.Require<Actor>().Facing(Bone.Chest), ToUs(place, eye))) < ToProfile;
        Taker = isThere ? guard : null;
    }

    Vector3 Man => PlaceOf(Runner);

    static Vector3 PlaceOf(Batsman man) => RunFrame.PlaceOf(man.Object.Require<Actor>());

    static Vector3 ToUs(Vector3 man, Vector3 eye) => Vector3.Normalize((eye - man) with { Y = 0 });
}

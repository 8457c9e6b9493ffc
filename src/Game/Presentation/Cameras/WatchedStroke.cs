using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke for who only watches: the ball comes to his bat, is met and flies off, all in one picture that stands still.
/// It is taken along the pitch, a little from the side to which his chest opens, with a long lens: he looks at us, and one sees the ball
/// come, pitch and fly off.
/// </summary>
/// <param name="striker">Whose stroke it is.</param>
/// <param name="keeper">Who stands up at his wicket, and may take the ball there.</param>
/// <param name="ball">What he hits.</param>
/// <param name="match">Tells of a no-ball.</param>
sealed class WatchedStroke(Batsman striker, Fielder? keeper, Ball? ball, IMatchConditions? match)
{
    // How much is seen at him: below his feet there is room for the score, and above him for his bat.
    const float Foot = -2.4f;
    const float Top = 19.5f;

    // Degrees from the pitch to the eye, and how far away it is. From farther beside it one wouldn't see how the ball comes and pitches, and from
    // nearer it would be gone before one has seen it, and as large as his head.
    const float Side = 12;
    const float Away = 190;
    const float EyeHeight = 11;

    // How far before him the picture's middle is: there the ball comes from. The bat of a left-hander would come under the map then; but on that
    // side there is room for a keeper who stands up.
    const float ToBall = 6;
    const float ClearOfMap = 1.5f;
    const float ToKeeper = -5;

    // The card of a no-ball lies over the upper left corner: between it and the map there is room for him and his bat.
    const float ClearOfCard = 0;

    // What a raised bat has above it.
    const float OverBat = 1.6f;

    // About the seconds in which the picture opens for a bat that comes higher.
    const float Haste = 0.07f;

    // As a share of the way to him.
    const float Clear = 0.8f;

    // How far from the picture's middle somebody is outside it.
    const float Outside = 21;

    readonly Glide glide = new();
    bool isOn;
    bool isAlone;
    float top = Top;

    public static WatchedStroke Of(SceneDirector scenes, Batsman striker) =>
        new(
            striker,
            scenes.Find<FielderController>() is { Field.IsSpinBowling: true } side ? side.Team.Keeper : null,
            scenes.Find<Ball>(),
            scenes.Find<IMatchConditions>()
        );

    /// <summary>Whom it is about.</summary>
    public (Figure? One, Figure? Other) Leads =>
        (striker.Object.Require<Actor>().Figure, isAlone ? null : keeper?.Object.Require<Actor>().Figure);

    /// <summary>The ball comes to him.</summary>
    public Framing Framing => UpTo(Top);

    /// <summary>Whoever stands nearer is in the way.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    /// <summary>The ball leaves his bat, in the same picture. Tells how a camera films that for some seconds more.</summary>
    public Action<float> On(MatchCamera camera) => seconds => Film(camera, seconds);

    // It only opens for his bat, and doesn't follow that up and down.
    void Film(MatchCamera camera, float seconds)
    {
        var man = Place;
        if (!isOn)
        {
            glide.Begin(Framing.Moved(-man));
            isAlone = ball is { Thrower: PlayerType.Batsman } && !IsKeeperIn(Framing);
        }
        isOn = true;
        top = MathF.Max(top, TopOfBat);
        var now = glide.Towards(UpTo(top).Moved(-man), Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
        (camera.Leads, camera.ShowsOnlyLeads) = (Leads, true);
        camera.NearestPerson = camera.NearestThing = NearestIn(now);
    }

    // After a hit he comes to his wicket. From outside the picture he would only run in behind the striker.
    bool IsKeeperIn(Framing picture) =>
        keeper != null && MathF.Abs(Vector3.Dot(keeper.Position - picture.Target, Sight.RightOf(Way))) < Outside;

    Vector3 Place => striker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };

    Vector3 Way => StrokeView.WayFrom(striker, Side);

    // How high it is seen, against him: it may be nearer.
    float TopOfBat
    {
        get
        {
            var tip = striker.Body.BatTip - Place;
            return EyeHeight + (tip.Y - EyeHeight) * Away / (Away - Vector3.Dot(tip, Way)) + OverBat;
        }
    }

    Framing UpTo(float height)
    {
        float before =
            match is { IsNoBall: true } ? ClearOfCard
            : !striker.IsLeftHand ? ToBall
            : keeper == null ? ClearOfMap
            : ToKeeper;
        var right = Sight.RightOf(Way);
        var middle = Place + (striker.IsLeftHand ? -before : before) * right + (Foot + height) / 2 * Vector3.UnitY;
        return new(Place + Away * Way + EyeHeight * Vector3.UnitY, middle, height - Foot);
    }
}

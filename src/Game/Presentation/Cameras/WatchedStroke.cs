using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke for who only watches: the ball comes to his bat, is met and flies off, all in one picture that stands still.
/// It is taken from low down before him, on the side where his chest is: there his feet stand apart, his face is open, and the ball pitches
/// and comes to him across the picture.
/// </summary>
/// <param name="striker">Whose stroke it is.</param>
/// <param name="match">Tells of a no-ball and a wide.</param>
sealed class WatchedStroke(Batsman striker, IMatchConditions? match)
{
    // How much is seen at him: below his feet there is room for the score and for a ball that pitches before him, and above him for his bat.
    const float Foot = -2.8f;
    const float Top = 18.2f;

    // Degrees from the pitch to the eye, and how far away it is. From nearer the pitch his feet would stand one before the other, and from
    // farther beside it the ball would only come into the picture right before him.
    const float Side = 38;
    const float Away = 85;
    const float EyeHeight = 3.5f;

    // How far the picture's middle is beside him, where the ball comes from.
    const float ToBall = 5;

    // The card of a no-ball or a wide lies over the upper left corner: between it and the map there is room for him and his bat. That of a wide
    // comes late, and the picture makes way for it in about so many seconds.
    const float ClearOfCard = 0;
    const float MakingWay = 0.12f;

    // What a raised bat has above it, and the place where his head sits on his neck.
    const float OverBat = 1;
    const float OverNeck = 5.4f;

    // About the seconds in which the picture opens for a bat or a head that comes higher.
    const float Haste = 0.07f;

    // As a share of the way to him.
    const float Clear = 0.8f;

    readonly Glide glide = new();
    bool isOn;
    float top = Top;
    float aside;

    public static WatchedStroke Of(SceneDirector scenes, Batsman striker) => new(striker, scenes.Find<IMatchConditions>());

    /// <summary>The ball comes to him.</summary>
    public Framing Framing => UpTo(MathF.Max(Top, TopOfBat), FirstAside);

    /// <summary>Whoever stands nearer is in the way.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    /// <summary>The ball leaves his bat, in the same picture. Tells how a camera films that for some seconds more.</summary>
    public Action<float> On(MatchCamera camera) => seconds => Film(camera, seconds);

    // It only opens for his bat and his head, and doesn't follow them up and down.
    void Film(MatchCamera camera, float seconds)
    {
        var man = Place;
        if (!isOn)
        {
            glide.Begin(Framing.Moved(-man));
            aside = FirstAside;
        }
        isOn = true;
        if (match is { IsWide: true } && !striker.IsLeftHand)
            aside = float.Lerp(ClearOfCard, aside, MathF.Exp(-seconds / MakingWay));
        top = MathF.Max(top, MathF.Max(TopOfBat, striker.Object.Require<Actor>().Joint(Bone.Head).Y + OverNeck));
        var now = glide.Towards(UpTo(top, aside).Moved(-man), Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
        (camera.Leads, camera.ShowsOnlyLeads) = ((striker.Object.Require<Actor>().Figure, null), true);
        camera.IsOfStroke = true;
        camera.NearestPerson = camera.NearestThing = NearestIn(now);
    }

    float FirstAside =>
        striker.IsLeftHand ? -ToBall
        : match is { IsNoBall: true } ? ClearOfCard
        : ToBall;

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

    Framing UpTo(float height, float aside)
    {
        var middle = Place + aside * Sight.RightOf(Way) + (Foot + height) / 2 * Vector3.UnitY;
        return new(Place + Away * Way + EyeHeight * Vector3.UnitY, middle, height - Foot);
    }
}

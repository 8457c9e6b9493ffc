using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Fielding;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker and his stroke for who only watches: the ball comes to his bat, is met and flies off, all in one picture that stands still.
/// It is taken along the pitch from far behind the bowler with a long lens. So the ball is in it from the bowler's hand on, and the wicket
/// and the keeper, who both wait for it as well, stand beside the striker and not behind him.
/// </summary>
/// <param name="striker">Whose stroke it is.</param>
/// <param name="side">Its keeper takes the ball if he misses it.</param>
/// <param name="match">Tells of a no-ball.</param>
sealed class WatchedStroke(Batsman striker, FielderController? side, IMatchConditions? match)
{
    // How much is seen at him: below his feet there is room for the score, and above him for his bat.
    const float Foot = -3.3f;
    const float Top = 20.8f;

    // Degrees from the pitch to the eye, on the side where his chest is, and how far away it is. From farther beside it the ball would only
    // come into the picture right before him. But a keeper who stands up to spin throws himself into the ball's line, and would be right behind
    // him. The screen with the score stands on one side of the ground: it is free beside a head.
    const float ToPace = 7;
    const float ToSpin = 12;
    const float ToLeftHander = 4.5f;
    const float Away = 420;
    const float EyeHeight = 18;

    // How far a crouching keeper reaches to his sides.
    const float Knees = 4.4f;

    // The map lies over the upper right corner, from here to the right and up: from the picture's middle, as shares of its height. When the bat
    // swings there, the picture makes way for it.
    const float LeftOfMap = 0.62f;
    const float BelowMap = 0.19f;

    // What a raised bat has above it, and the place where his head sits on his neck.
    const float OverBat = 1;
    const float OverNeck = 5.4f;

    // About the seconds in which the picture opens for a bat or a head that comes higher.
    const float Haste = 0.07f;

    // As a share of the way to him.
    const float Clear = 0.9f;

    const float Aspect = 16 / 9f;

    readonly Glide glide = new();
    bool isOn;
    float top = Top;
    float toBat = float.MinValue;

    public static WatchedStroke Of(SceneDirector scenes, Batsman striker) =>
        new(striker, scenes.Find<FielderController>(), scenes.Find<IMatchConditions>());

    /// <summary>The ball comes to him.</summary>
    public Framing Framing => UpTo(MathF.Max(Top, TopOfBat));

    /// <summary>Whom it is about.</summary>
    public (Figure? One, Figure? Other) Leads =>
        (striker.Object.Require<Actor>().Figure, IsHisAlone ? null : side?.Team.Keeper.Object.Require<Actor>().Figure);

    /// <summary>Whoever stands nearer is in the way.</summary>
    public static float NearestIn(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    /// <summary>The ball leaves his bat, in the same picture. Tells how a camera films that for some seconds more.</summary>
    public Action<float> On(MatchCamera camera) => seconds => Film(camera, seconds);

    // It only opens for his bat and his head, and doesn't follow them up and down.
    void Film(MatchCamera camera, float seconds)
    {
        var man = Place;
        if (!isOn)
            glide.Begin(Framing.Moved(-man));
        isOn = true;
        top = MathF.Max(top, MathF.Max(TopOfBat, striker.Object.Require<Actor>().Joint(Bone.Head).Y + OverNeck));
        if (BatSeen is var bat && bat.Y > (Foot + top) / 2 + BelowMap * (top - Foot))
            toBat = MathF.Max(toBat, bat.X - LeftOfMap * (top - Foot));
        var now = glide.Towards(UpTo(top).Moved(-man), Haste, seconds).Moved(man);
        camera.LookAt(now.From, now.Target, now.Fov);
        (camera.Leads, camera.ShowsOnlyLeads) = (Leads, true);
        camera.NearestPerson = camera.NearestThing = NearestIn(now);
    }

    // The card of a no-ball lies over the upper left corner, and so over the keeper of a right-hander.
    bool IsHisAlone => !striker.IsLeftHand && match is { IsNoBall: true };

    Vector3 Place => striker.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };

    Vector3 Way =>
        StrokeView.WayFrom(
            striker,
            striker.IsLeftHand ? ToLeftHander
                : side is { Field.IsSpinBowling: true } ? ToSpin
                : ToPace
        );

    // Its tip, to the right of him and up: it may be nearer.
    Vector2 BatSeen
    {
        get
        {
            var tip = striker.Body.BatTip - Place;
            float nearer = Away / (Away - Vector3.Dot(tip, Way));
            return new(nearer * Vector3.Dot(tip, Sight.RightOf(Way)), EyeHeight + nearer * (tip.Y - EyeHeight));
        }
    }

    float TopOfBat => BatSeen.Y + OverBat;

    // The keeper is just in the picture while he waits at his place.
    float ToKeeper
    {
        get
        {
            if (IsHisAlone || side == null)
                return 0;
            var post = side.Field.KeeperPlace.Position - Place;
            float beside = Vector3.Dot(post, Sight.RightOf(Way)) * Away / (Away - Vector3.Dot(post, Way));
            return beside - MathF.CopySign(Aspect / 2 * (Top - Foot) - Knees, beside);
        }
    }

    Framing UpTo(float height)
    {
        var middle = Place + MathF.Max(ToKeeper, toBat) * Sight.RightOf(Way) + (Foot + height) / 2 * Vector3.UnitY;
        return new(Place + Away * Way + EyeHeight * Vector3.UnitY, middle, height - Foot);
    }
}

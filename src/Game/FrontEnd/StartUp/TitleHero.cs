/*
 * Stands a batsman at the crease in front of a slowly drifting camera. OnCreate places and poses
 * him and, if there is a window, asks for his clothes and his bat; OnLateStep then moves the
 * camera and puts the bat in his hands. The two share the bat field, which stays null until the
 * model has been delivered.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.StartUp;

/// <summary>A batsman of the player's team takes guard before the title, in a picture that never stands quite still.</summary>
public sealed class TitleHero : Component
{
    static readonly Vector3 crease = new(0, 0, 92),
        eye = new(-17, 11.5f, 62),
        gaze = new(-7.2f, 11.4f, 92);

    Actor actor = null!;
    Prop? bat;

    public static void AddTo(SceneDirector scene)
    {
        var hero = scene.Add("hero");
        // The hero's OnCreate looks up this actor on the same object and relies on finding it.
        hero.Add<Actor>();
        hero.Add<TitleHero>();
    }

    protected override void OnCreate()
    {
        actor = Object.Get<Actor>()!;
        Object.Place = new Place(crease, Turn.Yaw(180));
        actor.Act("stance_common", 0);
        if (!Host.HasWindow)
            return;
        string team = Host.Preferences.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND"),
            type = Host.Preferences.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "ODI");
        var costume = Studio.Of(Host).Costumes.Find(ResourcePaths.Costume(type, team)) ?? Dress.Practice.Costume;
        Dresser.Of(Host).Dress(actor, People.Of($"{team}_3_018", team), new Dress(costume, Outfit.Batsman, "", 18), Headgear.Helmet);
        Dresser.Of(Host).Make(this, static studio => studio.Things.Bat(2), model => Host.View.Props.Add(bat = new Prop(model)));
    }

    protected override void OnLateStep()
    {
        float drift = (float)Time.Wall;
        var camera = Host.View.Camera;
        // The three rates differ, so the axes swing out of step. The eye strays at most 0.9, 0.25
        // and 0.7 from its base.
        camera.Position =
            eye + new Vector3(MathF.Sin(drift * 0.21f) * 0.9f, MathF.Sin(drift * 0.33f) * 0.25f, MathF.Cos(drift * 0.17f) * 0.7f);
        camera.LookAt(gaze);
        (camera.FieldOfView, camera.Near, camera.BlurBeyond, camera.Blur) = (31, 3, 110, 0.008f);
        Host.View.Time += Time.WallDelta;
        if (bat == null)
            return;
        // The bat may be ready before the batsman has a body; until then it would hang in the air.
        bat.Visible = actor.Body != null;
        // The order matters: first the bone's pose within the body, then the batsman's turn, then
        // his place on the ground.
        bat.Place =
            actor.Motion.Pose.Carry(Bone.Prop)
            * Matrix4x4.CreateFromQuaternion(Object.Rotation)
            * Matrix4x4.CreateTranslation(Object.Position);
    }
}

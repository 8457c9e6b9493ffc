using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>Shows one cricketer in his team's dressing room, behind a page. The page calls <see cref="Present"/> in every frame.</summary>
sealed class CricketerStage : Component
{
    // To dress somebody takes time. So it begins only when the choice and the typed name haven't changed for this long.
    const float UnchangedSeconds = 0.12f;

    const float TurnSeconds = 0.6f;
    const float LightSeconds = 0.3f;
    const float FrontYaw = 172;
    const float BackYaw = 4;

    static readonly Vector3 eye = new(0, 12.5f, -62);
    static readonly Vector3 wall = new(0, 0, 34);

    readonly record struct Appearance(string TeamType, string TeamId, string FaceId, string Name, int? Number, bool IsBatsman);

    readonly DressingNote note = new();

    // The loader drops an earlier request with the same key.
    readonly object roomKey = new();
    readonly object matKey = new();
    Actor actor = null!;
    BodyModel? bat;
    Prop? room;
    Prop? mat;
    Appearance wanted;
    Appearance requested;
    Appearance worn;
    TeamColors colors;
    FigureFraming? framing;
    FigureFraming aim;
    float unchangedFor;
    float yaw = FrontYaw;
    float darkness = 1;
    bool isBackWanted;
    bool hasBat;

    public static CricketerStage AddTo(SceneDirector scene)
    {
        var stage = scene.Add("stage");
        stage.Add<LivingBackground>();
        stage.Add<Actor>();
        return stage.Add<CricketerStage>();
    }

    /// <summary>Shows him from head to foot.</summary>
    public static FigureFraming Whole(float x) => new(x, Height: 8.9f, FieldOfView: 24.5f);

    /// <summary>Shows him from the thighs up.</summary>
    public static FigureFraming Near(float x) => new(x, Height: 12.4f, FieldOfView: 15);

    /// <param name="showsBack">Whether he turns round, so that the name and number on his shirt can be read.</param>
    public void Present(XMLGamePlayers.Player cricketer, FigureFraming where, bool showsBack = false)
    {
        bool isBatsman = cricketer.battingSkill >= XMLGamePlayers.Player.Skilled;
        var appearance = new Appearance(
            cricketer.teamType,
            cricketer.teamId,
            cricketer.faceId,
            cricketer.jerseyName,
            cricketer.jerseyNum < 0 ? null : cricketer.jerseyNum,
            isBatsman
        );
        if (appearance != wanted)
        {
            wanted = appearance;
            unchangedFor = 0;
            Object.Require<LivingBackground>().Wake();
        }
        aim = where;
        isBackWanted = showsBack;
        framing ??= where;
    }

    /// <summary>Shows the usual background of a page until the room is made, and a notice while the cricketer is being dressed.</summary>
    public void CoverUnmade(Ui ui)
    {
        if (darkness > 0)
            ui.Ground(Tone.Raised, darkness);
        if (worn != wanted && Host.HasWindow)
            note.Show(ui, aim.X);
    }

    protected override void OnStart()
    {
        actor = Object.Get<Actor>()!;
        Host.View.Light = LockerRoom.Light;
        BodyLoader.Of(Host).Make(this, static studio => studio.Things.Bat(kit: 2), made => bat = made);
    }

    protected override void OnFrame()
    {
        actor.Held = hasBat ? bat : null;
        unchangedFor += Time.WallDelta;
        if (room != null && actor.Body != null)
            darkness = MathF.Max(0, darkness - Time.WallDelta / LightSeconds);
        bool isFirst = requested == default;
        bool canBegin = isFirst || (unchangedFor >= UnchangedSeconds && !BodyLoader.Of(Host).IsBusy);
        if (wanted != requested && canBegin)
            BeginDressing(wanted);
    }

    protected override void OnLateStep()
    {
        // He and the camera slow down as they arrive. After the seconds of a turn, 1 % of the way is left.
        float part = 1 - MathF.Pow(0.01f, Time.WallDelta / TurnSeconds);
        yaw = float.Lerp(yaw, isBackWanted ? BackYaw : FrontYaw, part);
        Object.Rotation = Turn.Yaw(yaw);
        framing = framing?.Towards(aim, part);
        var camera = Host.View.Camera;
        camera.Position = eye;
        framing?.Aim(camera, Host.Ui, Vector3.Zero);
        camera.BlurBeyond = 80;
        camera.Blur = 0.004f;
    }

    void BeginDressing(Appearance appearance)
    {
        requested = appearance;
        Furnish(TeamBadge.Of(Host, $"{appearance.TeamType}/{appearance.TeamId}").Colors);
        note.Report(0);
        BodyLoader.Of(Host).Make(actor, studio => Dress(studio, appearance, note), body => Wear(body, appearance));
    }

    static BodyModel Dress(Studio studio, Appearance wanted, IProgress<float> progress)
    {
        var costume = studio.Costumes.Find(ResourcePaths.Costume(wanted.TeamType, wanted.TeamId)) ?? Art.Bodies.Dress.Practice.Costume;
        var dress = new Dress(costume, wanted.IsBatsman ? Outfit.Batsman : Outfit.Fielder, wanted.Name, wanted.Number);
        return studio.Bodies.Make(People.Of(wanted.FaceId, wanted.TeamId), dress, progress: progress).With(Headgear.None);
    }

    void Wear(BodyModel body, Appearance appearance)
    {
        actor.Body = body;
        worn = appearance;
        hasBat = appearance.IsBatsman;
        string motion = hasBat ? "bat_stand" : "stand_arms_folded";
        if (actor.Motion.Current != motion)
            actor.Act(motion, fadeSeconds: 0);
    }

    void Furnish(TeamColors team)
    {
        if (team == colors)
            return;
        colors = team;
        BodyLoader.Of(Host).Make(roomKey, _ => LockerRoom.Room(team), model => Put(ref room, model, wall));
        BodyLoader.Of(Host).Make(matKey, _ => LockerRoom.Mat(team), model => Put(ref mat, model, Vector3.Zero));
    }

    void Put(ref Prop? prop, BodyModel model, Vector3 place)
    {
        if (prop == null)
            Host.View.Props.Add(prop = new Prop(model) { Place = Matrix4x4.CreateTranslation(place) });
        prop.Body = model;
    }
}

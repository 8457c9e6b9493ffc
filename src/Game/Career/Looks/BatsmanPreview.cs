using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Match.Screens.Stadium;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career.Looks;

/// <summary>The batsman at the left of the page, on a ground of the level that he has reached.</summary>
sealed class BatsmanPreview : Component
{
    /// <summary>The width of the page's content that is his.</summary>
    public const float Room = 600;

    // How long a typed name has to rest before he is dressed with it.
    const float RestSeconds = 0.25f;

    const float MoveSeconds = 0.7f;
    const float Shade = 0.7f;
    const float Middle = Space.Margin + Room / 2;

    // Seen straight down the pitch, he would stand before the black sight screen.
    const float Bearing = 16;

    static readonly Vector3 spot = new(0, 0, -60);
    static readonly Vector3 eye = spot + Vector3.Transform(new(0, 13, 58), Turn.Yaw(Bearing));

    public static readonly Shot Portrait = new(new(Middle, 11.5f, 19.5f), Yaw: -14, "bat_stand");
    public static readonly Shot Whole = new(new(Middle, 8.9f, 26), Yaw: -14, "bat_stand");
    public static readonly Shot Shirt = new(new(Middle, 13.3f, 14), Yaw: 176, "bat_stand");
    public static readonly Shot Face = new(new(Middle, 15.9f, 6.6f), Yaw: -8, "portrait");
    public static readonly Shot Bat = new(new(Middle, 9.2f, 24), Yaw: -30, "bat_stand");

    Actor actor = null!;
    readonly DressingNote note = new();

    // What the page asks for, what has been ordered, and what he wears.
    Appearance wanted;
    Appearance ordered;
    Appearance worn;
    Shot shot = Whole;
    FigureFraming? framing;
    float rested;
    float yaw;
    int batId;

    /// <summary>How he is seen: how near, from which side, and doing what.</summary>
    public readonly record struct Shot(FigureFraming Framing, float Yaw, string Motion, float Speed = 1);

    public Appearance Appearance => ordered;
    public BodyModel? Body => actor.Body;
    public BodyModel? Held => actor.Held;

    public static Shot Stance(string stanceId) => new(new(Middle, 8, 23), Yaw: -50, stanceId, Speed: 0.6f);

    /// <summary>Street, school and club have their own grounds; from then on he plays under floodlights.</summary>
    public static GroundAndSky GroundOf(string teamType) =>
        teamType is "STREET" or "SCHOOL" or "CLUB"
            ? StadiumManager.SettingOf(TeamTypes.Stadiums(teamType)[0], GameData.PITCH_COMMON, GameData.TIME_EVENING)
            : GroundAndSky.Home;

    public void Show(CareerVisit visit)
    {
        Dress(Appearance.Of(visit), visit.Career.bat_id, visit.Career.batting_style == "LEFT");
        Frame(Portrait);
        actor.Mood = visit.Career.lastMatchWon || visit.Progress.IsPromoted ? Mood.Glad : Mood.Calm;
    }

    public void Dress(Appearance appearance, int bat, bool isLeftHanded)
    {
        if (appearance.TeamType != wanted.TeamType)
            GroundLoader.Of(Host).Show(GroundOf(appearance.TeamType));
        if (appearance != wanted)
        {
            // A new face is made at once. Only names, which are typed, have to rest.
            rested = appearance.FaceId == wanted.FaceId ? 0 : RestSeconds;
            wanted = appearance;
            Object.Require<LivingBackground>().Wake();
        }
        if (bat != batId)
            BodyLoader.Of(Host).Make(this, studio => studio.Things.Bat(bat), made => actor.Held = made);
        batId = bat;
        actor.IsLeftHanded = isLeftHanded;
    }

    public void Frame(Shot next)
    {
        shot = next;
        if (actor.Motion.Current != shot.Motion)
            actor.Act(shot.Motion, fadeSeconds: 0.3f);
        actor.Motion.Speed = shot.Speed;
    }

    /// <summary>Darkens the ground where the page has its words, and hides it until it is made.</summary>
    public void DrawVeil(Ui ui)
    {
        var window = ui.Window;
        ui.Show(new Veil(0, Shade, IsSideways: true), window with { Left = Middle, Width = Room });
        ui.Show(new Dim(Shade), window.AtRight(window.Right - Middle - Room));
        ui.Show(new Veil(0.8f, 0), window.AtTop(260 - window.Top));
        ui.Show(new Veil(0, 0.85f), window.AtBottom(window.Bottom - 780));
        using (ui.Fade(1 - ui.Opened("ground", Host.View.Ground != null)))
            ui.Ground(Tone.Raised);
        if (worn != wanted && Host.HasWindow)
            note.Show(ui, Middle);
    }

    protected override void OnCreate() => actor = Object.Get<Actor>()!;

    protected override void OnFrame()
    {
        rested += Time.WallDelta;
        if (wanted == ordered || rested < RestSeconds)
            return;
        var appearance = wanted;
        ordered = appearance;
        note.Report(0);
        BodyLoader
            .Of(Host)
            .Make(
                actor,
                studio => appearance.Make(studio, Outfit.Batsman, note).With(Headgear.None),
                body => (actor.Body, worn) = (body, appearance)
            );
    }

    protected override void OnLateStep()
    {
        float part = actor.Body == null ? 1 : 1 - MathF.Pow(0.01f, Time.WallDelta / MoveSeconds);
        yaw = float.Lerp(yaw, actor.IsLeftHanded ? -shot.Yaw : shot.Yaw, part);
        Object.Place = new Place(spot, Turn.Yaw(Bearing + yaw));
        framing = (framing ?? shot.Framing).Towards(shot.Framing, part);

        var camera = Host.View.Camera;
        camera.Position = eye;
        framing.Value.Aim(camera, Host.Ui, spot);
        camera.BlurBeyond = 100;
        camera.Blur = 0.005f;
        Host.View.Time += Time.WallDelta;
    }
}

/*
 * Puts a batsman in the chosen team's kit on a ground and moves the camera gently around him.
 * Prepare does the slow loading ahead of time, and AddTo then builds the scene object whose
 * OnStart shows the same ground, body and bat. Both take the player from Describe, so what was
 * prepared is what gets dressed. From then on OnLateStep sets the camera.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>The background of the home screens: a batsman of the player's team, seen by a camera that moves a little.</summary>
sealed class WaitingBatsman : Component
{
    /// <summary>Shown while <see cref="Prepare(Host, IProgress{float}?)"/> works.</summary>
    public const string Making = "The ground is being made";

    // A face's id has a country, a tone of skin and a number. Without a tone, it is the country's usual one.
    const string FaceSuffix = "__018";
    const int ShirtNumber = 18;

    // Relative to his feet. Low, so that he is seen from below.
    static readonly Vector3 eye = new(-7, 10.5f, -27);

    WaitingBatsmanSpot spot = WaitingBatsmanSpot.Stadium;
    Actor actor = null!;
    float drift;

    public FigureFraming Framing { get; set; } = new(1400, 13.3f, 30);

    /// <summary>
    /// The Actor has to be on the object before this component, since OnStart fetches it and relies
    /// on finding one. Without a spot, the batsman stands in the stadium.
    /// </summary>
    public static WaitingBatsman AddTo(SceneDirector scene, WaitingBatsmanSpot? spot = null)
    {
        var hero = scene.Add("hero");
        hero.Add<LivingBackground>();
        hero.Add<Actor>();
        return hero.Add<WaitingBatsman>(added => added.spot = spot ?? WaitingBatsmanSpot.Stadium);
    }

    public static Task Prepare(Host host, IProgress<float>? progress = null) => Prepare(host, WaitingBatsmanSpot.Stadium, progress);

    public static Task Prepare(Host host, WaitingBatsmanSpot spot, IProgress<float>? progress)
    {
        // Without a window nothing is drawn, so the work is skipped and the task is already
        // complete.
        if (!host.HasWindow)
            return Task.CompletedTask;
        // The 3 must match the number of Begin calls below, which share the one progress.
        var joint = new JointProgress(progress, 3);
        return Task.WhenAll(
            joint.Begin(part => GroundLoader.Of(host).Prepare(spot.Setting, part)),
            joint.Begin(part => BodyLoader.Of(host).Prepare(studio => [Describe(host, studio, spot)], part)),
            joint.Begin(_ => Task.Run(() => Bat(Studio.Of(host))))
        );
    }

    public static TeamBadge TeamOf(Host host)
    {
        var (type, id) = ChosenTeam(host);
        return TeamBadge.Of(host, $"{type}/{id}");
    }

    protected override void OnStart()
    {
        actor = Object.Get<Actor>()!;
        drift = (float)Time.Wall; // So that the camera doesn't jump between title and login.
        Object.Place = new Place(spot.Feet, Turn.Yaw(205));
        actor.Act("bat_shouldered", 0);
        // Shown even without a window, unlike the figure, which OnStart leaves out in that case
        // just as Prepare does.
        GroundLoader.Of(Host).Show(spot.Setting);
        if (!Host.HasWindow)
            return;
        var (person, dress, headgear) = Describe(Host, Studio.Of(Host), spot);
        BodyLoader.Of(Host).Dress(actor, person, dress, headgear);
        // The bat arrives through a callback, so the batsman may stand without it until it is
        // made.
        BodyLoader.Of(Host).Make(this, Bat, bat => actor.Held = bat);
        var shirt = TeamOf(Host).First;
        // The crowd wears the first colour of the player's team.
        Host.View.Crowd.Home = new Rgba(shirt.Red, shirt.Green, shirt.Blue);
        Host.View.Crowd.Excitement = 0.4f;
    }

    protected override void OnLateStep()
    {
        drift += Time.WallDelta;
        var camera = Host.View.Camera;
        // Three waves of different speed, so that the sway doesn't soon repeat. The camera stays
        // within 1.6, 0.3 and 0.7 of its resting place along the three axes.
        camera.Position =
            spot.Feet
            + eye
            + new Vector3(MathF.Sin(drift * 0.21f) * 1.6f, MathF.Sin(drift * 0.33f) * 0.3f, MathF.Cos(drift * 0.17f) * 0.7f);
        // Needs the new position, so it follows the assignment above.
        Framing.Aim(camera, Host.Ui, spot.Feet);
        camera.Near = 3;
        camera.BlurBeyond = 60;
        camera.Blur = 0.005f;
        Host.View.Time += Time.WallDelta;
    }

    static BodyModel Bat(Studio studio) => studio.Things.Bat(kit: 2);

    /// <summary>
    /// With no team saved, the result is ("ODI", "IND"), whatever the type. With a team but an
    /// unknown type, the team is kept and looked up as "ODI".
    /// </summary>
    static (string Type, string Id) ChosenTeam(Host host)
    {
        var last = MatchSetup.Read(host.Preferences);
        string type = GameData.TeamTypes.ContainsKey(last.PlayerTeamType) ? last.PlayerTeamType : "ODI";
        return last.PlayerTeamId == "" ? ("ODI", "IND") : (type, last.PlayerTeamId);
    }

    static (Person, Dress, Headgear) Describe(Host host, Studio studio, WaitingBatsmanSpot spot)
    {
        var (type, id) = ChosenTeam(host);
        // A team without a costume of its own gets the practice kit, so there is always something
        // to wear.
        var costume = studio.Costumes.Find(ResourcePaths.Costume(type, id)) ?? Dress.Practice.Costume;
        // The team's id doubles as the country of the face: "IND" becomes "IND__018".
        return (People.Of(id + FaceSuffix, id), new Dress(costume, Outfit.Batsman, "", ShirtNumber), spot.Headgear);
    }
}

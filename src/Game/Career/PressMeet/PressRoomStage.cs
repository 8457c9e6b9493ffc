/*
 * Builds the press room in Set, and moves the camera and the light in OnLateStep. Bodies and
 * furniture are ordered from the loader and may arrive later, so the actors are seated first and
 * get their bodies when these are ready. Seconds grows only while the loader isn't busy, and the
 * camera, the flashes and the fade and caption of PressMeetManager all follow it.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career.PressMeet;

/// <summary>The press meet as it is seen: the batsman between his coach and his manager, and a camera that closes in on him.</summary>
sealed class PressRoomStage : Component
{
    const float MoveSeconds = 9;
    const float FlashSeconds = 0.07f;
    const string Speech = "cut_sce_origin_fielder_my_career_press_meet";

    // All of them look between the reporters, so that no head hides the speaker.
    static readonly (Vector3 From, Vector3 To)[] introCameras =
    [
        (new(0, 17, -78), new(0, 11.5f, -36)),
        (new(-15, 14, -70), new(-4, 11.5f, -33)),
        (new(15, 20, -70), new(4, 11.5f, -33)),
    ];

    static readonly FigureFraming framing = new(Ui.Width / 2, Height: 9.6f, FieldOfView: 25);

    static readonly Light flashLight = LockerRoom.Light with { FillColor = LockerRoom.Light.FillColor * 1.8f };

    // The people whose clothes the reporters wear.
    static readonly Speaker[] reporters = [Speaker.SCHOOL_COACH, Speaker.FITNESS_EXPERT, Speaker.DAD_PROUD, Speaker.STATE_COACH];

    // The loader fulfils only the newest order of each customer, and this component orders the furniture.
    readonly object wallCustomer = new();

    (Vector3 From, Vector3 To) move;
    float nextFlash;

    /// <summary>Game time since everybody is in his seat.</summary>
    public float Seconds { get; private set; }

    public void Set(Appearance batsman, Mood mood)
    {
        var dresser = BodyLoader.Of(Host);
        var colors = TeamBadge.Of(Host, $"{batsman.TeamType}/{batsman.TeamId}").Colors;
        // The speaker sits at the origin and the cameras stand at negative z, so he, the coach and
        // the manager are turned by 180 towards them, while the reporters get 0 and face the desk.
        var speaker = Seat(Vector3.Zero, yaw: 180, Speech, mood);
        dresser.Make(speaker, studio => batsman.Make(studio, Outfit.Fielder).With(Headgear.None), body => speaker.Body = body);
        dresser.Make(this, _ => PressRoom.Furniture(colors), desk => Host.View.Props.Add(new Prop(desk)));
        dresser.Make(
            wallCustomer,
            _ => PressRoom.Wall(batsman.TeamId, colors),
            wall => Host.View.Props.Add(new Prop(wall) { Place = Matrix4x4.CreateTranslation(0, 0, PressRoom.WallAt), Radius = 60 })
        );
        foreach (var (side, who) in new[] { (-1, Speaker.COACH), (1, Speaker.MANAGER) })
        {
            var listener = Seat(new(side * PressRoom.SeatsApart, 0, 0), yaw: 180, "sit_at_desk", Mood.Calm);
            var character = Civilians.Of($"{who}");
            dresser.Dress(listener, character.Person, character.Dress, character.Headgear);
            listener.LookAt(new(0, 11.5f, -6));
        }
        // Zip stops at the shorter list, so at most four seats are filled, one for each entry in
        // reporters.
        foreach (var (place, who) in PressRoom.ReporterSeats.Zip(reporters))
        {
            var reporter = Seat(place, yaw: 0, "sit", Mood.Calm);
            var character = Civilians.Of($"{who}");
            dresser.Dress(reporter, People.Of($"press_3_{who}", batsman.TeamId), character.Dress, Headgear.None);
        }
        move = LooksRandom.AnyOf(introCameras);
    }

    protected override void OnLateStep()
    {
        if (!BodyLoader.Of(Host).IsBusy)
            Seconds += Time.Delta;
        var camera = Host.View.Camera;
        camera.Position = Vector3.Lerp(move.From, move.To, Ease.Cross(Ease.Part(Seconds, 0, MoveSeconds)));
        framing.Aim(camera, Host.Ui, new(0, 0, -2));
        // The camera is at negative z, so -Z is its distance from the speaker's plane. The blur
        // begins halfway between him and the wall: with the camera at z -36 that is 36 + WallAt /
        // 2 ahead. It is worked out anew in each step because the camera moves.
        camera.BlurBeyond = -camera.Position.Z + PressRoom.WallAt / 2;
        Flash();
    }

    void Flash()
    {
        // With nextFlash at 5 the bright light is on from 5 to 5.07. At 5.08 the next flash is set
        // between 5.68 and 7.28, and the same step returns to the normal light, because Seconds is
        // below nextFlash again.
        if (Seconds > nextFlash + FlashSeconds)
            nextFlash = Seconds + LooksRandom.Random(0.6f, 2.2f);
        Host.View.Light = Seconds >= nextFlash ? flashLight : LockerRoom.Light;
    }

    Actor Seat(Vector3 place, float yaw, string motion, Mood mood)
    {
        var seat = Object.AddChild("seat");
        seat.Place = new Place(place, Turn.Yaw(yaw));
        var actor = seat.Add<Actor>();
        // Without a fade he is in his pose at once instead of moving into it. He has no body yet;
        // the caller orders one for the actor it gets back.
        actor.Act(motion, fadeSeconds: 0);
        actor.Mood = mood;
        return actor;
    }
}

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
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career.PressMeet;

/// <summary>The press meet as it is seen: the batsman between his coach and his manager, and a camera that closes in on him.</summary>
sealed class PressRoomStage : Component
{
    const float MoveSeconds = 9;
    const string Speech = "cut_sce_origin_fielder_my_career_press_meet";

    static readonly (Vector3 From, Vector3 To)[] introCameras =
    [
        (new(0, 17, -78), new(0, 11.5f, -36)),
        (new(-44, 13, -52), new(-9, 11, -35)),
        (new(42, 19, -54), new(8, 11.5f, -35)),
    ];

    static readonly Framing framing = new(Ui.Width / 2, Height: 9.6f, FieldOfView: 25);

    (Vector3 From, Vector3 To) move;
    float seconds;

    public void Set(Appearance batsman, Mood mood)
    {
        var dresser = Dresser.Of(Host);
        var colors = TeamBadge.Of(Host, $"{batsman.TeamType}/{batsman.TeamId}").Colors;
        var speaker = Seat(0, Speech, mood);
        dresser.Make(speaker, studio => batsman.Make(studio, Outfit.Fielder).With(Headgear.None), body => speaker.Body = body);
        dresser.Make(this, _ => PressRoom.Make(batsman.TeamId, colors), room => Host.View.Props.Add(new Prop(room)));
        foreach (var (side, who) in new[] { (-1, Speaker.COACH), (1, Speaker.MANAGER) })
        {
            var (listener, character) = (Seat(side * PressRoom.SeatsApart, "sit_at_desk", Mood.Calm), Civilians.Of($"{who}"));
            dresser.Dress(listener, character.Person, character.Dress, character.Headgear);
            listener.LookAt(new(0, 11.5f, -6));
        }
        Host.View.Light = LockerRoom.Light;
        move = Variety.AnyOf(introCameras);
    }

    protected override void OnLateStep()
    {
        seconds += Time.Delta;
        var camera = Host.View.Camera;
        camera.Position = Vector3.Lerp(move.From, move.To, Ease.Cross(Ease.Part(seconds, 0, MoveSeconds)));
        framing.Aim(camera, Host.Ui, new(0, 0, -2));
        (camera.BlurBeyond, camera.Blur) = (camera.Position.Length() + 3, 0.003f);
    }

    Actor Seat(float x, string motion, Mood mood)
    {
        var seat = Object.AddChild("seat");
        seat.Place = new Place(new(x, 0, 0), Turn.Yaw(180));
        var actor = seat.Add<Actor>();
        actor.Act(motion, fadeSeconds: 0);
        actor.Mood = mood;
        return actor;
    }
}

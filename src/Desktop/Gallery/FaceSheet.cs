/*
 * Makes a contact sheet of close-up portraits, with a run of pictures for each name in the face
 * options. Take lets Make dress the characters in parallel, poses each body in its quiet mood and
 * photographs it from a list of views. The pictures gather in the order of the names and are laid
 * out together at the end. Only Make runs on other threads; posing and rendering stay on the
 * calling one.
 */
using System.Numerics;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Portraits of people in every manner of their moods.</summary>
sealed class FaceSheet(Stage stage, Renderer renderer, GalleryOptions options)
{
    static readonly Vector3 front = new(0, 0, -30);
    static readonly Vector3 side = new(-19, 0, -23);

    // Turned away step by step, and then as replays see a head: from the grass, and from above.
    static readonly Vector3[] around =
    [
        .. new (int Yaw, int Pitch)[] { (0, 0), (35, 0), (60, 0), (90, 0), (10, -28), (50, -25), (85, -25), (25, 25), (65, 22) }.Select(
            static angle => Vector3.Transform(front, Turn.By(angle.Pitch, angle.Yaw))
        ),
    ];

    public PictureData Take()
    {
        var (width, height) = options.Size ?? (320, 400);
        var pictures = new List<PictureData>();
        foreach (var (character, body) in options.Faces.AsParallel().AsOrdered().Select(Make))
        {
            var quiet = PortraitPose.Of(body, character.Mood, stage.Motions);
            var manners = Manner
                .Of(character.Mood)
                .SelectMany(manner => new[] { manner.Quiet, manner.Loud })
                .Select(expression => (PortraitPose.Of(body, expression, stage.Motions), front));
            // The quiet pose gives the head's place for the other expressions too, so the camera
            // doesn't move between them.
            var head = quiet.Figures[0].Joint(Bone.Head) + new Vector3(0, 0.75f, 0);
            var views = options.View == "around" ? around.Select(from => (quiet, from)) : [(quiet, front), (quiet, side), .. manners];
            foreach (var (scene, from) in views)
            {
                scene.Camera.Position = head + from;
                scene.Camera.LookAt(head);
                scene.Camera.FieldOfView = 9;
                pictures.Add(Snapshot.Of(scene, renderer, width, height, isPortrait: true));
            }
        }
        // This gives the pictures per face: two faces seen from around make 18, so 9. It needs at
        // least one face, and as many views of one as of another.
        return ContactSheet.Lay(pictures, pictures.Count / options.Faces.Length);
    }

    (Character, BodyModel) Make(string who)
    {
        var character = stage.Wardrobe.Character(who);
        return (character, stage.Bodies.Make(character.Person, character.Dress, 2048).With(character.Headgear));
    }
}

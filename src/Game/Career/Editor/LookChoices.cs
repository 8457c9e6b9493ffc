/*
 * Draws the cards for faces, bats and stances, and writes the id of a clicked card into the shared
 * draft. Faces come from Portraits. Bats and stances are set up as small scenes, queued as photos
 * on the host's view and kept in Snapshots by name. A card is drawn without its picture until that
 * is there, so drawing doesn't wait for it.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Career.Editor;

/// <summary>The editor's cards of faces, bats and stances. Each shows a picture that is taken of the real thing.</summary>
sealed class LookChoices(Host host, PlayerDraft draft, BatsmanPreview preview)
{
    const int Bats = 7;

    /// <summary>
    /// Pairs with ageNames by index: the tab "AT 21" stands for "C".
    /// </summary>
    static readonly string[] faceAges = ["A", "B", "C", "D"];
    static readonly string[] ageNames = ["AT 16", "AT 18", "AT 21", "FROM 24"];

    static readonly (string Id, string Name)[] stances =
    [
        (PlayerDraft.FirstStance, "CLASSIC"),
        ("stance_morvi", "UPRIGHT"),
        ("stance_varlo", "CROUCHED"),
    ];

    /// <summary>
    /// Names of the bat and stance pictures already asked for. Snapshots lacks a picture until its
    /// photo is taken, and the cards are drawn again meanwhile; without this set each pass would
    /// order it once more.
    /// </summary>
    readonly HashSet<string> ordered = [];

    /// <summary>At which of his four ages the faces are shown.</summary>
    public string FaceAge { get; set; } = faceAges[0];

    /// <summary>While he types his name, one face after the other is made, and his shirt still comes first.</summary>
    public void OrderNextFace()
    {
        // A busy loader gets no further face, which leaves room for the shirt.
        if (BodyLoader.Of(host).IsBusy)
            return;
        // Looking for a portrait also orders it, so the loop stops at the first one missing and a
        // later call goes on from there. Once all are made, it runs through and orders nothing.
        foreach (string face in CareerFaces.Variations)
            if (PortraitOf(face) == null)
                return;
    }

    /// <summary>Faces take long to make: asked for early, they are there when their step comes.</summary>
    public void OrderFaces()
    {
        foreach (string face in CareerFaces.Variations)
            PortraitOf(face);
    }

    public void DrawFaces(Ui ui, Box box)
    {
        var years = box.CutBottom(56, Space.Gap);
        ui.Write("SEE HIM GROW UP", years.CutLeft(260), Face.Row, Tone.Chalk);
        // FaceAge must be one of faceAges for the right tab to be lit. It is set before the cards
        // are drawn, so they look for portraits of the new age in the same pass.
        FaceAge = faceAges[ui.Tabs(ageNames, faceAges.IndexOf(FaceAge), years)];
        var faces = CareerFaces.Variations;
        for (int i = 0; i < faces.Count; i++)
        {
            string? picture = PortraitOf(faces[i]);
            if (ChoiceFrame.Show(ui, ("face", i + 1), new CardLook(picture, "", 0.4f, 0.7f), box.Cell(i, 4, 2), faces[i] == draft.Face))
                draft.Face = faces[i];
        }
    }

    public void DrawBats(Ui ui, Box box)
    {
        for (int i = 0; i < Bats; i++)
        {
            // Ids run on from FirstBat, so the seven cards are 101 to 107.
            int id = PlayerDraft.FirstBat + i;
            string picture = $"bat {id}";
            if (!Snapshots.Has(picture) && ordered.Add(picture))
                BodyLoader.Of(host).Make(picture, studio => studio.Things.Bat(id), bat => Take(picture, Still(bat), 240, 960));
            var card = new CardLook(Snapshots.Has(picture) ? picture : null, BatPaint.MakerOf(id));
            if (ChoiceFrame.Show(ui, ("bat", id), card, box.Column(i, Bats), id == draft.Bat))
                draft.Bat = id;
        }
    }

    public void DrawStances(Ui ui, Box box)
    {
        for (int i = 0; i < stances.Length; i++)
        {
            var (id, name) = stances[i];
            // The name holds all that changes the picture. Another bat, hand or shirt gives
            // another name, and so a new photo in place of an outdated one.
            string picture = $"{id} {draft.Bat} {draft.IsLeftHanded} {preview.Appearance}";
            // Adding to the set must stay the last condition. Were it earlier, a pass with a busy
            // loader or no body yet would mark the picture as ordered without taking it, and the
            // card would stay empty.
            if (!Snapshots.Has(picture) && !BodyLoader.Of(host).IsBusy && preview.Body is { } body && ordered.Add(picture))
                Take(picture, Still(body, id), 560, 960);
            if (
                ChoiceFrame.Show(
                    ui,
                    id,
                    new CardLook(Snapshots.Has(picture) ? picture : null, name),
                    box.Column(i, stances.Length),
                    id == draft.Stance
                )
            )
                draft.Stance = id;
        }
    }

    // Null until the picture is made. Asking for it orders it. He wears practice clothes, so that one set of pictures serves every team.
    string? PortraitOf(string face) => Portraits.Of(host).Find("ODI", "", CareerVisit.FaceIdOf(face, FaceAge));

    /// <summary>
    /// Only queues the photo. The picture is kept under its name when the callback brings it, and
    /// from then on Snapshots.Has finds it.
    /// </summary>
    void Take(string name, View scene, int width, int height) =>
        host.View.Photos.Enqueue(new Photo(scene, width, height, picture => Snapshots.Keep(name, picture)));

    static View Still(BodyModel bat)
    {
        var scene = Backdrop(height: -4.5f, fieldOfView: 10.4f);
        scene.Props.Add(new Prop(bat) { Place = Matrix4x4.CreateRotationY(MathF.PI) });
        return scene;
    }

    View Still(BodyModel body, string stance)
    {
        var pose = new Pose();
        // Time 0 of the stance's motion gives one fixed pose to photograph.
        Motions.Of(host)[stance].PoseAt(0, pose);
        var figure = new Figure(body) { Held = preview.Held, Mirrored = draft.IsLeftHanded };
        var mirror = Matrix4x4.CreateScale(draft.IsLeftHanded ? -1 : 1, 1, 1);
        // Matrices apply from left to right: he is moved, then turned, then mirrored. Mirroring
        // last flips the finished view, so a left-hander faces the other way from the same pose.
        pose.ToPalette(Matrix4x4.CreateTranslation(1.6f, 0, 2) * Matrix4x4.CreateFromQuaternion(Turn.Yaw(140)) * mirror, figure.Palette);
        var scene = Backdrop(height: 8.4f, fieldOfView: 20);
        scene.Figures.Add(figure);
        return scene;
    }

    /// <summary>
    /// The camera stays 60 back from the origin, so the field of view alone sets the size: 10.4
    /// brings a bat closer than 20 brings a man.
    /// </summary>
    static View Backdrop(float height, float fieldOfView)
    {
        var scene = new View { Light = LockerRoom.Light };
        scene.Camera.Position = new(0, height, -60);
        scene.Camera.FieldOfView = fieldOfView;
        return scene;
    }

    /// <param name="Middle">Which height of the picture lies in the middle of the card.</param>
    /// <param name="Part">How much of the picture's height is seen.</param>
    readonly record struct CardLook(string? Picture, string Name, float Middle = 0.5f, float Part = 1) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Only a named card has a foot: at a height of 300, a bat gets 240 for its picture and
            // a face all 300.
            float foot = Name == "" ? 0 : 60;
            float room = height - foot;
            canvas.Box(0, 0, width, room, Brush.Down(0, Tone.Line, room, Tone.Panel));
            canvas.Box(0, 0, width, room, Brush.Glow(width / 2, room * 0.4f, room * 0.55f, Tone.Muted.Fade(0.3f)));
            if (Picture != null)
                canvas.Snapshot(Picture, 0.5f, Middle, Part, width, room);
            else if (Name == "")
                Icon.Person.Paint(canvas, width / 2, room / 2, room / 2, Tone.Line);
            canvas.Box(0, room, width, foot, Tone.Night.Fade(0.94f));
            canvas.Write(Name, width / 2, room + foot / 2, Face.Action, Tone.Chalk, Align.Center, width - Space.Near);
        }
    }
}

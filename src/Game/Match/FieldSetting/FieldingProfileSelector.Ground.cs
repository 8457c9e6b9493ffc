/*
 * Paints the ground layer of the field-setting screen and passes presses on the pins to Answer.
 * ShowGround fixes the order: limits, side names and ground marks, signs, tags, pins, and last the
 * man in hand. It reads held, chosen, objection and others, which the code that moves a man sets.
 * Places kept for a right-handed striker go through fielding.ForStriker before they are drawn.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.FieldSetting;

// What is shown on the ground: the ring, the sides, everybody's marker, and where the man in hand may not go.
public sealed partial class FieldingProfileSelector
{
    const string Ground = "ground";

    /// <summary>
    /// For a right-handed striker. ShowGround negates X, giving -325, for the off side.
    /// </summary>
    static readonly Vector3 legSide = new(325, 0, -335),
        overHead = new(0, 22, 0);

    readonly TagLayout tags = new();

    void ShowGround(Ui ui, float seen)
    {
        var window = ui.Window;
        ui.Surface(Ground, window.Left, window.Top, window.Width, window.Height);
        grass.Begin(Camera.PanZoom.Grain);
        // Runs even when seen is 0, because the red zones fade by warns and not by seen.
        ShowLimits(ui, seen);
        if (seen == 0)
            return;

        tags.Begin(window with { Left = SheetEdge });
        ShowSide(ui, "OFF SIDE", legSide with { X = -legSide.X }, seen);
        ShowSide(ui, "LEG SIDE", legSide, seen);
        // Each marker is located and its reach kept before a later loop lays out the first tag; in
        // one loop, early tags would not know of later markers.
        foreach (var marker in fielderMarkers)
        {
            marker.Locate(ui, Host.View.Camera);
            if (marker != held)
                tags.Keep(marker.Reach);
            marker.ShowGround(ui, grass, LightOf(marker) ?? Tone.Chalk, seen);
        }
        // StrikerPlace and the keeper's Position go in as they are, since ShowSign doesn't turn
        // places for the striker.
        ShowSign(ui, Icon.Bat, opponents.First, fielding.StrikerPlace, below: true, seen);
        if (fielding.GetKeeper() is { } keeper)
            ShowSign(ui, Icon.Glove, team.First, keeper.Position + overHead, below: false, seen);

        // The man in hand lies above the others, who fade a little and don't make way for him.
        var top = held;
        // Falls from 1 to 0.6 as the measure for the man in hand goes from 0 to 1.
        float faded = 1 - 0.4f * ui.Opened("man in hand", top != null);
        foreach (var marker in fielderMarkers)
            if (marker != top)
                marker.ShowTag(ui, tags, LightOf(marker), seen * faded);
        // A click here can reach PickUp and change held in mid-loop. Comparing with top, taken
        // beforehand, keeps the drawing order whole.
        foreach (var marker in fielderMarkers)
            if (marker != top)
                ShowPin(ui, marker, seen);
        if (top == null)
            return;
        top.ShowTag(ui, null, LightOf(top), seen);
        ShowPin(ui, top, seen);
    }

    void ShowPin(Ui ui, FielderMarker marker, float seen)
    {
        var state = marker.ShowPin(ui, team.First, LightOf(marker), seen, out bool clicked);
        Answer(ui, marker, state, clicked);
    }

    /// <summary>
    /// The man in hand shows whether he may stand there. The chosen one is lit only while nobody is
    /// held, and null means no light, for which ShowGround puts chalk on the ground.
    /// </summary>
    SKColor? LightOf(FielderMarker marker) =>
        marker == held
            ? objection == null
                ? Tone.Good
                : Tone.Danger
            : marker == chosen && held == null
                ? Tone.Chalk
                : null;

    /// <summary>The ring turns red for a man who may not cross it, and the rope for one who has.</summary>
    void ShowLimits(Ui ui, float seen)
    {
        float warns = ui.Opened("zones", held != null);
        // Asks the rules about the deep men without him and then with him. If four others are
        // deep, it tries 4 and 5, and either objection bars the ring. PickUp must have filled
        // others, hence the test of held.
        bool isBarred = held != null && (rules.WhyNot(FieldRules.Deep(others)) ?? rules.WhyNot(FieldRules.Deep(others) + 1)) != null;
        grass.Ring((isBarred ? Tone.Danger : Tone.Chalk).Fade(0.9f * seen));
        grass.Oval(
            default,
            Boundary.HalfWidth,
            Boundary.HalfLength,
            (held != null && Boundary.IsOut(held.Place) ? Tone.Danger : Tone.Chalk).Fade(seen),
            6
        );
        if (warns == 0)
            return;
        var red = Tone.Danger.Fade(warns);
        foreach (var zone in FieldRules.Zones)
            grass.Zone(fielding.ForStriker(zone.Low), fielding.ForStriker(zone.High), red);
        // PutBack leaves others filled, so these circles can still be drawn after he is put down,
        // while warns is above 0.
        foreach (var other in others)
            grass.Oval(fielding.ForStriker(other), FieldRules.FieldersRoom, FieldRules.FieldersRoom, red, 4);
    }

    void ShowSide(Ui ui, string name, Vector3 place, float seen)
    {
        if (ui.SpotOf(Host.View.Camera, fielding.ForStriker(place)) is not { } spot)
            return;
        ui.Write(name, spot.X, spot.Y, Face.Action, Tone.Chalk, Align.Center, seen: 0.55f * seen);
        // Grows an empty rectangle about the spot: a name 80 wide and 20 high reserves 40 to each
        // side and 10 above and below.
        tags.Keep(SKRect.Inflate(SKRect.Create(spot.X, spot.Y, 0, 0), Face.Action.Measure(name) / 2, Face.Action.Size / 2));
    }

    /// <summary>Somebody whom the player can't move.</summary>
    void ShowSign(Ui ui, Icon icon, SKColor color, Vector3 place, bool below, float seen)
    {
        const float size = 28;
        if (ui.SpotOf(Host.View.Camera, place) is not { } spot)
            return;
        // Centred across the spot. Above it, the box ends there: for Y 100 it runs from 72 to 100.
        var box = SKRect.Create(spot.X - size / 2, below ? spot.Y + Space.Tight : spot.Y - size, size, size);
        tags.Keep(box);
        ui.Show(new SignLook(icon, color), box, seen);
    }

    readonly record struct SignLook(Icon Icon, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Color, width / 2);
            Icon.Paint(canvas, width / 2, height / 2, width * 0.66f, Tone.TextOn(Color));
        }
    }
}

/*
 * Draws the button that opens the field setting and, while the setting is active, builds its panel
 * anew on each OnShow call. ShowChoice comes first, as switching mode or browsing can change the
 * men that ShowMap then draws. Both modes show the map, but men can be dragged only when the field
 * is set by hand. A drag lives in held and heldAt from one call to the next, and its place goes to
 * Place only on release. OnMap and InWorld convert between world and canvas and have to stay exact
 * inverses.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Looks;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Fielding;

// The ground from above, as the bowler looks at it, with a man to drag for everybody who can be placed.
public sealed partial class FieldingProfileSelector
{
    const float ButtonTop = 320, ButtonWidth = 236;

    // The map, and how many units of the world one of the canvas is.
    const float MapLeft = 768, MapTop = 56, MapHeight = 968, Scale = 1.4f, MapWidth = 2 * HalfWide / Scale;
    /// <summary>
    /// HalfLong follows from the map's height, 968 * 1.4 / 2 = 677.6, so both axes share one scale
    /// and the ring stays round.
    /// </summary>
    const float HalfWide = 606, HalfLong = MapHeight * Scale / 2;

    const float Man = 44, Column = 680;

    static readonly Shortcut key = new(Key.F, PadButton.Y);

    // The man who is being dragged, or -1, and where the finger has him.
    int held = -1;
    Vector3 heldAt;

    protected override void OnShow(Ui ui)
    {
        if (CanOpen && match.IsGameUIShown && ui.Button("FIELD", ui.Window.Right - Space.Margin - ButtonWidth, ui.Window.Top + ButtonTop, ButtonWidth,
            icon: Icon.Person, shortcut: key).Clicks()) Open();
        if (!IsActive) return;
        float seen = Ease.Part(ui.BeginPanel("field setting"), 0, Timing.Enter);
        ui.Fill(new Dim(0.97f), seen);
        ui.Header("SET YOUR FIELD", width: 760);
        ShowChoice(ui);
        ShowMap(ui, seen);
        // The single | asks for Back even when DONE was clicked; || would skip that call.
        if (ui.NextButton("DONE", Icon.Check, width: 300).Clicks() | ui.Back()) OnCloseButtonClicked();
        ui.EndPanel();
    }

    void ShowChoice(Ui ui)
    {
        int way = ui.Tabs(["READY-MADE", "BY HAND"], IsManualSelection ? 1 : 0, Space.Margin, 176, Column);
        // Reads as (way == 1) != IsManualSelection, so the toggle runs only when the tab has
        // changed.
        if (way == 1 != IsManualSelection) OnSelectionToggle(way == 1);
        if (IsManualSelection)
        {
            ui.Write("Drag your men to where you want them.", Space.Margin, 312, Face.Row, Tone.Chalk, maxWidth: Column);
        }
        else
        {
            int index = fielding.SelectedFieldingProfileIndex, last = fielding.SelectableFieldingProfiles.Count - 1;
            int step = ui.Stepper($"FIELD {index + 1} OF {last + 1}", fielding.SelectableFieldingProfiles[index].Name.ToUpperInvariant(), Space.Margin, 280, Column, index > 0, index < last, name: "browse");
            if (step != 0) Browse(step);
        }
        int deep = places.Count(static place => !FieldRules.IsInRing(place));
        ui.Write($"{deep} deep, {places.Count - deep} in the ring. This over allows {Rules.MaxOutField} deep.", Space.Margin, 408, Face.Row, Tone.Muted, maxWidth: Column);
    }

    void ShowMap(Ui ui, float seen)
    {
        ui.Show(new MapLook(), MapLeft, MapTop, MapWidth, MapHeight, seen);
        // The places are kept as for a right-handed striker. For a left-hander only X changes
        // sign, and multiplying by -1 again in InWorld undoes it.
        float mirror = fielding.IsStrikerLeftHanded ? -1 : 1;
        string? problem = null;
        for (int man = 0; man < places.Count; man++)
        {
            var place = places[man];
            var name = new ControlName("man", man + 1);
            bool isHeld = false;
            if (IsManualSelection)
            {
                var spot = OnMap(place, mirror);
                var state = ui.Control(name, spot.X - Man / 2, spot.Y - Man / 2, Man, Man, out _);
                isHeld = ui.IsHeld(name, out var finger);
                if (isHeld) (held, heldAt) = (man, place = InWorld(finger, mirror));
                else if (held == man)
                {
                    // The finger has just let go. Clearing held first also stops the check below
                    // from objecting to him, and rereading his place shows where he stands now,
                    // whether or not Place refused the move.
                    held = -1;
                    if (Place(man, heldAt) is { } objection) ui.Notice(objection);
                    place = places[man];
                }
                // Focus only colours him. Joined in any earlier, it would pass for a drag.
                isHeld |= state == ControlState.Focused;
            }
            // Asked during the drag, so the dot turns red and the reason shows before he is let
            // go.
            string? objects = held == man ? WhyNot(man, place) : null;
            problem ??= objects;
            Dot(ui, OnMap(place, mirror), objects != null ? Tone.Danger : isHeld ? Tone.Good : Tone.Chalk, seen);
        }
        // Bowler and keeper can't be dragged. Their positions are already those of the world, so
        // they are not mirrored.
        foreach (var fixedMan in fielding.GetAllFielders())
            if (fixedMan.IsBowler || fixedMan.IsKeeper) Dot(ui, OnMap(fixedMan.Position, 1), Tone.Muted, seen);
        if (problem != null) ui.Write(problem, Space.Margin, 520, Face.Row, Tone.Danger, maxWidth: Column);
    }

    static void Dot(Ui ui, Vector2 spot, SKColor color, float seen) => ui.Show(new ManLook(color), spot.X - Man / 2, spot.Y - Man / 2, Man, Man, seen);

    // The bowler looks up the pitch: the striker's end is at the top.
    static Vector2 OnMap(Vector3 place, float mirror) => new(MapLeft + (place.X * mirror + HalfWide) / Scale, MapTop + (HalfLong - place.Z) / Scale);

    /// <summary>
    /// The map's centre, about (1200.9, 540), gives X and Z of 0. Y is 0 because men stand on the
    /// ground.
    /// </summary>
    static Vector3 InWorld(Vector2 spot, float mirror) => new(((spot.X - MapLeft) * Scale - HalfWide) * mirror, 0, HalfLong - (spot.Y - MapTop) * Scale);

    readonly record struct MapLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Translate(width / 2, height / 2);
            using var shape = new SKPathBuilder();
            shape.AddOval(new(-Boundary.HalfWidth / Scale, -Boundary.HalfLength / Scale, Boundary.HalfWidth / Scale, Boundary.HalfLength / Scale));
            using var oval = shape.Detach();
            canvas.Save();
            canvas.ClipPath(oval, antialias: true);
            const float stripe = 76;
            // Fourteen stripes of 76 reach 532 either way from the centre, past the map's half
            // height of 484. For odd negative i the remainder is -1, so the colours still
            // alternate.
            for (int i = -7; i < 7; i++) canvas.Box(-width / 2, i * stripe, width, stripe, i % 2 == 0 ? new SKColor(0x2C, 0x58, 0x38) : new SKColor(0x33, 0x64, 0x40));
            // Ends the clipping before the rope is drawn, or the outer half of its stroke would be
            // cut off.
            canvas.Restore();
            using var rope = Brush.Stroke(Tone.Chalk, 4);
            canvas.DrawPath(oval, rope);
            using var dashes = SKPathEffect.CreateDash([12, 10], 0);
            using var ring = Brush.Stroke(Tone.Chalk.Fade(0.55f), 3);
            ring.PathEffect = dashes;
            const float radius = FieldRules.Ring / Scale, half = FieldRules.PitchEnd / Scale;
            // Corners as round as half the width make two half circles joined by straight sides,
            // the same shape that FieldRules.IsInRing tests.
            canvas.DrawRoundRect(-radius, -radius - half, 2 * radius, 2 * (radius + half), radius, radius, ring);
            canvas.Box(-15 / Scale, -half, 30 / Scale, 2 * half, new SKColor(0xD9, 0xC6, 0x95));
        }
    }

    readonly record struct ManLook(SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var rim = Brush.Fill(Tone.Night);
            canvas.DrawCircle(width / 2, height / 2, width * 0.36f, rim);
            using var face = Brush.Fill(Color);
            canvas.DrawCircle(width / 2, height / 2, width * 0.29f, face);
        }
    }
}

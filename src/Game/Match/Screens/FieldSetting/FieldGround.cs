/*
 * Draws the limits, side names, signs and markers of the field, in an order that matters. Whatever
 * must stay uncovered is first reported to the tag layout, and only then do the markers' tags look
 * for room around it. The markers and the one being held come from the MarkerMover, which gets the
 * state of each pin back through React. Places in the rules are meant for a right-handed striker
 * and pass through ForStriker before they are drawn.
 */
using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>The marks on the ground while the player sets his field.</summary>
sealed class FieldGround(View view, FieldPlacement fielding, MarkerMover mover, SKColor team, SKColor opponents, SKColor ink)
{
    const string Name = "ground";
    const float SignSize = 28;

    /// <summary>
    /// Meant for a right-handed striker: the off side is the same point with X negated, and
    /// ForStriker fits both to the batsman on strike.
    /// </summary>
    static readonly Vector3 legSide = new(325, 0, -335);
    static readonly Vector3 overHead = new(0, 22, 0);

    readonly TagLayout tags = new();
    readonly GrassMarks grass = new(view);

    /// <summary>Where a finger rests on the ground, beside all markers.</summary>
    public static Vector2? Finger(Ui ui) => ui.IsHeld(Name, out var finger) ? finger : null;

    public void Clear() => grass.Clear();

    /// <param name="groundPerUnit">How much of the ground one unit of the canvas covers.</param>
    public void Draw(Ui ui, float groundPerUnit, float seen)
    {
        // Finger asks for this surface by the same name, so the two must keep sharing the
        // constant.
        ui.Surface(Name, ui.Window);
        grass.Begin(groundPerUnit);
        DrawLimits(ui, seen);
        // While nothing is seen, no marker is located and no tag or pin control is made.
        if (seen == 0)
            return;

        // Tags may use only the part right of the sheet: a window that ends at 1920 leaves them
        // 1220 units.
        tags.Begin(ui.Window.AtRight(ui.Window.Right - FieldSheet.Edge));
        DrawSide(ui, "OFF SIDE", legSide with { X = -legSide.X }, seen);
        DrawSide(ui, "LEG SIDE", legSide, seen);
        // All markers are located and their reach is kept before DrawMarkers places the first tag.
        // In a single pass, a tag could settle on the pin of a marker that comes later.
        foreach (var marker in mover.Markers)
        {
            marker.Locate(ui, view.Camera);
            if (marker != mover.Held)
                tags.Keep(marker.Reach);
            marker.ShowGround(ui, grass, mover.LightOf(marker) ?? ink, seen);
        }
        DrawSign(ui, new(Icon.Bat, opponents), fielding.StrikerPlace, below: true, seen);
        if (fielding.GetKeeper() is { } keeper)
            DrawSign(ui, new(Icon.Glove, team), keeper.Position + overHead, below: false, seen);
        DrawMarkers(ui, seen);
    }

    // The fielder being moved is drawn over the others. They fade a little, and their tags don't make room for his.
    void DrawMarkers(Ui ui, float seen)
    {
        // Read once, so that the loops and the last step agree on the marker even if React changes
        // who is held on the way.
        var top = mover.Held;
        // The other tags sink to 0.6 of their strength once a man is fully in hand.
        float faded = 1 - 0.4f * ui.Opened("man in hand", top != null);
        foreach (var marker in mover.Markers)
            if (marker != top)
                marker.ShowTag(ui, tags, mover.LightOf(marker), seen * faded);
        // A loop of its own after the tags, so that no tag of these markers covers a pin.
        foreach (var marker in mover.Markers)
            if (marker != top)
                DrawPin(ui, marker, seen);
        if (top == null)
            return;
        // Without a layout, the tag stays right above the pin and moves along with it.
        top.ShowTag(ui, null, mover.LightOf(top), seen);
        DrawPin(ui, top, seen);
    }

    void DrawPin(Ui ui, FielderMarker marker, float seen)
    {
        var state = marker.ShowPin(ui, team, mover.LightOf(marker), seen, out bool clicked);
        mover.React(ui, marker, state, clicked);
    }

    /// <summary>The ring turns red if the fielder being moved may not cross it, and the rope if he is beyond it.</summary>
    void DrawLimits(Ui ui, float seen)
    {
        var held = mover.Held;
        int deep = FieldRules.Deep(mover.Others);
        // Tries the field both ways: with him inside the ring (deep) and outside it (deep + 1). An
        // objection to either turns the ring red. If 5 others are outside and 5 are allowed, the
        // count of 6 is refused.
        bool isBarred = held != null && (mover.Rules.WhyNot(deep) ?? mover.Rules.WhyNot(deep + 1)) != null;
        bool isOut = held != null && Boundary.IsOut(held.Place);
        grass.Ring((isBarred ? Tone.Danger : ink).Fade(0.9f * seen));
        grass.Oval(default, Boundary.HalfWidth, Boundary.HalfLength, (isOut ? Tone.Danger : ink).Fade(seen), 6);

        // Asked in each frame, held or not, so that the zones can also fade out after the marker
        // is put down.
        float zonesSeen = ui.Opened("zones", held != null);
        if (zonesSeen == 0)
            return;
        var red = Tone.Danger.Fade(zonesSeen);
        foreach (var zone in FieldRules.Zones)
            grass.Zone(fielding.ForStriker(zone.Low), fielding.ForStriker(zone.High), red);
        foreach (var other in mover.Others)
            grass.Oval(fielding.ForStriker(other), FieldRules.FieldersRoom, FieldRules.FieldersRoom, red, 4);
    }

    void DrawSide(Ui ui, string name, Vector3 place, float seen)
    {
        // A place without a spot in the picture gets no name and takes no room from the tags.
        if (ui.SpotOf(view.Camera, fielding.ForStriker(place)) is not { } spot)
            return;
        ui.Write(name, spot.X, spot.Y, Face.Action, ink, Align.Center, seen: 0.55f * seen);
        // The empty box at the spot is widened around its middle to the size of the written name,
        // which keeps tags off it.
        tags.Keep(new Box(spot.X, spot.Y, 0, 0).Centered(Face.Action.Measure(name), Face.Action.Size));
    }

    /// <summary>The sign of somebody whom the player can't move.</summary>
    void DrawSign(Ui ui, SignLook sign, Vector3 place, bool below, float seen)
    {
        if (ui.SpotOf(view.Camera, place) is not { } spot)
            return;
        // With the spot at (500, 300), a sign above fills 486 to 514 across and 272 to 300 down,
        // so it stands on the spot; one below hangs just under it.
        var box = new Box(spot.X - SignSize / 2, below ? spot.Y + Space.Tight : spot.Y - SignSize, SignSize, SignSize);
        tags.Keep(box);
        ui.Show(sign, box, seen);
    }

    readonly record struct SignLook(Icon Icon, SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // A corner radius of half the width makes the square box a disc.
            canvas.Box(0, 0, width, height, Color, width / 2);
            Icon.Paint(canvas, width / 2, height / 2, width * 0.66f, Tone.TextOn(Color));
        }
    }
}

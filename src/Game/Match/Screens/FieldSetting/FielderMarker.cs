using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>The pin of a fielder whom the player can place.</summary>
sealed class FielderMarker
{
    const float SlideRate = 14;

    // The pin can be held a little beyond the rope, but never out of the picture.
    const float BeyondRope = 30;

    const float PinWidth = 40;
    const float PinHeight = 48;
    const float TagHeight = 46;
    const float RingWidth = 28;
    const float RingHeight = 21;
    const float OverHead = 22;

    static readonly TypeStyle placeType = new(21, 800, 75, true);
    static readonly TypeStyle nameType = new(18, 600, 80);
    static readonly TypeStyle shirtType = new(22, 800, 75);

    readonly FieldPlacement fielding;
    readonly ControlName pin;
    readonly ControlName tag;

    // Where in the world the pin is drawn while it slides to a new place.
    Vector3 shownAt;

    // The place to which the fielder was last sent.
    Vector3 post;

    Vector2 foot;
    SKRect pinBox;

    /// <param name="number">Tells his controls from those of the other fielders.</param>
    public FielderMarker(FieldPlacement fielding, Fielder fielder, int number)
    {
        this.fielding = fielding;
        Fielder = fielder;
        pin = new("man", number);
        tag = new("man", number, "tag");
        Row = new("man", number, "row");
        var player = fielder.GetProfile();
        Name = player.jerseyName.ToUpperInvariant();
        Shirt = $"{player.jerseyNum}";
        post = fielding.PostOf(fielder);
        Hold(post);
    }

    public Fielder Fielder { get; }
    public string Name { get; }
    public string Shirt { get; }

    /// <summary>His line in the list of fielders.</summary>
    public ControlName Row { get; }

    /// <summary>His place on the field, as for a right-handed striker.</summary>
    public Vector3 Place { get; private set; }

    public string PlaceName { get; private set; } = "";

    /// <summary>From the top of the pin down to the ring.</summary>
    public SKRect Reach => pinBox with { Bottom = foot.Y + RingHeight / 2 };

    /// <param name="before">Where the finger was when the frame began, or where it has landed since.</param>
    public bool IsGripped(Ui ui, out Vector2 finger, out Vector2 before) =>
        ui.IsHeld(pin, out finger, out before) || ui.IsHeld(tag, out finger, out before);

    public void Hold(Vector3 place)
    {
        float away = place.Length();
        float farthest = Boundary.DistanceFrom(default, Turn.YawOf(place)) + BeyondRope;
        GoTo(away > farthest ? place * (farthest / away) : place);
        shownAt = fielding.ForStriker(Place);
    }

    /// <summary>Moves the pin to his place in the field that is set. He runs there if the place is new.</summary>
    public void FollowField()
    {
        GoTo(fielding.PostOf(Fielder));
        if (Place != post)
            Fielder.GoHome();
        post = Place;
    }

    public void Locate(Ui ui, Camera eye)
    {
        Slide(ui.Seconds);
        foot = ui.SpotOf(eye, shownAt) ?? default;
        float head = (ui.SpotOf(eye, shownAt + Vector3.UnitY * OverHead) ?? default).Y;
        pinBox = SKRect.Create(foot.X - PinWidth / 2, head - PinHeight, PinWidth, PinHeight);
    }

    /// <summary>Draws on the grass: the ring below the pin, and a line from the fielder to it.</summary>
    public void ShowGround(Ui ui, GrassMarks grass, SKColor color, float seen)
    {
        grass.Line(Fielder.Position, shownAt, color.Fade(0.9f * seen), 5);
        ui.Show(new RingLook(color), foot.X - RingWidth / 2, foot.Y - RingHeight / 2, RingWidth, RingHeight, seen);
    }

    /// <param name="tags">Finds room for the tag. Without this, it stands on top of the pin.</param>
    /// <param name="light">The colour of a marker that is chosen or held.</param>
    public void ShowTag(Ui ui, TagLayout? tags, SKColor? light, float seen)
    {
        float width = MathF.Max(placeType.Measure(PlaceName), nameType.Measure(Name)) + 34;

        // Tags inside the ring point outwards, and those outside it inwards.
        bool prefersLeft = (shownAt.X < 0) == FieldRules.IsInRing(Place);
        var aboveHead = new Vector2((PinWidth - width) / 2, -TagHeight - Space.Near);
        var pinHead = pinBox with { Bottom = pinBox.Top + PinWidth };
        var offset = tags?.Beside(pinHead, width, TagHeight, prefersLeft) ?? aboveHead;
        float x = ui.Glide(tag with { Part = "x" }, offset.X, TransitionTimes.Leave);
        float y = ui.Glide(tag with { Part = "y" }, offset.Y, TransitionTimes.Leave);
        var box = SKRect.Create(pinBox.Left + x, pinBox.Top + y, width, TagHeight);
        // A finger can drag the tag, but keys and pad skip it.
        ui.Control(tag, box, out _, enabled: false);
        ui.Show(new TagLook(PlaceName, Name, light), box, seen);
    }

    public ControlState ShowPin(Ui ui, SKColor team, SKColor? light, float seen, out bool clicked)
    {
        ui.Show(new PinLook(Shirt, light ?? team, light != null), pinBox, seen);
        return ui.Control(pin, Reach, out clicked);
    }

    void GoTo(Vector3 place) => (Place, PlaceName) = (place, fielding.Places.NameOf(place));

    void Slide(float seconds) => shownAt = Vector3.Lerp(fielding.ForStriker(Place), shownAt, MathF.Exp(-SlideRate * seconds));

    readonly record struct RingLook(SKColor Color) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            using var pen = Brush.Stroke(Color.Fade(0.9f), 2.5f);
            canvas.DrawOval(width / 2, height / 2, width / 2 - 2, height / 2 - 2, pen);
        }
    }

    readonly record struct PinLook(string Shirt, SKColor Color, bool IsLit) : ILook
    {
        public static float Bleed => 20;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float middle = width / 2;
            canvas.Scale(IsLit ? 1.2f : 1, IsLit ? 1.2f : 1, middle, height);
            using var tip = new SKPathBuilder();
            tip.AddPoly([new(middle - 11, width - 5), new(middle + 11, width - 5), new(middle, height)]);
            using var point = tip.Detach();
            using var rim = Brush.Fill(Tone.Chalk);
            using var face = Brush.Down(0, Color.Lighter(0.12f), width, Color.Darker(0.15f));
            canvas.Lift(3, 0.6f);
            canvas.DrawPath(point, rim);
            canvas.DrawCircle(middle, middle, middle, rim);
            canvas.Restore();
            canvas.DrawCircle(middle, middle, middle - 3, face);
            canvas.Write(Shirt, middle, middle, shirtType, Tone.TextOn(Color), Align.Center, width - 12);
        }
    }

    readonly record struct TagLook(string Place, string Name, SKColor? Light) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var face = Light ?? Tone.Night.Fade(0.84f);
            var word = Tone.TextOn(face);
            canvas.Slab(0, 0, width, height, face);
            canvas.Write(Place, width / 2 + 1, 15, placeType, word, Align.Center);
            canvas.Write(Name, width / 2 - 2, 33.5f, nameType, Light == null ? Tone.Muted : word, Align.Center);
        }
    }
}

using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.FieldSetting;

/// <summary>The pin of one of the nine who can be placed. It stands where he belongs, or where the player holds it.</summary>
sealed partial class FielderMarker
{
    const float Briskness = 14;

    // It can be held a little beyond the rope, but never out of the picture.
    const float BeyondRope = 30;

    readonly FieldPlacement fielding;
    readonly ControlName pin,
        tag;

    // Where it is seen in the world: it slides to a new place.
    Vector3 shownAt;

    // The place that he was last sent to.
    Vector3 post;

    /// <param name="number">Tells his controls from those of the others.</param>
    public FielderMarker(FieldPlacement fielding, Fielder fielder, int number)
    {
        (this.fielding, Fielder) = (fielding, fielder);
        (pin, tag, Row) = (new("man", number), new("man", number, "tag"), new("man", number, "row"));
        var player = fielder.GetProfile();
        (Name, Shirt) = (player.jerseyName.ToUpperInvariant(), $"{player.jerseyNum}");
        Hold(post = fielding.PostOf(fielder));
    }

    public Fielder Fielder { get; }
    public string Name { get; }
    public string Shirt { get; }

    /// <summary>His line in the list of the nine.</summary>
    public ControlName Row { get; }

    /// <summary>For a right-handed striker.</summary>
    public Vector3 Place { get; private set; }

    public string PlaceName { get; private set; } = "";

    public bool IsGripped(Ui ui, out Vector2 finger) => ui.IsHeld(pin, out finger) || ui.IsHeld(tag, out finger);

    public void Hold(Vector3 place)
    {
        float away = place.Length(),
            farthest = Boundary.DistanceFrom(default, Turn.YawOf(place)) + BeyondRope;
        GoTo(away > farthest ? place * (farthest / away) : place);
        shownAt = fielding.ForStriker(Place);
    }

    /// <summary>Goes to his place in the field that is set; he runs there if it is a new one.</summary>
    public void FollowField()
    {
        GoTo(fielding.PostOf(Fielder));
        if (Place != post)
            Fielder.GoHome();
        post = Place;
    }

    void GoTo(Vector3 place) => (Place, PlaceName) = (place, fielding.Places.NameOf(place));

    void Slide(float seconds) => shownAt = Vector3.Lerp(fielding.ForStriker(Place), shownAt, MathF.Exp(-Briskness * seconds));
}

namespace Zorvanta.Game.Screens;

/// <summary>Whether a <see cref="TeamCarousel"/> stands alone, or on which side of a pairing.</summary>
public enum CarouselSide
{
    Alone,
    Left,
    Right,
}

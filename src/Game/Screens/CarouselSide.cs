namespace Zorvanta.Game.Screens;

/// <summary>Whether a <see cref="TeamCarousel"/> stands alone, or on which side of a pair it is.</summary>
public enum CarouselSide
{
    Alone,
    Left,
    Right,
}

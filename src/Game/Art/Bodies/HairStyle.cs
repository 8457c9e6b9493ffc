namespace Zorvanta.Game.Art.Bodies;

/// <summary>How hair is cut and worn.</summary>
public enum HairStyle
{
    Shaven,
    Buzz,
    Crop,
    Side,
    Curls,
    Flat,
    Long,
    Locks,
    Bun,
    Patka,
    Fade,
    Ponytail,
    Balding,
    Flowing,
}

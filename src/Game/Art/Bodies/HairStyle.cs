/*
 * Picks the hair that Hair.Of builds; Shaven and Buzz get no parts.
 */
namespace Zorvanta.Game.Art.Bodies;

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

/*
 * Names the beards a person can wear, from none to full.
 */
namespace Zorvanta.Game.Art.Bodies;

public enum BeardStyle
{
    Shaven,
    Stubble,
    Moustache,
    Goatee,
    Short,
    Full,
}

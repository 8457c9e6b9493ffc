/*
 * Turns two fixed people into umpires in a given costume: both public methods go through one
 * helper, which picks the outfit by the costume's team and puts a sun hat on either of them.
 */
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The two umpires of every match.</summary>
public static class Umpires
{
    /// <summary>
    /// The helper compares against this person to hand out the spectacles.
    /// </summary>
    static readonly Person atTheStumps = People.Of("ENG_2_901", "") with
    {
        Age = 0.9f,
        Build = 0.35f,
        Height = 0.985f,
        HairStyle = HairStyle.Balding,
        Hair = new(0.40f, 0.39f, 0.37f),
        Beard = BeardStyle.Full,
    };

    /// <summary>
    /// Height and hair colour aren't set here, so they stay as People.Of gives them.
    /// </summary>
    static readonly Person atSquareLeg = People.Of("IND_4_902", "") with
    {
        Age = 0.82f,
        Build = 0.2f,
        HairStyle = HairStyle.Side,
        Beard = BeardStyle.Short,
    };

    public static Character AtTheStumps(Costume costume) => Dressed(atTheStumps, costume);

    /// <summary>
    /// With team "street" he gets Outfit.Casual, otherwise Outfit.Umpire, and no accessories either
    /// way.
    /// </summary>
    public static Character AtSquareLeg(Costume costume) => Dressed(atSquareLeg, costume);

    // In a street match, umpires wear their own clothes.
    static Character Dressed(Person person, Costume costume) =>
        new(
            person,
            new Dress(costume, costume.Team == "street" ? Outfit.Casual : Outfit.Umpire)
            {
                Accessories = person == atTheStumps ? Accessories.Spectacles : Accessories.None,
            },
            Headgear.SunHat
        );
}

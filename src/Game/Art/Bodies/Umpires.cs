using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The two men who stand in every match: their playing days are long over, and white shirt, dark trousers and a broad hat tell them from any side.</summary>
public static class Umpires
{
    static readonly Person atTheStumps = People.Of("ENG_2_901", "") with
    {
        Age = 0.9f,
        Build = 0.35f,
        Height = 0.985f,
        HairStyle = HairStyle.Balding,
        Hair = new(0.40f, 0.39f, 0.37f),
        Beard = BeardStyle.Full,
    };

    static readonly Person atSquareLeg = People.Of("IND_4_902", "") with
    {
        Age = 0.82f,
        Build = 0.2f,
        HairStyle = HairStyle.Side,
        Beard = BeardStyle.Short,
    };

    /// <summary>The umpire at the bowler's stumps, who gives the signals.</summary>
    public static Character AtTheStumps(Costume costume) => Dressed(atTheStumps, costume);

    public static Character AtSquareLeg(Costume costume) => Dressed(atSquareLeg, costume);

    // In the street, whoever isn't playing stands as he came.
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

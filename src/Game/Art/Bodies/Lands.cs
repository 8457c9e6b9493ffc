namespace Zorvanta.Game.Art.Bodies;

/// <summary>What is common among the cricketers of a country.</summary>
/// <param name="UsualTone">How dark skin mostly is, from 1 to 6.</param>
/// <param name="Beards">How beards are worn. Common ways are listed more than once.</param>
/// <param name="Styles">Hair styles that are typical of the country.</param>
/// <param name="IsSouthAsian">Whether nearly all of its cricketers are, however dark or fair.</param>
sealed record Land(int UsualTone, BeardStyle[] Beards, HairStyle[] Styles, bool IsSouthAsian = false);

static class Lands
{
    const BeardStyle Clean = BeardStyle.Shaven;
    const BeardStyle Dots = BeardStyle.Stubble;
    const BeardStyle Lip = BeardStyle.Moustache;
    const BeardStyle Chin = BeardStyle.Goatee;
    const BeardStyle Trim = BeardStyle.Short;
    const BeardStyle Full = BeardStyle.Full;

    static readonly Land european = new(1, [Clean, Trim, Dots, Full, Clean, Trim, Dots, Lip], []);
    static readonly Land caribbean = new(5, [Clean, Chin, Clean, Trim, Dots, Full, Dots, Lip], []);
    static readonly Land african = new(6, [Clean, Trim, Dots, Chin, Clean, Full], []);

    public static readonly Land Any = new(3, [Clean, Dots, Trim], [], true);

    static readonly Dictionary<string, Land> lands = new()
    {
        ["AFG"] = new(2, [Full, Clean, Trim, Lip, Clean, Dots], [], true),
        ["AUS"] = european,
        ["BAN"] = new(4, [Clean, Trim, Dots, Chin, Clean, Full], [], true),
        ["CAN"] = new(3, [Clean, Dots, Trim], []),
        ["ENG"] = european,
        ["HK"] = new(3, [Clean, Dots, Trim], [], true),
        ["IND"] = new(4, [Trim, Clean, Dots, Full, Trim, Clean, Dots, Lip], [HairStyle.Bun], true),
        ["IRE"] = european,
        ["KEN"] = african,
        ["NED"] = european,
        ["NEP"] = new(3, [Clean, Lip, Dots, Chin, Clean, Trim], [], true),
        ["NZ"] = european,
        ["PAK"] = new(3, [Clean, Full, Dots, Trim, Clean, Lip, Trim], [], true),
        ["RSA"] = new(3, [Clean, Dots, Trim, Chin], []),
        ["SCO"] = european,
        ["SL"] = new(5, [Clean, Trim, Dots, Chin, Clean, Lip], [], true),
        ["UAE"] = new(3, [Dots, Full, Clean, Trim], [], true),
        ["USA"] = new(4, [Clean, Dots, Trim], []),
        ["WI"] = caribbean,
        ["ZIM"] = african,
    };

    public static Land? ByCode(string code) => lands.GetValueOrDefault(code);
}

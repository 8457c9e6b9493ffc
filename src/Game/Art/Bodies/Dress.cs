using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>What a person is equipped for.</summary>
public enum Outfit { Fielder, Batsman, Keeper, Jacket }

public enum Headgear { None, Cap, SunHat, Helmet }

/// <summary>What a person wears.</summary>
/// <param name="Costume">The colours and prints.</param>
/// <param name="Outfit">Pads, gloves or neither.</param>
/// <param name="Name">Printed on the back.</param>
/// <param name="Number">Printed under the name; none when null.</param>
/// <param name="BatKit">The stickers on his bat.</param>
public sealed record Dress(Costume Costume, Outfit Outfit = Outfit.Fielder, string Name = "", int? Number = null, int BatKit = 1);

using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Art.Bodies;

/// <param name="Number">Printed under the name, unless it is null.</param>
public sealed record Dress(Costume Costume, Outfit Outfit = Outfit.Fielder, string Name = "", int? Number = null)
{
    public Accessories Accessories { get; init; }

    /// <summary>Plain clothes for the nets.</summary>
    public static readonly Dress Practice = new(
        new Costume
        {
            Team = "",
            Shirt = new(0.045f, 0.16f, 0.42f),
            Second = new(0.86f, 0.30f, 0.04f),
            Trousers = new(0.035f, 0.05f, 0.10f),
            Cap = new(0.035f, 0.05f, 0.10f),
            Pattern = Pattern.Sleeves,
        }
    );
}

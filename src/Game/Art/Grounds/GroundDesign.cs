namespace Zorvanta.Game.Art.Grounds;

/// <summary>A kind of ground: how it is built, and what lies beyond it.</summary>
sealed record GroundDesign(Action<Site> Build, Horizon.Kind Beyond)
{
    static readonly GroundDesign bowl = new(BowlGround.Build, Horizon.Kind.City);
    static readonly GroundDesign park = new(ParkGround.Build, Horizon.Kind.Hills);
    static readonly GroundDesign coast = new(CoastGround.Build, Horizon.Kind.Sea);
    static readonly GroundDesign street = new(StreetGround.Build, Horizon.Kind.Roofs);

    /// <summary>
    /// Streets, schools and clubs have grounds of their own, which the pattern of the grass tells; all others play in one of
    /// the three stadiums.
    /// </summary>
    public static GroundDesign For(string stadium, string grass) =>
        (grass, stadium) switch
        {
            ("street1", _) => street,
            ("school1" or "club1", _) => park,
            (_, "b") => park,
            (_, "c") => coast,
            _ => bowl,
        };
}

/*
 * Pairs the code that builds a ground with the kind of land painted on its horizon, and picks a
 * pair by name. GroundMaker passes both names without their folders: Make runs Build on a new
 * Site, and MakeLight reads Beyond for the sky. The grass is tested before the stadium, so
 * "street1" gives the street even with stadium "b".
 */
using Zorvanta.Game.Art.Grounds.Amateur;
using Zorvanta.Game.Art.Grounds.Beaches;

namespace Zorvanta.Game.Art.Grounds;

/// <summary>How a ground is built, and what is seen far beyond it.</summary>
sealed record GroundDesign(Action<Site> Build, Horizon.Kind Beyond)
{
    /// <summary>
    /// Also the fallback: a stadium other than "nets", "b" or "c" ends here unless its grass is
    /// listed.
    /// </summary>
    static readonly GroundDesign bowl = new(BowlGround.Build, Horizon.Kind.City);
    static readonly GroundDesign park = new(ParkGround.Build, Horizon.Kind.Hills);
    static readonly GroundDesign coast = new(CoastGround.Build, Horizon.Kind.Sea);
    static readonly GroundDesign street = new(StreetGround.Build, Horizon.Kind.Hills);
    static readonly GroundDesign school = new(SchoolGround.Build, Horizon.Kind.Hills);
    static readonly GroundDesign club = new(ClubGround.Build, Horizon.Kind.Hills);
    static readonly GroundDesign nets = new(PracticeLanes.Build, Horizon.Kind.Hills);
    /// <summary>
    /// With Islands, MakeLight also turns a glow lower than 10 degrees to yaw 9.
    /// </summary>
    static readonly GroundDesign palmCove = new(BeachGround.BuildPalmCove, Horizon.Kind.Islands);
    static readonly GroundDesign lanternPier = new(BeachGround.BuildLanternPier, Horizon.Kind.Islands);
    static readonly GroundDesign fishersPoint = new(BeachGround.BuildFishersPoint, Horizon.Kind.Islands);

    /// <summary>The pattern of the grass tells streets, schools, clubs and beaches. All others play in one of the three stadiums.</summary>
    public static GroundDesign For(string stadium, string grass) =>
        (grass, stadium) switch
        {
            ("street1", _) => street,
            ("school1", _) => school,
            ("club1", _) => club,
            ("beach1", _) => palmCove,
            ("beach2", _) => lanternPier,
            ("beach3", _) => fishersPoint,
            (_, "nets") => nets,
            (_, "b") => park,
            (_, "c") => coast,
            _ => bowl,
        };
}

using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Keepsakes;

/// <summary>One of the twelve cups of a career.</summary>
/// <param name="Key">What the record counts it under; the ids of its stages begin with it.</param>
/// <param name="Trophy">Its model.</param>
sealed record Cup(string Key, string Name, string Trophy)
{
    public static readonly Cup[] All =
    [
        new("STREET_TC", "STREET CUP", GameData.CUP_STREET),
        new("DISRICT_TC", "DISTRICT CUP", GameData.CUP_SCHOOL),
        new("CLUB_TC", "INTER-CLUB CUP", GameData.CUP_CLUB),
        new("U19WC_TC", "U19 WORLD CUP", GameData.CUP_U19WC),
        new("BSL", "BSL CUP", GameData.CUP_BSL),
        new("PPL", "PPL CUP", GameData.CUP_PPL),
        new("NATIONAL_TC", "NATIONAL TROPHY", GameData.CUP_NATIONAL),
        new("PLC", "PLC CUP", GameData.CUP_PLC),
        new("TEAMA_TP", "TEAM A CUP", GameData.CUP_TEAMA),
        new("ASIAC_TC", "CHAMPIONS CUP", GameData.CUP_CHAMPIONS_LEAGUE),
        new("WT20_TC", "WORLD T20 CUP", GameData.CUP_WCT20),
        new("WC_TC", "WORLD CUP", GameData.CUP_WC),
    ];

    /// <summary>The cup of a stage; null where there is no final.</summary>
    public static Cup? Of(CareerStage stage) => Array.Find(All, cup => stage.Id.StartsWith(cup.Key, StringComparison.Ordinal));
}

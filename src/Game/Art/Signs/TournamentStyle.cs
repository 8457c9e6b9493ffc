using SkiaSharp;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Art.Signs;

/// <summary>What a tournament is recognised by: its colours, the sign on its emblem, and its cup.</summary>
/// <param name="Main">Deep enough for white letters.</param>
/// <param name="Accent">Bright: stripes, and the sign itself.</param>
/// <param name="Sign">Path data on a 100 x 100 grid.</param>
/// <param name="Trophy">The name of its cup among the trophies.</param>
public sealed record TournamentStyle(SKColor Main, SKColor Accent, string Sign, string Trophy)
{
    static readonly Dictionary<int, TournamentStyle> styles = new()
    {
        [GameData.PLC] = new(0xFF1C3FCB, 0xFFFFB627, Charge.Elephant, GameData.CUP_PLC),
        [GameData.PPL] = new(0xFF087A4A, 0xFFC8F54A, Charge.Flame, GameData.CUP_PPL),
        [GameData.BSL] = new(0xFFB81432, 0xFF4DE6A8, Charge.Waves, GameData.CUP_BSL),
        [GameData.APL] = new(0xFFC8440C, 0xFFFFE27A, Charge.Bolt, GameData.CUP_APL),
        [GameData.COF] = new(0xFF0A7490, 0xFFFFD0A0, Charge.Compass, GameData.CUP_COF),
        [GameData.ASIA_CUP] = new(0xFF9C1766, 0xFFFFC43D, Charge.Sun, GameData.CUP_ASIA),
        [GameData.WORLD_CUP_50] = new(0xFF34208F, 0xFFFFD35C, Charge.Crown, GameData.CUP_WC),
        [GameData.WORLD_CUP_20] = new(0xFF7A1FD1, 0xFF45E8FF, Charge.Star, GameData.CUP_WCT20),
        [GameData.ODI_SERIES] = new(0xFF1668B0, 0xFFE6F1FF, Charge.BatAndBall, GameData.CUP_SCHOOL),
        [GameData.CHAMPIONS_LEAGUE] = new(0xFF14306B, 0xFF7FC4FF, Charge.Hawk, GameData.CUP_CHAMPIONS_LEAGUE),
        [GameData.KNOCKOUT_CUP] = new(0xFF4A4458, 0xFFFF6A4D, Charge.Swords, GameData.CUP_KNOCKOUT),
    };

    /// <summary>The style of the tournament that is listed or played under a match format; null for formats of other modes.</summary>
    public static TournamentStyle? Of(int format) => styles.GetValueOrDefault(TournamentKeep.Of(format)?.Format ?? format);

    /// <summary>The style that goes with a cup. A cup of the career alone has the colours of the league of champions.</summary>
    public static TournamentStyle OfTrophy(string trophy) =>
        styles.Values.FirstOrDefault(style => style.Trophy == trophy) ?? styles[GameData.CHAMPIONS_LEAGUE];
}

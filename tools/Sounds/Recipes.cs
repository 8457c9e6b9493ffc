/*
 * Lists the sounds to render, each with its path under the output folder, its number of takes, the
 * function that makes it and its Ogg quality. The main program walks the list, calls Make with
 * takes 1 up to Takes and saves each clip under the name from FileName. Entries hold functions and
 * not clips, so building the list renders nothing, and a run for a few names makes only those.
 */
using Zorvanta.Tools.Sounds.Commentary;
using Zorvanta.Tools.Sounds.Crowd;
using Zorvanta.Tools.Sounds.Match;
using Zorvanta.Tools.Sounds.Menu;
using Zorvanta.Tools.Sounds.Music;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds;

/// <summary>Every sound that the game ships.</summary>
static class Recipes
{
    /// <summary>
    /// An entry with a count passes the take number to its maker, which can seed its dice with it;
    /// one without a count makes a single take. The two forms use different constructors, hence
    /// Quality beside a count and quality without one. A count above 1 puts the number into the
    /// file name: stumps_broken gives stumps_broken_1.ogg to stumps_broken_3.ogg, so going from one
    /// take to two also renames the first file. Names given on the command line match any part, so
    /// "coin" picks coin_flick, coin_land and coins.
    /// </summary>
    public static readonly Recipe[] All =
    [
        new("sounds/match/audience_noise", Murmur.Make, quality: 4),
        new("sounds/match/audience_cheer", 3, Reactions.Cheer, Quality: 4),
        new("sounds/match/audience_groan", 2, Reactions.Groan, Quality: 4),
        new("sounds/match/audience_gasp", 2, Reactions.Gasp, Quality: 3),
        new("sounds/match/audience_eager", Reactions.Eager, quality: 3),
        new("sounds/match/audience_whistle", 2, Reactions.Whistle),
        new("sounds/match/stand_drums", 3, Songs.Drummers, Quality: 3),
        new("sounds/match/stand_chant", 2, Songs.Chant, Quality: 3),
        new("sounds/match/stand_horns", 2, Songs.Horns, Quality: 3),
        new("sounds/match/park_noise", Park.Noise, quality: 3),
        new("sounds/match/park_eager", Park.Eager, quality: 3),
        new("sounds/match/beach_noise", Seaside.Noise, quality: 4),
        new("sounds/match/beach_cheer", 2, Seaside.Cheer, Quality: 4),
        new("sounds/match/beach_gull", 3, Seaside.Gull, Quality: 3),
        new("sounds/match/applause", Reactions.Applause, quality: 4),
        new("sounds/match/rhythmic_clapping", Reactions.RhythmicClapping),
        new("sounds/match/ovation", Reactions.Ovation, quality: 4),
        new("sounds/match/bat_stroke", 5, BatSounds.Stroke),
        new("sounds/match/bat_loft", 4, BatSounds.Loft),
        new("sounds/match/bat_push", 4, BatSounds.Push),
        new("sounds/match/bat_defence", 3, BatSounds.Defence),
        new("sounds/match/bat_edge", 3, BatSounds.Edge),
        new("sounds/match/ball_bounce", 3, BallSounds.Bounce),
        new("sounds/match/ball_pads", 3, BallSounds.Pads),
        new("sounds/match/ball_gloves", 3, BallSounds.Gloves),
        new("sounds/match/stumps_broken", 3, StumpSounds.Broken),
        new("sounds/match/ball_boards", 2, BallSounds.Boards),
        new("sounds/match/fielders_appeal", 3, FieldSounds.Appeal, Quality: 3),
        new("sounds/match/foot_grass", 5, FieldSounds.Step),
        new("sounds/match/coin_flick", CoinSounds.Flick, quality: 2),
        new("sounds/match/coin_land", CoinSounds.Land, quality: 2),
        new("sounds/match/firework", 4, FireworkSounds.Burst, Quality: 3),
        new("sounds/match/cup", () => Band.Play("cup"), quality: 4),
        new("sounds/match/school_cup", () => Band.Play("school_cup"), quality: 4),
        new("sounds/match/bike", () => Band.Play("bike"), quality: 4),
        new("sounds/career/press_room", Murmur.PressRoom, quality: 3),
        new("sounds/menu/button", ButtonSounds.Click),
        new("sounds/menu/popup", ButtonSounds.PopUp),
        new("sounds/menu/coins", ButtonSounds.Coins),
        new("sounds/menu/curtain", ButtonSounds.Curtain),
        .. Exclamations.Recipes,
        new("bgm/gameloop", () => Band.Play("menu_theme"), quality: 2.8),
        new("bgm/cheer", () => Band.Play("cheerleaders").Fade(0, 2.5), quality: 4),
    ];
}

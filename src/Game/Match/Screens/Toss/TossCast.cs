/*
 * Describes the three people of a toss as functions from a Studio to a Character, the form that
 * TossPeople holds. The constructor draws hats and accessories once, so a captain wears the same
 * ones however often he is asked for, while players and teams are read at each call. Dressed joins
 * the two for both captains; the referee comes from CommentaryChar as he is.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The people at the toss, and their clothes. Captains of Test teams wear blazers.</summary>
sealed class TossCast
{
    readonly XMLGamePlayers players;
    readonly Host host;
    readonly (Headgear Hat, Accessories Accessories) mine;
    readonly (Headgear Hat, Accessories Accessories) theirs;

    public TossCast(Host host)
    {
        players = host.Scenes.Require<XMLGamePlayers>();
        this.host = host;
        // For these three kinds of team nothing is drawn, and both captains keep the default
        // values of Headgear and Accessories.
        if (players.GetMyCurrentTeam().teamType is not ("STREET" or "SCHOOL" or "CLUB"))
            (mine, theirs) = SetAccessories(MatchSetup.Read(host.Preferences).MatchTime == GameData.TIME_DAY);
    }

    public Character Captain(Studio studio) => Dressed(studio, players.GetPlayerTeamCaptain(), players.GetMyCurrentTeam(), mine);

    public Character Opponent(Studio studio) => Dressed(studio, players.GetOpponentTeamCaptain(), players.GetMyOpponentTeam(), theirs);

    public Character Referee(Studio studio) => host.Scenes.Require<CommentaryChar>().CharacterOf(studio, CommentaryChar.Figure.toss_char1);

    // Hats and sunglasses are for daylight.
    static ((Headgear, Accessories) Mine, (Headgear, Accessories) Theirs) SetAccessories(bool isDay)
    {
        var (myHat, theirHat) =
            !isDay ? (Headgear.Cap, Headgear.Cap)
            : LooksRandom.Chance(50) ? (Headgear.Cap, Headgear.SunHat)
            : (Headgear.SunHat, Headgear.Cap);
        var glasses = isDay ? Accessories.Sunglasses : Accessories.None;
        // Two separate draws give four results by day: each captain has one of the two things,
        // either way round, or both have both, or neither has any. At night glasses is None, which
        // leaves only the wristbands.
        var (myThings, theirThings) = LooksRandom.Chance(50) ? (glasses, Accessories.WristBands) : default;
        if (LooksRandom.Chance(50))
        {
            myThings = myThings | Accessories.WristBands;
            theirThings = theirThings | glasses;
        }
        return ((myHat, myThings), (theirHat, theirThings));
    }

    static Character Dressed(
        Studio studio,
        XMLGamePlayers.Player player,
        XMLGamePlayers.Team team,
        (Headgear Hat, Accessories Accessories) worn
    )
    {
        var (person, dress) = TeamWear.Of(studio, player, team, team.teamType == "TEST" ? Outfit.Jacket : Outfit.Fielder);
        return new(person, dress with { Accessories = worn.Accessories }, worn.Hat);
    }
}

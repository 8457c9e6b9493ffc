using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match;

/// <summary>Dresses everybody who will be on the field at the first ball, while the match loads.</summary>
static class MatchCast
{
    public static Task Prepare(Host host, IProgress<float> progress)
    {
        if (!host.HasWindow)
            return Task.CompletedTask;
        var squads = host.Scenes.Add("squads").Add<XMLGamePlayers>(); // goes with the scene that loads the match
        squads.LoadAllPlayers();
        var (mine, theirs) = (squads.GetMyCurrentTeam(), squads.GetMyOpponentTeam());
        bool iBat = host.Preferences.Get(GameData.PREFS_MATCH_TOSS, GameData.TOSS_BATTING) == GameData.TOSS_BATTING;
        var (batting, fielding) = iBat ? (mine, theirs) : (theirs, mine);
        if (batting.players == null || fielding.players == null)
            return Task.CompletedTask;

        return Task.WhenAll(
            Task.Run(Motions.Of(host).Prepare),
            Dresser
                .Of(host)
                .Prepare(
                    studio =>
                        [
                            .. batting
                                .players.Take(2)
                                .Select(player => TeamWear.Dressed(studio, player, batting, Outfit.Batsman, Headgear.Helmet)),
                            .. fielding.players.Select(player =>
                                player.isWicketKeeper
                                    ? TeamWear.Dressed(studio, player, fielding, Outfit.Keeper, Headgear.KeeperHelmet)
                                    : TeamWear.Dressed(
                                        studio,
                                        player,
                                        fielding,
                                        Outfit.Fielder,
                                        FielderKit.HeadgearInPlay(player.isWicketKeeper, fielding.teamType == "STREET")
                                    )
                            ),
                        ],
                    progress
                )
        );
    }
}

/*
 * Works out who bats and who fields first, then has the bat and the dressed bodies made ahead of
 * play. Prepare reads the squads before it returns its task, and gives AtFirstBall to the body
 * loader as the list to make. Batsmen and fielders both get their clothes through TeamWear.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match;

/// <summary>While the match loads, makes the bat and the bodies of everybody who is on the field at the first ball.</summary>
static class MatchCast
{
    public static Task Prepare(Host host, IProgress<float> progress)
    {
        // Without a window nothing needs to be drawn, so the task is complete at once.
        if (!host.HasWindow)
            return Task.CompletedTask;
        var squads = host.Scenes.Add("squads").Add<XMLGamePlayers>(); // Removed with the loading scene.
        squads.LoadAllPlayers();
        var (mine, theirs) = (squads.GetMyCurrentTeam(), squads.GetMyOpponentTeam());
        bool iBat = MatchSetup.Read(host.Preferences).PlayerBatsFirst;
        var (batting, fielding) = iBat ? (mine, theirs) : (theirs, mine);
        if (batting.players == null || fielding.players == null)
            return Task.CompletedTask;

        // Complete only when both the bat and the bodies are done; a failure in either fails the
        // whole.
        return Task.WhenAll(
            Task.Run(() => Studio.Of(host).Things.Bat()),
            BodyLoader.Of(host).Prepare(studio => AtFirstBall(studio, batting, fielding), progress)
        );
    }

    /// <summary>
    /// The first two of the batting list and the whole fielding side. Both lists must exist, which
    /// Prepare checks beforehand.
    /// </summary>
    public static IReadOnlyList<(Person, Dress, Headgear)> AtFirstBall(
        Studio studio,
        XMLGamePlayers.Team batting,
        XMLGamePlayers.Team fielding
    ) =>
        [
            .. Batsmen(studio, batting, batting.players.Take(2)),
            .. fielding.players.Select(player =>
                TeamWear.Dressed(
                    studio,
                    player,
                    fielding,
                    player.isWicketKeeper ? Outfit.Keeper : Outfit.Fielder,
                    FielderKit.HeadgearInPlay(player.isWicketKeeper, IsStreet(fielding))
                )
            ),
        ];

    public static IReadOnlyList<(Person, Dress, Headgear)> Batsmen(
        Studio studio,
        XMLGamePlayers.Team team,
        IEnumerable<XMLGamePlayers.Player> players
    ) =>
        [
            .. players.Select(player =>
                TeamWear.Dressed(studio, player, team, Outfit.Batsman, IsStreet(team) ? Headgear.None : Headgear.Helmet)
            ),
        ];

    /// <summary>
    /// An exact match, capitals included: with any other type the batsmen wear helmets.
    /// </summary>
    static bool IsStreet(XMLGamePlayers.Team team) => team.teamType == "STREET";
}

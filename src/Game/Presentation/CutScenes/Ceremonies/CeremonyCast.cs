using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Platform;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Presentation.CutScenes.Ceremonies;

/// <summary>
/// A team in the roles player_1 to player_11 of a ceremony. They are extras, because the team may not be the one that fields.
/// </summary>
/// <param name="Men">The cricketers in the order of their roles, each with what he wears on his head.</param>
sealed record CeremonyCast(Team Team, (Player Player, Headgear Headgear)[] Men)
{
    public const string First = "player_1";
    public const string Second = "player_2";

    const int Eleven = 11;

    /// <summary>The cricketers wear what they had on the field, but a captain who keeps wicket takes his helmet off.</summary>
    public static CeremonyCast CaptainFirst(Team team, bool isStreetMatch) =>
        Of(
            team,
            static player => player.isCaptain ? 0 : 1,
            player => FielderKit.HeadgearInPlay(player.isWicketKeeper && !player.isCaptain, isStreetMatch)
        );

    public static CeremonyCast HeroFirst(Team team, int heroId) =>
        Of(team, player => player.id == heroId ? 0 : 1, static _ => Headgear.None);

    /// <summary>The newcomer has no cap yet. The second role is the captain's, or that of the first of the others.</summary>
    public static CeremonyCast ForDebut(Team team, int newcomerId, bool isBeach) =>
        Of(
            team,
            player =>
                player.id == newcomerId ? 0
                : player.isCaptain ? 1
                : 2,
            player => isBeach || player.id == newcomerId ? Headgear.None : HatOf(player)
        );

    public static Headgear HatOf(Player player) => player.isCaptain ? Headgear.SunHat : Headgear.Cap;

    public void Dress(Host host, SceneActors troupe)
    {
        foreach (var (index, (player, headgear)) in Men.Index())
        {
            if (troupe.OnStage.GetValueOrDefault($"player_{index + 1}")?.Actor is not { } actor)
                continue;
            actor.Held = null;
            Dress(host, actor, player, headgear);
        }
    }

    public void Dress(Host host, Actor actor, Player player, Headgear headgear)
    {
        if (!host.HasWindow)
            return;
        var outfit = headgear == Headgear.KeeperHelmet ? Outfit.Keeper : Outfit.Fielder;
        var (person, dress) = TeamWear.Of(Studio.Of(host), player, Team, outfit);
        BodyLoader.Of(host).Dress(actor, person, dress, headgear);
    }

    static CeremonyCast Of(Team team, Func<Player, int> rank, Func<Player, Headgear> headgear) =>
        new(team, [.. team.players.Take(Eleven).OrderBy(rank).Select(player => (player, headgear(player)))]);
}

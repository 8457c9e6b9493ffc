/*
 * Holds the bowler's squad record and dresses his figure from it. SetProfile puts a player in his
 * place and changes the clothes only when the id differs, while UpdateProfile refreshes the record
 * and passes it on to the controller and the other IPlayer components of his object. The role
 * properties read the record afresh, so they follow either call.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay;

// Who he is, and what he wears.
public sealed partial class Bowler
{
    const string AnyTeamType = "ODI";

    XMLGamePlayers.Player profile;

    public bool IsCaptain => profile.isCaptain;
    public bool IsAllRounder => profile is { battingSkill: > 70, bowlingSkill: > 70 };
    /// <summary>
    /// Both bounds are open: with batting 75, bowling 55 makes a part-timer, 60 to 70 neither kind,
    /// and 71 an all-rounder.
    /// </summary>
    public bool IsPartTimeBowler => profile is { battingSkill: > 70, bowlingSkill: > 50 and < 60 };

    public XMLGamePlayers.Player GetProfile() => profile;

    /// <summary>This player of the team bowls from now on.</summary>
    public void SetProfile(XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        // Compared before the record is overwritten, because afterwards the ids would be equal and
        // nobody would be dressed again.
        bool isNew = profile.id != player.id;
        profile = player;
        if (!isNew || !Host.HasWindow) return;
        string path = ResourcePaths.Costume(team.teamType == "" ? AnyTeamType : team.teamType, team.id);
        var dress = Studio.Of(Host).Costumes.Find(path) is { } costume ? new Dress(costume) : Dress.Practice;
        Dresser.Of(Host).Dress(actor, People.Of(player.faceId, team.id), dress with { Name = player.jerseyName, Number = player.jerseyNum }, Headgear.None);
    }

    public void UpdateProfile(XMLGamePlayers.Player player)
    {
        profile = player;
        controller.UpdateBowlerProfile(player);
        foreach (var component in Object.Components)
            if (component != this && component is IPlayer fielder) fielder.UpdateProfile(player);
    }
}

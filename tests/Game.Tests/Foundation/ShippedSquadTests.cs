/*
 * Loads the squads as shipped and judges whether each could take the field. Team ids are first
 * compared with the list of known teams; then each squad goes through Faults, which yields one
 * sentence per broken rule. The sentences of all teams are gathered before the assertion, so one
 * run shows everything that is wrong with the data. The rules treat the first eleven players of
 * the list as those who play.
 */
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Platform;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Tests.Foundation;

/// <summary>Holds the squads that the game ships against what its matches and screens rely on.</summary>
public sealed class ShippedSquadTests
{
    readonly XMLGamePlayers squads = new Host(new()).Scenes.Add("squads").Add<XMLGamePlayers>();

    [Fact]
    public void Every_team_is_there()
    {
        // Both sides are sorted and compared whole, so a surplus team type fails as surely as a
        // missing one.
        Assert.Equal(TeamList.ByType.Keys.Order(), squads.GetTeamsList().Keys.Order());
        foreach (var (type, ids) in TeamList.ByType)
            Assert.Equal(ids.Split(' ').Order(), squads.GetTeamsFromTeamType(type).Select(team => team.id).Order());
    }

    [Fact]
    public void Every_squad_can_play()
    {
        var faults = new List<string>();
        foreach (var team in TeamList.ByType.Keys.SelectMany(squads.GetTeamsFromTeamType))
        {
            var squad = squads.LoadTeamSquadFromTeamType(team.teamType, team.id);
            faults.AddRange(Faults(team, squad).Select(fault => $"{team.teamType} {team.id}: {fault}"));
        }
        Assert.Empty(faults);
    }

    static IEnumerable<string> Faults(Team team, List<Player> squad)
    {
        // This relies on the squad coming in batting order, which the check of the places below
        // confirms.
        var eleven = squad.Take(11).ToList();
        // Captain and keeper are left out so that the bowling rule can be met without them.
        var others = eleven.Where(player => !player.isCaptain && !player.isWicketKeeper).ToList();
        // Two leagues limit players from abroad, told by the start of the face id. For the other
        // types the empty prefix fits any id, so the limit never applies.
        string home = team.teamType switch
        {
            "PLC" => "IND_",
            "PPL" => "PAK_",
            _ => "",
        };

        // Ids may come in any order and are sorted first. The places below are compared as they
        // stand, so a squad listed out of order fails there even when no place is doubled.
        if (!squad.Select(player => player.id).Order().SequenceEqual(Enumerable.Range(1, 15)))
            yield return "the ids are not 1 to 15";
        if (!squad.Select(player => player.battingOrder).SequenceEqual(Enumerable.Range(1, 15)))
            yield return "two share a place in the order";
        if (squad.DistinctBy(player => player.name).Count() < 15)
            yield return "two share a name";
        if (squad.DistinctBy(player => player.jerseyNum).Count() < 15)
            yield return "two share a number";
        if (squad.DistinctBy(player => player.jerseyName).Count() < 15)
            yield return "two share a shirt";
        // Both halves are needed: the first finds a second captain on the bench, the second finds
        // an only captain who doesn't play.
        if (squad.Count(player => player.isCaptain) != 1 || !eleven.Any(player => player.isCaptain))
            yield return "no single captain who plays";
        if (squad.Count(player => player.isWicketKeeper) != 1 || !eleven.Any(player => player.isWicketKeeper))
            yield return "no single keeper who plays";
        if (ElevenRules.InDressingRoom(squad) is { } complaint)
            yield return complaint;
        if (others.Count(player => player.bowlingSkill > 50) < 6)
            yield return "fewer than six others bowl";
        // The pattern matches 0 to 3 and exactly 11, so four to ten players with a batting skill
        // above 50 are fine.
        if (eleven.Count(player => player.battingSkill > 50) is < 4 or 11)
            yield return "all bat, or nobody does";
        // A keeper with 50 already counts as a bowler here, while the others need 51 to count
        // above.
        if (eleven.Any(player => player.isWicketKeeper && player.bowlingSkill >= 50))
            yield return "the keeper bowls";
        // Four from abroad may play; the fifth breaks the rule. The bench is not counted.
        if (eleven.Count(player => !player.faceId.StartsWith(home, StringComparison.Ordinal)) > 4)
            yield return "more than four from abroad play";
        // A face id passes only if making it a safe name changes nothing.
        if (squad.Any(player => player.faceId == "" || SafeName.Of(player.faceId) != player.faceId))
            yield return "a face that is no resource name";
        if (squad.Any(player => player.battingSkill is < 1 or > 99 || player.bowlingSkill is < 1 or > 99))
            yield return "a skill beyond 99";

        // A rank says what the best seven bats, and the best six bowlers, are worth.
        float batting = eleven.Select(player => player.battingSkill).OrderDescending().Take(7).Average();
        // The two averages are taken apart, so a player good at both counts in both.
        float bowling = eleven.Select(player => player.bowlingSkill).OrderDescending().Take(6).Average();
        // The rank may be off by 4 either way: an average of 80 allows 76 to 84.
        if (MathF.Abs(team.battingRank - batting) > 4 || MathF.Abs(team.bowlingRank - bowling) > 4)
            yield return "ranks that the eleven doesn't earn";
    }
}

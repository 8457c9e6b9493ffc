using Zorvanta.Game.Foundation.Squads;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Gives the career batsman his place in the eleven, and makes sure that the side has a captain and a keeper.</summary>
sealed class CareerSquad(XMLGamePlayers gamePlayers, CareerSetup setup)
{
    /// <summary>Puts him at his batting position and returns his player id; null if nobody bats there.</summary>
    public int? Seat(int battingSkill, int bowlingSkill)
    {
        var eleven = gamePlayers.GetMyCurrentTeamPlayers();
        int index = eleven.FindIndex(player => player.battingOrder == setup.BattingPosition);
        if (index < 0)
        {
            Appoint(eleven, HolderOf(eleven, player => player.isCaptain), HolderOf(eleven, player => player.isWicketKeeper));
            return null;
        }
        eleven[index] = eleven[index] with
        {
            name = setup.Name,
            jerseyName = setup.JerseyName,
            jerseyNum = int.TryParse(setup.JerseyNumber, out int number) ? number : 0,
            battingStyle = setup.BattingStyle,
            faceId = setup.FaceId,
            isCaptain = setup.IsCaptain,
            isWicketKeeper = setup.IsKeeper,
            battingSkill = battingSkill,
            bowlingSkill = bowlingSkill,
        };
        Appoint(
            eleven,
            captain: setup.IsCaptain ? index : HolderOf(eleven, player => player.isCaptain),
            keeper: setup.IsKeeper ? index : HolderOf(eleven, player => player.isWicketKeeper)
        );
        return eleven[index].id;
    }

    // If he has taken the place of the captain or the keeper without taking the office, the second in the list gets it.
    static int HolderOf(List<Player> eleven, Predicate<Player> hasOffice)
    {
        int index = eleven.FindIndex(hasOffice);
        return index >= 0 ? index : 1;
    }

    void Appoint(List<Player> eleven, int captain, int keeper)
    {
        gamePlayers.SetPlayerTeamCaptainAndWicketKeeper(eleven[captain].id, eleven[keeper].id);
        gamePlayers.SetPlayerTeamCaptain(eleven[captain]);
        gamePlayers.SetPlayerTeamWicketKeeper(eleven[keeper]);
    }
}

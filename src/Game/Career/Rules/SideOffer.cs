namespace Zorvanta.Game.Career.Rules;

/// <summary>The sides that the batsman can join.</summary>
sealed record SideOffer(string TeamType, IReadOnlyList<string> Teams)
{
    public string Title => TeamTypes.IsFranchise(TeamType) ? "YOU HAVE BEEN SELECTED TO PLAY FOR" : "SELECT YOUR TEAM";

    public static SideOffer For(string teamType)
    {
        string[] teams = TeamTypes.Teams(teamType);
        return new(teamType, TeamTypes.IsFranchise(teamType) ? OpponentDraw.ShuffleTeams(teams)[..1] : teams);
    }

    /// <summary>Makes one of them his side, and adds it to the list of all his sides: "STREET-LOCH:SCHOOL-NRS:".</summary>
    public void Accept(MyCareerState career, string teamId)
    {
        career.myCurTeamId = teamId;
        career.myTeamsIds += $"{TeamType}-{teamId}:";
    }

    /// <summary>His country, or the first side of this type that he accepted; null if there is none.</summary>
    public static string? GetMyTeamForTeamType(MyCareerState career, string teamType) =>
        TeamTypes.IsNationalTeamType(teamType)
            ? career.nationality
            : career.myTeamsIds.Split(':').Select(static entry => entry.Split('-')).FirstOrDefault(entry => entry[0] == teamType)?[^1];
}

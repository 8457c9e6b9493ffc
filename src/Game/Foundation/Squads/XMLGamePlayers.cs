using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Squads;

/// <summary>
/// The squads of the game, and the two sides of the coming match with their elevens. The squads are stored as XML, hence the name.
/// </summary>
public sealed partial class XMLGamePlayers : Component
{
    readonly SquadSide mine = new();
    readonly SquadSide opponent = new();
    SquadDocument? document;
    Dictionary<string, OrderedDictionary<string, Team>>? teams;

    // The names of the three data files: for matches, challenges, and matches of the career.
    public string XMLFile { get; set; } = "player_data";
    public string ChallengesXMLFile { get; set; } = "challenge_player_data";
    public string MyCareerXMLFile { get; set; } = "career_player_data";

    public void LoadAllPlayers()
    {
        LoadPlayerTeamToList(MatchSetup.Read(Host.Preferences).PlayerTeamType);
        LoadOpponentTeamToList(MatchSetup.Read(Host.Preferences).OpponentTeamType);
    }

    public void LoadPlayerTeamToList(string teamType) => Load(mine, teamType, MatchSetup.Read(Host.Preferences).PlayerTeamId);

    public void LoadOpponentTeamToList(string teamType) => Load(opponent, teamType, MatchSetup.Read(Host.Preferences).OpponentTeamId);

    /// <summary>The whole squad of any team. It becomes the squad of the player's side, whose eleven stays as it was.</summary>
    public List<Player> LoadTeamSquadFromTeamType(string teamType, string teamId)
    {
        mine.Squad = ReadDocument().Find(teamType, teamId) is (var element, var team) ? SquadDocument.SquadOf(element, team) : [];
        mine.NoteCaptainAndKeeper(mine.Squad);
        return mine.Squad;
    }

    /// <summary>Reads every team, by type and id, in the order of the file.</summary>
    public IReadOnlyDictionary<string, OrderedDictionary<string, Team>> GetTeamsList()
    {
        teams = [];
        foreach (var (_, team) in ReadDocument().Teams())
        {
            if (!teams.TryGetValue(team.teamType, out var ofType))
                teams[team.teamType] = ofType = [];
            ofType[team.id] = team;
        }
        return teams;
    }

    public List<Team> GetTeamsFromTeamType(string teamType) =>
        (teams ?? GetTeamsList()).TryGetValue(teamType, out var ofType) ? [.. ofType.Values] : [];

    public Team GetTeam(string teamType, string teamId) =>
        (teams ?? GetTeamsList()).TryGetValue(teamType, out var ofType) ? ofType.GetValueOrDefault(teamId) : default;

    public string GetTeamNameFromId(string teamType, string teamId) => GetTeam(teamType, teamId).name;

    public string GetTeamFlag(string teamType, string teamId) => GetTeam(teamType, teamId).flag;

    public Player GetMyTeamPlayerFromId(int id) => mine.Find(id);

    public Player GetOpponentPlayerFromId(int id) => opponent.Find(id);

    public Team GetMyCurrentTeam() => mine.Team;

    public Team GetMyOpponentTeam() => opponent.Team;

    public List<Player> GetMyCurrentTeamFullSquad() => mine.Squad;

    public List<Player> GetMyOpponentFullSquad() => opponent.Squad;

    void Load(SquadSide side, string teamType, string id)
    {
        (side.Team, side.Squad) = ReadDocument().Find(teamType, id) is (var element, var team)
            ? (team, SquadDocument.SquadOf(element, team))
            : (default, []);
        if (side.Squad.Count >= SquadSide.Eleven)
            side.Team.players = side.FormEleven(side.Squad);
        else if (side.Squad.Count > 0) // a half-finished choice names no team at all
            Host.Log.Warn($"The {teamType} team \"{id}\" can't play: it has {side.Squad.Count} players.");
    }

    /// <summary>The squads are read once a scene, because only this component changes them in the meantime.</summary>
    SquadDocument ReadDocument()
    {
        string name = MatchSetup.FormatIn(Host.Preferences) switch
        {
            GameData.CHALLENGES => ChallengesXMLFile,
            GameData.MY_CAREER_MATCH => MyCareerXMLFile,
            _ => XMLFile,
        };
        if (document?.Name == name)
            return document;
        document = new SquadDocument(name);
        if (!document.Load())
            Host.Log.Warn($"There are no squads: {name} is missing.");
        return document;
    }
}

/*
 * Converts between the running Score and a document with one entry per match format, and reads and
 * writes that document as a file. To save, SaveScore fills the entry of the current format in a
 * loaded document and writes the whole document back, so matches of other formats survive. To
 * resume, a caller loads the document, picks the entry with GetFormat and rebuilds the card with
 * GetScore. The current format and most of the set-up come from the preferences, which must
 * therefore describe the match in hand before any of this is called.
 */
using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Match.Rules.Saving;

/// <summary>Keeps unfinished matches on the disk.</summary>
public sealed partial class MatchStateSaver
{
    /// <summary>The preference that asks the match scene to resume.</summary>
    public const string LOAD_MATCH_STATE = "LOAD_MATCH_STATE";

    public const string XML_FILE = StateFiles.Match;

    static PreferenceStore Preferences => Host.Current.Preferences;

    public string GetFilePath() => Host.Current.Data.PathOf(XML_FILE);

    /// <summary>All saved matches, or null if there is no readable file.</summary>
    public MatchState? LoadMatchState() => MatchState.Load(XML_FILE);

    /// <summary>
    /// Null writes nothing and leaves the file as it is.
    /// </summary>
    public void SaveMatchState(MatchState? matchState) => matchState?.Save(XML_FILE);

    /// <summary>
    /// Takes the saved matches of all formats with it, whereas RemoveCurrentMatchData drops one
    /// entry.
    /// </summary>
    public void DeleteFile() => Host.Current.Data.Delete(XML_FILE);

    public void SetLoadMatch(bool load) => Preferences.Set(LOAD_MATCH_STATE, load ? 1 : 0);

    /// <summary>
    /// A preference that was never set reads as 0, so there is no resuming by default.
    /// </summary>
    public bool IsLoadMatchEnabled() => Preferences.Get(LOAD_MATCH_STATE, 0) == 1;

    /// <summary>
    /// Looks for the format that the preferences name now, so the same document can give another
    /// match once they change. Gives null if the document, its list or a fitting entry is missing.
    /// </summary>
    public MatchState.Format? GetFormat(MatchState? matchState)
    {
        int current = MatchSetup.FormatIn(Preferences);
        return matchState?.formats?.Find(format => format.id == current);
    }

    /// <summary>
    /// Changes only the document in memory. The caller has to pass it to SaveMatchState, as
    /// MatchSaving.ClearMatchState does, or the match is still in the file.
    /// </summary>
    public void RemoveCurrentMatchData(ref MatchState? matchState)
    {
        if (matchState?.formats == null)
            return;
        // Without a stored format nothing is removed, so that a fallback format can't cost the
        // player another match.
        if (Preferences.Has(GameData.PREFS_MATCH_FORMAT) && GetFormat(matchState) is { } entry)
            matchState.formats.Remove(entry);
        else
            Host.Current.Log.Note("Unable to remove current match format! format not found!");
    }

    /// <summary>
    /// Writes the current match into the document, in place of an earlier one of this format, and the document to the disk.
    /// </summary>
    /// <param name="addPurchases">Writes what was bought for the match.</param>
    public void SaveScore(
        MatchState? matchState,
        Score? score,
        TeamPlayersInfo players,
        MatchExtraInfo extra,
        bool isFreeHit = false,
        string matchId = "",
        Action<MatchState.Format>? addPurchases = null
    )
    {
        // A card without two teams can't be restored, so nothing is written and an earlier save
        // stays.
        if (score == null || score.GetTeams().Count < 2)
            return;
        matchState ??= new();
        matchState.version = GameData.SAVED_XML_TAG;
        matchState.formats ??= [];
        // An entry that exists is overwritten in place. Whatever neither this method nor
        // addPurchases sets keeps its earlier value.
        var entry = GetFormat(matchState);
        if (entry == null)
            matchState.formats.Add(entry = new());
        // Also gives a new entry its format id, without which GetFormat would not find it again.
        WriteSetUp(entry, players);
        WriteScore(entry, score);
        entry.rainProbability = extra.rainProbability;
        entry.rainOver = extra.rainOver;
        entry.rainToleranceOverCnt = extra.rainToleranceOverCnt;
        entry.rainDLSNewTarget = extra.rainDLSNewTarget;
        entry.rainDLSNewTotOvers = extra.rainDLSNewTotOvers;
        entry.rainWaitTime = extra.rainWaitTime;
        entry.isFreeHit = isFreeHit;
        entry.match_id = matchId;
        // Has to run before the document is saved, or the purchases would be missing from the
        // file.
        addPurchases?.Invoke(entry);
        SaveMatchState(matchState);
    }

    /// <summary>Writes the set-up of a saved match to the preferences, where the match scene reads it.</summary>
    public void WriteGameSceneData(MatchState.Format entry)
    {
        // Only the set-up, the ground and the rain time go to the preferences. The score and the
        // elevens stay in the entry, from which MatchResume takes them.
        MatchSetup.Choose(
            Preferences,
            playerTeamType: entry.player_team_type,
            playerTeamId: entry.player_team_id,
            opponentTeamType: entry.opponent_team_type,
            opponentTeamId: entry.opponent_team_id,
            overs: entry.total_overs,
            difficulty: entry.difficulty_level,
            pitchType: entry.pitch_type,
            matchTime: entry.weather
        );
        ChosenGround.Restore(Preferences, entry.stadium, entry.is_beach, entry.id);
        Preferences.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, entry.rainWaitTime);
    }

    /// <summary>Builds the scorecard from a saved match, with the players as the squads have them now.</summary>
    public Score? GetScore(MatchState.Format? entry, XMLGamePlayers gamePlayers)
    {
        if (entry == null)
            return null;
        // The squads must already hold both teams of this match, which is why MatchResume seats
        // the saved elevens before it asks for the score.
        var (mine, opponent) = (gamePlayers.GetMyCurrentTeam(), gamePlayers.GetMyOpponentTeam());
        // If the batting side's id isn't that of the player's team, the opponent is taken to bat.
        bool playerBats = mine.id == entry.batting_team_id;
        var batting = Read(entry.battingTeam, playerBats ? mine : opponent);
        var bowling = Read(entry.bowlingTeam, playerBats ? opponent : mine);
        // The entry's team blocks don't carry this flag, so it is set again from the block that
        // was read.
        batting.isBattingTeam = true;
        // Target and overs are those from before any rain revision. The revised ones have fields
        // of their own in the entry, and MatchResume hands them to the rain separately.
        var score = new Score
        {
            Innings = entry.innings,
            RunsTaken = entry.runs_taken,
            TargetRuns = entry.target_runs,
            Wickets = entry.wickets,
            TotalWickets = entry.total_wickets,
            Balls = entry.balls,
            Overs = entry.overs,
            TotalOvers = entry.total_overs,
            RunsPerOver = entry.runsPerOver,
            RunsPerBall = entry.runsPerBall,
            BowlerId = entry.bowlerId,
            StrikerId = entry.strikerId,
            NonStrikerId = entry.nonStrikerId,
            MaxBowlerOvers = entry.maxBowlerOvers,
            PotentialRunRate = entry.potentialRunRate,
        };
        score.SetThisOver(BallRecord.Read(entry.this_over));
        score.SetSides(batting, bowling);
        return score;
    }

    static void WriteSetUp(MatchState.Format entry, TeamPlayersInfo players)
    {
        var setup = MatchSetup.Read(Preferences);
        // The key by which GetFormat finds this entry, so it must come from the same preferences.
        entry.id = setup.Format;
        entry.player_team_id = setup.PlayerTeamId;
        entry.player_team_type = setup.PlayerTeamType;
        entry.opponent_team_id = setup.OpponentTeamId;
        entry.opponent_team_type = setup.OpponentTeamType;
        entry.player_team_captain_id = Text(players.playerCaptainId);
        entry.player_team_keeper_id = Text(players.playerWicketKeeperId);
        entry.opponent_team_captain_id = Text(players.opponentCaptainId);
        entry.opponent_team_keeper_id = Text(players.opponentWicketKeeperId);
        entry.player_team_playerids = players.playerTeamPlayerIds;
        entry.opponent_team_playerids = players.opponentTeamPlayerIds;
        entry.difficulty_level = setup.Difficulty;
        entry.stadium = setup.StadiumId;
        entry.is_beach = ChosenGround.IsBeach(Preferences);
        entry.pitch_type = setup.PitchType;
        entry.weather = setup.MatchTime;
    }

    static void WriteScore(MatchState.Format entry, Score score)
    {
        entry.batting_team_id = score.GetBattingTeam().id;
        entry.innings = score.Innings;
        // Taken from the score and not from the set-up, unlike the other match settings.
        entry.total_overs = score.TotalOvers;
        entry.target_runs = score.TargetRuns;
        entry.runs_taken = score.RunsTaken;
        entry.balls = score.Balls;
        entry.overs = score.Overs;
        entry.wickets = score.Wickets;
        entry.total_wickets = score.TotalWickets;
        entry.runsPerOver = score.RunsPerOver;
        entry.runsPerBall = score.RunsPerBall;
        entry.bowlerId = score.BowlerId;
        entry.strikerId = score.StrikerId;
        entry.nonStrikerId = score.NonStrikerId;
        // Each ball is stored as its word, from which BallRecord.Read restores the over in
        // GetScore.
        entry.this_over = [.. score.ThisOver.Select(static ball => ball.Word)];
        entry.maxBowlerOvers = score.MaxBowlerOvers;
        entry.potentialRunRate = score.PotentialRunRate;
        // The blocks follow the roles and not the teams: once the sides change over, the player's
        // team moves from one block to the other. That is why GetScore needs batting_team_id to
        // match them up.
        entry.battingTeam = Write(score.GetTeam(score.GetBattingTeam().id));
        entry.bowlingTeam = Write(score.GetTeam(score.GetBowlingTeam().id));
    }

    /// <summary>
    /// The cards go out as plain lists without their keys, since each card has its id and Read can
    /// key them again.
    /// </summary>
    static MatchState.Format.Team Write(Score.Team team) =>
        new()
        {
            id = team.team.id,
            declared = team.declared,
            total_runs_secured = team.totalRunsSecured,
            total_balls_faced = team.totalBallsFaced,
            total_wickets_lost = team.totalWicketsLost,
            total_balls_bowled = team.totalBallsBowled,
            total_wickets_taken = team.totalWicketsTaken,
            batsmanScoreList = [.. team.batsmenScore.Values],
            bowlerInfoList = [.. team.bowlersInfo.Values],
            extras = team.extras,
        };

    /// <summary>
    /// Figures come from the save, but the team itself is the squad that the caller passes; the
    /// saved team id isn't compared with it here. Cards are keyed by their own ids, so an id may
    /// occur only once in each list.
    /// </summary>
    static Score.Team Read(MatchState.Format.Team saved, XMLGamePlayers.Team squad) =>
        new()
        {
            team = squad,
            declared = saved.declared,
            totalRunsSecured = saved.total_runs_secured,
            totalBallsFaced = saved.total_balls_faced,
            totalWicketsLost = saved.total_wickets_lost,
            totalBallsBowled = saved.total_balls_bowled,
            totalWicketsTaken = saved.total_wickets_taken,
            batsmenScore = new(saved.batsmanScoreList.Select(card => KeyValuePair.Create(card.id, card))),
            bowlersInfo = new(saved.bowlerInfoList.Select(card => KeyValuePair.Create(card.id, card))),
            extras = saved.extras,
        };

    /// <summary>
    /// Ids are written the same way whatever the language of the device, so a save still fits after
    /// that changes.
    /// </summary>
    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

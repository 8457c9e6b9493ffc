/*
 * Reads the choices kept in the preferences and starts innings from them. OnCreate finds the parts
 * and loads the players; OnStart reads the settings behind a shut curtain and calls ChooseStart a
 * moment later. PlayerChooseTeam opens a new innings: it assigns the sides, works out target and
 * run rate, resets the score and asks for batsmen. SetLength, ChooseSides and ReadyInnings also
 * serve the resuming of a saved match, in that order.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rain;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match;

// What the screens before the match have chosen, and the beginning of every innings.
public sealed partial class MatchManager
{
    // Innings of other lengths are played over fifty overs.
    static readonly Dictionary<int, MatchOvers> lengths = new()
    {
        [1] = MatchOvers.Overs_1,
        [2] = MatchOvers.Overs_2,
        [5] = MatchOvers.Overs_5,
        [10] = MatchOvers.Overs_10,
        [15] = MatchOvers.Overs_15,
        [20] = MatchOvers.Overs_20,
        [50] = MatchOvers.Overs_50,
    };

    bool isBeachMode;

    /// <summary>Whether there are matches of so many overs an innings.</summary>
    public static bool IsMatchLength(int overs) => lengths.ContainsKey(overs);

    string FormatName => GameData.MATCH_FORMAT_NAMES[matchFormat - 1];
    /// <summary>
    /// Values outside 1 to 3 are clamped: 0 gives the first name, 7 the third.
    /// </summary>
    string DifficultyName => GameData.DIFFICULTY_NAMES[Math.Clamp(difficulty, 1, 3) - 1];

    /// <summary>No LBW and no edges: the game as it is played on the beach.</summary>
    public bool IsBeachMode() => isBeachMode;

    public bool IsStreetMatch() => IsCareerMatch && GetPlayerTeamType() == "STREET";

    public bool IsNonProfMatch() => IsCareerMatch && Host.Preferences.Get(GameData.PREFS_SELECTED_STADIUM, "1") is "3" or "12" or "13";

    public bool IsDressingRoomCelebMatch() => GetPlayerTeamType() is "ODI" or "BSL" or "PPL" or "PLC" or "U19";

    /// <summary>Reads the set-up.</summary>
    public void LoadMatchSetting()
    {
        var chosen = Host.Preferences;
        totalWickets = chosen.Get("TOTAL_WICKETS", Score.MAX_WICKETS);
        matchFormat = chosen.Get(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH);
        if (matchFormat == GameData.QUICK_MATCH)
            chosen.Set("PREFS_QUCIKMATCH_FEE", 0); // A fee pays for one match.
        playerTeamId = chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "");
        oppoTeamId = chosen.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "");
        chosen.Set(GameData.PREFS_LAST_SAVED_RAIN_TIME, "");
        difficulty = chosen.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_EASY);
        // A value out of range leaves matchDifficulty as it was.
        if (difficulty is >= GameData.DIFF_EASY and <= GameData.DIFF_HARD)
            matchDifficulty = (MatchDifficulty)(difficulty - 1);
        SetLength(chosen.Get(GameData.PREFS_MATCH_OVERS, 2));
    }

    /// <summary>Begins an innings with the human player on this side.</summary>
    /// <param name="hotUpdate">The innings goes on from a given score: nobody chooses the batsmen.</param>
    public void PlayerChooseTeam(Team team, Innings innings, bool hotUpdate)
    {
        (playerTeam, this.innings) = (team, innings);
        // A save of this match supplies the elevens, so a later innings has the same players as
        // the saved one.
        var saved = Saver?.GetFormat(Saver.LoadMatchState());
        if (saved != null && IsOfThisMatch(saved))
            SeatSavedElevens(saved);
        ChooseSides();

        bool isFirst = innings == Innings.First;
        // Has to be read before InningsReset resets the score: 120 runs in the first innings make
        // a target of 121.
        targetRuns = isFirst ? 0 : scoreController.RunsTaken + 1;
        // The first innings has no target, so its rate comes from the teams' ranks, the length and
        // the difficulty; in the second it comes from the target and the overs.
        float runRate = isFirst
            ? autoScore.GetPotentialRunRate(
                batting.BattingTeam.battingRank,
                bowling.BowlingTeam.bowlingRank,
                autoScore.GetDefaultRunRate(matchOvers, matchDifficulty)
            )
            : autoScore.GetPotentialRunRate(targetRuns, totalOvers);
        scoreController.InningsReset(totalOvers, totalWickets, targetRuns, runRate, innings, resetScore: true);
        scoreController.SetBattingTeam(batting.BattingTeam);
        scoreController.SetBowlingTeam(bowling.BowlingTeam);
        scoreController.SetMaxBowlerOvers(bowling.MaxBowlerOvers);
        ReadyInnings();
        // The caller then has to settle the batsmen, show the scene and open the curtain itself.
        if (hotUpdate)
            return;
        batting.SelectBatsman(enableSelection: true, enableManualSelection: IsPlayerTeamBatting() && !IsCareerMatch);
        EnableGameScene(true);
        curtain.Open();
    }

    protected override void OnCreate()
    {
        FindEverybody();
        isBeachMode = BeachProfile.IsOn(Host.Settings);
        if (isBeachMode)
        {
            BeachProfile.Apply(Host.Preferences);
            UMPIRE_REQUEST_REPLAY_CHANCE = 0;
        }
        rainDLSCalc = new RainDLSCalculator(Host.Assets);
        gamePlayers.LoadAllPlayers();
        // LoadMatchSetting fills matchFormat only in OnStart, so the preference is asked directly,
        // after the beach profile has been applied to the preferences.
        if (Host.Preferences.Get(GameData.PREFS_MATCH_FORMAT, GameData.QUICK_MATCH) == GameData.MY_CAREER_MATCH)
            SetMyCareerPlayerInSquad();
        Host.Preferences.Set(GameData.PREFS_CUR_MATCH_TIME, Host.Preferences.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY));
    }

    protected override void OnStart()
    {
        curtain.Shut();
        LoadMatchSetting();
        Time.PlayScale = Time.Scale = GameData.DEFAULT_TIME_SCALE;
        sounds?.PlaySound(SoundManager.SoundType.AudienceNoise, loop: true);
        After(0.3f, ChooseStart);
    }

    /// <summary>
    /// An unlisted length such as 7 becomes 50, so the lookup finds its key and totalOvers and
    /// matchOvers agree. The limit per bowler that goes with the length passes on to the score
    /// controller.
    /// </summary>
    void SetLength(int overs)
    {
        totalOvers = IsMatchLength(overs) ? overs : 50;
        matchOvers = lengths[totalOvers];
        scoreController.SetMaxBowlerOvers(bowling.SetMatchOvers(matchOvers));
    }

    // Who bats is known: both sides fetch their players.
    void ChooseSides()
    {
        tutorial.Inititalize(playerTeam);
        batting.ChooseTeam(playerTeam);
        bowling.ChooseTeam(playerTeam);
        batting.FetchPlayers(gamePlayers);
        bowling.FetchPlayers(gamePlayers);
        fielding.ChooseTeam(playerTeam);
    }

    /// <summary>
    /// Needs the teams from ChooseSides. New and resumed innings both pass through here, and both
    /// begin with no ball results and auto-play off.
    /// </summary>
    void ReadyInnings()
    {
        batting.StartInnings();
        pauseMenu.SetTeams(batting.BattingTeam, bowling.BowlingTeam);
        confidence.InningsReset();
        ballResults.Clear();
        EnableGameUI(false);
        PlayerAutoPlay(false);
        dugout.SetCostumes(batting.BattingTeam);
    }

    void SetMatchLighting(bool isRainLight)
    {
        // TakeUp may have put a saved match's time of day here, so it is copied anew to the
        // current time before shadows and light are set.
        int matchTime = Host.Preferences.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY);
        Host.Preferences.Set(GameData.PREFS_CUR_MATCH_TIME, matchTime);
        batting.SetShadows();
        fielding.SetShadows();
        stadium.SetMatchLighting(matchTime, isRainLight);
    }
}

using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Career;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Tournaments;

namespace Zorvanta.Game.Match;

// What remains of a match: lifetime statistics, the tournament's record, pictures.
public sealed partial class MatchManager
{
    public const int PHOTO_MODE_GALLERY = 1;
    public const int PHOTO_MODE_NEWS = 2;

    // The writer of this format's tournament; most formats have none.
    ISaveTournamentResult? TournamentResult =>
        Host
            .Scenes.Objects.SelectMany(holder => holder.Components)
            .OfType<ISaveTournamentResult>()
            .FirstOrDefault(writer => writer.MatchFormat == matchFormat);

    // Elsewhere the mark is a leftover of a tournament.
    bool IsTournamentFinal => TournamentResult != null && Host.Preferences.Get(GameData.PREFS_IS_TOURNAMENT_FINALS, 0) == 1;

    /// <summary>Enters the finished match in the player's statistics, once, and tells the result screen what he has earned.</summary>
    public void SaveMatchStats(StatsMenu.Result result)
    {
        var totals = MatchTotals.Of(scoreController.GetTeam(IsPlayerTeamBowling() ? bowling.BowlingTeam.id : batting.BattingTeam.id));
        if (!isCounted)
        {
            AddToLifetime(result, totals);
            Host.Preferences.Save();
            isCounted = true;
            WriteMatch();
        }
        statsMenu.SetResult(result);
        statsMenu.SetMainStats(totals);
        if (IsCareerMatch)
            EnterCareerMatch(result, totals);
        else
            statsMenu.SetPlayerTeamScoreInfo(difficulty, totalOvers);
    }

    /// <summary>The player leaves the result screen: his tournament learns the result, and the saved match has had its day.</summary>
    public void UpdateTournamentResult(StatsMenu.Result result)
    {
        var writer = TournamentResult;
        if (result == StatsMenu.Result.Win)
            writer?.UpdateMyWin();
        else if (result == StatsMenu.Result.Loose)
            writer?.UpdateMyLose();
        else
            writer?.UpdateMyTie();
        if (writer != null)
            Host.Preferences.Set(GameData.PREFS_IS_TOURNAMENT_FINALS, 0);
        if (!IsChallenge)
            ForgetSavedMatch();
    }

    public void UpdateMyCareerResult(StatsMenu.Result result)
    {
        if (matchFormat != GameData.CHALLENGES)
            ForgetSavedMatch();
    }

    public void ClearMatchState() => ForgetSavedMatch();

    /// <summary>Takes a picture of the screen for the career's gallery or its newspaper.</summary>
    public void CaptureScreenshot(float delay, int mode) => After(delay, () => photographer.Take(getPath(mode)));

    /// <summary>Where a picture goes: named after the player, with the moment it was taken.</summary>
    public string getPath(int mode)
    {
        string user = SafeName.Of(Host.Preferences.Get(GameData.S_CUR_USERNAME, "")).ToLowerInvariant();
        string kind = mode == PHOTO_MODE_NEWS ? $"_myc_news_{CareerStages.GetStageId(GetMyCareerState().stage)}" : "_myc_photo";
        string moment = Time.Calendar().ToString("dd-MM-yyyy-HH-mm-ss", CultureInfo.InvariantCulture);
        return Host.Data.PathOf($"{user}{kind}{moment}.png");
    }

    void AddToLifetime(StatsMenu.Result result, MatchTotals totals)
    {
        bool isWon = result == StatsMenu.Result.Win;
        Add(GameData.S_MATCHES_PLAYED, 1);
        Add(
            isWon ? GameData.S_MATCHES_WON
                : result == StatsMenu.Result.Tied ? GameData.S_MATCHES_TIED
                : GameData.S_MATCHES_LOST,
            1
        );
        if (isWon)
            Add(GameData.S_MOM_AWARDS, 1); // Every won match counts as an award.
        if (isWon && IsTournamentFinal)
            Add(GameData.S_TOURNAMENTS_WON, 1);
        Add(GameData.S_TOTAL_RUNS, totals.Runs);
        Add(GameData.S_TOTAL_BALLS, totals.BallsFaced);
        Add(GameData.S_FOURS, totals.Fours);
        Add(GameData.S_SIXERS, totals.Sixes);
        Add(GameData.S_FIFTIES, totals.Fifties);
        Add(GameData.S_HUNDREDS, totals.Hundreds);
        Add(GameData.S_DOUBLE_HUNDREDS, totals.DoubleHundreds);
        Add(GameData.S_BALLS_BOWLED, totals.BallsBowled);
        Add(GameData.S_WICKETS_TAKEN, totals.Wickets);
        Add(GameData.S_MAIDEN_OVERS, totals.Maidens);
        string highScore = matchFormat == GameData.TEST ? GameData.S_TEST_HIGH_SCORE : GameData.S_ODI_HIGH_SCORE;
        Host.Preferences.Set(highScore, Math.Max(Host.Preferences.Get(highScore, 0), totals.HighestScore));
    }

    void Add(string key, int amount) => Host.Preferences.Set(key, Host.Preferences.Get(key, 0) + amount);
}

using Zorvanta.Game.Career;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Game.Match.Results;

// The ways out of the result screen. Each credits the match once and hands the result to whoever waits for it.
public sealed partial class StatsMenu
{
    static readonly Dictionary<int, string> fixtures = new()
    {
        [GameData.PLC] = "SceneFixtures_PLC",
        [GameData.PPL] = "SceneFixtures_PPL",
        [GameData.BSL] = "SceneFixtures_BSL",
        [GameData.APL] = "SceneFixtures_APL",
        [GameData.WORLD_CUP_50] = "SceneFixtures_WORLD_CUP_50",
        [GameData.WORLD_CUP_20] = "SceneFixtures_WORLD_CUP_20",
        [GameData.ASIA_CUP] = "SceneFixtures_ASIA_CUP",
        [GameData.COF] = "SceneFixtures_COF",
        [GameData.ODI_SERIES] = "SceneFixtures_ODISeries",
        [GameData.BEACH_CUP] = "SceneFixtures_KVR_Cup",
    };

    bool isHandedOver;

    /// <summary>Asks the player to connect before he leaves; empty while there is nothing to ask.</summary>
    public string NoInternetInfo { get; private set; } = "";

    public void Restart()
    {
        if (!HandOver())
            return;
        match.ClearMatchState();
        Leave(SceneNames.LoadingMatch);
    }

    public void Home()
    {
        if (IsConnectionMissing(GameData.LIVE_EVENTS, GameData.MY_CAREER_MATCH) || !HandOver())
            return;
        SaveCareer();
        match.UpdateTournamentResult(CurMatchResult);
        Host.Preferences.Set("PREFS_MYCAREER_LEVELANIM", 0);
        Leave("SceneLoadingHome");
    }

    /// <summary>The next button: back to where the match came from.</summary>
    public void RootToModePage()
    {
        if (match.GetCurrentMatchFormat() is GameData.MY_CAREER_MATCH or GameData.LIVE_EVENTS)
            GoToMyCareerPage();
        else
            GoToTournamentFixtures();
    }

    public void GoToTournamentFixtures()
    {
        if (!HandOver())
            return;
        match.UpdateTournamentResult(CurMatchResult);
        Leave(fixtures.GetValueOrDefault(match.GetCurrentMatchFormat(), "SceneLoadingHome"));
    }

    public void GoToMyCareerPage()
    {
        if (IsConnectionMissing(GameData.MY_CAREER_MATCH) || !HandOver(isBeachMatch: false))
            return;
        SaveCareer();
        UpdateResultToServer();
        match.UpdateMyCareerResult(CurMatchResult);
        Host.Preferences.Set("PREFS_MYCAREER_LEVELANIM", 1);
        Leave("SceneLoadingTeams");
    }

    public void CloseNoInternetPopup() => NoInternetInfo = "";

    public void UpdateResultToServer()
    {
        if (match.GetCurrentMatchFormat() == GameData.LIVE_EVENTS)
            server.UpdateLiveEventMatchResult(playerTeamId, winningTeamId);
        if (match.GetCurrentMatchFormat() == GameData.MY_CAREER_MATCH)
            server.UpdateMyCareerMatchResult();
    }

    // Credits coins and experience to the account, and most matches to the beach's purse and record; false when that was done before.
    bool HandOver(bool isBeachMatch = true)
    {
        if (isHandedOver || !IsShown)
            return false;
        isHandedOver = true;
        PreferenceUtility.AddCoins(Coins);
        PreferenceUtility.AddXPs(XpsEarned);
        if (isBeachMatch)
            AddToBeach();
        Host.Preferences.Save();
        return true;
    }

    void AddToBeach()
    {
        var beach = new PrefsStateSaver();
        beach.AddCoins(Coins);
        beach.SetTotalMatches(beach.GetPrefsTotalMatches() + 1);
        beach.SetTotalWins(beach.GetPrefsTotalWins() + (IsWon ? 1 : 0));
        beach.SetTotalScore(beach.GetPrefsTotalScore() + totals.Runs);
        beach.SetTotalFifties(beach.GetPrefsTotalFifties() + totals.Fifties);
        beach.SetTotalHundreds(beach.GetPrefsTotalHundreds() + totals.Hundreds);
        beach.SetTotalWickets(beach.GetPrefsTotalWickets() + totals.Wickets);
        beach.SetHighestScore(Math.Max(beach.GetPrefsHighestScore(), totals.HighestScore));
    }

    void SaveCareer()
    {
        if (match.GetCurrentMatchFormat() == GameData.MY_CAREER_MATCH && curCareerStateObj != null)
            new CareerStateSaver().Save(curCareerStateObj);
    }

    bool IsConnectionMissing(params int[] formats)
    {
        if (!formats.Contains(match.GetCurrentMatchFormat()) || server.IsInterentAvailable())
            return false;
        NoInternetInfo = "PLEASE TURN ON INTERNET AND THEN CLICK HOME OR NEXT BUTTON TO COMPLETE THIS MATCH...";
        return true;
    }

    void Leave(string scene)
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Host.Scenes.Load(scene);
    }
}

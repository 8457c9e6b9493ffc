/*
 * Ties the player's career to the match being played. SetMyCareerPlayerInSquad seats his batsman
 * and fixes the id and captaincy that the other methods compare against, so it has to run before
 * them. During play CheckMyCareerObjectiveNotification sets his boundaries against the stored
 * goal, and EnterCareerMatch enters his finished innings in the career record and hands it to the
 * stats menu.
 */
using Zorvanta.Game.Career;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Career;
using Zorvanta.Game.Match.Results;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Match;

// The career batsman in his match.
public sealed partial class MatchManager
{
    bool isMyCareerPlayerCaptain;

    /// <summary>His player id in the squad of a career match.</summary>
    public int CAREER_BATSMAN_ID { get; private set; } = 6;

    public int GetCareerBatsmanId() => CAREER_BATSMAN_ID;

    public string GetCareerBatsmanTeamId() => playerTeamId;

    public bool IsMyPlayerCaptain() => isMyCareerPlayerCaptain;

    /// <summary>
    /// The team is compared as well as the id, because an id is only a place in one team's list of
    /// batsmen.
    /// </summary>
    public bool IsMyCareerBatsman(XMLGamePlayers.Player batsman) =>
        IsCareerMatch && batsman.teamId == playerTeamId && batsman.id == CAREER_BATSMAN_ID;

    public bool IsMyCareerBatsmanRetired() => Host.Preferences.Get(GameData.S_MYCAREER_RETIRED, 0) == 1;

    /// <summary>The record of the career, read afresh; a new one where there is none.</summary>
    public MyCareerManager.MyCareerState GetMyCareerState() => new CareerStateSaver().Load() ?? new();

    public int GetMyPlayerBattingSkill() => CareerSquad.BattingSkill(GetMyCareerState().stage);

    public int GetMyPlayerBowlingSkill() => GameData.MYCAREER_INIT_BATSMAN_BOWLING_SKILL;

    public void SetMyCareerPlayerInSquad()
    {
        Host.Preferences.Set("PREFS_MYC_CHARPOPUP_SHOWN", 0);
        var squad = new CareerSquad(gamePlayers, Host.Preferences);
        // When Seat returns null the id stays as it was, which is 6 if nobody has been seated yet.
        CAREER_BATSMAN_ID = squad.Seat(GetMyPlayerBattingSkill(), GetMyPlayerBowlingSkill()) ?? CAREER_BATSMAN_ID;
        isMyCareerPlayerCaptain = squad.IsCaptain;
    }

    /// <summary>Counts a four or a six of the career batsman against the goal of his stage, and shows it.</summary>
    public void CheckMyCareerObjectiveNotification(int boundary)
    {
        if (!IsCareerMatch || scoreController.StrikerId != CAREER_BATSMAN_ID)
            return;
        var card = GetStrikerPlayerScoreInfo();
        var (label, key, hit) = boundary == 6 ? ("SIXERS", "SIXERS", card.sixes) : ("FOURS", "FOURS", card.fours);
        int goal = Host.Preferences.Get($"PREFS_MYCAREER_CUROBJ_{key}", 0);
        // The card doesn't hold this hit yet, hence the one added: 3 stored, 2 on the card and
        // this one make 6. Against a goal of 6 the notice is green, against 7 red.
        int count = Host.Preferences.Get($"PREFS_MYCAREER_CUR_{key}", 0) + hit + 1;
        Rgba color = count >= goal ? GameData.COLOR_GREEN : GameData.COLOR_RED;
        objectiveNotice.SetColor(color.R, color.G, color.B, 255);
        objectiveNotice.ShowObjectiveNotification($"{label} {count}/{goal}");
    }

    void EnterCareerMatch(StatsMenu.Result result, MatchTotals totals)
    {
        var card = scoreController.GetTeam(playerTeamId).batsmenScore[CAREER_BATSMAN_ID];
        var match = new CareerInnings(
            card,
            totals.HighestScorerId == CAREER_BATSMAN_ID,
            result,
            playerTeamId,
            GetPlayerTeamType(),
            oppoTeamId,
            Host.Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, ""),
            totalOvers,
            isMyCareerPlayerCaptain,
            IsMyCareerBatsmanRetired()
        );
        // Kept in a local because GetMyCareerState reads storage afresh at each call; the stats
        // menu has to get the same object that EnterIn was given.
        var career = GetMyCareerState();
        match.EnterIn(career);
        statsMenu.SetMyCareerCurObj(career);
        statsMenu.SetMyCareerPlayerScoreInfo(difficulty, card.runs, card.fours, card.sixes, match.IsManOfTheMatch);
    }
}

/*
 * Decides how a match opens and brings it to the point where the sides are settled. ChooseStart
 * tries the special cases in a fixed order, namely a challenge, an online match, a rain wait and a
 * saved match, and only when none applies does it show the intro. From the intro the way leads to
 * StartGame, which takes the stored side, or to EnableTossScene. StartGame ends in TossComplete,
 * which hands the side to the career path or to PlayerChooseTeam. The Enable methods switch the
 * field and the score display on and off along the way.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Toss;

namespace Zorvanta.Game.Match;

// How play begins.
public sealed partial class MatchManager
{
    /// <summary>The match intro is over: the side is the one chosen before the match.</summary>
    public void StartGame()
    {
        EnableGameScene(true);
        intro.Enable(false);
        // With nothing stored the player bats; any stored value other than TOSS_BATTING makes him
        // bowl.
        bool playerBats = Host.Preferences.Get(GameData.PREFS_MATCH_TOSS, GameData.TOSS_BATTING) == GameData.TOSS_BATTING;
        TossComplete(playerBats ? Team.Batting : Team.Bowling);
    }

    /// <summary>The player goes to the toss instead.</summary>
    public void EnableTossScene()
    {
        Time.Scale = 1;
        intro.Enable(false);
        SetMatchLighting(false);
        // A scene without a toss falls back on the side stored before the match, so play begins
        // either way.
        if (Find<NewTossScene>() is { } toss)
            toss.Enable(true);
        else
            StartGame();
    }

    /// <summary>Who won the toss and what he decided, in words.</summary>
    public string TossStatus { get; private set; } = "";

    public void SetTossStatus(string status) => TossStatus = status;

    /// <summary>
    /// The team is the player's own role in the first innings: Team.Batting means that he bats
    /// first.
    /// </summary>
    public void TossComplete(Team playerDesignatedTeam)
    {
        if (IsCareerMatch)
            StartCareer(playerDesignatedTeam);
        else
            PlayerChooseTeam(playerDesignatedTeam, Innings.First, hotUpdate: false);
    }

    public void StartCareer(Team playerDesignatedTeam)
    {
        EnableGameScene(true);
        // If the player bowls first, the opponent's batting is what gets skipped; if he bats, play
        // is skipped up to his own turn.
        if (playerDesignatedTeam == Team.Bowling)
            CareerSkipOpponentBatting(3, Innings.First, showScoreBoard: false);
        else
            CareerSkipTillPlayerBatting(Innings.First);
    }

    /// <summary>Shows or hides the field with everybody on it.</summary>
    public void EnableGameScene(bool enable)
    {
        // Hiding resets the time scale just as showing does, so a changed speed doesn't outlast a
        // switch of scene.
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        if (enable)
            ShowAllGroundCharacters();
        else
            HideAllGroundCharacters();
        if (enable)
            sounds?.PlaySound(SoundManager.SoundType.AudienceNoise, loop: true);
        SetMatchLighting(false);
    }

    public void HideAllGroundCharacters() => EnableGroundCharacters(false);

    public void ShowAllGroundCharacters() => EnableGroundCharacters(true);

    /// <summary>Shows or hides what the player sees while a ball is played.</summary>
    public void EnableGameUI(bool enable)
    {
        IsGameUIShown = enable;
        scoreController.ShowScorePanel(enable);
        if (IsMultiplayerMode())
            duel.EnableGameUI(enable);
    }

    public bool IsGameUIShown { get; private set; }

    /// <summary>Shows or hides the button that skips a scene.</summary>
    public void EnableSkipUI(bool enable) => IsSkipUIShown = enable;

    public bool IsSkipUIShown { get; private set; }

    void ChooseStart()
    {
        // One empty squad is enough to stop here, before a mode is chosen or the curtain opened.
        if (gamePlayers.GetMyCurrentTeam().players.Count == 0 || gamePlayers.GetMyOpponentTeam().players.Count == 0)
            return; // Nobody to play.
        if (IsChallenge)
        {
            StartChallenge();
            return;
        }
        if (IsMultiplayerMode())
        {
            EnableMultiplayerModeSettings();
            PlayerChooseTeam(Team.Batting, Innings.First, hotUpdate: false);
            return;
        }
        // Asked before the saved match, so a match that waits for rain returns to its wait and not
        // to CheckLoadMatch.
        if (CheckIfResumeRainMatch())
        {
            curtain.Open();
            ResumeRainWait();
            return;
        }
        if (CheckLoadMatch())
        {
            // The curtain stays as it is while its don't-override mark is set; in both cases the
            // intro is left out.
            if (!curtain.IsCurtainDontOverrideEnabled)
                curtain.Open();
            return;
        }
        curtain.Open();
        // The ceremony receives ShowIntro as a callback, so on a debut the intro isn't started
        // from here.
        if (IsCareerMatch && Host.Preferences.Get("PREFS_MYC_IS_DEBUT_MATCH", 0) == 1)
            ceremony.StartCapPresentationCeremony(gamePlayers.GetMyCurrentTeam(), ShowIntro);
        else
            ShowIntro();
    }

    void ShowIntro()
    {
        // The order matters: StartCamAnim may go straight on to StartGame, as NoIntro does without
        // a window, and that shows the field and turns the intro off. Hiding the field or enabling
        // the intro after it would undo this.
        EnableGameScene(false);
        intro.Enable(true);
        intro.StartCamAnim();
    }

    void EnableMultiplayerModeSettings()
    {
        var chosen = Host.Preferences;
        duel.PrepareForMultiplayerMatch();
        // The codes given here stand in when the player has never chosen a team.
        duel.SetPlayerTeamData(GetPlayerTeamType(), chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND"));
        duel.SetOpponentTeamData(
            chosen.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM_TYPE, "ODI"),
            chosen.Get(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS")
        );
    }

    void EnableGroundCharacters(bool enable)
    {
        batting.Enable(enable);
        bowling.Enable(enable);
        fielding.Enable(enable);
        umpire.Enable(enable);
        stumps.Enable(enable);
    }
}

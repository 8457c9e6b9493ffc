/*
 * Runs a match that begins part of the way through and has a target of its own. StartChallenge
 * rebuilds the score up to that point, sets who bats and shows the opening screen, whose callback
 * bowls the first ball. Progress is measured from the numbers stored in the challenge field:
 * RunsToChallenge and BallsToChallenge feed the text and the checks for success and failure.
 * ChallengeOver then unlocks the next challenge after a win and leads to the closing screen.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Career;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation;

namespace Zorvanta.Game.Match;

// A challenge starts in the middle of a match, with runs to make in so many balls.
public sealed partial class MatchManager
{
    ChallengeParcer.Challenge challenge = new();

    /// <summary>
    /// Counts from the start of the innings: 60 balls faced before, 30 allowed and 72 now complete
    /// leave 18.
    /// </summary>
    int BallsToChallenge => challenge.player_team_balls_faced + challenge.challenge_remaining_balls - scoreController.BallsComplete;

    public void StartChallenge()
    {
        if (challengeLoader.GetCurrentChallenge() is not { } chosen)
            return;
        challenge = chosen;
        // The opponents' innings has to exist before the chase, so the player's team is first put
        // in to bowl and the score generated, and only then are the sides set for the second
        // innings.
        if (challenge.innings == 2)
        {
            PlayerChooseTeam(Team.Bowling, Innings.First, hotUpdate: true);
            scoreController.GenerateOpponentTeamScoreForChallenge(challenge);
        }
        PlayerChooseTeam(
            challenge.player_team_id == challenge.batting_team_id ? Team.Batting : Team.Bowling,
            challenge.innings == 1 ? Innings.First : Innings.Second,
            hotUpdate: true
        );
        scoreController.GeneratePlayerTeamScoreForChallenge(challenge);
        RefreshCards();
        batting.SetMode(
            challenge.challenge_mode == ChallengeParcer.MODE_STRIKER_ONLY
                ? BattingController.Mode.StrikerOnly
                : BattingController.Mode.Partnership
        );
        pauseMenu.EnableAutoScore(false);
        EnableGameScene(true);
        curtain.Open();

        beginChallenge.SetText(
            challenge.challenge_desc,
            GetChallengeUpdateText(challenge),
            CurrentChallengeId,
            challenge.player_team_type,
            challenge.player_team_id,
            challenge.opponent_team_type,
            challenge.opponent_team_id,
            challenge.batting_team_id
        );
        // Registered before the screen is shown, since play begins only through this callback.
        beginChallenge.RegisterCallback(() => BeginNextBall(hotUpdate: true));
        beginChallenge.Show(true);
    }

    /// <summary>
    /// The mode has to be set, or a challenge without one and with no runs left to make would count
    /// as completed.
    /// </summary>
    public bool IsChallengeCompleted() => challenge.challenge_mode.Length > 0 && RunsToChallenge(challenge) <= 0;

    /// <summary>
    /// In team mode only the balls matter; otherwise the striker's wicket ends it too, and in a
    /// partnership also the other man's. On the last ball this can be true together with
    /// IsChallengeCompleted, so the order in which a caller asks the two decides the outcome.
    /// </summary>
    public bool IsChallengeFailed() =>
        BallsToChallenge <= 0
        || (challenge.challenge_mode != ChallengeParcer.MODE_TEAM && scoreController.IsBatsmanOut(challenge.player_team_striker_id))
        || (
            challenge.challenge_mode == ChallengeParcer.MODE_PARTNERSHIP
            && scoreController.IsBatsmanOut(challenge.player_team_non_striker_id)
        );

    /// <summary>
    /// Names and runs come from the argument but the balls from the challenge field, so the
    /// argument has to be the current challenge, as it is in both calls here.
    /// </summary>
    public string GetChallengeUpdateText(ChallengeParcer.Challenge challenge)
    {
        string Name(int id) => scoreController.GetScore().GetBattingTeamPlayer(id).name;
        string who = challenge.challenge_mode switch
        {
            ChallengeParcer.MODE_STRIKER_ONLY => Name(challenge.player_team_striker_id),
            ChallengeParcer.MODE_PARTNERSHIP =>
                $"{Name(challenge.player_team_striker_id)} AND {Name(challenge.player_team_non_striker_id)}",
            ChallengeParcer.MODE_TEAM => batting.BattingTeam.country,
            _ => "",
        };
        return who.Length == 0
            ? ""
            : $"{who} NEEDS {RunsToChallenge(challenge)} RUNS IN {BallsToChallenge} BALLS TO COMPLETE THE CHALLENGE";
    }

    public void UpdateChallengeData() => scoreController.TemperoryChallenge(GetChallengeUpdateText(challenge));

    public void UnlockNextUserChallenge()
    {
        endChallenge.SetChallengeRewards(CurrentChallengeId, challenge.challenge_remaining_runs, challenge.difficulty_level);
        // Only the furthest challenge opens a new one: with 5 unlocked last, winning 3 again
        // changes nothing, while winning 5 stores 6.
        if (CurrentChallengeId == Stored(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID))
            Store(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID, CurrentChallengeId + 1);
    }

    public void UnlockNextMyCareerChallenge()
    {
        int chapter = Host.Preferences.Get(GameData.PREFS_CUR_MYCAREER_CHAPTER_ID, 1);
        int number = Host.Preferences.Get(GameData.PREFS_CUR_MYCAREER_CHALLENGE_ID, 1);
        endChallenge.SetMyCareerRewards(number, challenge.challenge_remaining_runs, challenge.difficulty_level);
        if (
            chapter != Stored(GameData.S_MYCAREER_LASTUNLOCKED_CHAPTER_ID)
            || number != Stored(GameData.S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID)
        )
            return;
        // Chapters count from 1 and the array from 0. After the last challenge of chapter 2,
        // chapter 3 is stored and the number drops to 0, so that the line below stores 1.
        if (number == GameData.ZVT_MYCAREER_CHAPTER_CHALLENGS_COUNT[chapter - 1])
        {
            Store(GameData.S_MYCAREER_LASTUNLOCKED_CHAPTER_ID, chapter + 1);
            number = 0;
        }
        Store(GameData.S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID, number + 1);
    }

    int CurrentChallengeId => Host.Preferences.Get(GameData.PREFS_CUR_CHALLENGE_ID, 1);

    // Those named in the challenge count, whatever end they stand at.
    int RunsToChallenge(ChallengeParcer.Challenge challenge)
    {
        // Runs made before the challenge don't count: a batsman who started on 20 and now has 34
        // has made 14, which leaves 16 of a target of 30.
        int Made(int id, int before) => scoreController.GetScore().GetRuns(id) - before;
        int made = challenge.challenge_mode switch
        {
            ChallengeParcer.MODE_STRIKER_ONLY => Made(challenge.player_team_striker_id, challenge.player_team_striker_runs),
            ChallengeParcer.MODE_PARTNERSHIP => Made(challenge.player_team_striker_id, challenge.player_team_striker_runs)
                + Made(challenge.player_team_non_striker_id, challenge.player_team_non_striker_runs),
            ChallengeParcer.MODE_TEAM => scoreController.RunsTaken - challenge.player_team_runs_taken,
            _ => 0,
        };
        return challenge.challenge_remaining_runs - made;
    }

    void ChallengeOver(MatchResult matchResult)
    {
        // Reaching the match target wins as well as completing the challenge; any other result is
        // a defeat.
        bool isWon = matchResult is MatchResult.ChallengeCompleted or MatchResult.RunsComplete;
        if (isWon && matchFormat == GameData.CHALLENGES)
            UnlockNextUserChallenge();
        else if (isWon)
            UnlockNextMyCareerChallenge();
        void End() => EndChallenge(isWon ? "SUCCESS" : "FAILED");
        // A challenge decided by its own target goes straight to the closing screen. When the
        // match itself has ended, the players walk off first and End runs as their callback.
        if (matchResult is MatchResult.ChallengeCompleted or MatchResult.ChallengeFailed)
            End();
        else
        {
            playersExit.StartPlayersExitScene(
                isWon ? PlayersExitCutScene.ExitType.BattingTeamWon : PlayersExitCutScene.ExitType.BowlingTeamWon,
                isWon ? "You Win" : "You Lose",
                End
            );
        }
    }

    void EndChallenge(string message)
    {
        endChallenge.SetMessage(message);
        // The format is read when the callback runs, and decides which menu the player returns to.
        endChallenge.RegisterCallback(() => Host.Scenes.Load(matchFormat == GameData.CHALLENGES ? "SceneChallenges" : "SceneMyCareer"));
        endChallenge.Show(true);
    }

    /// <summary>
    /// These numbers are kept as text. A missing or unreadable one counts as 1, so the first
    /// challenge is open from the start.
    /// </summary>
    int Stored(string key) => int.TryParse(Host.Preferences.Get(key, "1"), CultureInfo.InvariantCulture, out int number) ? number : 1;

    void Store(string key, int number) => Host.Preferences.Set(key, number.ToString(CultureInfo.InvariantCulture));
}

namespace Zorvanta.Game.Career;

/// <summary>Tells the player what the challenge asks of him; his confirmation calls back.</summary>
public interface IBeginChallengeScreen
{
    void RegisterCallback(Action callback);

    void SetText(
        string message,
        string challengeText,
        int challengeNum,
        string playerTeamType,
        string playerTeamId,
        string oppoTeamType,
        string oppoTeamId,
        string battingTeamId
    );

    void Show(bool show);

    /// <summary>Stands in where nobody asks: the challenge begins as soon as it would be shown.</summary>
    sealed class Silent : IBeginChallengeScreen
    {
        Action? confirmed;

        public void RegisterCallback(Action callback) => confirmed = callback;

        public void SetText(
            string message,
            string challengeText,
            int challengeNum,
            string playerTeamType,
            string playerTeamId,
            string oppoTeamType,
            string oppoTeamId,
            string battingTeamId
        ) { }

        public void Show(bool show)
        {
            if (show)
                confirmed?.Invoke();
        }
    }
}

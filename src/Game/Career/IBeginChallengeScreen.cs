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
}

using Zorvanta.Game.Career;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Recipes.StandIns;

/// <summary>Stands in where nobody asks: the challenge begins as soon as it would be shown.</summary>
sealed class NoBeginChallengeScreen : Component, IBeginChallengeScreen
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

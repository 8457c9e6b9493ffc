using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>A new batsman walks in. In the last match of his career, he walks through a guard of honour.</summary>
sealed class BatsmanEnterCutScene : EntranceCutScene, IBatsmanEnterCutScene
{
    const float PhotoAtSecond = 4.5f;

    public void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player player, Action callback)
    {
        var batsman = BatsmanOf(player.id);
        WhenReady(() => Play(flag, player, batsman, callback), batsman);
    }

    void Play(string flag, XMLGamePlayers.Player player, Batsman batsman, Action callback)
    {
        if (Retires(player.id))
        {
            TakePhotos(PhotoAtSecond);
            Runner.Play("RetireBatsmanEnter", callback, batsman);
        }
        else
            Runner.Play("BatsmanEnter", callback, batsman, Introduction(flag, player));
    }
}

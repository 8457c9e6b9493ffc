using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>A new batsman walks in; in his last match the career batsman does so through a guard of honour.</summary>
sealed class BatsmanEnterCutScene : CutScene, IBatsmanEnterCutScene
{
    const float PhotoMoment = 4.5f;

    // Seconds that the scene waits for him at most, while he is still being dressed.
    const double Patience = 4;

    Action? enter;
    Batsman? batsman;
    double latest;

    bool IsDressed => !Host.HasWindow || batsman!.Object.Require<Actor>().Body != null;

    public void StartBatsmenEnterScene(string flag, XMLGamePlayers.Player player, Action callback)
    {
        batsman = BatsmanOf(player.id);
        enter = () => Play(flag, player, callback);
        latest = Time.Wall + Patience;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (enter is not { } begin || !(IsDressed || Time.Wall > latest))
            return;
        enter = null;
        begin();
    }

    void Play(string flag, XMLGamePlayers.Player player, Action callback)
    {
        if (Retires(player.id))
        {
            TakePhotos(PhotoMoment);
            Runner.Play("RetireBatsmanEnter", callback, batsman);
        }
        else
            Runner.Play("BatsmanEnter", callback, batsman, Introduction(flag, player));
    }
}

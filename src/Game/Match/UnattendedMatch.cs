using Zorvanta.Game.Match.Boards;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Selection;
using Zorvanta.Game.Match.Store;
using Zorvanta.Platform;

namespace Zorvanta.Game.Match;

/// <summary>
/// A match with nobody at the controls: the computer plays both sides, and every screen that waits for the player is closed as soon as
/// it opens.
/// </summary>
public sealed class UnattendedMatch(Host host)
{
    public MatchManager Match => host.Scenes.Find<MatchManager>()!;
    public ScoreController Score => host.Scenes.Find<ScoreController>()!;
    public StatsMenu Result => host.Scenes.Find<StatsMenu>()!;

    /// <summary>Plays one frame of so many seconds.</summary>
    public void Frame(float seconds)
    {
        host.Frame(seconds);
        if (host.Scenes.Find<BatsmanSelector>() is { IsShown: true } batsmen)
        {
            Match.PlayerAutoPlay(true);
            batsmen.OnOK();
        }
        host.Scenes.Find<BowlerSelector>()?.OnOK();
        host.Scenes.Find<ScoreBoard>()?.OnOK();
        if (host.Scenes.Find<GameSceneStoreManager>() is { IsKitsShown: true } store) store.CloseKitsPanel();
        if (host.Scenes.Find<SixCountReward>() is { IsShown: true }) Match.CloseSixerCountClaimReward();
    }
}

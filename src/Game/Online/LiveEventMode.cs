using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Modes;
using Zorvanta.Game.Match.Results;

namespace Zorvanta.Game.Online;

/// <summary>A match of an event that the game server runs: it pays a fixed prize, and the server learns who won.</summary>
sealed class LiveEventMode : MatchMode
{
    // A match that isn't won pays this part of the prize.
    const int ConsolationShare = 8;

    public override bool HasWeather => true;
    public override string NextScene => SceneNames.LoadingTeams;

    IGameClientManager Server => Require<IGameClientManager>();

    public override Earnings EarningsOf(FinishedMatch match)
    {
        int prize = Preferences.Get("PREFS_LIVEEVENTS_CUR_REWARDS", 0);
        return base.EarningsOf(match) with { Coins = match.IsWon ? prize : prize / ConsolationShare };
    }

    public override bool LacksConnection(ResultExit exit) => exit == ResultExit.Home && !Server.IsInterentAvailable();

    public override bool CountsOnBeach(ResultExit exit) => exit != ResultExit.Next;

    public override void Record(FinishedMatch match, ResultExit exit)
    {
        if (exit != ResultExit.Next)
            return;
        Server.UpdateLiveEventMatchResult(Setup.PlayerTeamId, match.WinnerId);
        Preferences.Set(GameData.PREFS_MYCAREER_LEVELANIM, 1);
    }
}

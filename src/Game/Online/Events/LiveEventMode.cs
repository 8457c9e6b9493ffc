using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Modes;
using Zorvanta.Game.Match.Rules.Results;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Events;

/// <summary>A match of an event that the game server runs. It pays a fixed prize, and the server learns who won.</summary>
sealed class LiveEventMode : MatchMode
{
    // A match that isn't won pays an eighth of the prize.
    const int ConsolationDivisor = 8;

    public override bool HasWeather => true;
    public override string NextScene => SceneNames.LoadingTeams;

    IGameClientManager Server => Require<IGameClientManager>();

    public override Earnings EarningsOf(FinishedMatch match)
    {
        int prize = CurrentEventMatch.Read(Preferences).Rewards;
        return base.EarningsOf(match) with { Coins = match.IsWon ? prize : prize / ConsolationDivisor };
    }

    public override void CheckExit(ResultExit exit, Action<bool> isOpen)
    {
        if (exit == ResultExit.Home)
            Server.IsInterentAvailable(isOpen);
        else
            isOpen(true);
    }

    public override bool CountsOnBeach(ResultExit exit) => exit != ResultExit.Next;

    /// <summary>
    /// Every way out pays the prize, so every way out tells the server. Otherwise, the match could be won again and again.
    /// </summary>
    public override void Record(FinishedMatch match, ResultExit exit)
    {
        string winner = match.Result == PlayerResult.Tied ? InsertMatchResult.NobodyWon : match.WinnerId;
        Server.UpdateLiveEventMatchResult(Setup.PlayerTeamId, winner);
        if (exit == ResultExit.Next) // This exit is also the career's, and notes that the player comes straight from a match.
            Preferences.Switch(GameData.PREFS_MYCAREER_LEVELANIM, true);
    }
}

using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Game.Match.Rules.AutoPlay;

/// <summary>Which batsmen bat on in a simulated innings, and how many more runs each of them makes before he is out.</summary>
sealed class BattingOrder
{
    readonly Queue<int> waiting;
    readonly Dictionary<int, int> runsToGo = [];

    /// <param name="runs">Runs off the bat that are still to come.</param>
    /// <param name="wickets">Wickets that are still to fall.</param>
    public BattingOrder(Score score, int runs, int wickets)
    {
        var notOut = score.GetBattingTeam().players.FindAll(player => !score.IsBatsmanOut(player.id));
        StrikerId = GetNotOutBatsmanId(notOut, score.StrikerId, score.NonStrikerId);
        NonStrikerId = GetNotOutBatsmanId(notOut, score.NonStrikerId, StrikerId);
        waiting = new(notOut.Where(player => !IsAtCrease(player)).Select(player => player.id));

        var expectedOut = notOut.OrderBy(player => !IsAtCrease(player)).Take(wickets).ToList();
        ShareOut(runs, notOut.FindAll(expectedOut.Contains));
    }

    public int StrikerId { get; private set; }
    public int NonStrikerId { get; private set; }

    public bool HasNextBatsman => waiting.Count > 0;

    public static bool IsBatsman(XMLGamePlayers.Player player) => player.battingSkill > XMLGamePlayers.Player.Skilled;

    /// <summary>Credits the striker with runs. Returns whether he has now made all that he is going to.</summary>
    public bool StrikerIsDoneAfter(int runs) => runsToGo.ContainsKey(StrikerId) && (runsToGo[StrikerId] -= runs) <= 0;

    public void ReplaceStriker() => StrikerId = waiting.Dequeue();

    public void Swap() => (StrikerId, NonStrikerId) = (NonStrikerId, StrikerId);

    // A batsman who is out, or wasn't chosen yet, is replaced by the first who can bat.
    static int GetNotOutBatsmanId(List<XMLGamePlayers.Player> notOut, int id, int partnerId) =>
        notOut.Exists(player => player.id == id) ? id : notOut.Find(player => player.id != partnerId).id;

    bool IsAtCrease(XMLGamePlayers.Player player) => player.id == StrikerId || player.id == NonStrikerId;

    // The batsmen's part of the runs equals their part of the skill, and the tail gets the rest. Chance shares it out within each group.
    void ShareOut(int runs, List<XMLGamePlayers.Player> players)
    {
        float sumSkill = players.Sum(player => (float)player.battingSkill);
        var batsmen = players.FindAll(IsBatsman);
        int topRuns = Math.Min(batsmen.Sum(player => (int)(player.battingSkill / sumSkill * runs)), runs);
        Deal(topRuns, batsmen);
        Deal(runs - topRuns, players.FindAll(player => !IsBatsman(player)));
    }

    void Deal(int runs, List<XMLGamePlayers.Player> players)
    {
        foreach (var (player, share) in players.Zip(TotalSplitter.Shares(runs, players.Count)))
            runsToGo[player.id] = share;
    }
}

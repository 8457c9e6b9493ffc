using Zorvanta.Game.Match.Engine;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Writes down every ball of a match, over by over.</summary>
public sealed class BallLog : Component
{
    readonly OrderedDictionary<string, List<IReadOnlyList<string>>> innings = [];
    readonly HashSet<int> noBalls = [];
    readonly HashSet<(string Team, int Id)> stranded = [];
    string batting = "";

    MatchEngine Engine => field ??= Require<MatchManager>().Engine;
    BallInformationPanel Strip => field ??= Require<BallInformationPanel>();

    /// <summary>The teams in the order in which they batted.</summary>
    public IEnumerable<string> Teams => innings.Keys.Append(batting).Distinct();

    /// <summary>The overs of a team's innings, the one in progress included.</summary>
    public IReadOnlyList<IReadOnlyList<string>> Of(string team)
    {
        var overs = innings.GetValueOrDefault(team, []);
        return team == batting && ThisOver() is { Length: > 0 } balls ? [.. overs, balls] : overs;
    }

    /// <summary>Nobody was running the last time that a wicket was broken while this batsman was in.</summary>
    public bool WasStranded(string team, int batsmanId) => stranded.Contains((team, batsmanId));

    protected override void OnStart() => Strip.OverEnds += Write;

    protected override void OnLateStep()
    {
        var score = Engine.Scorer;
        // By the time an over is closed the next innings may have begun.
        batting = score.GetScore().GetBattingTeam().id;
        // The strip shows the runs that were made off a no-ball.
        if (Engine.Ball.IsNoBall)
            noBalls.Add(BallsBowled - 1);
        if (Engine.Ball.State != MatchManager.State.StumpHit)
            return;
        if (!Engine.Cast.Batting.IsRunMade)
            stranded.Add((batting, score.StrikerId));
        else
            stranded.RemoveWhere(batsman => batsman.Team == batting && (batsman.Id == score.StrikerId || batsman.Id == score.NonStrikerId));
    }

    int BallsBowled => Strip.GeBallInfoItems().TakeWhile(static ball => ball.GetText() != "-").Count();

    string[] ThisOver() =>
        [
            .. Strip
                .GeBallInfoItems()
                .Take(BallsBowled)
                .Select((ball, place) => noBalls.Contains(place) ? "Nb" : ball.GetText())
                .Where(static text => text != ""),
        ];

    void Write()
    {
        string[] balls = ThisOver();
        noBalls.Clear();
        if (balls.Length == 0)
            return;
        if (!innings.TryGetValue(batting, out var overs))
            innings[batting] = overs = [];
        overs.Add(balls);
    }
}

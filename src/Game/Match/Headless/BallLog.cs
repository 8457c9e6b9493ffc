using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Headless;

/// <summary>Writes down every ball of a match, over by over.</summary>
public sealed class BallLog : Component
{
    readonly OrderedDictionary<string, List<IReadOnlyList<string>>> innings = [];
    readonly HashSet<int> noBalls = [];
    readonly HashSet<(string Team, int Id)> stranded = [];
    IBattingController batsmen = null!;
    BallInformationPanel thisOver = null!;
    MatchManager match = null!;
    ScoreController score = null!;
    string batting = "";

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

    protected override void OnStart()
    {
        batsmen = Host.Scenes.Find<IBattingController>()!;
        thisOver = Host.Scenes.Find<BallInformationPanel>()!;
        score = Host.Scenes.Find<ScoreController>()!;
        match = Host.Scenes.Find<MatchManager>()!;
        thisOver.OverEnds += Write;
    }

    protected override void OnLateStep()
    {
        // By the time an over is closed the next innings may have begun.
        batting = score.GetScore().GetBattingTeam().id;
        // The strip shows the runs that were made off a no-ball.
        if (match.IsNoBall)
            noBalls.Add(BallsBowled - 1);
        if (match.CurrentState != MatchManager.State.StumpHit)
            return;
        if (!batsmen.IsRunMade)
            stranded.Add((batting, score.StrikerId));
        else
            stranded.RemoveWhere(batsman => batsman.Team == batting && (batsman.Id == score.StrikerId || batsman.Id == score.NonStrikerId));
    }

    int BallsBowled => thisOver.GeBallInfoItems().TakeWhile(static ball => ball.GetText() != "-").Count();

    string[] ThisOver() =>
        [
            .. thisOver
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

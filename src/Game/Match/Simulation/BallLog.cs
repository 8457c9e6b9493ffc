using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Simulation;

/// <summary>Writes down every ball of a match, over by over.</summary>
public sealed class BallLog : Component
{
    readonly Dictionary<string, List<IReadOnlyList<string>>> innings = [];
    readonly HashSet<int> noBalls = [];
    BallInformationPanel thisOver = null!;
    MatchManager match = null!;
    ScoreController score = null!;
    string batting = "";

    /// <summary>The overs of a team's innings, the one in progress included.</summary>
    public IReadOnlyList<IReadOnlyList<string>> Of(string team)
    {
        Write();
        return innings.GetValueOrDefault(team, []);
    }

    protected override void OnStart()
    {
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
        if (match.IsNoBall) noBalls.Add(BallsBowled - 1);
    }

    int BallsBowled => thisOver.GeBallInfoItems().TakeWhile(static ball => ball.GetText() != "-").Count();

    void Write()
    {
        string[] balls = [.. thisOver.GeBallInfoItems().Take(BallsBowled).Select((ball, place) => noBalls.Contains(place) ? "Nb" : ball.GetText()).Where(static text => text != "")];
        noBalls.Clear();
        if (balls.Length == 0) return;
        if (!innings.TryGetValue(batting, out var overs)) innings[batting] = overs = [];
        overs.Add(balls);
    }
}

using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Engine;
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
    ScoreController Scorer => field ??= Require<ScoreController>();

    /// <summary>The teams in the order in which they batted.</summary>
    public IEnumerable<string> Teams => innings.Keys.Append(batting).Distinct();

    /// <summary>The overs of a team's innings, the one in progress included.</summary>
    public IReadOnlyList<IReadOnlyList<string>> Of(string team)
    {
        var overs = innings.GetValueOrDefault(team, []);
        return team == batting && ThisOver() is { Length: > 0 } balls ? [.. overs, balls] : overs;
    }

    /// <summary>Whether nobody was running when the last wicket was broken while this batsman was in.</summary>
    public bool WasStranded(string team, int batsmanId) => stranded.Contains((team, batsmanId));

    protected override void OnStart() => Scorer.OverEnds += Write;

    protected override void OnLateStep()
    {
        // Noted now, because the next innings may have begun when the over is closed.
        batting = Scorer.GetScore().GetBattingTeam().id;
        // The scorecard doesn't mark a no-ball off which runs were made.
        if (Engine.InPlay.IsNoBall)
            noBalls.Add(Scorer.GetScore().ThisOver.Count - 1);
        if (Engine.InPlay.State != MatchManager.State.StumpHit)
            return;
        if (!Engine.Participants.Batting.IsRunMade)
            stranded.Add((batting, Scorer.StrikerId));
        else
            stranded.ExceptWith([(batting, Scorer.StrikerId), (batting, Scorer.NonStrikerId)]);
    }

    string[] ThisOver() => [.. Scorer.GetScore().ThisOver.Select((ball, place) => noBalls.Contains(place) ? BallRecord.NoBall : ball.Word)];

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

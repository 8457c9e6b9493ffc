/*
 * Sorts frame times by what the match was showing, and prints a line for each such scene, the one
 * with the worst frame first. MatchBench.Play creates it once loading is over, because the fields
 * look up the match's objects at once. It calls AddSince after a frame is drawn, so the label
 * tells the state at the frame's end.
 */
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Umpiring.Replays;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Bench;

/// <summary>The cost of a match's frames, by the scene that they showed.</summary>
sealed class SceneTimes(Host host)
{
    const double SlowMilliseconds = 100;

    readonly Dictionary<string, FrameTimes> scenes = [];
    readonly MatchManager match = host.Scenes.Require<MatchManager>();
    readonly CutSceneRunner cutScenes = host.Scenes.Require<CutSceneRunner>();
    readonly ReplayController replays = host.Scenes.Require<ReplayController>();

    public bool IsBallInPlay =>
        match is { IsGameUIShown: true, CurrentState: MatchManager.State.BallDelivered or MatchManager.State.BallPlayed };

    public void AddSince(long timestamp)
    {
        string scene = Scene;
        if (!scenes.TryGetValue(scene, out var times))
            scenes[scene] = times = new();
        times.AddSince(timestamp);
    }

    public void Print()
    {
        foreach (var (scene, times) in scenes.OrderByDescending(static scene => scene.Value.Worst))
            Console.WriteLine(
                $"    {scene, -22} {times.Count, 5} frames   median {times.Median, 6:0.0}   worst {times.Worst, 6:0.0}   over {SlowMilliseconds} ms {times.CountOver(SlowMilliseconds), 4}"
            );
    }

    /// <summary>
    /// The first that holds wins, so a cut scene hides a replay. IsBallInPlay looks at neither, so
    /// MatchBench may count a frame as in play that has another label here.
    /// </summary>
    string Scene =>
        cutScenes.Playing is { } script ? script.Name
        : replays.IsReplayPlaying ? "replay"
        : IsBallInPlay ? "ball in play"
        : match.IsGameUIShown ? "between balls"
        : "on the way";
}

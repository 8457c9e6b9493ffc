using System.Diagnostics;
using Raylib_cs;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Interface;
using Zorvanta.Game;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Platform;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Bench;

/// <summary>
/// Measures the frames of a real match that the computer plays, with its scenes, replays and display. Their times are compared with those
/// of a fixed view: one picture that always takes the same work, so that it tells how fast the machine is at the moment.
/// </summary>
/// <param name="dataPath">Where art is kept for another run. Without it, everything is made anew.</param>
/// <param name="drawFixedView">Draws it. This is called now and then between the match's frames.</param>
sealed class MatchBench(Renderer renderer, int seconds, string? dataPath, Action? drawFixedView)
{
    const float FrameSeconds = 1 / 30f;
    const int FramesPerFixedView = 10;

    readonly SceneChange change = new(renderer);
    readonly FrameTimes all = new();
    readonly FrameTimes inPlay = new();
    readonly FrameTimes fixedView = new();

    int framesWithGarbage;

    public void Run()
    {
        var data = dataPath == null ? Directory.CreateTempSubdirectory("zorvanta-") : Directory.CreateDirectory(dataPath);
        var host = Begin(data.FullName);
        Load(host);
        var scenes = Play(host);
        int late = inPlay.CountOver(3 * inPlay.Median);
        Console.WriteLine($"a real match of {seconds} s, {renderer.Quality}, {Environment.WorkingSet >> 20} MB of memory at its end");
        if (drawFixedView != null)
            Console.WriteLine($"  fixed view    {fixedView}");
        Console.WriteLine($"  all frames    {all}{ComparedWithFixedView(all)}");
        Console.WriteLine($"  ball in play  {inPlay}{ComparedWithFixedView(inPlay)}");
        Console.WriteLine($"  of {inPlay.Count} frames in play, {late} take over three times the median and {framesWithGarbage} allocate");
        scenes.Print();
        if (dataPath == null)
            Delete(data);
    }

    string ComparedWithFixedView(FrameTimes times) =>
        drawFixedView == null ? "" : $"   {times.Median / fixedView.Median:0.00} times the fixed view";

    Host Begin(string data)
    {
        var host = new Host(
            new()
            {
                Data = new DataFolder(data, writesBehind: true),
                Seed = 1,
                Painter = new SpritePainter(),
                Console = Console.Error,
            }
        );
        MatchSetup.Choose(host.Preferences, playerTeamId: "IND", opponentTeamId: "WI", overs: 5);
        host.Preferences.Set(MatchStateSaver.LOAD_MATCH_STATE, 0); // an earlier run has left its match unfinished
        change.TidyUp(host);
        WarmUp.Begin(host.Log);
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Begin(host, SceneNames.LoadingMatch);
        return host;
    }

    void Load(Host host)
    {
        long began = Stopwatch.GetTimestamp();
        while (host.Scenes.Current != SceneNames.Match)
        {
            // While the next scene is rehearsed, the game stands still.
            bool isRehearsing = change.FindWork(host);
            bool hasPlayed = !isRehearsing && Advance(host);
            if (isRehearsing || hasPlayed)
                Draw(host);
            Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds)); // leaves the cores to the threads for which the page waits
        }
        Console.WriteLine($"loading page: {Stopwatch.GetElapsedTime(began).TotalSeconds:0.0} s");
    }

    SceneTimes Play(Host host)
    {
        var scenes = new SceneTimes(host);
        for (int frames = (int)(seconds / FrameSeconds); frames > 0; frames--)
        {
            long start = Stopwatch.GetTimestamp();
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            Advance(host);
            Draw(host);
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            scenes.AddSince(start);
            all.AddSince(start);
            if (scenes.IsBallInPlay)
            {
                inPlay.AddSince(start);
                if (allocated > 0)
                    framesWithGarbage++;
            }
            if (drawFixedView != null && frames % FramesPerFixedView == 0)
                MeasureFixedView(drawFixedView);
        }
        return scenes;
    }

    static bool Advance(Host host) =>
        host.CatchUp(FrameSeconds, static controls => (controls.WindowWidth, controls.WindowHeight) = WindowSize);

    void MeasureFixedView(Action draw)
    {
        long start = Stopwatch.GetTimestamp();
        draw();
        fixedView.AddSince(start);
    }

    static (int, int) WindowSize => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    void Draw(Host host)
    {
        Snapshot.TakeNext(host, renderer);
        Raylib.BeginDrawing();
        change.Draw();
        if (!host.View.IsEmpty)
            renderer.Draw(host.View);
        host.Ui.Draw();
        Raylib.EndDrawing();
        Gl.Finish();
    }

    static void Delete(DirectoryInfo data)
    {
        try
        {
            data.Delete(recursive: true);
        }
        catch (IOException)
        {
            // A worker thread has just saved clothes for a player there. The system clears the folder some day.
        }
    }
}

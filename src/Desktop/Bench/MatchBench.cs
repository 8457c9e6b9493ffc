using System.Diagnostics;
using Raylib_cs;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Interface;
using Zorvanta.Game;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Bench;

/// <summary>Measures the frames of a real match that the computer plays, with its scenes, replays and display.</summary>
sealed class MatchBench(Renderer renderer, Action drawFixedView)
{
    const int Seconds = 120;
    const float Frame = 1 / 30f;

    // The fixed view is drawn now and then between the match's frames, so that a busy machine disturbs both alike.
    const int FixedViewEvery = 10;

    readonly FrameTimes all = new(),
        inPlay = new(),
        fixedView = new();

    int framesWithGarbage;

    public void Run()
    {
        var data = Directory.CreateTempSubdirectory("zorvanta-");
        Play(Begin(data.FullName));
        int late = inPlay.CountOver(3 * inPlay.Median);
        Console.WriteLine($"a real match of {Seconds} s, {renderer.Quality}");
        Console.WriteLine($"  fixed view    {fixedView}");
        Console.WriteLine($"  all frames    {all}   {all.Median / fixedView.Median:0.00} times the fixed view");
        Console.WriteLine($"  ball in play  {inPlay}   {inPlay.Median / fixedView.Median:0.00} times the fixed view");
        Console.WriteLine($"  of {inPlay.Count} frames in play, {late} take over three times the median and {framesWithGarbage} allocate");
        try
        {
            data.Delete(recursive: true);
        }
        catch (IOException)
        {
            // Somebody is still being dressed, and his clothes are put away there.
        }
    }

    static Host Begin(string data)
    {
        var host = new Host(
            new()
            {
                DataPath = data,
                Seed = 1,
                Painter = new SpritePainter(),
                Console = Console.Error,
            }
        );
        (host.Controls.WindowWidth, host.Controls.WindowHeight) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "WI");
        host.Preferences.Set(GameData.PREFS_MATCH_OVERS, 5);
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Begin(host, SceneNames.Match);
        while (host.Scenes.Current != SceneNames.Match)
        {
            Thread.Sleep(5);
            host.Frame(0);
        }
        return host;
    }

    void Play(Host host)
    {
        var match = host.Scenes.Require<MatchManager>();
        for (int frame = 0; frame < Seconds / Frame; frame++)
        {
            long start = Stopwatch.GetTimestamp(),
                allocated = GC.GetAllocatedBytesForCurrentThread();
            host.CatchUp(Frame, static _ => { });
            Draw(host);
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
            all.AddSince(start);
            if (match is { IsGameUIShown: true, CurrentState: MatchManager.State.BallDelivered or MatchManager.State.BallPlayed })
            {
                inPlay.AddSince(start);
                framesWithGarbage += allocated > 0 ? 1 : 0;
            }
            if (frame % FixedViewEvery != 0)
                continue;
            start = Stopwatch.GetTimestamp();
            drawFixedView();
            fixedView.AddSince(start);
        }
    }

    void Draw(Host host)
    {
        Snapshot.TakeNext(host.View.Photos, renderer);
        Raylib.BeginDrawing();
        renderer.Draw(host.View);
        host.Ui.Draw();
        Raylib.EndDrawing();
        Gl.Finish();
    }
}

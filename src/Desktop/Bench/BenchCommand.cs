/*
 * Times frames in a window and prints the results. Run opens the window and then either measures
 * one real match, if a length was given, or hands over to MeasureAll. That warms up a stage, times
 * whole frames by angle and quality, splits them into parts and, unless angles were chosen, ends
 * with a match. These steps share one stage, match and renderer, and Draw sets the view anew for
 * each frame. Renderers are disposed before Run closes the window that they draw in.
 */
using System.CommandLine;
using System.Diagnostics;
using Raylib_cs;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Gallery;
using Zorvanta.Desktop.Window;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Bench;

/// <summary>Measures how long a frame of a match takes. All variants take turns, so that a busy machine disturbs them equally.</summary>
static class BenchCommand
{
    const int Rounds = 75;
    const int WarmUpRounds = 20;
    const int FramesInRound = 2; // because a part of one frame may be used again for the next
    const int FramesForParts = 40;
    const int FramesUntilAllHasArrived = 60;
    const int UsualMatchSeconds = 120;

    // What a match shows most of the time.
    static readonly string[] usualAngles = ["wait", "runup", "play", "chase", "replay"];

    public static Command Create() => GalleryOptions.Command("bench", "Measure what a frame of a match costs", GalleryOptions.OfBench, Run);

    static void Run(GalleryOptions options)
    {
        var (width, height) = options.Size ?? (1280, 720);
        WindowOpener.Open("Zorvanta", width, height, flags: 0);
        if (options.MatchSeconds is { } seconds)
            MeasureMatch(options, seconds, drawFixedView: null);
        else
            MeasureAll(options);
        Raylib.CloseWindow();
    }

    static void MeasureMatch(GalleryOptions options, int seconds, Action? drawFixedView)
    {
        using var renderer = new Renderer { Quality = Quality.Low };
        new MatchBench(renderer, seconds, options.DataPath, drawFixedView).Run();
    }

    static void MeasureAll(GalleryOptions options)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        using var renderer = new Renderer();
        var stage = new Stage(options);
        var match = MatchDemo.Of(stage, options);
        // Without chosen angles the usual ones are taken. The first, here "wait", also serves for
        // the warm-up and as the fixed view.
        CameraAngle[] angles = [.. (options.Angles.Length > 0 ? options.Angles : usualAngles).Select(CameraAngle.Named)];
        Console.WriteLine(
            $"{width}x{height}, {stage.View.Figures.Count} people on the field, {stage.View.Ground!.Seats.Sum(block => block.People.Length)} in the stands"
        );
        long start = Stopwatch.GetTimestamp();
        Draw(stage, match, renderer, angles[0], Quality.Low, 0);
        Console.WriteLine($"first frame, with everything new to the card: {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
        // The view stays the same, so that what arrives only after some frames is there before
        // memory is read and frames are timed.
        for (int i = 0; i < FramesUntilAllHasArrived; i++)
            Draw(stage, match, renderer, angles[0], Quality.Low, 0);
        // The forced collection keeps garbage out of this number. Shifting by 20 bits turns bytes
        // into whole units of 1,048,576.
        long managed = GC.GetTotalMemory(forceFullCollection: true);
        Console.WriteLine($"{Environment.WorkingSet >> 20} MB of memory, {managed >> 20} MB of it the game's own data");
        MeasureFrames(stage, match, renderer, angles);
        MeasureParts(stage, match, renderer, angles);
        // The fixed view is still drawn by this method's renderer, while the match gets its own
        // from MeasureMatch, so both are alive until the match ends.
        if (options.Angles.Length == 0)
            MeasureMatch(options, UsualMatchSeconds, () => Draw(stage, match, renderer, angles[0], Quality.Low, 0));
    }

    static void MeasureFrames(Stage stage, MatchDemo match, Renderer renderer, CameraAngle[] angles)
    {
        var times = new Dictionary<(CameraAngle, Quality), FrameTimes>();
        foreach (var angle in angles)
        foreach (var quality in Enum.GetValues<Quality>())
            times[(angle, quality)] = new();
        long allocated = 0;
        // Rounds below 0 draw every variant but record nothing. From 0 on, each variant collects
        // 75 * 2 = 150 times.
        for (int round = -WarmUpRounds; round < Rounds; round++)
        {
            // Read only now, so that what the warm-up allocates stays out. The counter covers this
            // thread alone, not the workers.
            if (round == 0)
                allocated = GC.GetAllocatedBytesForCurrentThread();
            foreach (var ((angle, quality), measured) in times)
                for (int frame = 0; frame < FramesInRound; frame++)
                {
                    long start = Stopwatch.GetTimestamp();
                    // All variants of a round get the same times: round 10 draws at 20/60 and
                    // 21/60 of a second. The warm-up starts at -40/60.
                    Draw(stage, match, renderer, angle, quality, (FramesInRound * round + frame) / 60f);
                    if (round >= 0)
                        measured.AddSince(start);
                }
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        foreach (var ((angle, quality), measured) in times)
            Console.WriteLine($"{angle.Name, -9} {quality, -7} {measured}");
        // A whole-number average over all variants: with 15 of them, the sum is divided by 75 * 2
        // * 15 = 2250, and less than a byte a frame shows as 0.
        Console.WriteLine($"{allocated / (Rounds * FramesInRound * times.Count)} bytes allocated a frame");
    }

    static void MeasureParts(Stage stage, MatchDemo match, Renderer renderer, CameraAngle[] angles)
    {
        foreach (var angle in angles)
        foreach (var quality in Enum.GetValues<Quality>())
        {
            // Processor time of all cores together, because that stays true on a busy machine.
            var parts = new Dictionary<string, double>();
            var start = Environment.CpuUsage.TotalTime;
            // Charges a part with the processor time since the part before it. The first part of a
            // frame also bears the aiming and match.Show. Dividing by 40 here makes each sum an
            // average per frame, and a name that comes twice in a frame is added up.
            renderer.PartDrawn = name =>
            {
                Gl.Finish();
                var now = Environment.CpuUsage.TotalTime;
                parts[name] = parts.GetValueOrDefault(name) + (now - start).TotalMilliseconds / FramesForParts;
                start = now;
            };
            for (int i = 0; i < FramesForParts; i++)
            {
                // The callback shares this variable. Setting it anew leaves out what followed the
                // last part of the previous frame, such as EndDrawing.
                start = Environment.CpuUsage.TotalTime;
                Draw(stage, match, renderer, angle, quality, i / 60f);
            }
            renderer.PartDrawn = null;
            Console.WriteLine(
                $"{angle.Name, -9} {quality, -7} processor {parts.Values.Sum():0} ms: "
                    + string.Join(", ", parts.Select(part => $"{part.Key} {part.Value:0.0}"))
            );
        }
    }

    static void Draw(Stage stage, MatchDemo match, Renderer renderer, CameraAngle angle, Quality quality, float time)
    {
        angle.Aim(stage.View.Camera);
        stage.View.Time = time;
        // Plays half a second from the angle's moment over and over: time 0.75 shows Moment +
        // 0.25. The remainder keeps its sign, so the warm-up can show moments just before.
        match.Show(angle.Moment + time % 0.5f);
        renderer.Quality = quality;
        Raylib.BeginDrawing();
        renderer.Draw(stage.View);
        // Waits for the drawing, so that its cost falls into this frame's time and not into a
        // later one.
        Gl.Finish();
        Raylib.EndDrawing();
    }
}

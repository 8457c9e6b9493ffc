using Raylib_cs;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Shows people, motions and grounds, in a window or on a sheet.</summary>
static class GalleryCommand
{
    public static int Run(string[] args)
    {
        if (GalleryOptions.Read(args) is not { } options)
        {
            Console.WriteLine(GalleryOptions.Help);
            return args is ["--help"] ? 0 : 1;
        }
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (options.Sheet != null) Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(options.Size.Width, options.Size.Height, "Zorvanta");
        using var renderer = new Renderer(Path.Combine(AppContext.BaseDirectory, "assets", "shaders")) { Quality = options.Quality };
        var view = MakeView(options);
        var (width, height) = options.Size;
        var pictures = options.Angles.Select(name =>
        {
            Angle.Find(name)?.Aim(view.Camera);
            return Snapshot.Of(view, renderer, width, height);
        }).ToArray();
        Snapshot.Save(ContactSheet.Lay(pictures, Math.Min(pictures.Length, 3)), options.Sheet ?? "gallery.png");
        return 0;
    }

    static View MakeView(GalleryOptions options)
    {
        string grass = options.Ground switch { "b" => "p2", "c" => "street1", "d" => "p3", _ => "p1" };
        var view = new View
        {
            Time = 3,
            Ground = GroundMaker.Make(options.Ground, grass, $"{grass}_{options.Pitch}"),
            Light = GroundMaker.MakeLight(options.Ground, options.Hour),
            BigScreen = ScoreScreen.Paint(new("HARBOUR", "142-3", "16.4", "KARNOR", "58", "LINDOW", "21", "TARGET 188"), new(20, 60, 160)),
        };
        view.Crowd.Excitement = options.Mood;
        return view;
    }
}

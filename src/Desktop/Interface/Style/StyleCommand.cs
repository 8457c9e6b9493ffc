using Raylib_cs;
using SkiaSharp;
using Zorvanta.Desktop.Window;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Opens the style guide, or saves pictures of its pages.</summary>
static class StyleCommand
{
    const string Help = """
        style                                       walk through the style guide
        style --sheet FILE [PAGE ...] [--size WxH]  save a picture of its pages, one below the other
        """;

    public static int Run(string[] words)
    {
        string? sheet = null;
        var pages = new List<string>();
        int width = 1280,
            height = 720;
        for (int i = 0; i < words.Length; i++)
        {
            bool hasNext = i + 1 < words.Length;
            if (words[i] == "--sheet" && hasNext)
                sheet = words[++i];
            else if (
                words[i] == "--size"
                && hasNext
                && words[i + 1].Split('x') is [var w, var h]
                && int.TryParse(w, out width)
                && int.TryParse(h, out height)
            )
                i++;
            else if (StyleGuide.Pages.ContainsKey(words[i]))
                pages.Add(words[i]);
            else
                return Explain();
        }
        if (sheet == null)
            Walk(width, height);
        else
            Save(sheet, pages.Count > 0 ? pages : [.. StyleGuide.Pages.Keys], width, height);
        return 0;
    }

    static int Explain()
    {
        Console.WriteLine(Help);
        Console.WriteLine($"Pages: {string.Join(", ", StyleGuide.Pages.Keys)}");
        return 1;
    }

    static void Save(string file, List<string> pages, int width, int height)
    {
        using var sheet = new SKBitmap(width, height * pages.Count);
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < pages.Count; i++)
        {
            using var picture = new SKBitmap(width, height);
            var ui = new Ui(new PicturePainter(picture));
            var controls = new Controls { WindowWidth = width, WindowHeight = height };
            for (int frame = 0; frame < 90; frame++)
            {
                ui.Frame(controls, 1 / 60f);
                StyleGuide.Pages[pages[i]](ui);
                ui.EndFrame();
            }
            ui.Draw();
            canvas.DrawBitmap(picture, 0, i * height, SKSamplingOptions.Default);
            foreach (string text in ui.CutWords)
                Console.WriteLine($"{pages[i]}: no room for \"{text}\"");
        }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    static void Walk(int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(width, height, "Zorvanta style guide");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(60);
        var (ui, controls, guide) = (new Ui(new SpritePainter()), new Controls(), new StyleGuide());
        while (!Raylib.WindowShouldClose())
        {
            ControlsReader.Read(controls);
            ui.Frame(controls, Raylib.GetFrameTime());
            guide.Show(ui);
            ui.EndFrame();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            ui.Draw();
            Raylib.EndDrawing();
        }
        Raylib.CloseWindow();
    }
}

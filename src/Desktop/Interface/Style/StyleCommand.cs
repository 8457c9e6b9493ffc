/*
 * Defines the style command, which paints the program's icon, saves pages as one tall picture, or
 * opens the guide in a window. Save runs each page without a window, on a Ui that paints into a
 * bitmap, while Walk drives the guide with live input until the window closes. Both follow the
 * same order: Frame, show the page, EndFrame, then Draw.
 */
using System.CommandLine;
using Raylib_cs;
using SkiaSharp;
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Window;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>Opens the style guide, or saves pictures of its pages.</summary>
static class StyleCommand
{
    public static Command Create()
    {
        var sheet = new Option<string>("--sheet") { Description = "Save the pages one below the other, and leave", HelpName = "FILE" };
        var icon = new Option<string>("--icon") { Description = "Paint the program's icon anew, and leave", HelpName = "FILE" };
        var size = Options.Size("Of the window, or of each page");
        var pages = new Argument<string[]>("pages") { Description = "The pages of the sheet; all when left out" };
        // Other names are refused when the command line is parsed, so Save can look up each page
        // without a check.
        pages.AcceptOnlyFromAmong([.. StyleGuide.Pages.Keys]);
        var command = new Command("style", "Walk through the parts of the interface") { sheet, icon, size, pages };
        command.SetAction(given =>
        {
            var (width, height) = given.GetValue(size) ?? (1280, 720);
            // The icon wins over the sheet, and the sheet over the window. Page names matter only
            // for the sheet.
            if (given.GetValue(icon) is { } iconFile)
                ProgramIcon.Save(iconFile);
            else if (given.GetValue(sheet) is { } file)
                Save(file, given.GetValue(pages) is [_, ..] named ? [.. named] : [.. StyleGuide.Pages.Keys], width, height);
            else
                Walk(width, height);
        });
        return command;
    }

    static void Save(string file, List<string> pages, int width, int height)
    {
        // Three pages of 1280 by 720 make a sheet of 1280 by 2160.
        using var sheet = new SKBitmap(width, height * pages.Count);
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < pages.Count; i++)
        {
            using var picture = new SKBitmap(width, height);
            var ui = new Ui(new PicturePainter(picture));
            var controls = new Controls { WindowWidth = width, WindowHeight = height };
            // Ninety steps of 1/60 make 1.5 seconds, which gives entrances time to move on. The
            // fixed step makes the picture independent of the machine's speed, and only the last
            // frame is drawn.
            for (int frame = 0; frame < 90; frame++)
            {
                ui.Frame(controls, 1 / 60f);
                StyleGuide.Pages[pages[i]](ui);
                ui.EndFrame();
            }
            ui.Draw();
            canvas.DrawBitmap(picture, 0, i * height, SKSamplingOptions.Default);
            // Reports texts that didn't fit, with the page they are on.
            foreach (string text in ui.CutWords)
                Console.WriteLine($"{pages[i]}: no room for \"{text}\"");
        }
        // Opened only after the pages are painted, so a page that throws leaves an existing file
        // untouched.
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    static void Walk(int width, int height)
    {
        // The window comes first, because raylib needs it for textures and input.
        WindowOpener.Open("Zorvanta style guide", width, height, ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        // Escape would otherwise close the window, which is raylib's default.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(60);
        var (ui, controls, guide) = (new Ui(new SpritePainter()), new Controls(), new StyleGuide());
        while (!Raylib.WindowShouldClose())
        {
            // Input must be read before the Ui's frame begins, or the page would answer to the
            // keys of the frame before.
            controls.BeginFrame();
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

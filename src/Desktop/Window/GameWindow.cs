using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;

namespace Zorvanta.Desktop.Window;

/// <summary>The window. It reads the player's input, plays a frame, and draws it.</summary>
sealed class GameWindow : IDisposable
{
    const int Width = 1280;
    const int Height = 720;
    const int LeastWidth = 640;
    const int LeastHeight = 360;

    // The height that a title bar and a task bar take up.
    const int Bars = 80;

    readonly Renderer renderer = new();
    readonly Stopwatch clock = new();
    readonly SceneChange change;
    double lastDrawn = double.MinValue;
    bool wasAway;
    bool wasInFront;

    GameWindow() => change = new(renderer);

    public static GameWindow Open(string title, (int Width, int Height)? size)
    {
        var (width, height) = size ?? (Width, Height);
        WindowOpener.Open(title, width, height, ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HighDpiWindow);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(LeastWidth, LeastHeight);
        if (!FitsScreen())
            Raylib.MaximizeWindow(); // the system would cut it off, and the library wouldn't notice
        return new GameWindow();
    }

    /// <summary>Plays until the window is closed. A signal to end the program also closes the window, so that nothing is lost.</summary>
    public void Run(Host host, int speed)
    {
        using var byKeys = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var bySystem = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var byTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        clock.Restart();
        double before = 0;
        while (!IsClosing && !Raylib.WindowShouldClose())
        {
            double now = clock.Elapsed.TotalSeconds;
            NotifyBackground(host);
            if (!wasAway && HasSize && change.FindWork(host))
            {
                Draw(host);
                continue;
            }
            bool hasPlayed = host.CatchUp((float)(now - before) * speed, ReadInput);
            before = now;
            if (!hasPlayed)
                continue;
            if (HasSize && NeedsDrawing(host, now))
                Draw(host);
            else
                WaitForNextFrame(host, now);
        }

        void Close(PosixSignalContext signal) => signal.Cancel = IsClosing = true;
    }

    /// <summary>From now on, garbage is collected at each change of scenes.</summary>
    public void TidyUpAfter(Host host) => change.TidyUp(host);

    public void Draw(Host host)
    {
        lastDrawn = clock.Elapsed.TotalSeconds;
        Snapshot.TakeNext(host, renderer);
        Raylib.BeginDrawing();
        change.Draw();
        Raylib.ClearBackground(Color.Black);
        if (!host.View.IsEmpty)
            renderer.Draw(host.View);
        host.Ui.Draw();
        while (host.View.Screenshots.TryDequeue(out var taken))
            taken(Snapshot.OfWindow());
        Raylib.EndDrawing();
    }

    /// <summary>Draws a frame, and returns the whole window as a picture.</summary>
    public PictureData DrawPicture(Host host)
    {
        PictureData? picture = null;
        host.View.Screenshots.Enqueue(taken => picture = taken);
        Draw(host);
        return picture!;
    }

    /// <summary>Takes a photo that somebody waits for, and leaves the window as it is.</summary>
    public void TakePhoto(Host host) => Snapshot.TakeNext(host, renderer);

    public static void Save(string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        var picture = Raylib.LoadImageFromScreen();
        bool isSaved = Raylib.ExportImage(picture, file);
        Raylib.UnloadImage(picture);
        if (!isSaved)
            throw new UsageException($"The picture {file} can't be saved: its name must end in .png, and there must be room for it.");
    }

    public bool IsClosing { get; set; }

    public Quality Quality
    {
        get => renderer.Quality;
        set => renderer.Quality = value;
    }

    /// <summary>Whether to wait until everything can be seen, however long a frame takes.</summary>
    public bool IsPatient
    {
        set => renderer.IsPatient = value;
    }

    public void Dispose()
    {
        renderer.Dispose();
        Raylib.CloseWindow();
    }

    // On some systems a minimised window is 0 x 0.
    static bool HasSize => Raylib.GetRenderWidth() > 0 && Raylib.GetRenderHeight() > 0;

    static bool FitsScreen()
    {
        int screen = Raylib.GetCurrentMonitor();
        // Only macOS measures its screens in the same large units as its windows.
        var (width, height) = OperatingSystem.IsMacOS()
            ? (Raylib.GetScreenWidth(), Raylib.GetScreenHeight())
            : (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return width <= Raylib.GetMonitorWidth(screen) && height + Bars <= Raylib.GetMonitorHeight(screen);
    }

    /// <summary>
    /// A still menu stays on the window without being drawn. Once a second is enough to replace what something may have covered.
    /// </summary>
    bool NeedsDrawing(Host host, double now) =>
        host.InterfaceChanged
        || (!host.View.IsEmpty && !host.View.IsAtRest)
        || !host.View.Photos.IsEmpty
        || host.View.Screenshots.Count > 0
        || now - lastDrawn > 1
        || Raylib.IsWindowResized();

    void WaitForNextFrame(Host host, double now)
    {
        Raylib.PollInputEvents();
        double left = 1.0 / host.Device.FrameRate - (clock.Elapsed.TotalSeconds - now);
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, left))); // the library's own wait keeps a core busy at its end
    }

    static void ReadInput(Controls controls)
    {
        ControlsReader.Read(controls);
        if (controls.Keys.WasPressed(Key.F11))
            Raylib.ToggleBorderlessWindowed();
    }

    void NotifyBackground(Host host)
    {
        bool away = Raylib.IsWindowMinimized() || Raylib.IsWindowHidden();
        if (away != wasAway)
            host.Scenes.NotifyBackground(away);
        wasAway = away;
        bool isInFront = Raylib.IsWindowFocused();
        if (wasInFront != isInFront)
            host.IsLeftAlone = wasInFront;
        wasInFront = isInFront;
    }
}

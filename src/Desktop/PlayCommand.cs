/*
 * Turns the command line into a running game and an exit code. Run reads the arguments, answers a
 * call for help, opens the window and leaves the rest to Play, which builds the host, applies the
 * wishes from the command line, begins a scene and then gives control to a rehearsal or to the
 * window's own loop. Failures go through Fail, which yields 1; help and a normal end yield 0.
 */
using System.Globalization;
using Zorvanta.Desktop.Interface;
using Zorvanta.Desktop.Sound;
using Zorvanta.Desktop.Window;
using Zorvanta.Game;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop;

/// <summary>Opens the window and plays.</summary>
static class PlayCommand
{
    const string Name = "Zorvanta",
        LastError = "last-error.txt";

    public static int Run(string[] args)
    {
        if (CommandLine.Read(args, out string? complaint) is not { } line)
            return Fail(complaint!);
        if (line.WantsHelp)
        {
            Console.WriteLine(CommandLine.Help);
            return 0;
        }
        // Made outside the try, because the catch block needs it to store the details of the
        // error.
        var folder = new DataFolder(line.DataPath ?? DataFolder.OfSystem(Name));
        try
        {
            // The window is closed before the catch block below runs, since leaving the try
            // disposes it first.
            using var window = GameWindow.Open(Name, line.Size);
            if (window == null)
                return Fail("No window could be opened. Zorvanta needs a screen and an OpenGL 3.3 driver.");
            Play(line, folder, window);
            return 0;
        }
        catch (Exception e)
        {
            folder.Write(LastError, System.Text.Encoding.UTF8.GetBytes(e.ToString()));
            return Fail($"Sorry, Zorvanta had to stop: {e.Message} Your progress is kept. Details are in {folder.PathOf(LastError)}");
        }
    }

    static void Play(CommandLine line, DataFolder folder, GameWindow window)
    {
        using var speakers = line.Shots.Count > 0 ? new SilentSpeakers() : Speakers.Open(Console.Error); // a rehearsal runs ahead of any sound
        var host = new Host(
            new HostOptions
            {
                DataPath = folder.Path,
                Seed = line.Seed,
                Device = new DesktopDevice(folder),
                Painter = new SpritePainter(),
                Speakers = speakers,
                Console = Console.Error,
            }
        );
        // Preferences, quality and the computer player are set before Begin, so that the first
        // scene already starts with them.
        foreach (var (key, value) in line.Preferences)
            Set(host.Preferences, key, value);
        if (line.Quality is { } quality)
            window.Quality = quality;
        if (line.IsWatched)
            ZorvantaGame.LetComputerPlay(host);
        host.Scenes.Changed += static _ => GC.Collect(2, GCCollectionMode.Aggressive); // making a scene's art leaves much behind
        ZorvantaGame.Begin(host, line.Scene ?? SceneNames.Start);
        if (line.Shots.Count > 0)
            new Rehearsal(line, window).Run(host);
        else
            window.Run(host);
        host.Preferences.Save();
    }

    /// <summary>Whole numbers, fractions with a point, lists parted by semicolons, and texts.</summary>
    static void Set(PreferenceStore preferences, string key, string value)
    {
        // The order matters, since a whole number would also parse as a fraction: 5 becomes an
        // int, 0.5 a float, a;b a list of two, and what is left stays text.
        if (int.TryParse(value, CultureInfo.InvariantCulture, out int number))
            preferences.Set(key, number);
        else if (float.TryParse(value, CultureInfo.InvariantCulture, out float fraction))
            preferences.Set(key, fraction);
        else if (value.Contains(';'))
            preferences.SetList(key, value.Split(';'));
        else
            preferences.Set(key, value);
    }

    static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return 1;
    }
}

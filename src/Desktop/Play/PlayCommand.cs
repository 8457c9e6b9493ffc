/*
 * Starts the game and sees it to its end. Run claims the data folder, opens the log and calls
 * Play, which builds the window, the sound and the host, then the game's own server, and loads the
 * first scene. If screenshots are planned, the run is a rehearsal: a script drives it, without
 * sound. Once the session has begun, its end saves the preferences, and Run then finishes the
 * folder's waiting files.
 */
using System.CommandLine;
using System.Globalization;
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Interface;
using Zorvanta.Desktop.Online;
using Zorvanta.Desktop.Sound;
using Zorvanta.Desktop.Window;
using Zorvanta.Game;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Play;

/// <summary>Opens the window and plays.</summary>
static class PlayCommand
{
    const string Name = "Zorvanta";
    const float SecondsForLastGame = 3;

    public static void AddTo(RootCommand program)
    {
        foreach (var option in PlayOptions.All)
            program.Add(option);
        program.SetAction(static given => Run(new PlayOptions(given)));
    }

    static int Run(PlayOptions options)
    {
        string path = options.DataPath ?? DataFolder.OfSystem(Name);
        // Taken before the folder is opened and, as the first using, released last, after the
        // finally block has finished the writes. So another copy can't claim the folder while
        // files are still waiting.
        using var claim = FolderClaim.Take(path, SecondsForLastGame);
        if (claim == null)
            return UsageException.Guard(() => AlreadyOpenNotice.Tell(path, hasReader: options.Screenshots.Length == 0));
        var folder = new DataFolder(path, writesBehind: true);
        using var logging = LogFile.Open(folder);
        var log = new Log(Console.Error, logging.CreateLogger(Name));
        try
        {
            return UsageException.Guard(() => Play(options, folder, log));
        }
        catch (Exception e)
        {
            // The folder writes behind, so files may still be waiting here. Finish has to come
            // before HasUnsavedFiles, or the farewell could report a loss that hasn't happened.
            folder.Finish();
            string progress = folder.HasUnsavedFiles ? "The disk is full: your progress is not saved." : "Your progress is kept.";
            string farewell = $"Sorry, {Name} had to stop: {e.Message} {progress} Details are in {folder.PathOf(LogFile.Name)}";
            log.Fail(farewell, e);
            StartFailure.ShowWithoutConsole(farewell);
            return 1;
        }
        finally
        {
            folder.Finish();
        }
    }

    static void Play(PlayOptions options, DataFolder folder, Log log)
    {
        // The usings end in reverse order: first the server, then the sound and the sleep blocker,
        // and the window last.
        using var window = GameWindow.Open(Name, options.Size);
        using var wakefulness = SleepBlocker.Keep();
        bool isRehearsal = options.Screenshots.Length > 0;
        using var speakers = isRehearsal ? new SilentSpeakers() : Speakers.Open(log); // a rehearsal runs ahead of any sound
        var host = new Host(
            new HostOptions
            {
                Data = folder,
                Seed = options.Seed,
                Device = new DesktopDevice(folder, window, options.Quality),
                Painter = new SpritePainter(),
                Speakers = speakers,
                Log = log,
            }
        );
        // Comes before Install and the first Load, so that what they start finds the given
        // preferences in place.
        foreach (var (key, value) in options.Preferences)
            Set(host.Preferences, key, value);
        if (options.Quality is { } quality)
            window.Quality = quality;
        if (options.IsWatched)
            ZorvantaGame.LetComputerPlay(host);
        if (options.IsReported)
            host.Scenes.Add("report").Add<ScreenReport>().Object.SurvivesLoads = true;
        window.TidyUpAfter(host);
        ZorvantaGame.Install(host);
        // StartFor looks up the client objects among the host's scenes and gives them their
        // connection, so it stands after Install and before the first scene loads. It returns null
        // if the settings name a server, and the using accepts that.
        using var server = OwnServer.StartFor(host, waitsForAnswers: isRehearsal);
        string first = options.Scene ?? SceneNames.Start;
        if (!host.Scenes.Knows(first))
            throw new UsageException($"There is no scene \"{first}\". There is: {string.Join(", ", host.Scenes.Names.Order())}");
        if (!isRehearsal)
            WarmUp.Begin(log);
        host.Scenes.Load(first);
        try
        {
            if (isRehearsal)
                new ScriptedSession(options, window).Run(host);
            else
                window.Run(host, options.Speed);
        }
        finally
        {
            host.Preferences.Save(); // even if a fault ends the game
        }
    }

    /// <summary>Values may be whole numbers, fractions with a point, lists separated by semicolons, and texts.</summary>
    static void Set(PreferenceStore preferences, string key, string value)
    {
        // The narrowest kind is tried first: "5" is stored as a whole number, "0.5" as a fraction,
        // "1;2" as a list of two texts and "abc" as a text. A whole number too big for an int,
        // such as 3000000000, becomes a fraction.
        if (int.TryParse(value, CultureInfo.InvariantCulture, out int number))
            preferences.Set(key, number);
        else if (float.TryParse(value, CultureInfo.InvariantCulture, out float fraction))
            preferences.Set(key, fraction);
        else if (value.Contains(';'))
            preferences.SetList(key, value.Split(';'));
        else
            preferences.Set(key, value);
    }
}

/*
 * Runs matches of the computer frame by frame and picks out the replays that were asked for. Run
 * looks up their names and opens the window and the game, Play starts one match after another and
 * skips unwanted replays, and Show presents a wanted one, either in the window or as stills on a
 * sheet. Game time moves only through Step, always by the same sixtieth of a second, however long
 * the drawing takes. A replay leaves the wanted list once it has been shown, and the sheet is
 * saved after the last match.
 */
using Raylib_cs;
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Window;
using Zorvanta.Game;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Lets the computer play unseen until the requested replays and reviews come up, and shows each.</summary>
sealed class ReplayShow(GalleryOptions options, GameWindow window, Host host)
{
    const float FrameSeconds = 1 / 60f;
    const int Columns = 6;
    const int UsualPictures = 12;

    readonly List<PictureData> sheet = [];

    public static void Run(GalleryOptions options)
    {
        using var window = GameWindow.Open("Zorvanta", options.Size);
        window.Quality = options.Quality;
        // ToList looks up the names at once, so an unknown one is reported before a game is
        // opened. Play later removes entries from this same list.
        var wanted = options
            .Replays.Select(name => Highlight.Named(name) ?? throw new UsageException($"There is no replay \"{name}\"."))
            .ToList();
        var data = Directory.CreateDirectory(Path.Combine(DataFolder.OfSystem("Zorvanta"), "gallery of replays"));
        var host = FilmedGame.Open(data, options.Seed, hasFullRules: true);
        new ReplayShow(options, window, host).Play(wanted);
    }

    void Play(List<Highlight> wanted)
    {
        while (wanted.Count > 0 && !Raylib.WindowShouldClose())
        {
            BeginMatch();
            // Both are fetched again for each match, because BeginMatch has just loaded its scene
            // anew. The match counts as over when the StatsMenu opens, and the next one goes on
            // with what is still wanted.
            var (highlights, result) = (new Highlights(host.Scenes), host.Scenes.Require<StatsMenu>());
            highlights.TakeOver();
            while (wanted.Count > 0 && !result.IsOpen)
            {
                Step();
                if (wanted.Find(highlights.IsOn) is not { } highlight)
                {
                    highlights.Skip();
                    continue;
                }
                // A replay that gave no picture stays on the list, so another one of its kind can
                // take its place.
                if (!Show(highlight, highlights))
                    continue;
                wanted.Remove(highlight);
                Console.WriteLine(highlight.Name);
            }
        }
        if (options.Sheet != null)
            Snapshot.Save(ContactSheet.Lay(sheet, Columns), options.Sheet);
    }

    void BeginMatch()
    {
        MatchSetup.Choose(
            host.Preferences,
            playerTeamId: options.Teams.ElementAtOrDefault(0) ?? "IND",
            opponentTeamId: options.Teams.ElementAtOrDefault(1) ?? "AUS",
            overs: 20,
            matchTime: GameData.TIME_DUSK
        );
        host.Scenes.Load(SceneNames.Match);
        host.AwaitScene();
        Step();
    }

    void Step()
    {
        host.AwaitDresser(); // a person who isn't dressed yet would be missing in the recording
        host.BeginFrame();
        host.Frame(FrameSeconds);
    }

    // Returns false if it was over before its first picture.
    bool Show(Highlight highlight, Highlights highlights)
    {
        int taken = 0;
        float seen = 0;
        // From 0, with neither Every nor To, a replay of 6 seconds has a gap of 6 / 12 = 0.5. With
        // Every alone there is no upper limit, and stills are taken until the replay ends.
        float from = options.From;
        float gap = options.Every ?? ((options.To ?? highlight.Seconds) - from) / UsualPictures;
        float to = options.To ?? (options.Every == null ? highlight.Seconds : float.MaxValue);
        for (; highlights.IsOn(highlight) && seen < to; Step(), seen += FrameSeconds)
        {
            if (options.Sheet == null)
            {
                window.Draw(host);
                continue;
            }
            // Stills lie in the middle of their gaps: with a gap of 0.5 from 0, they are due at
            // 0.25, 0.75 and so on up to 5.75 of 6 seconds. The first frame at or after that time
            // is taken.
            float next = from + (taken + 0.5f) * gap;
            if (next < to && seen >= next)
            {
                sheet.Add(Take());
                taken++;
            }
        }
        if (options.Sheet == null)
            return true;
        if (taken == 0)
            return false;
        // With 6 columns, 8 stills are filled up with 4 copies of the last, while 12 need none.
        // There is a last one, because taken is above 0 here.
        while (sheet.Count % Columns != 0)
            sheet.Add(sheet[^1]); // the next replay begins a row of its own
        return true;
    }

    PictureData Take()
    {
        host.AwaitDresser();
        window.IsPatient = true;
        return window.DrawPicture(host);
    }
}

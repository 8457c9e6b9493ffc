/*
 * Plays a match in steps of a sixtieth of a second, however long the drawing takes, and collects a
 * picture whenever enough time of play has passed. Shoot runs the loop, Take fills the strip, and
 * SaveSheet empties it into a file when a sheet is full or a ball ends. The strip and the count of
 * sheets thus belong to one ball at a time. The window opens with the object and closes in
 * Dispose.
 */
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Gallery;
using Zorvanta.Desktop.Window;
using Zorvanta.Game;
using Zorvanta.Game.Art;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Film;

/// <summary>Plays a match and lays its pictures onto sheets, a few for each ball.</summary>
/// <param name="every">Seconds from picture to picture.</param>
sealed class FilmMaker(DirectoryInfo folder, (int Width, int Height) size, float every) : IDisposable
{
    public static readonly (int, int) UsualSize = (480, 270);

    const float FrameSeconds = 1 / 60f;
    const int Overs = 20;

    // A sheet is seen whole on most screens.
    const int SheetWidth = 1440;
    const int SheetHeight = 810;

    /// <summary>
    /// The usual 480 by 270 gives three columns and three rows, so nine pictures a sheet. A picture
    /// larger than the sheet still gets one place.
    /// </summary>
    readonly int columns = Math.Max(SheetWidth / size.Width, 1);
    readonly int rows = Math.Max(SheetHeight / size.Height, 1);
    readonly GameWindow window = GameWindow.Open("Zorvanta", size);
    readonly List<PictureData> strip = [];
    int sheetsOfBall;

    public void Shoot(SeenMatch.Role role, int balls, int seed, double? skipsAfter, bool hasFullRules)
    {
        ArtThreads.AreHurried = true;
        window.IsPatient = true;
        var host = FilmedGame.Open(folder.CreateSubdirectory("data"), seed, hasFullRules);
        SeenMatch.Choose(host, role, Overs, "IND", "AUS");
        host.Scenes.Load(SceneNames.Match);
        while (host.Scenes.Current != SceneNames.Match)
            host.Idle();
        var match = new SeenMatch(host, role, seed) { SkipsAfter = skipsAfter };
        using var stories = File.CreateText(Path.Combine(folder.FullName, "balls.txt"));
        int ball = 0; // the first strip shows what comes before the first ball
        float sinceLast = 0;
        // Strip 0 comes before the first ball, so six balls make up to seven strips, 0 to 6.
        while (ball <= balls && !match.IsOver)
        {
            host.AwaitDresser();
            host.BeginFrame();
            if (match.Step(FrameSeconds))
            {
                // This comes before the number goes up, so that the pictures left over are filed
                // under the ball that they show.
                EndBall(ball);
                stories.WriteLine($"{ball:00}: {(ball == 0 ? "before the first ball" : match.Story)}");
                ball++;
            }
            sinceLast += FrameSeconds;
            if (sinceLast < every)
                continue;
            // What is left over counts towards the next picture, which keeps the average right.
            // With 0.04 seconds, the first picture comes after three frames and the second after
            // two more. There is at most one a frame.
            sinceLast -= every;
            Take(host, ball);
        }
    }

    public void Dispose() => window.Dispose();

    void Take(Host host, int ball)
    {
        strip.Add(window.DrawPicture(host));
        if (strip.Count == columns * rows)
            SaveSheet(ball);
    }

    void EndBall(int ball)
    {
        if (strip.Count > 0)
            SaveSheet(ball);
        sheetsOfBall = 0;
    }

    void SaveSheet(int ball)
    {
        Snapshot.Save(ContactSheet.Lay(strip, columns), Path.Combine(folder.FullName, $"ball-{ball:00}-{sheetsOfBall + 1:00}.png"));
        strip.Clear();
        sheetsOfBall++;
    }
}

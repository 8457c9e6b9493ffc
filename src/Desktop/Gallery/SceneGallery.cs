/*
 * Starts the game with a data folder of its own, brings it into a match and plays chosen takes of
 * cut scenes there. The constructor does the preparing in a fixed order: find the takes, choose
 * the teams, load the match, check the squads, wait for the showcase and the curtain, and set the
 * ground. After that, Run either lets PlayFrom go round the takes in an open window, or has
 * TakeSheet step through them and saves the stills. Until the window takes over, time moves only
 * through PlayUntil.
 */
using Zorvanta.Desktop.Commands;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Desktop.Interface;
using Zorvanta.Desktop.Window;
using Zorvanta.Game;
using Zorvanta.Game.Art;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Recipes;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Plays the scenes of a real match, again and again in a window, or on a sheet with a row for each take.</summary>
sealed class SceneGallery
{
    const int UsualColumns = 4;
    const float FrameSeconds = 1 / 60f;

    // After so many seconds, no curtain covers the match any more.
    const float CurtainSeconds = 1.5f;

    readonly GalleryOptions options;
    readonly GameWindow window;
    readonly Host host;
    readonly List<(SceneScript Script, int Take)> takes;
    readonly SceneShowcase showcase;

    SceneGallery(GalleryOptions options, GameWindow window)
    {
        this.options = options;
        this.window = window;
        // With a data folder of its own, it leaves the player's set-up and saved match alone.
        var folder = new DataFolder(Path.Combine(DataFolder.OfSystem("Zorvanta"), "gallery"));
        host = new(
            new()
            {
                DataPath = folder.Path,
                Seed = 1,
                Device = new DesktopDevice(folder, window, options.Quality),
                Painter = new SpritePainter(),
            }
        );
        window.Quality = options.Quality;
        // The takes are found here, once there is a host to ask for the book, so a misspelt scene
        // is reported before the match is loaded.
        takes = [.. options.Scenes.SelectMany(TakesOf)];
        var (player, opponent) = (TeamOf(0, "IND"), TeamOf(1, "AUS"));
        MatchSetup.Choose(
            host.Preferences,
            playerTeamType: player.Type,
            playerTeamId: player.Id,
            opponentTeamType: opponent.Type,
            opponentTeamId: opponent.Id
        );
        ZorvantaGame.Begin(host, SceneNames.Match);
        PlayUntil(() => host.Scenes.Current == SceneNames.Match);
        var squads = host.Scenes.Require<XMLGamePlayers>();
        // A wrong team shows only now, as a squad that is missing or empty, because the names were
        // passed on unchecked.
        if (squads.GetMyCurrentTeam().players is not { Count: > 0 } || squads.GetMyOpponentTeam().players is not { Count: > 0 })
            throw new UsageException($"One of these is no team: {string.Join(", ", options.Teams)}");
        // This can also happen with one team given: "AUS" alone takes the first place and meets
        // the usual opponent, which is "AUS" too.
        if (squads.GetMyCurrentTeam().id == squads.GetMyOpponentTeam().id)
            throw new UsageException("A team can't play itself.");
        showcase = host.Scenes.Add("showcase").Add<SceneShowcase>();
        PlayUntil(() => showcase.IsReady && Runner.Age > CurtainSeconds);
        host.AwaitDresser(); // a scene may be left out while its people have no clothes yet
        SetGround();
    }

    /// <summary>
    /// A sheet never begins before 0.1 seconds, even if an earlier time is asked for.
    /// </summary>
    float From => MathF.Max(options.From, 0.1f);
    CutSceneRunner Runner => host.Scenes.Require<CutSceneRunner>();

    public static void Run(GalleryOptions options)
    {
        using var window = GameWindow.Open("Zorvanta", options.Size ?? (options.Sheet == null ? null : (640, 360)));
        var gallery = new SceneGallery(options, window);
        if (options.Sheet != null)
            Snapshot.Save(gallery.TakeSheet(), options.Sheet);
        else
        {
            gallery.PlayFrom(0);
            window.Run(gallery.host, speed: 1);
        }
    }

    /// <summary>
    /// "name" stands for all takes of a scene and "name:2" for its second, which has the number 1
    /// here. The number is compared as text, so "name:02" finds nothing and is refused.
    /// </summary>
    IEnumerable<(SceneScript, int)> TakesOf(string wanted)
    {
        var (book, words) = (SceneBook.Of(host), wanted.Split(':'));
        if (!book.TryGetValue(words[0], out var script))
            throw new UsageException($"There is no scene \"{words[0]}\". There is: {string.Join(", ", book.Keys.Order())}");
        var numbers = Enumerable.Range(0, script.Takes.Count).Where(number => words.Length == 1 || words[1] == $"{number + 1}").ToList();
        return numbers.Count > 0 ? numbers.Select(number => (script, number)) : throw new UsageException($"There is no take \"{wanted}\".");
    }

    (string Type, string Id) TeamOf(int place, string otherwise)
    {
        // A type may stand before the name with a slash: "X/IND" gives X and IND, while plain
        // "IND" gives ODI and IND. A place that was left empty takes the usual team.
        string[] words = (options.Teams.ElementAtOrDefault(place) ?? otherwise).Split('/');
        return (words.Length > 1 ? words[0] : "ODI", words[^1]);
    }

    /// <summary>
    /// Takes the gallery's name of a ground, as in Stage.GroundNames; an unknown one throws.
    /// Preparing has to be finished before the ground is shown, hence the Wait.
    /// </summary>
    void SetGround()
    {
        var (stadium, grass) = Stage.GroundNames[options.Ground];
        var setting = new GroundAndSky(stadium, grass, $"{grass}_{options.Pitch}", options.Hour);
        GroundLoader.Of(host).Prepare(setting).Wait();
        GroundLoader.Of(host).Show(setting);
        host.View.HasHardShadows = true;
    }

    /// <summary>
    /// The remainder leads back to the start: after number 2 of 3 takes comes 3 % 3 = 0. The next
    /// take is handed over as a callback, so this returns without waiting for the scene.
    /// </summary>
    void PlayFrom(int number) => Play(takes[number % takes.Count], () => PlayFrom(number + 1));

    void Play((SceneScript Script, int Take) one, Action then)
    {
        Runner.FixedTake = one.Take;
        showcase.Play(one.Script.Name, then);
    }

    PictureData TakeSheet()
    {
        window.IsPatient = true;
        List<PictureData> pictures = [];
        // All rows share one number of columns, so with a fixed gap the longest take sets it. From
        // 0.1 to 6.9 with a gap of 2, that is 3 + 1 = 4 stills, at 0.1, 2.1, 4.1 and 6.1.
        int columns = options.Every is { } gap ? takes.Max(one => (int)((UntilOf(one.Script) - From) / gap)) + 1 : UsualColumns;
        foreach (var (script, take) in takes)
        {
            Play((script, take), static () => { });
            // Without a fixed gap, the first still is at From and the last at the end: 4 columns
            // from 0.1 to 6.9 are 6.8 / 3 = 2.27 seconds apart.
            float step = options.Every ?? (UntilOf(script) - From) / (columns - 1);
            for (int i = 0; i < columns; i++)
            {
                float time = From + i * step;
                PlayUntil(() => Runner.Age >= time);
                pictures.Add(Caption.Write(Picture(), i == 0 ? $"{script.Name}:{take + 1}  {time:0.0}" : $"{time:0.0}", ""));
            }
        }
        return ContactSheet.Lay(pictures, columns);
    }

    /// <summary>
    /// A scene of 6 seconds with a tail of 1 is followed up to 6.9, unless another end was asked
    /// for.
    /// </summary>
    float UntilOf(SceneScript script) => options.To ?? script.Seconds + script.Tail - 0.1f;

    PictureData Picture()
    {
        host.AwaitDresser();
        // A frame of no length brings the game up to date after the wait for clothes, while the
        // scene stays at the moment that its caption names.
        host.Frame(0);
        return window.DrawPicture(host);
    }

    /// <summary>
    /// The condition is tested first, so nothing moves if it already holds. It must be one that
    /// comes true through the running of frames, because nothing else ends the loop.
    /// </summary>
    void PlayUntil(Func<bool> isReached)
    {
        while (!isReached())
        {
            host.AwaitScene();
            host.BeginFrame();
            host.Frame(FrameSeconds);
        }
    }
}

/*
 * Holds one View and the makers that fill it, for the gallery's photographers to share. The
 * constructor reads motions and costumes from the assets, opens the cache for the art and, for
 * most uses, sets a first ground and hour. SetGround changes only the ground and SetHour only the
 * light, so a move to another ground takes both calls with the same name.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Costumes;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A ground under its light, and what is needed to put people on it.</summary>
sealed class Stage
{
    /// <summary>The gallery's names of the grounds, and the game's.</summary>
    public static readonly OrderedDictionary<string, (string Stadium, string Grass)> GroundNames = new()
    {
        ["bowl"] = ("a", "p1"),
        ["park"] = ("b", "p2"),
        ["coast"] = ("c", "p3"),
        ["street"] = ("c", "street1"),
        ["school"] = ("c", "school1"),
        ["club"] = ("a", "club1"),
        ["nets"] = ("nets", "p1"),
        ["cove"] = ("a", "beach1"),
        ["pier"] = ("a", "beach2"),
        ["point"] = ("a", "beach3"),
    };

    public static readonly string[] Hours =
    [
        "dusk",
        "amber",
        "blue",
        "night",
        "day",
        "afternoon",
        "evening",
        "day_overcast",
        "night_overcast",
        "dharmashala_dusk",
    ];

    /// <summary>
    /// It stays the same object as long as the stage lives. Those who take pictures clear its
    /// figures and props themselves.
    /// </summary>
    public View View { get; } = new();
    public MotionLibrary Motions { get; }
    public BodyMaker Bodies { get; }
    public GroundMaker Grounds { get; }
    public GalleryWardrobe Wardrobe { get; }

    public Stage(GalleryOptions options)
    {
        // The assets are looked for beside the program and not in the current folder, so it can be
        // started from anywhere.
        var assets = new AssetFolder(Path.Combine(AppContext.BaseDirectory, "assets"));
        Motions = MotionLibrary.FromFolder(Path.Combine(assets.Path, "motion"));
        var cache = new ArtCache(Path.Combine(DataFolder.OfSystem("Zorvanta"), "art"));
        Bodies = new BodyMaker(cache);
        Grounds = new GroundMaker(cache, assets);
        Wardrobe = new GalleryWardrobe(Bodies, new CostumeBook(File.ReadAllText(assets.Find(CostumeBook.File)!)));
        View.Crowd.Excitement = options.Mood;
        View.BigScreen = ScoreScreen.Paint(new("HARBOUR", "142-3", "KARNOR", "58", "LINDOW", "21"), new(20, 60, 160));
        // After this return, the view has neither a ground nor a light from this stage. Whoever
        // needs them must call SetGround and SetHour.
        if (options is { Sheet: not null, Faces.Length: > 0, Clips.Length: 0 })
            return; // portraits need no ground
        SetGround(options.Ground, options.Pitch);
        SetHour(options.Ground, options.Hour);
    }

    /// <summary>
    /// The name must be a key of GroundNames, or the lookup throws. "street" with the pitch
    /// "common" makes the stadium "c" with the grass "street1" and the pitch "street1_common".
    /// </summary>
    public void SetGround(string name, string pitch)
    {
        var (stadium, grass) = GroundNames[name];
        View.Ground = Grounds.Make(stadium, grass, $"{grass}_{pitch}");
    }

    /// <summary>
    /// Puts a newly made light in place of the old one, so changes made to View.Light, such as a
    /// portrait's, are lost.
    /// </summary>
    public void SetHour(string ground, string hour)
    {
        var (stadium, grass) = GroundNames[ground];
        View.Light = Grounds.MakeLight(stadium, grass, hour);
    }
}

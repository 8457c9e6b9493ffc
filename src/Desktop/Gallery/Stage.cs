using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A ground under its light, and what is needed to put people on it.</summary>
sealed class Stage
{
    public View View { get; } = new();
    public MotionLibrary Motions { get; }
    public BodyMaker Bodies { get; }

    public Stage(GalleryOptions options)
    {
        var assets = new AssetFolder(Path.Combine(AppContext.BaseDirectory, "assets"));
        Motions = new MotionLibrary(assets.Below("motion").Select(name => (name, File.ReadAllText(assets.Find(name)!))));
        Bodies = new BodyMaker(new ArtCache(Path.Combine(DataFolder.OfSystem("Zorvanta"), "art")));
        View.Crowd.Excitement = options.Mood;
        View.BigScreen = ScoreScreen.Paint(new("HARBOUR", "142-3", "16.4", "KARNOR", "58", "LINDOW", "21", "TARGET 188"), new(20, 60, 160));
        SetGround(options.Ground, options.Pitch);
        SetHour(options.Ground, options.Hour);
    }

    public void SetGround(string model, string pitch)
    {
        string grass = model switch { "b" => "p2", "c" => "street1", "d" => "p3", _ => "p1" };
        View.Ground = GroundMaker.Make(model, grass, $"{grass}_{pitch}");
    }

    public void SetHour(string model, string hour) => View.Light = GroundMaker.MakeLight(model, hour);
}

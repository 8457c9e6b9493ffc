using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>
/// Makes what scenes show, on other cores, and keeps it as long as it may be asked for again. Where nobody looks, it makes nothing.
/// </summary>
public sealed class ArtRoom : Component
{
    /// <summary>Which ground, at which hour: the names that the makers know.</summary>
    public readonly record struct Setting(string Model, string Grass, string Pitch, string Hour)
    {
        /// <summary>Where the game shows itself when no match is on.</summary>
        public static readonly Setting Home = new("a", "p1", "p1_common", "dusk");
    }

    (Setting Setting, Task<(Ground, Light)> Made)? latest;

    public static ArtRoom Of(Host host) => host.Scenes.Find<ArtRoom>()!;

    /// <summary>Starts making a ground, or goes on with it.</summary>
    public Task Prepare(Setting setting, IProgress<float>? progress = null)
    {
        if (!Host.HasWindow) return Task.CompletedTask;
        if (latest?.Setting != setting || latest?.Made.IsFaulted == true) latest = (setting, Task.Run(() => Make(setting, progress)));
        return latest!.Value.Made;
    }

    /// <summary>Puts the ground that was prepared before the eyes.</summary>
    public void Show(Setting setting)
    {
        Prepare(setting);
        if (latest is { Made.IsCompletedSuccessfully: true } ready) (Host.View.Ground, Host.View.Light) = ready.Made.Result;
    }

    static (Ground, Light) Make(Setting setting, IProgress<float>? progress) =>
        (GroundMaker.Make(setting.Model, setting.Grass, setting.Pitch, progress), GroundMaker.MakeLight(setting.Model, setting.Hour));
}

using Zorvanta.Game.Art.Grounds;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>Makes grounds and light on worker threads, and shows them when they are ready. Without a window, it makes nothing.</summary>
public sealed class GroundLoader : Component
{
    (string Model, string Grass, string Pitch) groundKey;
    (string Model, string Grass, string Sky) lightKey;
    Task<Ground>? ground;
    Task<Light>? light;
    bool isWanted;
    bool isForNext;
    View? next;
    bool isGloomy;

    // The last light that was dimmed by rain clouds, and the last one that was turned. Each is worked out once.
    (Light Bright, Light Gloomy)? clouded;
    (Light Before, float Angle, Light After)? turned;

    /// <summary>The field angle from which the sun shines for a while, to light a scene; null leaves it where it is at this hour.</summary>
    public float? SunAngle { get; set; }

    /// <summary>The light of a room. While it is set, the ground and its sky are out of sight.</summary>
    public Light? Indoors { get; set; }

    public bool IsBusy => ground is { IsCompleted: false } || light is { IsCompleted: false };

    /// <summary>
    /// The next scene, so that the window can draw it in advance; null while its ground isn't made, or the present scene has its own.
    /// </summary>
    public View? Next
    {
        get
        {
            bool isOnlyPrepared = isForNext && !isWanted;
            if (!isOnlyPrepared || ground is not { IsCompletedSuccessfully: true } || light is not { IsCompletedSuccessfully: true })
                return null;
            return next ??= DressRehearsal.Of(ground.Result, light.Result, BodyLoader.Of(Host).Prepared);
        }
    }

    public static GroundLoader Of(Host host) => host.Scenes.Find<GroundLoader>()!;

    protected override void OnCreate() =>
        Host.Scenes.Changed += _ => (isWanted, isForNext, next, SunAngle, Indoors) = (false, false, null, null, null);

    /// <summary>Makes a place for the next scene, or for this one. Nothing is shown yet.</summary>
    public Task Prepare(GroundAndSky setting, IProgress<float>? progress = null)
    {
        if (!Host.HasWindow)
            return Task.CompletedTask;
        var (model, grass, pitch, sky) = setting;
        isForNext = true;
        var maker = Studio.Of(Host).Grounds;
        var joint = new JointProgress(progress, 2);
        var (isGroundKnown, isLightKnown) = (groundKey == (model, grass, pitch), lightKey == (model, grass, sky));
        (groundKey, lightKey) = ((model, grass, pitch), (model, grass, sky));
        return Task.WhenAll(
            joint.Begin(part => ground = isGroundKnown ? ground! : Task.Run(() => maker.Make(model, grass, pitch, part))),
            joint.Begin(_ => light = isLightKnown ? light! : Task.Run(() => maker.MakeLight(model, grass, sky)))
        );
    }

    /// <summary>Shows a place in this scene, now or as soon as it is made.</summary>
    /// <param name="underRainClouds">Whether clouds take the sun's strength and colour away.</param>
    public void Show(GroundAndSky setting, bool underRainClouds = false)
    {
        isGloomy = underRainClouds;
        Prepare(setting);
        isWanted = true;
        ShowWhenReady();
    }

    // The ground changes after the cameras' steps. Otherwise, light that is turned for one picture would flash in the next one.
    protected override void OnShow(Ui ui) => ShowWhenReady();

    void ShowWhenReady()
    {
        if (!isWanted)
            return;
        if (Indoors != null)
        {
            Host.View.Ground = null;
            Host.View.Light = Indoors;
            return;
        }
        if (ground is not { IsCompletedSuccessfully: true } place)
            return;
        Host.View.Ground = place.Result;
        Host.View.BigScreen ??= ScoreScreen.Idle;
        if (light is { IsCompletedSuccessfully: true } hour)
            Host.View.Light = Turned(isGloomy ? Gloomy(hour.Result) : hour.Result);
    }

    Light Turned(Light hour)
    {
        if (SunAngle is not { } angle)
            return hour;
        if (turned is not { } known || !ReferenceEquals(known.Before, hour) || known.Angle != angle)
            turned = (hour, angle, PortraitLight.Of(hour, angle));
        return turned.Value.After;
    }

    Light Gloomy(Light bright)
    {
        if (clouded is not { } known || !ReferenceEquals(known.Bright, bright))
            clouded = (
                bright,
                bright with
                {
                    KeyColor = new(bright.KeyColor.Y / 2),
                    RimColor = default,
                    Exposure = bright.Exposure * 0.75f,
                }
            );
        return clouded.Value.Gloomy;
    }
}

using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>The lights in the bails: they blink from the moment the wicket is broken.</summary>
public sealed class StumpGlow : Component
{
    const float GLOW_REPEAT_TIME = 0.5f;

    readonly List<(Trail Light, WicketPiece Bail)> lights = [];
    bool glowing;

    public void Glow(bool glow)
    {
        CancelCalls();
        SetLights(false);
        if (glow)
            Blink();
    }

    protected override void OnStart()
    {
        foreach (var bail in Object.Require<WicketPieces>().Bails)
        {
            var light = new Trail
            {
                Color = new(255, 60, 40),
                Width = 0.55f,
                Fades = false,
                Visible = false,
                Points = { default, default },
            };
            lights.Add((light, bail));
            Host.View.Trails.Add(light);
        }
    }

    protected override void OnSwitchedOff() => SetLights(false);

    protected override void OnLateStep()
    {
        if (!glowing)
            return;
        foreach (var (light, bail) in lights)
            (light.Points[0], light.Points[1]) = bail.Ends;
    }

    void Blink()
    {
        SetLights(!glowing);
        After(GLOW_REPEAT_TIME, Blink);
    }

    void SetLights(bool on)
    {
        glowing = on;
        foreach (var (light, _) in lights)
            light.Visible = on;
    }
}

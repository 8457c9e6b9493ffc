/*
 * Lays a blinking trail of light along each bail of a wicket. Glow starts or ends the blinking,
 * which Blink keeps up by scheduling itself again, and OnLateStep moves the trails with the bails
 * while they are lit. OnStart pairs each trail with its bail in the list that the other methods go
 * through.
 */
using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>The lights in the bails. They blink from the moment the wicket is broken.</summary>
sealed class StumpGlow : Component
{
    const float GLOW_REPEAT_TIME = 0.5f;

    const float BeyondBail = 0.25f;
    const int Steps = 9;

    readonly List<(Trail Light, WicketPiece Bail)> lights = [];

    public bool IsLit { get; private set; }

    public void Glow(bool glow)
    {
        // Otherwise a second call would leave the earlier chain of blinks running beside the new
        // one. With IsLit then false, the first Blink turns the lights on at once.
        CancelCalls();
        SetLights(false);
        if (glow)
            Blink();
    }

    /// <summary>Shows the lights where a replay draws the bails. The component doesn't move them meanwhile.</summary>
    public void Draw(bool isLit)
    {
        foreach (var (light, bail) in lights)
        {
            light.Visible = isLit;
            Lay(light, bail.DrawnEnds);
        }
    }

    protected override void OnStart()
    {
        foreach (var bail in Object.Require<WicketPieces>().Bails)
        {
            // Lay writes by index, so the points have to exist beforehand.
            var light = new Trail
            {
                Color = new(255, 60, 40),
                Width = 0.55f,
                FadesAtBothEnds = true,
                Visible = false,
                Points = [.. new Vector3[Steps]],
            };
            lights.Add((light, bail));
            Host.View.Trails.Add(light);
        }
    }

    protected override void OnSwitchedOff() => SetLights(false);

    protected override void OnLateStep()
    {
        if (!IsLit)
            return;
        foreach (var (light, bail) in lights)
            Lay(light, bail.Ends);
    }

    static void Lay(Trail light, (Vector3 One, Vector3 Other) bail)
    {
        // Lerp doesn't clamp: the weights run from -0.25 through 0.5 at i = 4 to 1.25, so a bail
        // 1.1 long gets a light 1.65 long.
        for (int i = 0; i < Steps; i++)
            light.Points[i] = Vector3.Lerp(bail.One, bail.Other, float.Lerp(-BeyondBail, 1 + BeyondBail, i / (Steps - 1f)));
    }

    void Blink()
    {
        SetLights(!IsLit);
        After(GLOW_REPEAT_TIME, Blink);
    }

    void SetLights(bool on)
    {
        IsLit = on;
        foreach (var (light, _) in lights)
            light.Visible = on;
    }
}

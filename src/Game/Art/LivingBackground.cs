using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>
/// Makes its object the living picture behind a menu's pages. Where the processor does the drawing too, the picture comes to rest when
/// nobody has touched anything for a while: a game that is left open then costs next to nothing. A touch brings it back to life.
/// </summary>
sealed class LivingBackground : Component
{
    const float PatienceSeconds = 6;

    float untouched;

    /// <summary>Something new is to be seen, though nobody has touched anything.</summary>
    public void Wake() => untouched = 0;

    protected override void OnFrame()
    {
        // A photo makes the graphics card forget what isn't drawn meanwhile.
        bool isBusy = BodyLoader.Of(Host).IsBusy || GroundLoader.Of(Host).IsBusy || !Host.View.Photos.IsEmpty;
        bool isNeeded = Host.Device.HasGraphicsCard || Host.Controls.IsAnythingUsed || isBusy;
        untouched = isNeeded ? 0 : untouched + Time.WallDelta;
        bool rests = untouched > PatienceSeconds;
        if (rests == Host.View.IsAtRest)
            return;
        Host.View.IsAtRest = rests;
        foreach (var component in Object.Components)
            component.IsSuspended = rests && component != this;
    }

    protected override void OnDestroy() => Host.View.IsAtRest = false;
}

using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>
/// Makes its object the living background of a menu's pages. Without a graphics card it comes to rest after a while, so that a game that is
/// left open costs next to nothing.
/// </summary>
sealed class LivingBackground : Component
{
    const float PatienceSeconds = 6;

    float untouched;

    public void Wake() => untouched = 0;

    protected override void OnFrame()
    {
        // A photo makes the graphics card forget what isn't drawn in the meantime.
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

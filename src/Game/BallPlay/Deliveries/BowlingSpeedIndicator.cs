using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The speed meter. When the player bowls, it runs up and down until he stops it. High is fast, but above a mark the bowler oversteps.
/// </summary>
sealed class BowlingSpeedIndicator : Component
{
    public delegate void CALLBACK(float speedRatio, bool noBall);

    public const float NoBallValue = 0.9f;

    // The seconds until a computer's meter starts.
    const float DELAY = 0.25f;

    // How much of the meter fills in a second, and in an easy match.
    const float speed = 1;
    const float EasySpeed = 0.7f;

    // A touch shorter than this counts from when it began, and a longer one from when it ends.
    const float TapSeconds = 0.25f;

    CALLBACK? callback;
    float fill;

    // The value in the last picture: the player stops the meter at what he sees, even on a slow machine.
    float seen;
    float seenAtTouch;
    float stopValue;
    float pace = speed;
    bool manual;
    bool startMeter;
    bool isFalling;

    public bool IsShown { get; private set; }

    public bool WaitsForPlayer => manual && startMeter;

    public float Ratio => fill;

    public void Show(bool show)
    {
        IsShown = show;
        if (show)
            return;
        startMeter = false;
        CancelCalls();
    }

    public void StartManualMeter(CALLBACK answer)
    {
        manual = true;
        callback = answer;
        pace = MatchSetup.Read(Host.Preferences).Difficulty == GameData.DIFF_EASY ? EasySpeed : speed;
        Start(0);
    }

    public void SetAutoMeter(float value)
    {
        manual = false;
        stopValue = value;
        pace = speed;
        Start(DELAY);
    }

    protected override void OnFrame()
    {
        if (!startMeter)
            return;
        if (Host.FollowsPicture)
            seen = fill;
        fill = Math.Clamp(fill + (isFalling ? -pace : pace) * Time.Delta, 0, manual ? 1 : stopValue);
        if (fill <= 0)
            isFalling = false;
        if (fill >= 1 && manual)
            isFalling = true;
        if (!manual && fill >= stopValue)
            startMeter = false;
        if (manual)
            ReadTouch(Host.Ui.Field);
    }

    void ReadTouch(FieldGesture field)
    {
        if (field.Began)
            seenAtTouch = seen;
        if (field.Ended)
            StopAt(field.Seconds < TapSeconds ? seenAtTouch : seen);
    }

    void Start(float delay)
    {
        CancelCalls();
        fill = seen = 0;
        isFalling = false;
        startMeter = false;
        if (delay > 0)
            After(delay, () => startMeter = true);
        else
            startMeter = true;
    }

    internal void Stop() => StopAt(seen);

    void StopAt(float value)
    {
        fill = value;
        startMeter = false;
        callback?.Invoke(Math.Clamp(fill / NoBallValue, 0, 1), fill > NoBallValue);
    }
}

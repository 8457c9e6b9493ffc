using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>
/// The speed meter. A player's runs up and down until he stops it: high is fast, but above the mark the bowler oversteps.
/// The computer's runs up to a value that was set before.
/// </summary>
sealed class BowlingSpeedIndicator : Component
{
    /// <summary>Takes the speed, from 0 to 1 for the fastest, and whether it is a no-ball.</summary>
    public delegate void CALLBACK(float speedRatio, bool noBall);

    /// <summary>The fill above which every ball is a no-ball.</summary>
    public const float NoBallValue = 0.9f;

    const float DELAY = 0.25f;

    // Fill a second.
    const float speed = 1;

    // On the easy level the player has more time to stop it.
    const float EasySpeed = 0.7f;

    // A tap counts from the moment in which the finger lands. A longer touch stops nothing.
    const float Tap = 0.25f;

    CALLBACK? callback;
    float fill;

    // What the player has before his eyes: he stops the meter there, however slow his machine is.
    float seen;
    float seenAtTouch;
    float stopValue;
    float pace = speed;
    bool manual;
    bool startMeter;
    bool isFalling;

    public bool IsShown { get; private set; }

    /// <summary>It runs until the player stops it.</summary>
    public bool WaitsForPlayer => manual && startMeter;

    /// <summary>How far the meter is filled, from 0 to 1.</summary>
    public float Ratio => fill;

    public void Show(bool show)
    {
        IsShown = show;
        if (show)
            return;
        startMeter = false;
        CancelCalls();
    }

    /// <summary>Runs until the player stops it.</summary>
    public void StartManualMeter(CALLBACK answer)
    {
        manual = true;
        callback = answer;
        pace = MatchSetup.Read(Host.Preferences).Difficulty == GameData.DIFF_EASY ? EasySpeed : speed;
        Start(0);
    }

    /// <summary>Runs to a value and stays there.</summary>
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
            StopAt(field.Seconds < Tap ? seenAtTouch : seen);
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

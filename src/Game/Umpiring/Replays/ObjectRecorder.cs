namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Records how one object looked during a ball, and draws any moment of it again. Times are in seconds since the run-up began.
/// </summary>
abstract class ObjectRecorder
{
    /// <summary>Begins a new recording, and forgets the last one.</summary>
    public abstract void Record();

    /// <summary>Adds how the object looks now.</summary>
    public abstract void Sample(float time);

    public abstract void PlayBack(float time);

    public abstract void StopPlayBack();
}

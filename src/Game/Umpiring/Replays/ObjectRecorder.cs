namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Records how one object looked during a ball, and draws any moment of it again. Times are in seconds since the run-up began.
/// </summary>
abstract class ObjectRecorder
{
    /// <summary>Forgets the last ball.</summary>
    public abstract void Record();

    public abstract void Sample(float time);

    public abstract void PlayBack(float time);

    public abstract void StopPlayBack();
}

namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Records how one object looked during a ball, and can draw any moment of it again. The object itself doesn't change, so a replay can't
/// change the game. Times are in seconds since the run-up began.
/// </summary>
abstract class ObjectRecorder
{
    /// <summary>Forgets the last ball.</summary>
    public abstract void Record();

    /// <summary>Records the object as it is now.</summary>
    public abstract void Sample(float time);

    /// <summary>Draws the object as it was at a time.</summary>
    public abstract void PlayBack(float time);

    /// <summary>Draws the object as it is now.</summary>
    public abstract void StopPlayBack();
}

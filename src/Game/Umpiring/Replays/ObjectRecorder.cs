namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>
/// Keeps what was seen of one object during a ball, and shows any moment of it again. It only draws: the object itself stays as
/// it is, so a replay can't change the game. Times are seconds since the run-up began.
/// </summary>
abstract class ObjectRecorder
{
    /// <summary>Forgets the last ball.</summary>
    public abstract void Record();

    /// <summary>Takes a key of the object as it is now.</summary>
    public abstract void Sample(float time);

    /// <summary>Draws the object as it was then.</summary>
    public abstract void PlayBack(float time);

    /// <summary>Draws the object as it is.</summary>
    public abstract void StopPlayBack();
}

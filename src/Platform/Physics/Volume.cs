using System.Numerics;

namespace Zorvanta.Platform.Physics;

/// <summary>A space that notices when the ball enters it, however fast it flies.</summary>
public abstract class Volume
{
    bool isInside;

    public bool IsOn { get; set; } = true;

    /// <summary>Raised once each time the ball enters, with the point at which it touched.</summary>
    public event Action<Vector3>? Entered;

    /// <summary>The part of the path, from 0 to 1, after which a ball of this radius is first inside; null if it never is.</summary>
    protected abstract float? Meeting(Vector3 from, Vector3 to, float radius);

    /// <summary>
    /// Follows the ball along its path, and returns the part of it at which it enters. A ball that is still inside doesn't enter again.
    /// </summary>
    internal float? Follow(Vector3 from, Vector3 to, float radius)
    {
        float? meeting = IsOn ? Meeting(from, to, radius) : null;
        bool isNew = meeting != null && !isInside;
        isInside = IsOn && Meeting(to, to, radius) != null;
        return isNew ? meeting : null;
    }

    /// <summary>For a listener who doesn't count a touch yet. As long as the ball stays inside, each step reports it again.</summary>
    public void Overlook() => isInside = false;

    internal void Tell(Vector3 point) => Entered?.Invoke(point);
}

using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Follows a value that may jump. It starts and stops smoothly, and never overshoots.</summary>
/// <param name="seconds">How long most of the way takes.</param>
sealed class SoftMove(float seconds)
{
    Vector3 speed;

    public Vector3 Now { get; private set; }

    public void Begin(Vector3 at)
    {
        Now = at;
        speed = default;
    }

    // A critically damped spring.
    public void Follow(Vector3 wanted, float step)
    {
        float pull = 2 / seconds;
        float remaining = MathF.Exp(-pull * step);
        var away = Now - wanted;
        var drift = (speed + away * pull) * step;
        speed = (speed - drift * pull) * remaining;
        Now = wanted + (away + drift) * remaining;
    }
}

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Carries a picture over to another one that may move itself: it sets off and arrives softly, and never jumps.</summary>
sealed class Glide
{
    Framing now;
    Framing speed;

    /// <param name="already">The change in a second that it is in already.</param>
    public void Begin(Framing at, Framing already = default) => (now, speed) = (at, already);

    /// <param name="seconds">About how long it takes.</param>
    public Framing Towards(Framing wanted, float seconds, float step)
    {
        // A spring that is damped just so far that it doesn't swing.
        float pull = 2 / seconds;
        float fall = MathF.Exp(-pull * step);
        var away = now - wanted;
        var drift = (speed + away * pull) * step;
        speed = (speed + drift * -pull) * fall;
        now = wanted + (away + drift) * fall;
        return now;
    }
}

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// While something has happened, the crowd surges: it goes through its frames and back, and rests on each end frame twice.
/// </summary>
sealed class AudienceAnimation
{
    const float MAX_DELAY = 0.2f;

    // How much of the crowd is on its feet in each frame.
    static readonly float[] frames = [0.12f, 0.15f, 0.18f, 0.21f, 0.24f];

    int pointer;
    bool grow = true;
    double delay;

    public bool IsEnabled { get; set; }

    public float Excitement { get; private set; } = frames[0];

    public void Advance(double now)
    {
        if (!IsEnabled || now <= delay)
            return;
        Excitement = frames[pointer];
        delay = now + MAX_DELAY;
        int next = pointer + (grow ? 1 : -1);
        if (next < 0 || next == frames.Length)
            grow = !grow;
        else
            pointer = next;
    }
}

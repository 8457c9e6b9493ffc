namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>Moves an excited crowd up and down through its frames. The first and the last frame last twice as long.</summary>
sealed class AudienceAnimation
{
    const float MAX_DELAY = 0.2f;

    // The share of the crowd that stands in each frame.
    static readonly float[] frames = [0.12f, 0.15f, 0.18f, 0.21f, 0.24f];

    int frame;
    bool grow = true;

    // The time of the next frame.
    double delay;

    public bool IsEnabled { get; set; }

    public float Excitement { get; private set; } = frames[0];

    public void Advance(double now)
    {
        if (!IsEnabled || now <= delay)
            return;
        Excitement = frames[frame];
        delay = now + MAX_DELAY;
        int next = frame + (grow ? 1 : -1);
        if (next < 0 || next == frames.Length)
            grow = !grow;
        else
            frame = next;
    }
}

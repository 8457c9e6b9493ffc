namespace Zorvanta.Platform.Drawing;

/// <summary>The mood and the colours of the people in the stands.</summary>
public sealed class Crowd
{
    /// <summary>From 0, when everybody sits and chats, to 1, when all are on their feet and cheer.</summary>
    public float Excitement { get; set; } = 0.15f;

    /// <summary>How much the ball in the air promises, from 0 to 1: people lean forward, and many get up to see.</summary>
    public float Suspense { get; set; }

    /// <summary>How the play goes for the home team's followers, from −1 for heartbreak to 1 for joy.</summary>
    public float HomeJoy { get; set; }

    public float AwayJoy { get; set; }

    /// <summary>The number that people hold up: 4, 6, or 0 for none.</summary>
    public int Number { get; set; }

    public Rgba Home { get; set; } = new(20, 60, 160);

    public Rgba Away { get; set; } = new(170, 25, 35);
}

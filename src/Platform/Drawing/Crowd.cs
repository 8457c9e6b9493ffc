namespace Zorvanta.Platform.Drawing;

/// <summary>The mood and the colours of the people in the stands.</summary>
public sealed class Crowd
{
    /// <summary>From 0, everybody sits and chats, to 1, everybody is on their feet and cheers.</summary>
    public float Excitement { get; set; } = 0.15f;

    /// <summary>From 0 to 1, how much the ball in the air promises: people lean forward, and many get up to see.</summary>
    public float Suspense { get; set; }

    /// <summary>How the play goes for the home team's followers: −1 breaks their hearts, 1 makes them jump.</summary>
    public float HomeJoy { get; set; }

    /// <summary>The same for the visitors' followers.</summary>
    public float AwayJoy { get; set; }

    /// <summary>The colour of the home team's followers.</summary>
    public Rgba Home { get; set; } = new(20, 60, 160);

    /// <summary>The colour of the visitors' followers.</summary>
    public Rgba Away { get; set; } = new(170, 25, 35);
}

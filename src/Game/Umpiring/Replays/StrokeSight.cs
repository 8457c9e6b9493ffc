namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>One of the ways in which who only watches sees strokes: each makes another picture of the same man.</summary>
/// <param name="Lens">How much the eye sees from bottom to top, in degrees: the more, the nearer it is.</param>
/// <param name="Height">How high it is.</param>
sealed record StrokeSight(float Lens, float Height)
{
    // How much two of the whole man are alike, or two from near.
    const float Kindred = 0.5f;

    /// <summary>He is seen from the thigh up, if the ball isn't lower.</summary>
    public bool IsNear { get; private init; }

    /// <summary>By how many degrees the picture is tilted, so that he leans into the ball.</summary>
    public float Tilt { get; private init; }

    /// <summary>How strong a picture it makes.</summary>
    public float Worth { get; private init; } = 1;

    // From close to the ground he is a giant, and from farther away roofs and lights are large. From near a bat leaps out of the picture. From
    // higher up there would be nothing but grass around him.
    public static readonly StrokeSight[] All =
    [
        new(40, 3) { Worth = 1.1f },
        new(50, 1.3f) { Worth = 1.1f },
        new(28, 2.5f),
        new(44, 3) { Tilt = 9, Worth = 0.9f },
        new(36, 10) { IsNear = true },
        new(44, 4) { IsNear = true, Worth = 1.1f },
        new(40, 6)
        {
            IsNear = true,
            Tilt = 10,
            Worth = 1.25f,
        },
        new(46, 3)
        {
            IsNear = true,
            Tilt = 8,
            Worth = 1.15f,
        },
    ];

    /// <summary>How much two of them look like the same one, from 0 to 1.</summary>
    public float Likeness(StrokeSight other) =>
        this == other ? 1
        : IsNear == other.IsNear ? Kindred
        : 0;
}

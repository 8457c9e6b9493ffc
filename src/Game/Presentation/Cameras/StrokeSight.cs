namespace Zorvanta.Game.Presentation.Cameras;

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

    // From close to the ground he is a giant, from the height of his bat he has the crowd behind him, and from farther away roofs and lights are
    // large. From near a bat leaps out of the picture.
    public static readonly StrokeSight[] All =
    [
        new(40, 3),
        new(50, 1.3f),
        new(32, 10) { Worth = 0.65f },
        new(28, 2.5f),
        new(36, 10) { IsNear = true, Worth = 1.1f },
        new(44, 4) { IsNear = true, Worth = 1.2f },
        new(32, 2) { Tilt = 9 },
        new(36, 8) { Tilt = 8, Worth = 0.85f },
        new(40, 6)
        {
            IsNear = true,
            Tilt = 10,
            Worth = 1.1f,
        },
    ];

    /// <summary>How much two of them look like the same one, from 0 to 1.</summary>
    public float Likeness(StrokeSight other) =>
        this == other ? 1
        : IsNear == other.IsNear ? Kindred
        : 0;
}

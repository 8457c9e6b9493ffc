namespace Zorvanta.Platform.Sound;

/// <summary>How a group sits in the mix.</summary>
sealed record GroupRules
{
    // At the volumes that players start with (the crowd at half, all others full) these put every group in its place.
    static readonly Dictionary<SoundGroup, GroupRules> all = new()
    {
        [SoundGroup.Commentary] = new()
        {
            Gain = 0.63f,
            IsAlone = true,
            TakesTurns = true,
            IsOnTheGround = true,
        },
        [SoundGroup.BatAndBall] = new()
        {
            Gain = 0.75f,
            Varies = true,
            IsOnTheGround = true,
        },
        [SoundGroup.Crowd] = new()
        {
            Gain = 1.5f,
            Varies = true,
            UnderSpeech = -8,
            IsOnTheGround = true,
        },
        [SoundGroup.Cheers] = new()
        {
            Gain = 1.5f,
            Varies = true,
            UnderSpeech = -13,
            SecondsBeforeSpeech = 1.1f,
            IsOnTheGround = true,
        },
        [SoundGroup.ClappingInTime] = new() { Gain = 1.5f, IsOnTheGround = true },
        [SoundGroup.Music] = new() { Gain = 0.6f, UnderSpeech = -10 },
        [SoundGroup.Buttons] = new() { Gain = 0.8f },
    };

    public required float Gain { get; init; }

    /// <summary>No hit sounds quite like the last one: pitch and loudness differ a little each time.</summary>
    public bool Varies { get; init; }

    /// <summary>A new sound of the group ends the last one: nobody speaks over himself.</summary>
    public bool IsAlone { get; init; }

    /// <summary>A sound's takes come one after the other: words are remembered for longer than the crack of a bat.</summary>
    public bool TakesTurns { get; init; }

    /// <summary>Decibels by which the group steps back while the commentator speaks.</summary>
    public float UnderSpeech { get; init; }

    /// <summary>Seconds for which a new sound is heard in full before it steps back too.</summary>
    public float SecondsBeforeSpeech { get; init; }

    /// <summary>Belongs to the play, and is hushed with it. The menus' music and buttons don't.</summary>
    public bool IsOnTheGround { get; init; }

    public static GroupRules Of(SoundGroup group) => all[group];
}

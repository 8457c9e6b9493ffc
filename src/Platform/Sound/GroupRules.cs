namespace Zorvanta.Platform.Sound;

/// <summary>How loud a group of sounds is in the mix, and what else the mixer does with it.</summary>
sealed record GroupRules
{
    // The gains balance the groups at the volumes that the game starts with: the crowd at half, all others at full.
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
            DecibelsUnderSpeech = -8,
            IsOnTheGround = true,
        },
        [SoundGroup.Cheers] = new()
        {
            Gain = 1.5f,
            Varies = true,
            DecibelsUnderSpeech = -13,
            SecondsBeforeSpeech = 1.1f,
            IsOnTheGround = true,
        },
        [SoundGroup.ClappingInTime] = new() { Gain = 1.5f, IsOnTheGround = true },
        [SoundGroup.Music] = new() { Gain = 0.6f, DecibelsUnderSpeech = -10 },
        [SoundGroup.Buttons] = new() { Gain = 0.8f },
    };

    public required float Gain { get; init; }

    /// <summary>Pitch and loudness differ a little each time, so that no hit sounds quite like the last one.</summary>
    public bool Varies { get; init; }

    /// <summary>A new sound of the group ends the last one, because nobody speaks over himself.</summary>
    public bool IsAlone { get; init; }

    /// <summary>A sound's takes are played in turn, because people remember words for longer than the crack of a bat.</summary>
    public bool TakesTurns { get; init; }

    /// <summary>How much the group's loudness changes while the commentator speaks.</summary>
    public float DecibelsUnderSpeech { get; init; }

    /// <summary>Seconds for which a new sound keeps its full loudness, even if the commentator speaks.</summary>
    public float SecondsBeforeSpeech { get; init; }

    /// <summary>The group belongs to the play and is hushed with it, unlike the menus' music and buttons.</summary>
    public bool IsOnTheGround { get; init; }

    public static GroupRules Of(SoundGroup group) => all[group];
}

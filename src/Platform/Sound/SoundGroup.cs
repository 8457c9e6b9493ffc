namespace Zorvanta.Platform.Sound;

/// <summary>Sounds that belong together in the mix.</summary>
public enum SoundGroup
{
    Commentary,
    BatAndBall,

    /// <summary>The lasting sounds round the field.</summary>
    Crowd,

    /// <summary>The crowd's answers to what happens.</summary>
    Cheers,

    /// <summary>A beat that goes on beside the commentator's words.</summary>
    ClappingInTime,
    Music,
    Buttons,
}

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
    Music,
    Buttons,
}

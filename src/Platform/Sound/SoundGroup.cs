namespace Zorvanta.Platform.Sound;

/// <summary>What belongs together in the mix.</summary>
public enum SoundGroup
{
    Commentary,
    BatAndBall,

    /// <summary>What goes on all the time round the field.</summary>
    Crowd,

    /// <summary>The crowd's answers to what happens.</summary>
    Cheers,
    Music,
    Buttons,
}

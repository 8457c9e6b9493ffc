namespace Zorvanta.Platform.Sound;

/// <summary>What belongs together in the mix.</summary>
public enum SoundGroup
{
    Commentary,
    BatAndBall,
    Crowd,
    Music,
    Buttons,
}

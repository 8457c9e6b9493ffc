namespace Zorvanta.Game.Foundation.Sound;

sealed partial class SoundManager
{
    /// <summary>The sounds of a match. The stages of a presentation each have their own music.</summary>
    public enum SoundType
    {
        AudienceNoise,
        AudienceCheerup,
        BatsmanStroke,
        BatsmanLoft,
        StumpHit,
        Retired,
        CupCeleb,
        SchoolCupCeleb,
        BikeCeleb,
    }
}

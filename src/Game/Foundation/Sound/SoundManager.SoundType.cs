namespace Zorvanta.Game.Foundation.Sound;

sealed partial class SoundManager
{
    /// <summary>The sounds of a match. Each stage of a presentation has its own music.</summary>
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

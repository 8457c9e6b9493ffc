using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Foundation.Sound;

/// <summary>While the crowd waits, a block of the stand now and then drums, sings or blows its horns. On a beach, gulls cry.</summary>
sealed class CrowdMusic : Component
{
    const float LeastPauseSeconds = 9;
    const float MostPauseSeconds = 26;

    static readonly string[] beach = ["sounds/match/beach_gull"];
    static readonly string[] park = ["sounds/match/audience_whistle"];
    static readonly string[] stand =
    [
        "sounds/match/stand_drums",
        "sounds/match/stand_chant",
        "sounds/match/stand_horns",
        "sounds/match/audience_whistle",
    ];

    // The songs have random numbers of their own, because what is heard must not change what happens.
    readonly Random dice = new();

    int lastClip;

    AudioSource Crowd => field ??= Object.Require<AudioSource>();

    protected override void OnStart() => Run(PlayNowAndThen());

    IEnumerator<Wait> PlayNowAndThen()
    {
        string[] clips =
            ChosenGround.IsBeach(Host.Preferences) ? beach
            : ChosenGround.HasStands(Host.Preferences) ? stand
            : park;
        while (true)
        {
            yield return Wait.Seconds(LeastPauseSeconds + (MostPauseSeconds - LeastPauseSeconds) * dice.NextSingle());
            if (!Crowd.IsPlaying || BGMManager.instance is { isPlaying: true })
                continue;
            lastClip = (lastClip + 1 + dice.Next(clips.Length - 1)) % clips.Length; // never the same one twice in a row
            Crowd.PlayOnce(clips[lastClip], pan: dice.NextSingle() * 1.6f - 0.8f);
        }
    }
}

using System.Numerics;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The sound of somebody's spikes on the grass, as the microphones by the stumps hear it.</summary>
sealed class RunningFeet : Component
{
    const string StepSound = "sounds/match/foot_grass";

    // In units a second. A walk can't be heard. Faster than a man can run means that he was put somewhere else.
    const float QuietestSpeed = 25;
    const float LoudestSpeed = 75;
    const float ImpossibleSpeed = 150;

    const float MostVolume = 0.35f;

    // The length of a stride: this many units, and the way that he runs in this time.
    const float ShortStride = 9;
    const float SecondsInStride = 0.11f;

    Vector3 before;
    float sinceStep;

    protected override void OnStart()
    {
        before = Object.Position;
        Host.Audio.Prepare(StepSound);
    }

    protected override void OnLateStep()
    {
        float way = Vector3.Distance(Object.Position, before);
        float speed = Time.Delta > 0 ? way / Time.Delta : 0;
        before = Object.Position;
        if (speed is < QuietestSpeed or > ImpossibleSpeed)
            return;
        sinceStep += way;
        if (sinceStep < ShortStride + speed * SecondsInStride)
            return;
        sinceStep = 0;
        float volume = SoundManager.EffectsVolume(Host.Preferences) * MostVolume * Math.Min(1, speed / LoudestSpeed);
        Host.Audio.Play(StepSound, SoundGroup.BatAndBall, volume, place: Object.Position);
    }
}

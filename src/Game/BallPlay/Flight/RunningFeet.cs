using System.Numerics;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>Spikes on the grass: the microphones by the stumps hear whoever runs on the pitch.</summary>
sealed class RunningFeet : Component
{
    const string Clip = "sounds/match/foot_grass";

    // In units a second. A walk isn't heard; anything faster than a man can run means that he was put somewhere else.
    const float Jog = 25;
    const float Sprint = 75;
    const float Impossible = 150;

    const float Loudest = 0.35f;

    // A fast man takes longer strides.
    const float ShortStride = 9;
    const float SecondsInStride = 0.11f;

    Vector3 before;
    float sinceStep;

    protected override void OnStart()
    {
        before = Object.Position;
        Host.Audio.Prepare(Clip);
    }

    protected override void OnLateStep()
    {
        float way = Vector3.Distance(Object.Position, before);
        float speed = Time.Delta > 0 ? way / Time.Delta : 0;
        before = Object.Position;
        if (speed is < Jog or > Impossible)
            return;
        sinceStep += way;
        if (sinceStep < ShortStride + speed * SecondsInStride)
            return;
        sinceStep = 0;
        float volume = SoundManager.EffectsVolume(Host.Preferences) * Loudest * Math.Min(1, speed / Sprint);
        Host.Audio.Play(Clip, SoundGroup.BatAndBall, volume, place: Object.Position);
    }
}

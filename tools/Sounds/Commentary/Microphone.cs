using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>From the mouth to the viewer: a lip microphone, a compressor, a hint of the ground's echo.</summary>
static class Microphone
{
    public static Clip Hear(float[] speech)
    {
        var clip = new Clip(speech.Length + Clip.Rate / 20);
        clip.Add(speech, 0.03, Math.Sqrt(2));
        clip.Through(static () => Filter.HighPass(105))
            .Through(static () => Filter.Bell(260, -2.5, 0.9)) // the booth's boom
            .Through(static () => Filter.Bell(2900, 4, 0.8)) // presence
            .Through(static () => Filter.LowPass(8200))
            .BodyAt(-16, ceiling: 20)
            .Compress(threshold: -24, ratio: 3.5, attack: 0.004, release: 0.12)
            .Through(static (left, right) => (Overdrive(left), Overdrive(right)));
        return StadiumEcho.Add(clip, 0.015, ring: 0.9).BodyAt(-14.5, ceiling: 20).Fade(0.01, 0.12).Limit(-1.5);
    }

    static float Overdrive(float sample) => MathF.Tanh(sample * 2) / 2;
}

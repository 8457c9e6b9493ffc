using Zorvanta.Tools.Sounds.Crowd;
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Match;

/// <summary>The people on the field, as the microphones by the stumps hear them.</summary>
static class FieldSounds
{
    static readonly StruckBody turf = new((74, 0.022, 1), (128, 0.016, 0.8), (215, 0.010, 0.5));

    /// <summary>"How's that?", from the keeper, the bowler and all who stand near them, none quite together.</summary>
    public static Clip Appeal(int take)
    {
        Clip clip = Clip.OfSeconds(2.2);
        Stand.Fill(clip, seed: 300 + take, people: 9, neighbours: 5, Ask);
        clip.Through(() => Filter.HighPass(160));
        return StadiumEcho.Add(clip, 0.12).Fade(0, 0.5).BodyAt(-17, ceiling: -5);
    }

    /// <summary>A boot with spikes on short grass.</summary>
    public static Clip Step(int take)
    {
        var dice = new Random(900 + take);
        Clip clip = Clip.OfSeconds(0.22);
        clip.Add(turf.Hit(dice, 0.12, 0.0022, 0.12), 0.001, 0.8);
        clip.Add(dice.Burst(0.08, 350, 2600, 0.004, 0.014), 0.001, 0.8);
        clip.Add(dice.Burst(0.10, 2200, 6500, 0.012, 0.022), 0.008, 0.16);
        return clip.Fade(0, 0.06).PeakAt(-12);
    }

    static void Ask(Voice voice, Random dice, float[] into)
    {
        double top = voice.Pitch * dice.Between(2.1, 2.7);
        double how = dice.Between(0.2, 0.28);
        double seconds = how + dice.Between(0.7, 1.3);
        voice.Speak(
            into,
            Math.Max(0, 0.08 + 0.05 * dice.Bell()),
            new Phrase
            {
                Seconds = seconds,
                Pitch = t => top * (t < how ? 0.8 + 0.2 * t / how : 1.08 - 0.12 * (t - how) / (seconds - how)),
                Loudness = t => Math.Min(1, t / 0.03) * Dip(t, how) * Math.Pow(Math.Max(0, 1 - t / seconds), 0.4),
                Mouth = t => t < how ? (Vowel.Ah, Vowel.Oo, t / how) : (Vowel.Eh, Vowel.Ah, Math.Min(1, (t - how) * 6)),
                Breath = 0.2,
                Jaw = dice.Between(1.1, 1.35),
                Effort = 1.5,
            }
        );
    }

    /// <summary>The lips close for a moment between the two words.</summary>
    static double Dip(double t, double at) => 1 - 0.85 * Math.Exp(-Math.Pow((t - at) / 0.035, 2));
}

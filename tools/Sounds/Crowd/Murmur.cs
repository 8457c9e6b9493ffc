/*
 * Makes two looping backgrounds, a waiting stadium and a whispering press room. In both,
 * Stand.Fill gets Talk as the behaviour of a voice, claps or shutters are laid over the voices,
 * and echo and level come last. Talk fills a voice's buffer with phrases from Sentence and
 * scatters bursts from Hiss over them; Park uses it for its own crowd too.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>The waiting stadium: everybody talks now and then, a few clap.</summary>
static class Murmur
{
    const int People = 3000;
    const int Neighbours = 70;

    public static Clip Make()
    {
        Clip clip = Clip.LoopOfSeconds(32);
        Stand.Fill(clip, seed: 9, People, Neighbours, Talk);
        new Hands(77).Applaud(clip, 55, dice => (dice.Between(0, clip.Seconds), dice.Between(0.8, 2.5)), gain: 0.004);
        clip.Through(() => Filter.HighPass(110));
        return StadiumEcho.Add(clip, 0.35, ring: 1.8).BodyAt(-30, ceiling: -9);
    }

    /// <summary>A room of reporters who whisper, and shutters that go off in bursts.</summary>
    public static Clip PressRoom()
    {
        Clip clip = Clip.LoopOfSeconds(16);
        Stand.Fill(clip, seed: 4, people: 48, neighbours: 16, Talk);
        // The voices are filtered and levelled before the shutters go in, so the clicks keep their
        // high frequencies and their gains stand against a known peak.
        clip.Through(() => Filter.LowPass(2400)).Through(() => Filter.HighPass(140)).PeakAt(-20);
        var dice = new Random(12);
        for (double at = 0.3; at < clip.Seconds - 1; at += dice.Between(0.3, 1.4))
        {
            var (pan, gain, pitch) = (dice.Spread() * 0.8, dice.Between(0.1, 0.3), dice.Between(1200, 2600));
            // Next(1, 5) gives one to four clicks. They move the outer loop's time as well, so the
            // pause to the next burst counts from the end of this one: four clicks add 0.52 s.
            for (int frames = dice.Next(1, 5); frames > 0; frames--, at += 0.13)
            {
                clip.Add(dice.Burst(0.03, pitch, 7000, 0.0005, 0.004), at, gain, pan);
                // The second half of each click comes 55 ms later, an octave lower and softer.
                clip.Add(dice.Burst(0.04, pitch / 2, 5000, 0.0005, 0.007), at + 0.055, gain * 0.7, pan);
            }
        }
        return StadiumEcho.Add(clip, 0.2, ring: 0.5).BodyAt(-30, ceiling: -9);
    }

    /// <summary>Sentences of one to three seconds with pauses.</summary>
    public static void Talk(Voice voice, Random dice, float[] into)
    {
        double end = (double)into.Length / Clip.Rate;
        for (double at = dice.Between(0, 4); at < end; at += dice.Between(0.4, 5))
        {
            // A sentence may run at most one second past the end. As at is below end, the limit
            // stays above 1 s and the length never drops under 0.7 s.
            double seconds = Math.Min(dice.Between(0.7, 3), end - at + 1);
            voice.Speak(into, at, Sentence(voice, dice, seconds));
            for (double hiss = at; hiss < at + seconds; hiss += dice.Between(0.25, 1.1))
                Hiss(dice, into, hiss);
            at += seconds;
        }
    }

    static Phrase Sentence(Voice voice, Random dice, double seconds)
    {
        double syllablesASecond = dice.Between(3.8, 6);
        // Two spare syllables, because Mouth looks one syllable ahead: 2 s at 5 a second make 12
        // entries, and at t = 2 it reads numbers 10 and 11.
        var syllables = new (Vowel Vowel, double Stress)[(int)(seconds * syllablesASecond) + 2];
        for (int i = 0; i < syllables.Length; i++)
            syllables[i] = ((Vowel)dice.Next(6), dice.Between(0.35, 1));
        // About one sentence in twelve is excited and starts 1.6 times higher.
        double top = voice.Pitch * dice.Between(1, 1.2) * (dice.NextDouble() < 0.08 ? 1.6 : 1);

        // Each syllable swells and fades as half a sine. The mouth holds its vowel for the first
        // half and glides to the next in the second, so three quarters through, the share is 0.5.
        // The last eighth of a second fades out.
        return new Phrase
        {
            Seconds = seconds,
            Pitch = t => top * (1.08 - 0.2 * t / seconds + 0.1 * At(t).Stress),
            Loudness = t => Math.Sin(Math.PI * (t * syllablesASecond % 1)) * At(t).Stress * Math.Min(1, (seconds - t) * 8),
            Mouth = t => (At(t).Vowel, At(t + 1 / syllablesASecond).Vowel, Math.Max(0, t * syllablesASecond % 1 * 2 - 1)),
        };

        (Vowel Vowel, double Stress) At(double t) => syllables[(int)(t * syllablesASecond)];
    }

    static void Hiss(Random dice, float[] into, double at)
    {
        float[] hiss = dice.Burst(0.09, dice.Between(2500, 4500), 8500, 0.02, 0.02);
        int start = (int)(at * Clip.Rate);
        // The index wraps, so a hiss that passes the end of the buffer goes on at its start, as a
        // loop needs.
        for (int i = 0; i < hiss.Length; i++)
            into[(start + i) % into.Length] += 0.35f * hiss[i];
    }
}

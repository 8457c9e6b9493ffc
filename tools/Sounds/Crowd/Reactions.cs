/*
 * Builds the crowd's answers to play: single clips such as cheers, groans and gasps, and loops of
 * eager calling, applause and rhythmic clapping. The clips with voices pass Stand.Fill a function
 * that makes each person speak a Phrase, and the shouting ones all end in Shout, through
 * ShoutOnce, CallOut or directly. Claps from Hands and sounds from Toys are mixed in after the
 * voices are filtered, then come echo, fades and level. The echo goes before the fade, so that its
 * tail fades as well.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>The stands answer what happens on the field.</summary>
static class Reactions
{
    /// <summary>
    /// What a shout settles on; its first vowel is drawn more freely in Shout.
    /// </summary>
    static readonly Vowel[] shouts = [Vowel.Eh, Vowel.Oh, Vowel.Uh, Vowel.Ah];

    /// <summary>Voices break out within half a second, climb, hold and thin out; claps, whistles and horns follow.</summary>
    public static Clip Cheer(int take)
    {
        Clip clip = Clip.OfSeconds(8.5);
        Stand.Fill(clip, seed: take, people: 1600, neighbours: 24, ShoutOnce);
        clip.Through(() => Filter.HighPass(130));
        new Hands(800 + take).Applaud(clip, 500, dice => (dice.Between(0.7, 3.4), dice.Between(2, 5)), gain: 0.025);
        // The toys have their own generator, so changing the number of whistles or horns leaves
        // the voices and claps as they were.
        var dice = new Random(take);
        for (int i = 0; i < 4; i++)
            clip.Add(Toys.Whistle(dice), dice.Between(0.9, 5.5), 0.05, dice.Spread());
        for (int i = 0; i < 3; i++)
            clip.Add(Toys.Horn(dice, dice.Between(0.8, 1.8)), dice.Between(1, 4), 0.035, dice.Spread());
        return StadiumEcho.Add(clip, 0.4, ring: 1.8).Fade(0.01, 2).BodyAt(-19, ceiling: -4);
    }

    /// <summary>A dropped catch or a wicket of the home side: one long falling "ohh".</summary>
    public static Clip Groan(int take)
    {
        Clip clip = Clip.OfSeconds(3.6);
        // The take is added to a base of 50 to keep the seeds of different clips apart: take 1
        // uses 51, while take 10 would share Ovation's 60.
        Stand.Fill(clip, seed: 50 + take, people: 1400, neighbours: 20, (voice, dice, into) =>
        {
            // Random values are drawn here, once for each person. Drawn inside the functions
            // below, they would change at every moment the voice asks for them.
            double top = voice.Pitch * dice.Between(1.35, 1.8);
            double seconds = dice.Between(1.2, 2.4);
            // The pitch slides from 1.04 to 0.62 of the top while the vowel closes from Oh to Oo.
            // Max keeps an unusually early voice from starting before the clip.
            voice.Speak(
                into,
                Math.Max(0, 0.14 + 0.09 * dice.Bell()),
                new Phrase
                {
                    Seconds = seconds,
                    Pitch = t => top * (1.04 - 0.42 * t / seconds),
                    Loudness = t => Math.Min(1, t / 0.09) * Math.Pow(Math.Max(0, 1 - t / seconds), 0.8),
                    Mouth = t => (Vowel.Oh, Vowel.Oo, t / seconds),
                    Breath = 0.25,
                    Jaw = dice.Between(0.85, 1.15),
                    Effort = 0.7,
                }
            );
        });
        clip.Through(() => Filter.HighPass(130));
        return StadiumEcho.Add(clip, 0.4, ring: 1.6).Fade(0.01, 0.8).BodyAt(-20, ceiling: -4);
    }

    /// <summary>A ball has gone past the edge: one short "ooh", sucked in rather than shouted.</summary>
    public static Clip Gasp(int take)
    {
        Clip clip = Clip.OfSeconds(2.4);
        Stand.Fill(clip, seed: 70 + take, people: 1100, neighbours: 16, (voice, dice, into) =>
        {
            double top = voice.Pitch * dice.Between(1.5, 2.1);
            double seconds = dice.Between(0.5, 1.2);
            // The pitch rises from 0.9 to 1.1 of the top at about 42% of the gasp, is back at 0.9
            // by 83%, and stays there. More breath than in a groan makes it sound drawn in.
            voice.Speak(
                into,
                Math.Max(0, 0.12 + 0.07 * dice.Bell()),
                new Phrase
                {
                    Seconds = seconds,
                    Pitch = t => top * (0.9 + 0.2 * Math.Sin(Math.PI * Math.Min(1, t / seconds * 1.2))),
                    Loudness = t => Math.Min(1, t / 0.08) * Math.Max(0, 1 - t / seconds),
                    Mouth = t => (Vowel.Oo, Vowel.Oh, t / seconds),
                    Breath = 0.4,
                    Effort = 0.6,
                }
            );
        });
        clip.Through(() => Filter.HighPass(130));
        return StadiumEcho.Add(clip, 0.4, ring: 1.6).Fade(0.01, 0.7).BodyAt(-22, ceiling: -6);
    }

    /// <summary>Everybody is half out of his seat: calls, urging and early shouts that go on as long as nothing is decided.</summary>
    public static Clip Eager()
    {
        Clip clip = Clip.LoopOfSeconds(14);
        Stand.Fill(clip, seed: 80, people: 1500, neighbours: 26, (voice, dice, into) => CallOut(voice, dice, into, clip.Seconds));
        clip.Through(() => Filter.HighPass(130));
        new Hands(81).Applaud(clip, 160, dice => (dice.Between(0, 14), dice.Between(1, 4)), gain: 0.02);
        return StadiumEcho.Add(clip, 0.4, ring: 1.8).BodyAt(-26, ceiling: -8);
    }

    /// <summary>Steady applause that goes on until it is stopped.</summary>
    public static Clip Applause()
    {
        Clip clip = Clip.LoopOfSeconds(8);
        // Each person claps for 7.8 of the loop's 8 seconds from a start of his own, so the
        // applause has no common beginning or end.
        new Hands(31).Applaud(clip, 1400, dice => (dice.Between(0, 8), 7.8), gain: 0.07);
        return StadiumEcho.Add(clip, 0.25, ring: 1.4).BodyAt(-25, ceiling: -6);
    }

    /// <summary>The whole stand claps in time: two bars at 116 beats a minute, again and again.</summary>
    public static Clip RhythmicClapping()
    {
        // In seconds, about 0.517. The loop must be exactly eight beats long, about 4.14 s, so
        // that the first clap follows the last one by a full beat when it repeats.
        const double beat = 60.0 / 116;
        Clip clip = Clip.LoopOfSeconds(8 * beat);
        // Counted in beats, with an extra clap between the third and fourth of each bar; 2.5
        // becomes about 1.29 s.
        double[] beats = [0, 1, 2, 2.5, 3, 4, 5, 6, 6.5, 7];
        new Hands(32).ClapInTime(clip, 900, [.. beats.Select(b => b * beat)], gain: 0.085);
        return StadiumEcho.Add(clip, 0.3, ring: 1.3).BodyAt(-22, ceiling: -5);
    }

    /// <summary>One whistle from the stand.</summary>
    public static Clip Whistle(int take)
    {
        Clip clip = Clip.OfSeconds(1.8);
        clip.Add(Toys.Whistle(new Random(take)), 0.005, 1, 0.2);
        return StadiumEcho.Add(clip, 0.35).Fade(0, 0.5).PeakAt(-20);
    }

    /// <summary>A batsman leaves for good: everybody stands up and claps, few shout.</summary>
    public static Clip Ovation()
    {
        Clip clip = Clip.OfSeconds(14);
        Stand.Fill(clip, seed: 60, people: 260, neighbours: 12, (voice, dice, into) =>
        {
            // No shout begins after 9 s or lasts over 1.8 s, so all are over by 10.8 s and the end
            // of the clip belongs to the applause.
            for (double at = dice.Between(0.3, 5); at < 9; at += dice.Between(3, 7))
                Shout(voice, dice, into, at, dice.Between(0.7, 1.8));
        });
        clip.Through(() => Filter.HighPass(130));
        // Abs folds early starts over to positive times: nobody claps before the clip begins, and
        // most join near its start.
        new Hands(61).Applaud(clip, 1500, dice => (Math.Abs(dice.Bell()) * 1.2, dice.Between(6, 12)), gain: 0.06);
        var dice = new Random(62);
        for (int i = 0; i < 4; i++)
            clip.Add(Toys.Whistle(dice), dice.Between(1.5, 8), 0.06, dice.Spread());
        return StadiumEcho.Add(clip, 0.3, ring: 1.5).Fade(0.05, 4).BodyAt(-21, ceiling: -5);
    }

    /// <summary>Somebody who can't keep still.</summary>
    public static void CallOut(Voice voice, Random dice, float[] into, double end)
    {
        // The step runs from start to start, not from the end of a shout, so a shout of 2.6 s can
        // overlap the next one, which may begin 1.2 s after it.
        for (double at = dice.Between(0, 3); at < end; at += dice.Between(1.2, 4.5))
            Shout(voice, dice, into, at, dice.Between(0.8, 2.6));
    }

    /// <summary>Most at once, some a while later.</summary>
    public static void ShoutOnce(Voice voice, Random dice, float[] into)
    {
        // A little under half of the voices come in 0.3 to 4.5 s late, which keeps the cheer going
        // after the first outbreak.
        double late = dice.NextDouble() < 0.45 ? dice.Between(0.3, 4.5) : 0;
        double begin = Math.Max(0, 0.16 + 0.13 * dice.Bell()) + late;
        // Every shout is over by 8.3 s, just inside Cheer's 8.5 s; one that begins at 5 s lasts at
        // most 3.3 s. A longer or shorter Cheer needs this number changed with it.
        Shout(voice, dice, into, begin, Math.Min(dice.Between(1.4, 5), 8.3 - begin));
    }

    /// <summary>
    /// The shout shared by cheers, calls and ovations. The caller picks its start and length;
    /// pitch, sway, vowels and jaw are drawn here from the person's generator, so an added or moved
    /// draw changes everything that follows it.
    /// </summary>
    static void Shout(Voice voice, Random dice, float[] into, double begin, double seconds)
    {
        // A voice of 120 Hz gets a top between 228 and 348 Hz.
        double top = voice.Pitch * dice.Between(1.9, 2.9);
        double sway = dice.Between(3, 12);
        Vowel first = (Vowel)dice.Next(6);
        Vowel then = dice.Pick(shouts);
        // The pitch climbs for half a second, then sinks slowly: in a shout of 2 s it goes from
        // 0.82 of the top to about 1.0 at 0.5 s and 0.9 at the end, with a sway of 0.03 either
        // way. The mouth reaches its second vowel at the same half second.
        voice.Speak(
            into,
            begin,
            new Phrase
            {
                Seconds = seconds,
                Pitch = t => top * (0.82 + 0.22 * Math.Min(1, t / 0.5) - 0.14 * t / seconds + 0.03 * Math.Sin(sway * t)),
                Loudness = t => Math.Min(1, t / 0.12) * Math.Pow(Math.Max(0, 1 - t / seconds), 0.6),
                Mouth = t => (first, then, Math.Min(1, t * 2)),
                Breath = 0.35,
                Jaw = dice.Between(0.95, 1.35),
                Effort = 1.3,
            }
        );
    }
}

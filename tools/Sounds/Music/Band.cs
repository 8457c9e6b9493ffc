/*
 * Renders a written score into a finished stereo loop. Play reads the score, and the constructor
 * walks its sections bar by bar, with PlayBar cutting bars into notes and PlayNote adding each to
 * one of four clips. Mix then ducks the parts under the kicks and joins them, and Master sets tone
 * and level. The order is fixed: Mix needs the complete list of kicks, and it changes the part
 * clips in place, so it may run only once for each band.
 */
using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds.Music;

/// <summary>
/// Plays a score as a loop: drums, bass, chords and tune, which make room for the kick, and a master that holds them together.
/// </summary>
sealed class Band
{
    const int StepsInBar = 16;

    /// <summary>
    /// The fixed seed makes the same choices on each run, so a score renders alike until a draw is
    /// added, removed or moved.
    /// </summary>
    readonly Random dice = new(11);
    readonly Clip drums;
    readonly Clip bass;
    readonly Clip chords;
    readonly Clip tune;
    readonly List<double> kicks = [];
    readonly double step;
    (int Root, bool IsMinor) chord;

    Band(Score score)
    {
        // A step is a quarter of a beat: at tempo 120 it lasts 0.125 s, and a bar of 16 steps
        // lasts 2 s.
        step = 60 / score.Tempo / 4;
        int length = (int)Math.Round(score.Song.Sum(section => section.Bars) * StepsInBar * step * Clip.Rate);
        (drums, bass, chords, tune) = (new Clip(length, true), new Clip(length, true), new Clip(length, true), new Clip(length, true));
        double at = 0;
        foreach (Score.Section section in score.Song)
            for (int bar = 0; bar < section.Bars; bar++, at += StepsInBar * step)
            {
                // The chord comes first, since bass, stabs and pads play what it says.
                foreach (var (instrument, bars) in section.Lines.OrderByDescending(line => line.Key == "chords"))
                    PlayBar(instrument, bars[bar % bars.Length], at);
            }
    }

    public static Clip Play(string score)
    {
        var band = new Band(Score.Read(score));
        return band.Master(band.Mix());
    }

    void PlayBar(string instrument, string[] steps, double start)
    {
        // A chords line makes no sound itself. It sets the chord that bass, stab and pad read, and
        // that chord stays until another one is named, even into the next section.
        if (instrument == "chords")
        {
            chord = Score.Chord(steps[0]);
            return;
        }
        // The steps share the bar evenly, however many there are: 16 drum letters are sixteenths,
        // 4 words are quarter notes.
        double unit = StepsInBar * step / steps.Length;
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i] is "." or "-")
                continue;
            // Counts the dashes right behind the note, so "c4 - - ." holds c4 for 3 steps. A slash
            // instead splits a step: "c4/e4" starts e4 half a step after c4.
            int held = 1 + steps.Skip(i + 1).TakeWhile(next => next == "-").Count();
            string[] parts = steps[i].Split('/');
            for (int part = 0; part < parts.Length; part++)
                PlayNote(instrument, parts[part], start + (i + (double)part / parts.Length) * unit, held * unit / parts.Length);
        }
    }

    void PlayNote(string instrument, string note, double at, double seconds)
    {
        // Both draws are made for each note, even where the instrument ignores them, so moving
        // them into the cases would change the random numbers of all later notes.
        double accent = (note == "X" ? 1 : 0.68) * dice.Between(0.93, 1.05);
        double human = 0.003 * dice.Spread();
        switch (instrument)
        {
            case "kick":
                // Keeps the exact time for MakeRoomForKick. The kick gets no human shift, so the
                // dip and the stroke start together.
                kicks.Add(at);
                drums.Add(Drums.Kick(dice), at, 0.78 * accent);
                break;
            case "clap":
                drums.Add(Drums.Clap(dice), at, 0.75 * accent, 0.05);
                break;
            case "hat":
                drums.Add(Drums.Hat(dice), at + human, 0.42 * accent, 0.3);
                break;
            case "dhol":
                drums.Add(Drums.Dhol(dice), at + human, 0.50 * accent, -0.2);
                break;
            case "tak":
                drums.Add(Drums.Tak(dice), at + human, 0.26 * accent, -0.35);
                break;
            case "snare":
                drums.Add(Drums.Snare(dice), at + human, 0.55 * accent, 0.1);
                break;
            case "crash":
                drums.Add(Drums.Crash(dice), at, 0.4 * accent, -0.1);
                break;
            case "bass":
                bass.Add(Instruments.Bass(dice, BassHz(note), seconds * 0.9), at, 0.38);
                break;
            case "stab":
                PlayChord((hz, i) => chords.Add(Instruments.Stab(dice, hz), at, 0.30 * accent, -0.6 + 0.4 * i));
                break;
            case "pad":
                PlayChord((hz, i) => chords.Add(Instruments.Pad(dice, hz, StepsInBar * step), at, 0.12, 0.6 - 0.4 * i));
                break;
            case "pluck":
                tune.Add(Instruments.Pluck(dice, Score.Hz(note), seconds), at, 2.1, 0.22);
                break;
            case "pipe":
                tune.Add(Instruments.Pipe(dice, Score.Hz(note), seconds * 0.95), at, 0.42, 0.1);
                break;
            case "brass":
                tune.Add(Instruments.Brass(dice, Score.Hz(note) / 2, seconds * 0.95), at, 0.34, -0.1);
                tune.Add(Instruments.Brass(dice, Score.Hz(note), seconds * 0.95), at, 0.23, 0.15);
                break;
            default:
                throw new InvalidDataException($"The band has no \"{instrument}\"");
        }
    }

    void PlayChord(Action<double, int> play)
    {
        // Root, third, fifth and octave, in semitones. Gm has root 7, so with the 48 added it
        // plays keys 55, 58, 62 and 67, the lowest at 392 Hz.
        int[] above = [0, chord.IsMinor ? 3 : 4, 7, 12];
        for (int i = 0; i < above.Length; i++)
            play(Score.Hz(chord.Root + 48 + above[i]), i);
    }

    /// <summary>The bass speaks of the chord: r root, f fifth, o octave.</summary>
    double BassHz(string note) =>
        Score.Hz(
            chord.Root
                + 24
                + note switch
                {
                    "f" => 7,
                    "o" => 12,
                    _ => 0,
                }
        );

    Clip Mix()
    {
        MakeRoomForKick(tune, 0.18);
        MakeRoomForKick(bass, 0.4);
        MakeRoomForKick(chords, 0.3);
        chords.Through(() => Filter.HighPass(180));
        tune.Through(() => Filter.HighPass(220));
        var mix = new Clip(tune.Length, loops: true);
        mix.Add(tune);
        mix.Add(chords, 0, 0.8);
        // The drums go in twice, 0.12 before the echo and 0.88 after it, so they sum to full level
        // but feed the echo only a little. The bass comes after it and stays dry.
        mix.Add(drums, 0, 0.12);
        StadiumEcho.Add(mix, 0.22, ring: 1.1, dullHz: 5200);
        mix.Add(drums, 0, 0.88);
        mix.Add(bass);
        return mix;
    }

    /// <summary>Every kick pushes the part down at once; it is back after a fifth of a second.</summary>
    void MakeRoomForKick(Clip part, double depth)
    {
        var gain = new float[part.Length];
        Array.Fill(gain, 1);
        foreach (double kick in kicks)
            for (int i = 0; i < Clip.Rate / 3; i++)
            {
                // Wraps round, so that a kick near the end still pushes down the start of the
                // loop.
                int at = ((int)(kick * Clip.Rate) + i) % gain.Length;
                // The first 90 samples, about 2 ms, ease the dip in, since a sudden step would
                // click. With depth 0.4 the gain drops to about 0.6 and is back at 0.98 after 0.2
                // s.
                double pushed = depth * Math.Exp(-Math.Pow(i / (0.12 * Clip.Rate), 2)) * Math.Min(1, i / 90.0);
                // Takes the deeper dip where two kicks overlap, so that close kicks do not
                // multiply into near silence.
                gain[at] = Math.Min(gain[at], (float)(1 - pushed));
            }
        for (int i = 0; i < gain.Length; i++)
        {
            part.Left[i] *= gain[i];
            part.Right[i] *= gain[i];
        }
    }

    /// <summary>
    /// Through takes a function that makes a filter, not a filter, because left and right each need
    /// a memory of their own.
    /// </summary>
    Clip Master(Clip mix) =>
        mix.Through(() => Filter.HighPass(32))
            .Through(() => Filter.Bell(320, -2, 0.8))
            .Through(() => Filter.HighShelf(6000, 2))
            .BodyAt(-14, ceiling: 20)
            .Compress(threshold: -18, ratio: 1.8, attack: 0.025, release: 0.18)
            .BodyAt(-14.5, ceiling: -2);
}

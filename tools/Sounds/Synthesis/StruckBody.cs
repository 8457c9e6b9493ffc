namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>
/// Something solid that is hit: its notes, each with the seconds it rings and its strength.
/// A longer contact (soft, slow) excites the high notes less; that is what tells a hard hit from a soft one.
/// </summary>
sealed record StruckBody(params (double Hz, double Ring, double Gain)[] Notes)
{
    /// <param name="contact">Seconds: 0.0001 for a glancing edge, 0.0004 for a full hit, 0.001 for a ball on turf.</param>
    public float[] Hit(Random dice, double seconds, double contact, double detune = 0.03)
    {
        var sound = new float[(int)(seconds * Clip.Rate)];
        double size = 1 + detune * dice.Spread();
        foreach (var (note, ring, gain) in Notes)
        {
            double hz = note * size * (1 + 0.01 * dice.Spread());
            double spot = 1 + 0.35 * dice.Spread();
            double turn = 2 * Math.PI * hz / Clip.Rate;
            double fade = Math.Exp(-1 / (ring * Clip.Rate));
            double level = gain * spot * LeftOfPush(hz, contact);
            for (int i = 0; i < sound.Length && Math.Abs(level) > 1e-6; i++, level *= fade)
                sound[i] += (float)(level * Math.Sin(turn * i));
        }
        return sound;
    }

    /// <summary>The air that the contact itself pushes away.</summary>
    public static float[] Click(double contact)
    {
        var sound = new float[Math.Max(4, (int)(2 * contact * Clip.Rate))];
        for (int i = 0; i < sound.Length; i++)
        {
            double t = (double)i / sound.Length;
            sound[i] = (float)(Math.Sin(2 * Math.PI * t) * Math.Sin(Math.PI * t));
        }
        return sound;
    }

    /// <summary>How much of a push of this length is left at a frequency.</summary>
    static double LeftOfPush(double hz, double contact)
    {
        double x = 2 * hz * contact;
        return Math.Abs(x - 1) < 1e-3 ? Math.PI / 4 : Math.Abs(Math.Cos(Math.PI * x / 2) / (1 - x * x));
    }
}

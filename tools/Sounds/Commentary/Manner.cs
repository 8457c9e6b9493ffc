namespace Zorvanta.Tools.Sounds.Commentary;

/// <summary>Who says a line, and how.</summary>
/// <param name="Semitones">Lowers the recorded voice, a woman's, to a man's.</param>
/// <param name="Range">How far the melody goes up and down: 1 is the voice's own.</param>
/// <param name="Speed">1 is the voice's own.</param>
/// <param name="Effort">Decibels of extra brightness in the vowels: a raised voice is brighter, not only louder.</param>
/// <param name="Shout">Stretches the vowels of the first phrase ("Siiix!") and lifts its pitch.</param>
/// <param name="Tract">0.45 is the throat as recorded; a longer one is a larger man's.</param>
sealed record Manner(double Semitones, double Range, double Speed, double Effort, double Shout, double Tract = 0.52)
{
    public static Manner Named(string name) =>
        name switch
        {
            "calm" => new(Semitones: -9, Range: 1.35, Speed: 0.97, Effort: 2, Shout: 1),
            "lively" => new(Semitones: -6.5, Range: 1.6, Speed: 1.04, Effort: 5, Shout: 1.12),
            "roar" => new(Semitones: -3.5, Range: 1.8, Speed: 1.06, Effort: 8, Shout: 1.55),
            "host" => new(Semitones: -10.5, Range: 1.5, Speed: 0.95, Effort: 2, Shout: 1, Tract: 0.535),
            "player" => new(Semitones: -6.5, Range: 1.2, Speed: 1.02, Effort: 3, Shout: 1, Tract: 0.50),
            _ => throw new InvalidDataException($"There is no manner \"{name}\"."),
        };

    /// <summary>The same man recorded higher and quicker, for a clip that is played back at this pitch.</summary>
    public Manner ForPlayback(double pitch) =>
        this with
        {
            Semitones = Semitones - 12 * Math.Log2(pitch),
            Speed = Speed / pitch,
            Tract = Math.Tanh(Math.Atanh(Tract) + Math.Log(pitch) / 2),
        };
}

namespace Zorvanta.Tools.Sounds.Crowd;

/// <summary>How a voice goes through a stretch of time. The functions take seconds since its start.</summary>
sealed class Phrase
{
    public required double Seconds { get; init; }

    /// <summary>In Hz.</summary>
    public required Func<double, double> Pitch { get; init; }

    public required Func<double, double> Loudness { get; init; }

    /// <summary>From one vowel to the next, with the share of the second.</summary>
    public required Func<double, (Vowel From, Vowel To, double Share)> Mouth { get; init; }

    public double Breath { get; init; } = 0.12;

    /// <summary>Above 1 for a jaw that shouting opens wide.</summary>
    public double Jaw { get; init; } = 1;

    /// <summary>0.5 for talk, above 1 for shouts: the voice gets brighter.</summary>
    public double Effort { get; init; } = 0.5;
}

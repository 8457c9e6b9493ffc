namespace Zorvanta.Game.Career.Rules;

/// <summary>How close to the end of his career the batsman is.</summary>
public enum Retirement
{
    /// <summary>Too young, or not in his country's side.</summary>
    NotYet,
    Possible,

    /// <summary>The player must tell the press before he plays again.</summary>
    Forced,

    Announced,

    Over,
}

namespace Zorvanta.Game.Screens;

/// <summary>A button of a <see cref="MessageBox"/>, and what happens when the box has closed on it.</summary>
/// <param name="WhyNot">Greys the button and says why.</param>
public sealed record Answer(string Text, Action? Then = null, string? WhyNot = null)
{
    /// <summary>Something is lost by it: it is never the one that is selected in advance.</summary>
    public bool Loses { get; init; }

    /// <summary>False for an answer that may come to nothing, such as an advert: the box stays until its opener closes it.</summary>
    public bool Closes { get; init; } = true;
}

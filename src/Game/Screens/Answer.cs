namespace Zorvanta.Game.Screens;

/// <summary>A button of a <see cref="MessageBox"/>, and what happens when it has closed the box.</summary>
public sealed record Answer(string Text, Action? Then = null, string? WhyNot = null)
{
    /// <summary>Whether something is lost by it. Such an answer is never selected in advance.</summary>
    public bool Loses { get; init; }

    /// <summary>Whether it pays with coins or starts an advert. It is never selected in advance either.</summary>
    public bool Costs { get; init; }

    /// <summary>False for an answer that may fail, such as an advert. The box then stays until its opener closes it.</summary>
    public bool Closes { get; init; } = true;
}

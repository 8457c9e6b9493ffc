namespace Zorvanta.Game.Tournaments.Records;

/// <summary>What league matches and knockout matches have in common.</summary>
interface IFixture
{
    /// <summary>Its place in its list, counted from 1.</summary>
    int matchNum { get; }

    string teamA { get; }
    string teamB { get; }
    bool isFinished { get; }

    string? Winner { get; }
}

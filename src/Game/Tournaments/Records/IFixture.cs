namespace Zorvanta.Game.Tournaments.Records;

/// <summary>The common part of league matches and knockout matches.</summary>
interface IFixture
{
    /// <summary>Its position in its list, counted from 1.</summary>
    int matchNum { get; }

    string teamA { get; }
    string teamB { get; }
    bool isFinished { get; }

    /// <summary>Null while nobody has won it.</summary>
    string? Winner { get; }
}

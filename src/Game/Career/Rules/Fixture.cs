namespace Zorvanta.Game.Career.Rules;

/// <summary>How a fixture ended. The numbers are stored. A tie counts as a loss.</summary>
enum FixtureResult
{
    NotPlayed = 0,
    Won = 1,
    Lost = 2,
}

/// <summary>One match of a stage's tournament.</summary>
readonly record struct Fixture(string Opponent, FixtureResult Result = FixtureResult.NotPlayed)
{
    /// <summary>Stands for the opponent of a knockout match until it has been played.</summary>
    public const string Undecided = "TBD";

    public bool IsUndecided => Opponent == Undecided;
}

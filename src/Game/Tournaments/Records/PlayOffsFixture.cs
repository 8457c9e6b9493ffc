namespace Zorvanta.Game.Tournaments.Records;

/// <summary>A knockout match of a league's playoffs or of a cup's last stages.</summary>
public record struct PlayOffsFixture : IFixture
{
    /// <summary>Stands for a team that isn't known yet.</summary>
    public const string TBD = "TBD";

    public int matchNum { get; set; }
    public string teamA { get; set; }
    public string teamB { get; set; }
    public bool isFinished { get; set; }
    public string winningTeam { get; set; }

    /// <summary>Null in the stages of a cup, whose files name only winners.</summary>
    public string? losingTeam { get; set; }

    public readonly string? Winner => isFinished ? winningTeam : null;
}

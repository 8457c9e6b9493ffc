namespace Zorvanta.Game.Career.Rules;

/// <summary>How the batsman's side is doing in the tournament of his stage.</summary>
public enum TournamentStanding
{
    /// <summary>Not begun, or not finished.</summary>
    Open,

    /// <summary>Won, or lost at the very end.</summary>
    Finished,

    /// <summary>Lost early, after which a captain loses his office.</summary>
    KnockedOut,
}

namespace Zorvanta.Game.Career.Rules;

/// <summary>Where the batsman's side stands in the tournament of his stage.</summary>
public enum TournamentStanding
{
    /// <summary>Not begun, or still to be played out.</summary>
    Open,

    /// <summary>Won, or lost at the very end.</summary>
    Finished,

    /// <summary>Lost early, which costs a captain his office.</summary>
    KnockedOut,
}

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>Whom runs are credited to: the batsman, or one of the extras.</summary>
public enum RunType
{
    Secured,
    Byes,
    LegByes,
    Wide,
    NoBall,
}

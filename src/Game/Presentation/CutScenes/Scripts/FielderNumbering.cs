namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Who of the fielding side has which of the roles fielder_1 to fielder_11.</summary>
public enum FielderNumbering
{
    InOrder,
    CaptainFirst,

    /// <summary>The bowler is the fifth, and the keeper the eleventh.</summary>
    Cheering,

    /// <summary>
    /// The first two are free to say goodbye to a retiring batsman. Bowler, keeper, the fifth and the eleventh have no role in that.
    /// </summary>
    Farewell,
}

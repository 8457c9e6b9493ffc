namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>How the fielding side is given the roles fielder_1 to fielder_11.</summary>
public enum FielderNumbering
{
    InOrder,
    CaptainFirst,

    /// <summary>The bowler is always the fifth, and the keeper the eleventh.</summary>
    Cheering,

    /// <summary>Two men see a retiring batsman off. Bowler and keeper stay where they are, and so do the fifth and the eleventh.</summary>
    Farewell,
}

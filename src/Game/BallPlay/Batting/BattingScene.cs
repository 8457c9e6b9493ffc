namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The scenes around the play in which the batsmen have a part.</summary>
public enum BattingScene
{
    /// <summary>Both wait while a decision is reviewed.</summary>
    DRS,

    /// <summary>The striker asks for the review.</summary>
    AppealDRS,
}

namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The match ball, as the match engine sees it.</summary>
public interface IBall
{
    /// <summary>How often it has touched the ground since it was last bowled, hit or thrown.</summary>
    int GroundPitchCount { get; }

    bool HasBounced => GroundPitchCount > 0;

    /// <summary>Who sent the ball on its way: a batsman with his bat, or the bowler or a fielder with his hand.</summary>
    PlayerType Thrower { get; }

    bool IsAtRest => false;

    /// <summary>Whether somebody has it in his hands.</summary>
    bool IsHolded => false;

    void Enable(bool enable) { }
}

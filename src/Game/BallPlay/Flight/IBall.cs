namespace Zorvanta.Game.BallPlay.Flight;

/// <summary>The match ball, as the match engine sees it.</summary>
public interface IBall
{
    /// <summary>How often it has touched the ground since somebody last sent it on its way.</summary>
    int GroundPitchCount { get; }

    bool HasBounced => GroundPitchCount > 0;

    /// <summary>Who last sent it on its way.</summary>
    PlayerType Thrower { get; }

    /// <summary>It lies still, and nobody has it.</summary>
    bool IsAtRest => false;

    void Enable(bool enable);
}

using Zorvanta.Game.BallPlay;

namespace Zorvanta.Game.Presentation;

/// <summary>The camera through which a delivery is seen.</summary>
public interface IBowlerCamera
{
    /// <summary>Follows the run-up of a bowler of this type from this side.</summary>
    void PlayBowlingAnimation(Bowling.BowlingType bowlingType, BowlingSideController.BowlingSide side);

    /// <summary>Looks at the pitch, where the player chooses his point.</summary>
    void FocusPitchTargetSelection();

    /// <summary>Stands in where nobody looks.</summary>
    sealed class Silent : IBowlerCamera
    {
        public void PlayBowlingAnimation(Bowling.BowlingType bowlingType, BowlingSideController.BowlingSide side) { }
        public void FocusPitchTargetSelection() { }
    }
}

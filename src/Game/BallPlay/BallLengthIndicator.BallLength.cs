/*
 * Grades a ball's length; a field left unset reads UnKnown.
 */
namespace Zorvanta.Game.BallPlay;

public partial class BallLengthIndicator
{
    public enum BallLength { UnKnown, Yorker, Full, Good, Short, VeryShort }
}

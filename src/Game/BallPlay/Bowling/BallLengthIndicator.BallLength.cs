/*
 * The order matters, since PitchIndicator uses these numbers as indices into lengthNames.
 */
namespace Zorvanta.Game.BallPlay;

public static partial class BallLengthIndicator
{
    public enum BallLength
    {
        UnKnown,
        Yorker,
        Full,
        Good,
        Short,
        VeryShort,
    }
}

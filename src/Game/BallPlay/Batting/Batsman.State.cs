/*
 * Names the states by which a batsman's frame step and reactions are chosen.
 */
namespace Zorvanta.Game.BallPlay.Batting;

public partial class Batsman
{
    public enum State
    {
        Idle,
        Run,
        Out,
    }
}

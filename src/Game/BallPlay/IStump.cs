namespace Zorvanta.Game.BallPlay;

/// <summary>One wicket: three stumps and two bails.</summary>
public interface IStump
{
    StumpController.StumpLocation Location { get; }
}

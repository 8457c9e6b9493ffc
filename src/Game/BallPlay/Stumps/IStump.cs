namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>One wicket: three stumps and two bails.</summary>
public interface IStump
{
    StumpLocation Location { get; }
}

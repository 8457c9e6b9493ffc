using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Which end of the pitch a batsman belongs to. It changes with every completed run, and so decides who faces the next ball.
/// </summary>
public sealed class BatsmanEnds
{
    /// <summary>The end where he took guard for this ball. It decides on which side of the pitch he runs.</summary>
    public StumpLocation StartEnd { get; private set; }

    /// <summary>The end at which he stands, or stood when his present run began.</summary>
    public StumpLocation Destination { get; private set; }

    /// <summary>The end at which he stands, or to which he runs.</summary>
    public StumpLocation TargetStump { get; internal set; }

    /// <summary>Whether he stands at an end, and isn't on his way.</summary>
    public bool DestinationReached { get; internal set; } = true;

    public bool IsNonStriker => StartEnd == StumpLocation.Lower;

    /// <summary>Where he will take guard for the next ball. If he is still on his way, he counts as arrived.</summary>
    public StumpLocation Next => DestinationReached ? Destination : TargetStump;

    public static StumpLocation Other(StumpLocation end) => end == StumpLocation.Upper ? StumpLocation.Lower : StumpLocation.Upper;

    public void SwapDestinations() => Destination = Other(Destination);

    /// <summary>The runs of this ball don't count: he goes back to where he was when it was bowled.</summary>
    public void RestoreDestination()
    {
        Destination = StartEnd;
        DestinationReached = true;
    }

    /// <summary>
    /// Gives up a run that isn't completed. He belongs to the end that the completed runs of this ball have taken him to.
    /// </summary>
    internal void GiveUpRun(int completed)
    {
        Destination = completed % 2 == 0 ? StartEnd : Other(StartEnd);
        DestinationReached = true;
    }

    internal void StandAt(StumpLocation end)
    {
        StartEnd = end;
        Destination = end;
        TargetStump = end;
        DestinationReached = true;
    }

    internal void Arrive()
    {
        Destination = Other(Destination);
        DestinationReached = true;
    }
}

using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Which end of the pitch a batsman belongs to. Every completed run changes it, and so it decides who has the strike.</summary>
public sealed class BatsmanEnds
{
    /// <summary>The end where he took guard for this ball. He keeps its lane, whichever way he runs.</summary>
    public StumpLocation Lane { get; private set; }

    /// <summary>The end where he stands, or stood when his run began.</summary>
    public StumpLocation Destination { get; private set; }

    /// <summary>The end where he stands or that he runs to.</summary>
    public StumpLocation TargetStump { get; internal set; }

    /// <summary>False while he is on his way.</summary>
    public bool DestinationReached { get; internal set; } = true;

    public bool IsNonStriker => Lane == StumpLocation.Lower;

    /// <summary>Where he will take guard for the next ball. If he is still on his way, he counts as arrived.</summary>
    public StumpLocation Next => DestinationReached ? Destination : TargetStump;

    public static StumpLocation Other(StumpLocation end) => end == StumpLocation.Upper ? StumpLocation.Lower : StumpLocation.Upper;

    /// <summary>The over is complete: he belongs to the other end now.</summary>
    public void SwapDestinations() => Destination = Other(Destination);

    /// <summary>The runs of this ball don't count: he goes back to where he was when it was bowled.</summary>
    public void RestoreDestination()
    {
        Destination = Lane;
        DestinationReached = true;
    }

    /// <summary>He gives up the run that he is on: only those completed on this ball have taken him to an end.</summary>
    internal void GiveUpRun(int completed)
    {
        Destination = completed % 2 == 0 ? Lane : Other(Lane);
        DestinationReached = true;
    }

    internal void StandAt(StumpLocation end)
    {
        Lane = end;
        Destination = end;
        TargetStump = end;
        DestinationReached = true;
    }

    /// <summary>He has completed a run.</summary>
    internal void Arrive()
    {
        Destination = Other(Destination);
        DestinationReached = true;
    }
}

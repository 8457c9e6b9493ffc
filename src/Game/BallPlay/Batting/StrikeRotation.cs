using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Who faces the next ball. A batsman stays at the end to which his completed runs have taken him, and both change ends after an over.
/// After a wicket, the new batsman takes the end to which the dismissed one was running. So if they had set off before a catch, the other
/// one faces the next ball. After a four, a six, or if the striker is bowled or leg before wicket, nobody has run.
/// </summary>
sealed class StrikeRotation(BattingLineup lineup)
{
    bool areRunsVoid;

    /// <summary>Whether an over has ended since the last ball was bowled.</summary>
    public bool IsOverComplete { get; private set; }

    public Batsman NextStriker
    {
        get
        {
            var first = lineup.Batsman1;
            var end = MustGoBack ? first.Ends.StartEnd : first.Ends.Next;
            return end == StumpLocation.Upper ? first : lineup.Batsman2;
        }
    }

    // Where only one batsman faces the bowling, as in the nets, he always goes back.
    bool MustGoBack => areRunsVoid || lineup.Mode == BattingController.Mode.StrikerOnly;

    /// <summary>Whatever they have run off this ball, both belong where they stood when it was bowled.</summary>
    public void VoidRuns() => areRunsVoid = true;

    public void GoBack()
    {
        foreach (var batsman in lineup.Both)
            batsman.Ends.RestoreDestination();
    }

    public void ChangeEnds()
    {
        if (areRunsVoid)
            GoBack();
        areRunsVoid = false;
        IsOverComplete = true;
        foreach (var batsman in lineup.Both)
            batsman.Ends.SwapDestinations();
    }

    /// <summary>Puts both at the ends from which they bat now.</summary>
    public void TakeEnds()
    {
        if (MustGoBack)
            GoBack();
        // when a wicket fell, only one of them may have turned for another run
        var (first, second) = (lineup.Batsman1, lineup.Batsman2);
        if (first.Ends.Next == second.Ends.Next)
            second.StandAt(BatsmanEnds.Other(first.Ends.Next));
    }

    public void BeginBall()
    {
        areRunsVoid = false;
        IsOverComplete = false;
    }
}

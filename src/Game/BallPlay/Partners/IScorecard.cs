using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The scorecard as the players on the field read it. They only write changed skills into it.</summary>
interface IScorecard
{
    XMLGamePlayers.Player Striker { get; }
    XMLGamePlayers.Player NonStriker { get; }

    /// <summary>0 until somebody has taken guard.</summary>
    int StrikerId { get; }

    /// <summary>The balls of this innings, without wides and no-balls.</summary>
    int BallsComplete { get; }

    /// <summary>The same for this over.</summary>
    int BallsCompletePerOver { get; }

    /// <summary>The runs that the last ball has brought.</summary>
    int RunsPerBall { get; }

    float CurrentRunRate { get; }

    BatsmanScore GetBatsmanScore(int id);

    bool IsBatsmanOut(int id);

    void UpdateProfile(string teamId, XMLGamePlayers.Player profile);
}

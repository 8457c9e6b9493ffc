using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The scorecard, as the players on the field read it, and the one thing that they write into it.</summary>
interface IScorecard
{
    XMLGamePlayers.Player Striker { get; }
    XMLGamePlayers.Player NonStriker { get; }

    /// <summary>0 until somebody has taken guard.</summary>
    int StrikerId { get; }
    int BallsComplete { get; }
    int BallsCompletePerOver { get; }
    int RunsPerBall { get; }
    float CurrentRunRate { get; }

    BatsmanScore GetBatsmanScore(int id);

    bool IsBatsmanOut(int id);

    /// <summary>Keeps a skill that a ball has changed.</summary>
    void UpdateProfile(string teamId, XMLGamePlayers.Player profile);
}

namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>The match and the ball in play, as far as the players on the field know them.</summary>
public interface IMatchConditions
{
    Team PlayerTeam { get; }

    bool IsNoBall { get; }

    bool IsWide { get; }

    bool IsBeachMode();

    bool IsStreetMatch();

    bool IsMultiplayerMode();

    int GetCurrentMatchFormat();

    /// <summary>The name of the umpires' costume; without one, each wears his own.</summary>
    string UmpireDress { get; }

    /// <summary>The only batsman whom the player plays in a career match.</summary>
    int GetCareerBatsmanId();

    /// <summary>The percent by which the striker's bat makes his shots faster.</summary>
    float GetCurrentBatPower();

    /// <summary>The kind of cricket that the player's team plays, such as "ODI" or "STREET".</summary>
    string GetPlayerTeamType();
}

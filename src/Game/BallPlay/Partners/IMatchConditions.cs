namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>What the players on the field know about the match and the present ball.</summary>
public interface IMatchConditions
{
    Team PlayerTeam { get; }

    bool IsNoBall { get; }

    bool IsWide { get; }

    bool IsBeachMode();

    bool IsStreetMatch();

    bool IsMultiplayerMode();

    int GetCurrentMatchFormat();

    /// <summary>The name of the umpires' costume. If it is empty, each umpire wears his own.</summary>
    string UmpireDress { get; }

    /// <summary>In a career match, the only batsman whom the player plays.</summary>
    int GetCareerBatsmanId();

    /// <summary>By how many percent the striker's bat makes his shots faster.</summary>
    float GetCurrentBatPower();

    /// <summary>The kind of cricket that the player's team plays, such as "ODI" or "STREET".</summary>
    string GetPlayerTeamType();
}

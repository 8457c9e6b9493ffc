using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>What the cut scenes ask of the match.</summary>
interface IBroadcastMatch
{
    bool IsFirstInnings { get; }

    /// <summary>The runs that the batting side needs to win. 0 or fewer while there is no target.</summary>
    int RunsNeeded { get; }

    /// <summary>In percent.</summary>
    float RainProbability { get; }

    CareerFigures CareerFigures { get; }

    /// <summary>The player's wins and losses before this match, if it belongs to a series.</summary>
    (int Wins, int Losses)? SeriesScore { get; }

    /// <summary>Whether Escape opens the pause, even during a scene.</summary>
    bool CanBePaused { get; }

    int GetCurrentMatchFormat();
    string GetPlayerTeamId();
    string GetPlayerTeamType();
    bool IsBeachMode();
    bool IsStreetMatch();

    /// <summary>Whether the player's kind of team has a dressing room.</summary>
    bool IsDressingRoomCelebMatch();
    int GetCareerBatsmanId();
    bool IsMyCareerBatsman(XMLGamePlayers.Player batsman);
    bool IsMyCareerBatsmanRetired();
    void EnableGameUI(bool enable);

    /// <summary>Takes a photo of the screen after a delay. In mode 2 it is for the career's newspaper, otherwise for its gallery.</summary>
    void CaptureScreenshot(float delay, int mode);

    /// <summary>Draws the chance of rain for this match.</summary>
    void SetRainProbability();

    void SetOverCastSkybox(int matchTime);
    void EnableTossScene();

    /// <summary>Begins the first innings without a toss.</summary>
    void StartGame();
}

using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>What the scenes around the play ask of the match.</summary>
interface IBroadcastMatch
{
    bool IsFirstInnings { get; }

    /// <summary>To win; none or fewer while there is no target.</summary>
    int RunsNeeded { get; }

    /// <summary>In percent.</summary>
    float RainProbability { get; }

    /// <summary>Of the career batsman, where there is one.</summary>
    CareerFigures CareerFigures { get; }

    /// <summary>The player's wins and losses before this match, where it belongs to a series.</summary>
    (int Wins, int Losses)? SeriesScore { get; }

    /// <summary>Escape means the pause then, also in a scene.</summary>
    bool CanBePaused { get; }

    int GetCurrentMatchFormat();
    string GetPlayerTeamId();
    string GetPlayerTeamType();
    bool IsBeachMode();
    bool IsStreetMatch();

    /// <summary>The player's kind of team has a dressing room.</summary>
    bool IsDressingRoomCelebMatch();
    int GetCareerBatsmanId();
    bool IsMyCareerBatsman(XMLGamePlayers.Player batsman);
    bool IsMyCareerBatsmanRetired();
    void EnableGameUI(bool enable);

    /// <summary>Takes a picture of the screen after a delay: for the career's newspaper in mode 2, else for its gallery.</summary>
    void CaptureScreenshot(float delay, int mode);

    /// <summary>Draws the weather of the match.</summary>
    void SetRainProbability();
    void SetOverCastSkybox(int matchTime);
    void EnableTossScene();

    /// <summary>Begins the first innings without a toss.</summary>
    void StartGame();
}

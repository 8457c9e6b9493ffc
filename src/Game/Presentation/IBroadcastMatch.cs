namespace Zorvanta.Game.Presentation;

/// <summary>What the scenes around the play ask of the match.</summary>
public interface IBroadcastMatch
{
    /// <summary>In percent.</summary>
    float RainProbability { get; }

    /// <summary>Draws the weather of the match.</summary>
    void SetRainProbability();
    void SetOverCastSkybox(int matchTime);
    void EnableTossScene();

    /// <summary>Begins the first innings without a toss.</summary>
    void StartGame();
}

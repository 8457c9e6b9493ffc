namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>A cut scene, as its script in assets/scenes describes it. Times are seconds of game time.</summary>
public sealed record SceneScript(string Name, float Seconds)
{
    /// <summary>How long the picture goes on after the scene's time. This can't be skipped.</summary>
    public float Tail { get; init; }

    /// <summary>The tail after the scene was skipped. Null means that it can't be skipped.</summary>
    public float? SkipTail { get; init; }

    public bool CanBeSkipped => SkipTail != null;
    public FielderNumbering Numbering { get; init; }

    /// <summary>Whether the display of play stays. Other scenes hide it.</summary>
    public bool KeepsDisplay { get; init; }

    /// <summary>Where the sun stands during the scene, in degrees from the direction of the stage, so that it lights the faces.</summary>
    public float? SunAngle { get; init; }

    public List<(float From, float Until)> Captions { get; } = [];

    /// <summary>Moments, by name, at which the game does something of its own.</summary>
    public Dictionary<string, float> Cues { get; } = [];
    public List<Take> Takes { get; } = [];
}

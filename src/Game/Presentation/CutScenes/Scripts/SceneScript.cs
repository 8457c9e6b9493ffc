namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>One scene around the play, as assets/scenes has it. Times are seconds of game time.</summary>
public sealed record SceneScript(string Name, float Seconds)
{
    /// <summary>How long the picture goes on after the scene's time. This tail can't be skipped.</summary>
    public float Tail { get; init; }

    /// <summary>The tail after a skip; null when the scene can't be skipped.</summary>
    public float? SkipTail { get; init; }
    public FielderNumbering Numbering { get; init; }

    /// <summary>The display of play is left as it is, where other scenes hide it.</summary>
    public bool KeepsDisplay { get; init; }

    /// <summary>How far aside of the stage's own direction the sun stands while the scene plays, to light the faces.</summary>
    public float? SunAngle { get; init; }

    /// <summary>When each caption is on show.</summary>
    public List<(float From, float Until)> Captions { get; } = [];

    /// <summary>Moments at which the game does something of its own, by name.</summary>
    public Dictionary<string, float> Cues { get; } = [];
    public List<Take> Takes { get; } = [];
}

namespace Zorvanta.Game.Match.Headless.People;

/// <summary>How well a simulated person plays. Errors are given as a standard deviation.</summary>
/// <param name="Reaction">Seconds before he reacts to anything new.</param>
/// <param name="Lead">How many seconds before the bounce he means to swipe.</param>
/// <param name="Scatter">Seconds by which he swipes too soon or too late.</param>
/// <param name="Swipe">How many seconds a swipe takes.</param>
/// <param name="Aim">Degrees by which a swipe misses its direction.</param>
/// <param name="ReadsOf100">How often he sees length and field before he chooses a shot, in percent.</param>
/// <param name="Running">Seconds by which he misjudges whether a run is safe.</param>
/// <param name="Marker">Units by which he misses the length that he wants to bowl.</param>
/// <param name="Meter">Part of the speed meter by which he stops it too soon or too late.</param>
public sealed record Skill(
    string Name,
    float Reaction,
    float Lead,
    float Scatter,
    float Swipe,
    float Aim,
    int ReadsOf100,
    float Running,
    float Marker,
    float Meter
)
{
    public static readonly Skill Poor = new("poor", 0.3f, 0.13f, 0.1f, 0.18f, 20, 35, 0.5f, 8, 0.09f);
    public static readonly Skill Middling = new("middling", 0.26f, 0.15f, 0.065f, 0.15f, 11, 65, 0.3f, 4, 0.05f);
    public static readonly Skill Good = new("good", 0.23f, 0.17f, 0.04f, 0.12f, 6, 95, 0.12f, 2, 0.025f);

    public static IReadOnlyList<Skill> All { get; } = [Poor, Middling, Good];
}

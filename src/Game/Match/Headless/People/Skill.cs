namespace Zorvanta.Game.Match.Headless.People;

/// <summary>How well somebody plays: what his eyes tell him, and how near his hand comes to what he wants.</summary>
/// <param name="Reaction">Seconds before he answers to anything new.</param>
/// <param name="Lead">Seconds before the ball bounces in which he means to set off.</param>
/// <param name="Scatter">Seconds by which he sets off too soon or too late: two of three times it is less.</param>
/// <param name="Swipe">Seconds that his hand takes for a swipe.</param>
/// <param name="Aim">Degrees by which a swipe misses its direction.</param>
/// <param name="ReadsOf100">How many times in a hundred he sees length and field before he chooses a shot; otherwise he just hits.</param>
/// <param name="Running">Seconds by which he misjudges a run.</param>
/// <param name="Marker">Tenths of a metre by which he misses the length that he wants to bowl.</param>
/// <param name="Meter">Parts of the speed meter by which he stops it too soon or too late.</param>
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

namespace Zorvanta.Game.Match.Headless;

/// <summary>Something that a match shows again, by the name under which the gallery knows it.</summary>
/// <param name="Seconds">About how long it lasts.</param>
public sealed record Highlight(string Name, float Seconds)
{
    public static readonly Highlight Four = new("four", 13),
        Six = new("six", 13),
        Caught = new("caught", 13),
        Bowled = new("bowled", 13),
        RunOut = new("run-out", 15),
        NoBall = new("no-ball", 7),
        Pads = new("pads", 9),
        LbwReview = new("lbw-review", 50),
        EdgeReview = new("edge-review", 45),
        ThirdUmpire = new("third-umpire", 32),
        Tracking = new("tracking", 12),
        Edge = new("edge", 12),
        Deliveries = new("deliveries", 11),
        Boundaries = new("boundaries", 9);

    public static IReadOnlyList<Highlight> All { get; } =
    [Four, Six, Caught, Bowled, RunOut, NoBall, Pads, LbwReview, EdgeReview, ThirdUmpire, Tracking, Edge, Deliveries, Boundaries];

    public static Highlight? Named(string name) => All.FirstOrDefault(highlight => highlight.Name == name);
}

/*
 * Lists the moments of a match that can be asked for by name, each with a length in seconds.
 * Highlights.IsOn compares a wanted entry with what is on the screen; as these are records, two
 * are equal when both name and seconds agree.
 */
namespace Zorvanta.Game.Match.Headless;

/// <summary>A part of a match that the gallery can show, by its name there.</summary>
public sealed record Highlight(string Name, float Seconds)
{
    public static readonly Highlight Match = new("match", 120);
    public static readonly Highlight Ball = new("ball", 12);
    public static readonly Highlight Chase = new("chase", 6);
    public static readonly Highlight BrokenWicket = new("broken-wicket", 3);
    /// <summary>
    /// Four and Six come from the same kind of replay, and Highlights tells them apart by whether
    /// the ball in play has been a six.
    /// </summary>
    public static readonly Highlight Four = new("four", 13);
    public static readonly Highlight Six = new("six", 13);
    public static readonly Highlight Caught = new("caught", 13);
    public static readonly Highlight Bowled = new("bowled", 13);
    public static readonly Highlight RunOut = new("run-out", 15);
    public static readonly Highlight NoBall = new("no-ball", 7);
    public static readonly Highlight Pads = new("pads", 9);
    public static readonly Highlight LbwReview = new("lbw-review", 50);
    public static readonly Highlight EdgeReview = new("edge-review", 45);
    public static readonly Highlight ThirdUmpire = new("third-umpire", 32);
    public static readonly Highlight Tracking = new("tracking", 12);
    public static readonly Highlight Edge = new("edge", 12);
    public static readonly Highlight Deliveries = new("deliveries", 11);
    public static readonly Highlight Boundaries = new("boundaries", 9);

    /// <summary>
    /// Static initialisers run from top to bottom, so this list must stay below the entries or it
    /// would hold nulls. A new entry has to be added here too, or Named won't find it.
    /// </summary>
    public static IReadOnlyList<Highlight> All { get; } =
    [
        Match,
        Ball,
        Chase,
        BrokenWicket,
        Four,
        Six,
        Caught,
        Bowled,
        RunOut,
        NoBall,
        Pads,
        LbwReview,
        EdgeReview,
        ThirdUmpire,
        Tracking,
        Edge,
        Deliveries,
        Boundaries,
    ];

    /// <summary>
    /// Matches the exact name, capitals included, and gives null for an unknown one.
    /// </summary>
    public static Highlight? Named(string name) => All.FirstOrDefault(highlight => highlight.Name == name);
}

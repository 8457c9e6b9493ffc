using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>Every shot that can be played, as the page of strokes lists them: which swipe plays it, and how it moves.</summary>
public sealed class ShotBook
{
    readonly Dictionary<PlayType, string[]> motions = [];
    readonly List<BattingController.Shot> shots = [];

    public ShotBook(Host host)
    {
        float from = 0,
            to = 0;
        PlayType[] strokes = [];
        foreach (string[] words in Page.Lines(host, "strokes"))
            switch (words[0])
            {
                case "band":
                    (from, to) = (Page.Number(words[1]), Page.Number(words[2]));
                    break;
                case "stroke":
                    strokes = Kinds("Stroke_", words);
                    break;
                case "loft":
                    shots.Add(Band(from, to, strokes, Kinds("Loft_", words)));
                    break;
                case "play":
                    motions.Add(Enum.Parse<PlayType>(words[1]), words[2..]);
                    break;
            }
        var cells = shots.SelectMany(static shot => shot.shotProperties).ToList();
        StrokePlayTypes = [.. cells.Select(static cell => cell.strokeType).Distinct()];
        LoftPlayTypes = [.. cells.Select(static cell => cell.loftType).Where(static kind => !IsDefence(kind)).Distinct()];
    }

    /// <summary>The bands in order; together they go all the way round.</summary>
    public IReadOnlyList<BattingController.Shot> Shots => shots;

    /// <summary>The motions of each shot.</summary>
    public IReadOnlyDictionary<PlayType, string[]> Motions => motions;

    public IReadOnlyList<PlayType> StrokePlayTypes { get; }

    /// <summary>The shots that go up in the air. A block doesn't, even when a loft was asked for.</summary>
    public IReadOnlyList<PlayType> LoftPlayTypes { get; }

    public static bool IsDefence(PlayType kind) =>
        kind
            is PlayType.Stroke_FrontFootDefence
                or PlayType.Stroke_BackFootDefence
                or PlayType.Loft_FrontFootDefence
                or PlayType.Loft_BackFootDefence;

    static PlayType[] Kinds(string prefix, string[] words) => [.. words[1..].Select(word => Enum.Parse<PlayType>(prefix + word))];

    static BattingController.Shot Band(float from, float to, PlayType[] strokes, PlayType[] lofts) =>
        new(
            from,
            to,
            [
                .. strokes
                    .Zip(lofts, static (stroke, loft) => (stroke, loft))
                    .Select(static (cell, i) => new BattingController.ShotProperty((BallLength)(i + 1), cell.stroke, cell.loft)),
            ]
        );
}

/*
 * Reads the page "strokes" once, in the constructor, and answers later questions from memory. Each
 * band of swipe angles pairs a ground shot with a loft for each ball length, while the motions are
 * kept apart, keyed by the kind of shot. A caller gets from swipe and length to a kind through
 * GetPlayType, and from there to the motions through Motions.
 */
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>All shots, as the page of strokes in the assets lists them: which swipe plays which shot, and with which motions.</summary>
public sealed class ShotBook
{
    readonly Dictionary<PlayType, string[]> motions = [];
    readonly List<ShotBand> shots = [];

    public ShotBook(Host host)
    {
        // These three carry over from line to line, so the order of the page counts: a "loft" line
        // completes a band with the angles and strokes read last.
        float from = 0;
        float to = 0;
        PlayType[] strokes = [];
        foreach (string[] words in DesignPage.Lines(host, "strokes"))
            switch (words[0])
            {
                case "band":
                    from = DesignPage.Number(words[1]);
                    to = DesignPage.Number(words[2]);
                    break;
                case "stroke":
                    strokes = Kinds("Stroke_", words);
                    break;
                case "loft":
                    shots.Add(Band(from, to, strokes, Kinds("Loft_", words)));
                    break;
                case "play":
                    // A second line for the same kind throws, and so does a name that the enum
                    // lacks.
                    motions.Add(Enum.Parse<PlayType>(words[1]), words[2..]);
                    break;
            }
        var cells = shots.SelectMany(static shot => shot.shotProperties).ToList();
        StrokePlayTypes = [.. cells.Select(static cell => cell.strokeType).Distinct()];
        // Blocks stay in the bands, so GetPlayType can return a Loft_ block for which IsLoftDrive
        // is false.
        LoftPlayTypes = [.. cells.Select(static cell => cell.loftType).Where(static kind => !IsDefence(kind)).Distinct()];
    }

    public IReadOnlyList<ShotBand> Shots => shots;

    public IReadOnlyDictionary<PlayType, string[]> Motions => motions;

    public IReadOnlyList<PlayType> StrokePlayTypes { get; }

    /// <summary>The shots that go up in the air. A block never does, even if the player asks for a loft.</summary>
    public IReadOnlyList<PlayType> LoftPlayTypes { get; }

    public bool IsLoftDrive(PlayType playType) => LoftPlayTypes.Contains(playType);

    /// <summary>The shot for a swipe at a ball of this length. A left-hander's shots are mirrored.</summary>
    public PlayType GetPlayType(BallLength ballLength, float swipeAngle, bool isLoft, bool isLeftHandBatsman)
    {
        // A left-hander's 90 becomes 270, and his 0 becomes 360, which wraps to 0. No band may run
        // across 0: one from 350 to 10 would match no angle.
        float angle = WithinCircle(isLeftHandBatsman ? 360 - swipeAngle : swipeAngle);
        if (Cell(ballLength, shot => shot.fromAngle <= angle && angle < shot.toAngle) is not { } cell)
            return PlayType.None;
        return isLoft ? cell.loftType : cell.strokeType;
    }

    public List<PlayType>? GetShotsForAngles(BallLength ballLength, float fromAngle, float toAngle) =>
        Both(Cell(ballLength, shot => shot.fromAngle == fromAngle && shot.toAngle == toAngle));

    /// <summary>
    /// Both ends count here, so an angle on the border of two bands goes to the one listed first,
    /// whereas GetPlayType gives it to the band that starts there.
    /// </summary>
    public List<PlayType>? GetShotsForAngles(BallLength ballLength, float shotAngle) =>
        Both(Cell(ballLength, shot => shot.fromAngle <= shotAngle && shotAngle <= shot.toAngle));

    /// <summary>The same direction as an angle from 0 up to 360 degrees.</summary>
    public static float WithinCircle(float angle)
    {
        angle %= 360;
        if (angle < 0)
            angle += 360;
        // A tiny negative angle plus 360 can round to 360 itself.
        return angle >= 360 ? 0 : angle;
    }

    public static bool IsDefence(PlayType kind) =>
        kind
            is PlayType.Stroke_FrontFootDefence
                or PlayType.Stroke_BackFootDefence
                or PlayType.Loft_FrontFootDefence
                or PlayType.Loft_BackFootDefence;

    /// <summary>
    /// A wanted band without this length is passed over, and the search goes on in page order.
    /// </summary>
    ShotBand.ShotProperty? Cell(BallLength ballLength, Func<ShotBand, bool> isWanted)
    {
        foreach (var shot in shots.Where(isWanted))
        foreach (var cell in shot.shotProperties)
            if (cell.ballLength == ballLength)
                return cell;
        return null;
    }

    static List<PlayType>? Both(ShotBand.ShotProperty? found) => found is { } cell ? [cell.strokeType, cell.loftType] : null;

    static PlayType[] Kinds(string prefix, string[] words) => [.. words[1..].Select(word => Enum.Parse<PlayType>(prefix + word))];

    /// <summary>
    /// The position in the rows gives the length, and the first pair belongs to BallLength 1. Zip
    /// stops at the shorter row, so a length beyond it has no cell in this band.
    /// </summary>
    static ShotBand Band(float from, float to, PlayType[] strokes, PlayType[] lofts) =>
        new(
            from,
            to,
            [
                .. strokes
                    .Zip(lofts, static (stroke, loft) => (stroke, loft))
                    .Select(static (cell, i) => new ShotBand.ShotProperty((BallLength)(i + 1), cell.stroke, cell.loft)),
            ]
        );
}

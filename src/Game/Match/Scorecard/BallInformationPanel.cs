using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>The strip of this over: who bowls to whom, and a place for every ball.</summary>
sealed class BallInformationPanel : Component
{
    public const int BALLS_PER_OVER = Score.BALLS_PER_OVER;

    readonly List<BallInformationItem> bowlingItems = [.. new BallInformationItem[BALLS_PER_OVER]];

    /// <summary>The place of the next ball when everybody is ready for it, else that of the last one.</summary>
    public int CurrentBallIndex { get; private set; }

    /// <summary>Empty between two overs.</summary>
    public (string Bowler, string Striker) BowlerInfo { get; private set; } = ("", "");

    /// <summary>One for each ball of the over so far and for the next, and at least six.</summary>
    public IReadOnlyList<BallInformationItem> GeBallInfoItems() => bowlingItems;

    public void SetBowlerInfo(string bowler, string striker) => BowlerInfo = (bowler, striker);

    public void Show(Score score)
    {
        bowlingItems.Clear();
        foreach (var ball in score.ThisOver)
            bowlingItems.Add(new(ball));
        if (score.IsBallAwaited)
            bowlingItems.Add(new(null, IsNext: true));
        CurrentBallIndex = Math.Max(bowlingItems.Count - 1, 0);
        while (bowlingItems.Count < BALLS_PER_OVER)
            bowlingItems.Add(default);
    }
}

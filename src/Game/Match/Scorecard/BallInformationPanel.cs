using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Scorecard;

/// <summary>This over, ball by ball, and who bowls to whom.</summary>
public sealed class BallInformationPanel : Component
{
    public const int BALLS_PER_OVER = Score.BALLS_PER_OVER;

    readonly List<BallInformationItem> bowlingItems = [.. Enumerable.Range(0, BALLS_PER_OVER).Select(_ => new BallInformationItem())];
    int nextBallIndex;

    /// <summary>The cell of the ball in play, or of the last one.</summary>
    public int CurrentBallIndex { get; private set; }

    /// <summary>The bowler's name, " to ", the striker's name; empty between two overs.</summary>
    public string BowlerInfo { get; private set; } = "";

    /// <summary>Six balls, and one more for every wide and no-ball.</summary>
    public IReadOnlyList<BallInformationItem> GeBallInfoItems() => bowlingItems;

    /// <summary>Raised before the balls of an over make room for the next.</summary>
    public event Action? OverEnds;

    public void SetBowlerInfo(string text) => BowlerInfo = text;

    public void NextBall()
    {
        if (nextBallIndex == bowlingItems.Count)
            bowlingItems.Add(new());
        if (nextBallIndex > 0 && bowlingItems[nextBallIndex - 1].GetText().Length == 0)
            bowlingItems[nextBallIndex - 1].SetText("-");
        bowlingItems[nextBallIndex].SetText("");
        CurrentBallIndex = nextBallIndex++;
    }

    public void BallRuns(int runs, RunType runType) =>
        bowlingItems[CurrentBallIndex]
            .SetText(
                runType switch
                {
                    RunType.Wide => "Wd",
                    RunType.NoBall => "Nb",
                    _ => $"{runs}",
                }
            );

    public void BallWicket() => bowlingItems[CurrentBallIndex].SetText("W");

    /// <summary>Shows an over whose balls nobody has seen: it was resumed or simulated.</summary>
    public void Restore(IEnumerable<string> balls)
    {
        NextOver();
        foreach (string text in balls)
        {
            NextBall();
            bowlingItems[CurrentBallIndex].SetText(text);
        }
    }

    public void NextOver()
    {
        OverEnds?.Invoke();
        bowlingItems.RemoveRange(BALLS_PER_OVER, bowlingItems.Count - BALLS_PER_OVER);
        foreach (var item in bowlingItems)
            item.SetText("-");
        nextBallIndex = CurrentBallIndex = 0;
    }
}

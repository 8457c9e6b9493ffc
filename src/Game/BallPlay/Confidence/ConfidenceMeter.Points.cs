using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.BallPlay.Confidence;

public sealed partial class ConfidenceMeter
{
    /// <summary>What an event of a ball is worth to the batsman, and how far his confidence can go.</summary>
    readonly record struct BatsmanTable(float Least, float Most, float Run, float Four, float Defence, float Miss, float Hurt)
    {
        public float Six { get; init; }
    }

    static readonly BatsmanTable limitedOvers = new(30, 100, 1, 5, -1, -5, -25),
        test = new(20, 100, 0.5f, 4, -0.25f, -0.5f, -5);

    // The bowler's confidence runs from 5 to 40. His points are shares of that.
    const float BOWLER_MIN_CONFIDENCE_RANGE = 5,
        BOWLER_MAX_CONFIDENCE_RANGE = 40;
    const float BOWLER_POINTS_BATSMAN_DEFENCE = 2 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_BATSMAN_MISS = 3 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_BATSMAN_HURT = 5 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_WICKET = 10 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_SINGLE_RUN = -1 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_WIDE_NOBALL = -2 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_BOUNDARY = -3 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_SIXER = -5 / BOWLER_MAX_CONFIDENCE_RANGE;

    /// <summary>A six makes a batsman careless, the more so the harder the match.</summary>
    static BatsmanTable TableFor(int matchFormat, int difficulty) =>
        (matchFormat == GameData.TEST ? test : limitedOvers) with
        {
            Six = difficulty switch
            {
                GameData.DIFF_EASY => -6,
                GameData.DIFF_HARD => -25,
                _ => -10,
            },
        };
}

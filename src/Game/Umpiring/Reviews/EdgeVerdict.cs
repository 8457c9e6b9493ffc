using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Draws whether the third umpire hears an edge. He hears one more often from the computer's batsmen and from sloggers.</summary>
static class EdgeVerdict
{
    const float SloggersStrikeRate = 200;

    // In percent. Each reason that holds gives him another chance to hear an edge.
    const int HeardFromComputer = 69;
    const int HeardFromSlogger = 61;
    const int HeardFromAnybody = 31;

    public static bool DecideOut(bool isComputerBatting, float strikeRate) =>
        (isComputerBatting && Utility.Random(0, 100) >= 100 - HeardFromComputer)
        || (strikeRate > SloggersStrikeRate && Utility.Random(0, 100) < HeardFromSlogger)
        || Utility.Random(0, 100) < HeardFromAnybody;
}

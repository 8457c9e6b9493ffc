using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Draws whether the third umpire hears an edge. He hears one more often from the computer's batsmen and from sloggers.</summary>
static class EdgeVerdict
{
    const float SloggersStrikeRate = 200;

    public static bool DecideOut(bool isComputerBatting, float strikeRate) =>
        (isComputerBatting && Draw() > 30) || (strikeRate > SloggersStrikeRate && Draw() <= 60) || Draw() <= 30;

    static int Draw() => Utility.Random(0, 100);
}

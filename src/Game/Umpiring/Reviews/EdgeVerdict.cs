using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Draws whether the third umpire hears an edge. He hears one more often from the computer's batsmen and from sloggers.</summary>
static class EdgeVerdict
{
    const float SloggersStrikeRate = 200;

    public static bool DecideOut(bool isComputerBatting, float strikeRate) =>
        (isComputerBatting && Percentage() > 30) || (strikeRate > SloggersStrikeRate && Percentage() <= 60) || Percentage() <= 30;

    static int Percentage() => Utility.Random(0, 100);
}

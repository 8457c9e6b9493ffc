using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>Whether the third umpire hears an edge is a matter of chance, and chance is harder on the computer and on sloggers.</summary>
static class EdgeVerdict
{
    const float SloggersStrikeRate = 200;

    public static bool DecideOut(bool isComputerBatting, float strikeRate) =>
        (isComputerBatting && Draw() > 30) || (strikeRate > SloggersStrikeRate && Draw() <= 60) || Draw() <= 30;

    static int Draw() => Utility.Random(0, 100);
}

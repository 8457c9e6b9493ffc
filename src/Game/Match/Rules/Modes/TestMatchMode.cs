using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Rules.Modes;

/// <summary>One match in white clothes, with one innings a side. Sixes aren't celebrated, and the high score is kept apart.</summary>
sealed class TestMatchMode : MatchMode
{
    public override bool CelebratesSixes => false;
    public override string UmpireDress => "test";
    public override bool IsOneOff => true;
    public override string HighScoreKey => GameData.S_TEST_HIGH_SCORE;
}

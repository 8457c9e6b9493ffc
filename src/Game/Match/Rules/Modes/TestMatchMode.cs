using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Rules.Modes;

/// <summary>One match in whites: nobody makes a fuss about a six, and it has a high score of its own.</summary>
sealed class TestMatchMode : MatchMode
{
    public override bool CelebratesSixes => false;
    public override string UmpireDress => "test";
    public override bool IsOneOff => true;
    public override string HighScoreKey => GameData.S_TEST_HIGH_SCORE;
}

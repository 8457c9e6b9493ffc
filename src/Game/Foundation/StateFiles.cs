namespace Zorvanta.Game.Foundation;

/// <summary>Names of the files in which the player's progress is saved.</summary>
static class StateFiles
{
    public const string Match = "match_state.xml";
    public const string Career = "pmc.xml";
    public const string Challenge = "challenge.xml";

    /// <summary>Coins, unlocks and lifetime totals of the beach.</summary>
    public const string Beach = "psv.xml";

    /// <summary>The wallet of duel tokens.</summary>
    public const string Tokens = "myps.xml";
}

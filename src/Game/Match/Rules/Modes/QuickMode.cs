using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Rules.Modes;

/// <summary>One match between any two teams.</summary>
sealed class QuickMode : MatchMode
{
    public override bool HasWeather => true;
    public override bool UmpiresChangeEveryOver => true;
    public override string SixCountKey => GameData.QM_SIX_COUNT;
    public override bool IsOneOff => true;
    public override bool OffersDoubleCoins => true;

    protected override void OnStart()
    {
        Preferences.Set(GameData.PREFS_QUCIKMATCH_FEE, 0); // The fee was for one match.
        LastQuickMatch.Remember(Preferences);
    }
}

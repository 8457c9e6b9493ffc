namespace Zorvanta.Game.Foundation.Services;

// What screens offer to the bridge when a watched advert has earned something for them. The bridge finds the object by its tag.

/// <summary>The beach's home screen, tag "home_manager".</summary>
interface IBeachHome
{
    void CreditReward(int coins);
}

/// <summary>The beach's set-up screens, tags "quick_match_manager" and "tournament_match_manager".</summary>
interface IBeachSetup
{
    void RentCurrentStadium();
    void OnTossChangeVideoWatched();
}

/// <summary>The set-up screens whose teams may ask for a fee, tags "quick_match_manager" and "series_manager".</summary>
interface IFeePayer
{
    /// <summary>Goes on to the match settings, because the fee is paid.</summary>
    void OpenMatchSettings();
}

/// <summary>The bar with coins, tokens and energy, tag "topbar_manager".</summary>
interface ITopbar
{
    void UpdateTopBar();
}

/// <summary>The store inside a match, tag "game_store".</summary>
interface IGameStore
{
    void OnFreeCoinsVideoCompleted();
    void OnAttackBallVideoWatched();
    void SetChosenBat();
    void Drink();
    void WearCap();
    void WearHat();
    void WearHelmet();
}

/// <summary>The wait for the end of a shower, tag "skip_rain".</summary>
interface IRainWait
{
    /// <summary>An advert was watched to its end, so the shower ends at once.</summary>
    void AdShownSuccessfull();
}

/// <summary>The career page, tag "myc_manager".</summary>
interface ICareerPage
{
    void SetRandomOpponent();
}

interface IAutoScoreOffer
{
    void PerformFreeAutoScore();
}

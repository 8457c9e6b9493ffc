namespace Zorvanta.Game.Foundation.Services;

/// <summary>By these tags, <see cref="AdvertReward"/> finds the objects that receive what a watched advert has earned.</summary>
static class ReceiverTags
{
    public const string BeachHome = "home_manager";

    /// <summary>The set-up of a single match, on the beach and elsewhere.</summary>
    public const string QuickMatch = "quick_match_manager";

    /// <summary>The day of a tournament match on the beach.</summary>
    public const string BeachTournament = "tournament_match_manager";

    public const string TournamentSetUp = "series_manager";
    public const string TopBar = "topbar_manager";
    public const string GameStore = "game_store";
    public const string RainWait = "skip_rain";
    public const string Career = "myc_manager";
    public const string MatchServices = "misc_manager";
}

/// <summary>The beach's home screen.</summary>
interface IBeachHome
{
    void CreditReward(int coins);
}

/// <summary>The beach's screens before a match.</summary>
interface IBeachSetup
{
    void RentCurrentStadium();
    void OnTossChangeVideoWatched();
}

/// <summary>The set-up screens whose teams may ask for a fee.</summary>
interface IFeePayer
{
    /// <summary>Goes on to the match settings, because the fee is paid.</summary>
    void OpenMatchSettings();
}

/// <summary>The bar with coins, tokens and energy.</summary>
interface ITopbar
{
    void UpdateTopBar();
}

/// <summary>The store inside a match.</summary>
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

/// <summary>The wait for the end of a shower.</summary>
interface IRainWait
{
    /// <summary>An advert was watched to its end, so the shower ends at once.</summary>
    void AdShownSuccessfull();
}

/// <summary>The career page.</summary>
interface ICareerPage
{
    void SetRandomOpponent();
}

interface IAutoScoreOffer
{
    void PerformFreeAutoScore();
}

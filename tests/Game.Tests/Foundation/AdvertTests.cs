/*
 * Checks when an advert pays coins and when another is loaded. Start puts MobileAdManager and
 * MyPluginManager into a test scene with the network under test, and must run before their static
 * instances are used. The fakes only record loads and shows and raise their events when a test
 * says so, which puts the order of closing, earning and failing in the test's hands.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens.Adverts;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class AdvertTests
{
    readonly Host host = new(new());
    readonly List<FakeAdvert> loaded = [];

    [Theory]
    [InlineData(5.1f, 500)]
    [InlineData(4.5f, 0)]
    public void The_games_own_advert_pays_who_watches_it_to_the_end(float seconds, int coins)
    {
        Start(new HouseAdverts());
        MyPluginManager.instance!.ShowIronsourceRewardedVideo("RewardCoins");
        host.Advance(0.5f);
        Assert.True(host.Time.IsHeld);
        host.Advance(seconds - 0.5f);
        // After 4.5 seconds the advert is still open and has to be closed by hand; after 5.1 it
        // has gone by itself.
        if (coins == 0)
        {
            host.Ui.Press("CLOSE");
            host.Advance(0.5f);
        }
        Assert.Equal(coins, PreferenceUtility.GetCurrentCoins());
        Assert.False(host.Time.IsHeld);
        Assert.Null(host.Ui.Find("CLOSE"));
        Assert.True(MyPluginManager.instance.IsAdLoaded());
    }

    [Fact]
    public void A_reward_counts_when_the_word_of_it_comes_after_the_closing()
    {
        Start(new FakeNetwork(loaded));
        var advert = loaded.Single(a => a.Kind == AdvertKind.Rewarded);
        MobileAdManager.Instance!.ShowRewardVideo("Reward1000Coins");
        advert.Close();
        advert.Earn();
        // Closing first has not cost the player the reward, but it is paid only in the next frame.
        Assert.Equal(0, PreferenceUtility.GetCurrentCoins());
        host.Frame(0.01f);
        Assert.Equal(500, PreferenceUtility.GetCurrentCoins());
        // One is the advert just shown, the other its replacement.
        Assert.Equal(2, loaded.Count(a => a.Kind == AdvertKind.Rewarded));
    }

    [Fact]
    public void Asking_while_an_advert_loads_neither_shows_it_nor_loads_another()
    {
        Start(new FakeNetwork(loaded));
        var advert = loaded.Single(a => a.Kind == AdvertKind.Rewarded);
        // The fake loads at once, so the test sets this back to make the advert look as if it were
        // still loading.
        advert.IsLoaded = false;
        MobileAdManager.Instance!.ShowRewardVideo("RewardCoins");
        Assert.False(MobileAdManager.Instance.IsRewardedADLoaded());
        Assert.False(advert.WasShown);
        Assert.Equal(2, loaded.Count);

        advert.Fail();
        Assert.False(MobileAdManager.Instance.IsRewardedADLoaded());
        // Counted after the question above, so the 3 covers what the failure and the question have
        // loaded between them.
        Assert.Equal(3, loaded.Count);
    }

    void Start(IAdverts network)
    {
        host.Scenes.Register(new("Test", scene =>
            {
                var bridge = scene.Add("services");
                bridge.Tag = MyPluginManager.Tag;
                bridge.Add<MobileAdManager>(adverts => adverts.Network = network);
                bridge.Add<MyPluginManager>();
            }));
        host.Scenes.Load("Test");
        host.Frame(0);
    }

    sealed class FakeNetwork(List<FakeAdvert> loaded) : IAdverts
    {
        public void Initialize(Action ready) => ready();

        public IAdvert Create(AdvertKind kind, string unitId) => new FakeAdvert(kind, loaded);
    }

    sealed class FakeAdvert(AdvertKind kind, List<FakeAdvert> loaded) : IAdvert
    {
        public event Action? Failed;
        public event Action? Earned;
        public event Action? Closed;

        public AdvertKind Kind => kind;
        public bool IsLoaded { get; set; }
        public bool WasShown { get; private set; }

        public void Load()
        {
            IsLoaded = true;
            // Adding at each load, not at creation, makes the list's length the number of loads.
            loaded.Add(this);
        }

        public void Show(float volume) => WasShown = true;

        public void Fail() => Failed?.Invoke();

        public void Earn() => Earned?.Invoke();

        public void Close() => Closed?.Invoke();
    }
}

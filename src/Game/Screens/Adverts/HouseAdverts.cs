/*
 * Serves the game's own posters through the general advert interface. Each Advert is loaded at
 * once; showing it either closes it immediately or opens a HouseAdvertPanel, which reports back to
 * End.
 */
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;

namespace Zorvanta.Game.Screens.Adverts;

/// <summary>The game's own adverts, which never run out. Between two screens, it has none to show.</summary>
sealed class HouseAdverts : IAdverts
{
    /// <summary>
    /// Shared by the adverts of this house, so each panel gets the next number. Interstitials don't
    /// use one up.
    /// </summary>
    int shown;

    public void Initialize(Action ready) => ready();

    public IAdvert Create(AdvertKind kind, string unitId) => new Advert(this, kind);

    sealed class Advert(HouseAdverts house, AdvertKind kind) : IAdvert
    {
        /// <summary>
        /// Load can't fail here, so handlers aren't kept.
        /// </summary>
        public event Action? Failed
        {
            add { }
            remove { }
        }
        public event Action? Earned;
        public event Action? Closed;

        public bool IsLoaded { get; private set; }

        public void Load() => IsLoaded = true;

        public void Show(float volume)
        {
            // Showing uses the advert up; it needs another Load before IsLoaded is true again.
            IsLoaded = false;
            if (kind == AdvertKind.Interstitial) // the kind between two screens
                Closed?.Invoke();
            else
                HouseAdvertPanel.Show(Host.Current, house.shown++, End);
        }

        /// <summary>
        /// Earned comes before Closed, so a listener to Closed already knows whether there was a
        /// reward. Closed is raised either way.
        /// </summary>
        void End(bool watched)
        {
            if (watched)
                Earned?.Invoke();
            Closed?.Invoke();
        }
    }
}

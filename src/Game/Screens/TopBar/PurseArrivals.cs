/*
 * Compares the purse with the one noted before and shows what was gained. TopbarManager calls Note
 * at each refresh, which stores a gain as text, and Show while it draws the purse, which plays the
 * text out and then empties it. An empty text means that nothing is waiting.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Screens.TopBar;

/// <summary>Remembers from scene to scene what the player owned, so that he sees his new coins and levels arrive.</summary>
sealed class PurseArrivals : Component
{
    const float ShownSeconds = 3.5f;
    const float RiseSeconds = 0.5f;

    string? user;
    int coins;
    int level;
    string coinsGained = "";
    string levelGained = "";
    float shownFor;

    public void Note(int coinsNow, int levelNow)
    {
        string userNow = Host.Preferences.Get(GameData.S_CUR_USERID, "");
        // The first call and a change of user only record, since another player's coins are no
        // gain.
        bool isSamePurse = userNow == user;
        if (isSamePurse && coinsNow > coins)
        {
            // A new gain replaces the one on show and restarts its time: 100, 150, then 170 coins
            // show +50, then +20.
            coinsGained = $"+{coinsNow - coins}";
            shownFor = 0;
        }
        if (isSamePurse && levelNow > level)
            levelGained = $"You have reached level {levelNow}";
        user = userNow;
        coins = coinsNow;
        level = levelNow;
    }

    /// <summary>New coins rise into the purse from below.</summary>
    public void Show(Ui ui, Box purse)
    {
        if (levelGained != "")
            ui.Notice(levelGained);
        levelGained = "";
        if (coinsGained == "")
            return;
        shownFor += ui.Seconds;
        float come = Ease.Settle(Ease.Part(shownFor, 0, RiseSeconds));
        float gone = Ease.Part(shownFor, ShownSeconds - RiseSeconds, RiseSeconds);
        // The plate rises to Space.Tight below the purse in the first 0.5 seconds, rests, then
        // moves up by the purse's height in the last 0.5 as it fades.
        float below = purse.Height + Space.Tight + (1 - come) * Space.Margin - gone * purse.Height;
        ui.Show(new GainLook(coinsGained), purse.Moved(0, below), come * (1 - gone));
        if (shownFor >= ShownSeconds)
            coinsGained = "";
    }

    readonly record struct GainLook(string Gain) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Coin);
            Icon.Coin.Paint(canvas, height * 0.68f, height / 2, height * 0.56f, Tone.Night);
            canvas.Write(Gain, width - height * 0.42f, height / 2, Face.Figure, Tone.Night, Align.Right, width - height * 1.5f);
        }
    }
}

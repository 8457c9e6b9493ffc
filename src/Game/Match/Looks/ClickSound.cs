using Zorvanta.Game.Foundation.Services;

namespace Zorvanta.Game.Match.Looks;

static class ClickSound
{
    /// <summary>Passes on whether a button was pressed, and clicks if it was.</summary>
    public static bool Clicks(this bool wasPressed)
    {
        if (wasPressed)
            MiscManager.PlayButtonClickSound();
        return wasPressed;
    }
}

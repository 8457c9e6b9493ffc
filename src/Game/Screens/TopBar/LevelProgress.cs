using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Screens.TopBar;

/// <summary>The level that an amount of XP gives, and the way to the next.</summary>
readonly record struct LevelProgress(int Xp)
{
    public int Number => PreferenceUtility.LevelOf(Xp);

    public float Part => Xp % GameData.LEVEL_UP_POINTS / (float)GameData.LEVEL_UP_POINTS;

    public string Name => $"Level {Number}";

    public string Points => $"{Xp}/{GameData.LEVEL_UP_POINTS * (Number + 1)} XP";

    public void PaintBar(SKCanvas canvas, float x, float y, float width, float height) =>
        canvas.Stitches(x, y, width, height, 10, 10 * Part, Tone.Xp, Tone.Line.Fade(0.6f));
}

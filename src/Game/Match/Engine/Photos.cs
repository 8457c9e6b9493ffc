using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Game.Match.Engine;

/// <summary>Pictures of the screen for the career's gallery and its newspaper.</summary>
sealed class Photos(MatchEngine engine) : EnginePart(engine)
{
    public const int PHOTO_MODE_GALLERY = 1;
    public const int PHOTO_MODE_NEWS = 2;

    public void CaptureScreenshot(float delay, int mode) => Engine.After(delay, () => Cast.Photographer.Take(getPath(mode)));

    /// <summary>Where a picture goes: named after the player, with the moment it was taken.</summary>
    public string getPath(int mode)
    {
        string user = SafeName.Of(Preferences.Get(GameData.S_CUR_USERNAME, "")).ToLowerInvariant();
        string kind = mode == PHOTO_MODE_NEWS ? $"_myc_news_{Mode.CareerPlayer?.StageId}" : "_myc_photo";
        string moment = Host.Time.Calendar().ToString("dd-MM-yyyy-HH-mm-ss", CultureInfo.InvariantCulture);
        return Host.Data.PathOf($"{user}{kind}{moment}.png");
    }
}

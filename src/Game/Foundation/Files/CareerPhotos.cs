using System.Globalization;
using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>The career's pictures in the data folder. Their names begin with the user's, so that each account has its own.</summary>
sealed class CareerPhotos(Host host)
{
    const string Ending = ".png";

    string User => SafeName.Of(host.Preferences.Get(GameData.S_CUR_USERNAME, "")).ToLowerInvariant();
    string Moment => host.Time.Calendar().ToString("dd-MM-yyyy-HH-mm-ss", CultureInfo.InvariantCulture);
    string GalleryName => $"{User}_myc_photo";

    public string NewGalleryPhoto() => PathOf(GalleryName + Moment);

    public string NewNewsPhoto(string stageId) => PathOf(NewsName(stageId) + Moment);

    /// <summary>The only picture of the career page. Each new one replaces it.</summary>
    public string PageScreenshot() => PathOf($"{User}_myc_sc");

    /// <summary>A picture of the screen that belongs to no account.</summary>
    public string NewScreenshot() => PathOf($"SS{Moment}");

    public string[] Gallery() => List(GalleryName);

    public string? NewestNewsPhoto(string stageId) => List(NewsName(stageId)).LastOrDefault();

    string NewsName(string stageId) => $"{User}_myc_news_{stageId}";

    string PathOf(string name) => host.Data.PathOf(name + Ending);

    string[] List(string start) => [.. Directory.EnumerateFiles(host.Data.Path, $"{start}*{Ending}").OrderBy(File.GetLastWriteTimeUtc)];
}

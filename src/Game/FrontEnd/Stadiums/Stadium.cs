/*
 * Describes a ground by its id and name, and derives from them its card, its lock and whether its
 * pitch is fixed. All is built once from GameData, and its order counts: the stadium page uses a
 * card's index as the position in it.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;

namespace Zorvanta.Game.FrontEnd.Stadiums;

/// <summary>A ground that the player can choose.</summary>
sealed record Stadium(string Id, string Name)
{
    const string NewestId = "22";

    static readonly Dictionary<string, string> notes = new()
    {
        ["a"] = "The city bowl",
        ["b"] = "The country park",
        ["c"] = "The back street",
    };

    public static IReadOnlyList<Stadium> All { get; } =
    [.. GameData.intl_stadiumsdata.Select(static row => new Stadium(row.Key, row.Value))];

    public string Caption { get; } = Name.ToUpperInvariant();

    /// <summary>Streets, schools and clubs have only one kind of pitch.</summary>
    public bool HasFixedPitch => ChosenGround.IsRough(Id);

    bool IsNew => HasFixedPitch || Id == NewestId;

    string PictureName { get; } = $"ground_{Name}";

    /// <summary>
    /// Looked up at each call and not kept, so a purchase shows without building All again.
    /// </summary>
    public bool IsStadiumUnlocked(Host host) => host.Preferences.GetList(GameData.PREFS_STADIUMS_UNLOCKSTATUS).Contains(Id);

    public PhotoCard Card(Host host) =>
        new(Postcard.Of(host, PictureName), Caption, notes.GetValueOrDefault(Name, ""))
        {
            Tag = IsNew ? "NEW" : "",
            HasLock = !IsStadiumUnlocked(host),
        };
}

using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The signs on crests and emblems, by name.</summary>
static class CrestSigns
{
    static readonly Dictionary<string, string> paths = DesignPage
        .Table("signs/charges", columns: 2)
        .ToDictionary(static sign => sign[0], static sign => sign[1]);

    /// <summary>SVG path data on a 100 x 100 grid.</summary>
    public static string PathOf(string name) => paths[name];
}

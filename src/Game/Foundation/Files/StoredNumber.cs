using System.Globalization;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>Whole numbers in state files, which store everything as text.</summary>
static class StoredNumber
{
    public static int Parse(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

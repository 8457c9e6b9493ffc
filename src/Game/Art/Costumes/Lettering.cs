using System.Collections.Concurrent;
using System.Numerics;

namespace Zorvanta.Game.Art.Costumes;

/// <summary>
/// Block letters made of strokes on a grid of 4 by 6. Asking how far a spot is from the nearest stroke gives letters,
/// outlines and shadows of any size at once.
/// </summary>
static class Lettering
{
    const float Gap = 1.6f;

    // Strokes are lines through grid points, written as digit pairs (x then y, from the bottom left).
    static readonly Dictionary<char, string> strokes = new()
    {
        ['A'] = "00 05 16 36 45 40|03 43",
        ['B'] = "00 06 36 45 44 33 03|33 42 41 30 00",
        ['C'] = "45 36 16 05 01 10 30 41",
        ['D'] = "00 06 26 44 42 20 00",
        ['E'] = "46 06 00 40|03 33",
        ['F'] = "46 06 00|03 33",
        ['G'] = "45 36 16 05 01 10 30 41 43 23",
        ['H'] = "00 06|40 46|03 43",
        ['I'] = "20 26",
        ['J'] = "46 41 30 10 01",
        ['K'] = "00 06|46 03 40",
        ['L'] = "06 00 40",
        ['M'] = "00 06 23 46 40",
        ['N'] = "00 06 40 46",
        ['O'] = "01 05 16 36 45 41 30 10 01",
        ['P'] = "00 06 36 45 44 33 03",
        ['Q'] = "01 05 16 36 45 41 30 10 01|22 40",
        ['R'] = "00 06 36 45 44 33 03|23 40",
        ['S'] = "45 36 16 05 04 13 33 42 41 30 10 01",
        ['T'] = "06 46|26 20",
        ['U'] = "06 01 10 30 41 46",
        ['V'] = "06 20 46",
        ['W'] = "06 10 23 30 46",
        ['X'] = "00 46|06 40",
        ['Y'] = "06 23 46|23 20",
        ['Z'] = "06 46 00 40",
        ['0'] = "01 05 16 36 45 41 30 10 01",
        ['1'] = "05 26 20",
        ['2'] = "05 16 36 45 44 00 40",
        ['3'] = "05 16 36 45 44 33 42 41 30 10 01|13 33",
        ['4'] = "30 36 02 42",
        ['5'] = "46 06 04 34 43 41 30 10 01",
        ['6'] = "45 36 16 05 01 10 30 41 42 33 03",
        ['7'] = "06 46 10",
        ['8'] = "13 04 05 16 36 45 44 33 13 02 01 10 30 41 42 33",
        ['9'] = "01 10 30 41 45 36 16 05 04 13 43",
        ['.'] = "20 20",
        ['-'] = "13 33",
        ['\''] = "26 25",
        ['&'] = "40 05 16 25 01 10 20 42",
    };

    static readonly ConcurrentDictionary<string, (Vector2 From, Vector2 To)[]> lines = new();

    /// <summary>How wide a text is, in letter heights.</summary>
    public static float Width(string text)
    {
        var width = 0f;
        foreach (var letter in text)
            width += Advance(letter);
        return MathF.Max(0, width - Gap) / 6;
    }

    /// <summary>Distance of a spot from the middle line of the nearest stroke, for a text centred on zero.</summary>
    public static float Distance(Vector2 spot, string text, float height)
    {
        spot /= height;
        if (text.Length == 0 || MathF.Abs(spot.Y) > 0.8f || MathF.Abs(spot.X) > Width(text) / 2 + 0.3f)
            return height;
        var nearest = 1f;
        foreach (var (from, to) in lines.GetOrAdd(text, Lines))
        {
            var along = to - from;
            var t = Math.Clamp(Vector2.Dot(spot - from, along) / MathF.Max(along.LengthSquared(), 1e-6f), 0, 1);
            nearest = MathF.Min(nearest, (spot - from - along * t).LengthSquared());
        }
        return MathF.Sqrt(nearest) * height;
    }

    static (Vector2, Vector2)[] Lines(string text)
    {
        var found = new List<(Vector2, Vector2)>();
        var middle = new Vector2(Width(text) * 3, 3);
        var left = 0f;
        foreach (var letter in text)
        {
            foreach (var stroke in strokes.GetValueOrDefault(letter, "").Split('|', StringSplitOptions.RemoveEmptyEntries))
            {
                var points = Array.ConvertAll(stroke.Split(' '), p => new Vector2(p[0] - '0' - Narrow(letter) + left, p[1] - '0'));
                for (var i = 0; i + 1 < points.Length; i++)
                    found.Add(((points[i] - middle) / 6, (points[i + 1] - middle) / 6));
            }
            left += Advance(letter);
        }
        return [.. found];
    }

    static float Advance(char letter) =>
        letter switch
        {
            'I' or '.' or '\'' => 0.6f + Gap,
            '1' => 2.4f + Gap,
            ' ' => 2.2f,
            _ => 4 + Gap,
        };

    // Thin letters are drawn in the middle of the grid but take less room.
    static float Narrow(char letter) => letter is 'I' or '.' or '\'' ? 1.7f : 0;
}

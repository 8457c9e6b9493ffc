/*
 * Checks that each shirt pattern keeps one colour wherever words, names or numbers are printed.
 * CheckPlain takes the colour in the middle of a field and compares a grid of points with it.
 */
using System.Numerics;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Tests.Art.Costumes;

public class PatternTests
{
    public static TheoryData<Pattern> All => [.. Enum.GetValues<Pattern>()];

    [Theory]
    [MemberData(nameof(All))]
    public void What_is_printed_lies_on_cloth_of_one_colour(Pattern pattern)
    {
        // The height of the words depends on the pattern, and the sponsor's field moves along with
        // them.
        float words = Patterns.WordsAt(pattern);
        CheckPlain(ShirtPiece.Front, new(0, words), new(0.118f, 0.028f)); // the country or the club
        CheckPlain(ShirtPiece.Front, new(0, words - 0.054f), new(0.060f, 0.013f)); // the sponsor
        CheckPlain(ShirtPiece.Back, new(0, 1.362f), new(0.110f, 0.022f)); // the name
        CheckPlain(ShirtPiece.Back, new(0, 1.205f), new(0.125f, 0.095f)); // the number

        void CheckPlain(ShirtPiece piece, Vector2 middle, Vector2 halfSize)
        {
            float z = piece == ShirtPiece.Front ? 0.12f : -0.12f;
            var there = Patterns.At(pattern, new(middle, z), piece);
            // The grid runs from edge to edge of the field: for the name, y goes from 1.340 to
            // 1.384 in nine rows.
            for (float x = -1; x <= 1; x += 0.1f)
            for (float y = -1; y <= 1; y += 0.25f)
                Assert.Equal(there, Patterns.At(pattern, new(middle + halfSize * new Vector2(x, y), z), piece));
        }
    }
}

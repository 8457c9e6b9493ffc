/*
 * Paints flags, crests and a trophy on small bitmaps and compares them pixel by pixel. Paint gives
 * the pixels of one drawing, and Difference the share of them whose red, green and blue together
 * are more than 120 apart. The tests demand a least share, either between two signs or between a
 * sign and an empty picture.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Tests.Art.Signs;

public class TeamSignTests
{
    const int Size = 48;

    static readonly TeamColors colors = new(SKColors.RoyalBlue, SKColors.Orange);

    [Fact]
    public void Every_team_has_a_sign_of_its_own()
    {
        // These two have a text colour but are excused from having a flag or a crest.
        string[] withoutSquad = ["GUJ", "PNE"];
        var teams = GameData.JerseyTextColors.Keys.Except(withoutSquad);
        Assert.DoesNotContain(teams, static id => !Flags.Has(id) && !Crests.Ids.Contains(id));
    }

    [Fact]
    public void All_signs_can_be_told_apart_in_a_list()
    {
        // All crests are painted in the same colours here, so that only their drawing counts.
        var pictures = Flags
            .Ids.Concat(Crests.Ids)
            .ToDictionary(static id => id, static id => Paint(c => c.TeamSign(id, colors, Size / 2, Size / 2, Size)));
        // The ordinal comparison lets each pair through once and never a sign with itself. A limit
        // of 0.04 means that at least 93 of the 2304 pixels must clearly differ.
        foreach (var (id, picture) in pictures)
        foreach (var (other, its) in pictures)
            if (string.CompareOrdinal(id, other) < 0)
                Assert.True(Difference(picture, its) > 0.04, $"{id} looks like {other}");
    }

    [Fact]
    public void A_trophy_and_the_crest_of_an_unknown_club_can_be_painted()
    {
        // An untouched picture, to show that the drawings below leave visible paint. The unknown
        // id must still get a crest that covers a good part of it.
        var nothing = Paint(static _ => { });
        Assert.True(Difference(nothing, Paint(static c => c.Trophy(GameData.CUP_WC, Size / 2, Size / 2, Size))) > 0.1);
        Assert.True(Difference(nothing, Paint(static c => c.TeamSign("NEWCLUB", colors, Size / 2, Size / 2, Size))) > 0.3);
    }

    /// <summary>
    /// Bitmap and canvas are disposed on the way out, so only the array of pixels leaves the
    /// method.
    /// </summary>
    static SKColor[] Paint(Action<SKCanvas> paint)
    {
        using var picture = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(picture);
        paint(canvas);
        return picture.Pixels;
    }

    /// <summary>The part of the pixels that clearly differ.</summary>
    static double Difference(SKColor[] one, SKColor[] other) =>
        one.Zip(other)
            .Count(static p =>
                Math.Abs(p.First.Red - p.Second.Red) + Math.Abs(p.First.Green - p.Second.Green) + Math.Abs(p.First.Blue - p.Second.Blue)
                > 120
            ) / (double)(Size * Size);
}

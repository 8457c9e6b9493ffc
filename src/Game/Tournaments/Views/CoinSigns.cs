/*
 * Adds a canvas method that draws a coin with its amount beside it, both sized from the type face.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Tournaments.Views;

static class CoinSigns
{
    /// <summary>Draws a coin and a number of coins, centred at this height.</summary>
    public static void CoinAmount(this SKCanvas canvas, int coins, float x, float y, TypeStyle face, Align align = Align.Left)
    {
        string amount = coins.ToString(CultureInfo.InvariantCulture);
        float coin = face.Size * 0.76f;
        // When centred, x is the middle of coin, gap and number together; otherwise it is the left
        // edge of the coin. At a face size of 50 the coin is 38 wide.
        float left = align == Align.Center ? x - (coin + Space.Tight + face.Measure(amount)) / 2 : x;
        canvas.Coin(left + coin / 2, y, coin / 2);
        canvas.Write(amount, left + coin + Space.Tight, y, face, Tone.Coin);
    }
}

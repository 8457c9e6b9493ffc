/*
 * Checks EdgeSmoother on small grey pictures made by formula, so that the ideal result is known
 * for each pixel. Picture paints them, and Smooth runs the smoother over them, measuring before it
 * smooths.
 */
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Platform.Tests.Drawing;

public class EdgeSmootherTests
{
    const int Width = 100; // not a multiple of any size that a processor works with
    const int Height = 60;

    [Theory]
    [InlineData(0.13, false)]
    [InlineData(-0.3, false)]
    [InlineData(0.13, true)]
    [InlineData(-0.3, true)]
    public void The_steps_of_a_slanted_edge_become_a_line(double slope, bool isSteep)
    {
        // How much of a pixel lies below a line through the middle of the picture.
        double Cover(int x, int y)
        {
            // A steep edge swaps the axes. With slope 0.13, a pixel 10 along and 1 across is
            // covered by 1 + 0.5 - 1.3 = 0.2.
            var (along, across) = isSteep ? (y - Height / 2, x - Width / 2) : (x - Width / 2, y - Height / 2);
            return Math.Clamp(across + 0.5 - along * slope, 0, 1);
        }
        uint[] stepped = Picture((x, y) => Cover(x, y) >= 0.5 ? 240 : 30);

        uint[] smooth = Smooth(stepped);

        double Error(uint[] picture) =>
            picture.Select((pixel, i) => Math.Abs((pixel & 255) - (30 + 210 * Cover(i % Width, i / Width)))).Sum();
        Assert.True(Error(smooth) < 0.6 * Error(stepped), $"{Error(smooth):0} left of {Error(stepped):0}");
    }

    [Fact]
    public void What_has_no_steps_stays_as_it_is()
    {
        // The fields have edges along rows and columns, and the dark ones brighten by one every
        // four pixels, which must survive too.
        uint[] picture = Picture((x, y) => (x / 20 + y / 15) % 2 == 0 ? 40 + x / 4 : 200);

        Assert.Equal(picture, Smooth(picture));
    }

    /// <summary>
    /// The factor copies the brightness into three bytes, so 40 becomes 0xFF282828; it has to stay
    /// within 0 to 255.
    /// </summary>
    static uint[] Picture(Func<int, int, int> brightness) =>
        [.. Enumerable.Range(0, Width * Height).Select(i => 0xFF000000 | (uint)brightness(i % Width, i / Width) * 0x010101)];

    static uint[] Smooth(uint[] picture)
    {
        var smoother = new EdgeSmoother(Width, Height);
        var smooth = new uint[picture.Length];
        smoother.Measure(picture, 0, Height);
        // Two bands that meet at row 25 have to join without a trace.
        smoother.Smooth(picture, smooth, 0, 25);
        smoother.Smooth(picture, smooth, 25, Height);
        return smooth;
    }
}

/*
 * Checks the signed distances of clothes, which are negative inside the cloth. One test looks for
 * trousers that come out past the shirt at the belt, the other lays a single fold on a drape and
 * reads the drape's height on and beside it.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Clothes;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Tests.Art.Bodies;

public class ClothesTests
{
    [Fact]
    public void The_shirt_lies_over_the_trousers_all_around_the_belt()
    {
        for (float height = Shirt.Hem + 0.006f; height < 0.98f; height += 0.01f)
        for (int degrees = 0; degrees < 360; degrees += 3)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // The ray is walked inwards in steps of a millimetre, from 0.3 m to the axis, so the
            // first point that isn't outside lies on the outermost cloth of the trousers.
            var onTrousers = Enumerable
                .Range(0, 300)
                .Select(millimetres => new Vector3(sin, 0, cos) * (0.3f - millimetres / 1000f) + Vector3.UnitY * height)
                .First(p => Trousers.Distance(p) <= 0);
            Assert.True(Shirt.Skirt(onTrousers) < 0, $"The trousers come out at {degrees}° and {height:0.000} m.");
        }
    }

    [Fact]
    public void A_fold_stands_off_along_its_way_only_and_goes_on_where_the_cloth_closes()
    {
        const float radius = 0.1f;
        // Half the way round the drape, about 0.314. The fold runs from 0.214 to 0.414 and so
        // crosses the line at the back where the cloth closes; the points at x = 0.001 and -0.001
        // lie on either side of it.
        const float behind = MathF.PI * radius;
        var fold = new Fold(new(behind - 0.1f, 0.5f), new(behind + 0.1f, 0.5f), Width: 0.02f, Height: 0.01f, Bow: 0);
        var drape = new Drape(radius, bottom: 0, top: 1).Lay(fold);

        Assert.InRange(drape.At(0.001f, 0.5f, -1), 0.004f, 0.011f);
        Assert.Equal(drape.At(0.001f, 0.5f, -1), drape.At(-0.001f, 0.5f, -1), 0.0005f);
        Assert.Equal(0, drape.At(0, 0.5f, 1));
        Assert.Equal(0, drape.At(0, 0.6f, -1));
    }
}

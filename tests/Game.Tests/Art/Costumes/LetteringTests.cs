/*
 * Probes single points of a drawn letter: the distance is positive off the strokes and negative on
 * them, so a hole must be positive and the foot negative.
 */
using System.Numerics;
using Zorvanta.Game.Art.Costumes;

namespace Zorvanta.Game.Tests.Art.Costumes;

public class LetteringTests
{
    [Theory]
    [InlineData("0", 0f)]
    [InlineData("6", -0.2f)]
    [InlineData("8", -0.24f)]
    [InlineData("9", 0.2f)]
    [InlineData("D", 0f)]
    public void Holes_in_letters_stay_open(string text, float hole)
    {
        Assert.True(Lettering.Distance(new Vector2(0, hole), text, 1) > 0, "The hole is filled.");
        Assert.True(Lettering.Distance(new Vector2(0, -0.46f), text, 1) < 0, "The letter has no foot.");
    }
}

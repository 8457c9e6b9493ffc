/*
 * Cuts the mesh of a ball along a curved seam and checks that no triangle crosses it and that no
 * hole opens.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies.Sculpting;

namespace Zorvanta.Game.Tests.Art.Bodies;

public class SeamCutTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.31f)]
    [InlineData(-0.7f)]
    public void No_triangle_lies_on_both_sides_of_a_seam_and_the_cloth_stays_whole(float height)
    {
        var ball = SurfaceNets.Cover(p => p.Length() - 1, Grid.Even(new(-1.3f), new(1.3f), 0.2f));
        // The seam is bent: with a height of 0 it runs through y = 0 in the middle and y = -0.3 at
        // x = 1.
        float Above(Vector3 p) => p.Y + 0.3f * p.X * p.X - height;

        var cut = SeamCut.Along(ball, Above);

        Assert.True(cut.Triangles > ball.Triangles);
        for (var i = 0; i < cut.Indices.Length; i += 3)
        {
            var heights = cut.Indices.Skip(i).Take(3).Select(corner => Above(cut.Points[corner])).ToArray();
            // Corners on the seam may miss it by a rounding error, so heights within 0.0003 count
            // for either side.
            Assert.False(heights.Min() < -0.0003f && heights.Max() > 0.0003f);
        }
        // Every edge still has a triangle on either side.
        var edges = new Dictionary<(int, int), int>();
        for (var i = 0; i < cut.Indices.Length; i++)
        {
            // The third corner leads back to the first: 5 is followed by 3, not by 6.
            int nextInTriangle = i % 3 == 2 ? i - 2 : i + 1;
            var edge = (cut.Indices[i], cut.Indices[nextInTriangle]);
            edges[edge] = edges.GetValueOrDefault(edge) + 1;
        }
        // Edges are counted with their direction. In a closed mesh whose triangles all turn the
        // same way, (2, 7) occurs once and so does (7, 2).
        Assert.All(edges, edge => Assert.Equal((1, 1), (edge.Value, edges.GetValueOrDefault((edge.Key.Item2, edge.Key.Item1)))));
    }
}

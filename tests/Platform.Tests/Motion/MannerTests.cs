/*
 * Holds the faces that Manner gives for moods to two rules of expression. Both tests flatten
 * manners into their quiet and loud faces and check each one; the first walks the Mood enum, so a
 * new mood is covered without a change here.
 */
using Zorvanta.Platform.Motion;

namespace Zorvanta.Platform.Tests.Motion;

public class MannerTests
{
    // From this angle on, the ends of a mouth smile.
    const float SmilingDegrees = 8;

    [Fact]
    public void Nobody_smiles_under_low_brows_like_a_villain()
    {
        var smiles = Enum.GetValues<Mood>().SelectMany(mood => Manner.Of(mood)).SelectMany(manner => new[] { manner.Quiet, manner.Loud });
        Assert.All(smiles.Where(face => face.Smile > SmilingDegrees), face => Assert.True(face is { Brows: > 0, Frown: < 8 }, $"{face}"));
    }

    [Fact]
    public void Effort_has_neither_a_smile_nor_a_sour_mouth()
    {
        var faces = Manner.Of(Mood.Strained).SelectMany(static manner => new[] { manner.Quiet, manner.Loud });
        Assert.All(faces, face => Assert.InRange(face.Smile, 0, SmilingDegrees / 2));
    }
}

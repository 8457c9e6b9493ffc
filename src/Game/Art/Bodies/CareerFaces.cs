/*
 * Keeps the career batsman's possible faces as grown men and derives each stage of life from them
 * as a changed copy. Variations numbers the faces by their place in the list, and Of turns such a
 * name back into that place. Reordering the list would therefore give existing ids another face,
 * and the list must stay above Variations, which reads it during initialisation.
 */
using System.Numerics;
using static Zorvanta.Game.Art.Bodies.Colouring;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>The faces that the career batsman can have. Each grows from a boy ("A") to a veteran ("D").</summary>
static class CareerFaces
{
    // csharpier-ignore
    static readonly Person[] faces =
    [
        Man(3, Black, BrownEyes, HairStyle.Side, BeardStyle.Short, new() { Jaw = 0.2f, Chin = 0.2f, Smile = 0.6f, EyeSize = 0.2f, Brow = 0.2f }),
        Man(4, Black, DarkEyes, HairStyle.Fade, BeardStyle.Full, new() { Jaw = 0.5f, Length = 0.4f, NoseBridge = 0.6f, Smile = 0.4f, Brow = 0.6f }),
        Man(5, Black, DarkEyes, HairStyle.Curls, BeardStyle.Goatee, new() { Cheeks = 0.4f, Length = -0.5f, NoseWidth = 0.3f, Smile = 0.8f }),
        Man(1, Blond, BlueEyes, HairStyle.Crop, BeardStyle.Stubble, new() { Jaw = 0.6f, NoseWidth = -0.4f, Lips = -0.3f, Smile = 0.6f }),
        Man(6, Black, DarkEyes, HairStyle.Flat, BeardStyle.Short, new() { NoseWidth = 0.8f, NoseBridge = -0.4f, Lips = 0.8f, Smile = 0.7f }),
        Man(2, Brown, GreenEyes, HairStyle.Side, BeardStyle.Short, new() { Jaw = -0.3f, Length = 0.5f, Chin = 0.4f, EyeTilt = 0.5f, Smile = 0.5f }),
        Man(3, DarkBrown, BrownEyes, HairStyle.Long, BeardStyle.Short, new() { Cheeks = -0.3f, NoseLength = 0.5f, MouthWidth = 0.5f, Smile = 0.5f }),
        Man(4, Black, BrownEyes, HairStyle.Crop, BeardStyle.Moustache, new() { Jaw = -0.2f, Length = -0.3f, Ears = 0.5f, EyeSize = 0.5f, Smile = 0.7f }),
    ];

    /// <summary>From "V1" on. With "MyFace" in front and "_A" to "_D" at the end, each is a face id.</summary>
    public static IReadOnlyList<string> Variations { get; } = [.. faces.Select((_, i) => $"V{i + 1}")];

    /// <summary>
    /// The copies made here leave the shared men in the list unchanged.
    /// </summary>
    internal static Person Of(string variation, string stage)
    {
        // "V3" has index 2. An unknown name gives −1, which is raised to 0, so it shows the first
        // face instead of failing.
        var man = faces[Math.Max(0, Variations.ToList().IndexOf(variation))];
        // "D" has no case of its own: it and any unknown stage get the veteran, who alone keeps
        // the beard from the list.
        return stage switch
        {
            "A" => man with { Age = 0, Youth = 1, Beard = BeardStyle.Shaven, Height = 0.975f, Build = -0.8f },
            "B" => man with { Age = 0.05f, Youth = 0.45f, Beard = BeardStyle.Shaven, Height = 0.99f, Build = -0.3f },
            "C" => man with { Age = 0.25f, Beard = BeardStyle.Stubble },
            _ => man with { Age = 0.6f, Build = 0.3f },
        };
    }

    /// <summary>
    /// Age, youth, height and build stay at their defaults, for the stages to change.
    /// </summary>
    static Person Man(int tone, Vector3 hair, Vector3 eyes, HairStyle style, BeardStyle beard, FaceShape face) =>
        new()
        {
            Skin = People.Skin(tone),
            Hair = hair,
            Eyes = eyes,
            HairStyle = style,
            Beard = beard,
            Face = face,
        };
}

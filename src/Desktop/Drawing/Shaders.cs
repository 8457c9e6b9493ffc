/*
 * Compiles the renderer's programs, several of them from the same file with different words
 * defined. The constructor first turns the quality and the abilities of the machine into words,
 * then makes each program with those that its file needs, and at last tells the programs which
 * texture slots to read. Since the words are compiled in, another quality or another choice about
 * the shadow map needs a new instance. Painters pick a program from the fields, call its Use, and
 * bind their pictures to the slots named here.
 */
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>All shaders, made for one level of graphics.</summary>
sealed class Shaders
{
    public readonly ShaderProgram Figure;
    public readonly ShaderProgram FarFigure;
    public readonly ShaderProgram FadingFigure;
    public readonly ShaderProgram Metal;
    public readonly ShaderProgram Depth;
    public readonly ShaderProgram Grass;
    public readonly ShaderProgram Soil;
    public readonly ShaderProgram Sand;
    public readonly ShaderProgram Letters;
    public readonly ShaderProgram Chalk;
    public readonly ShaderProgram Sea;
    public readonly ShaderProgram Footprints;
    public readonly ShaderProgram Scenery;
    public readonly ShaderProgram FadingScenery;
    public readonly ShaderProgram Leaves;
    public readonly ShaderProgram Crowd;
    public readonly ShaderProgram Sky;
    public readonly ShaderProgram Glow;
    public readonly ShaderProgram Glints;
    public readonly ShaderProgram Discs;
    public readonly ShaderProgram SoftShadow;
    public readonly ShaderProgram CastShadow;
    public readonly ShaderProgram Shade;
    public readonly ShaderProgram Blur;
    public readonly ShaderProgram Melt;
    public readonly ShaderProgram Beams;
    public readonly ShaderProgram Backdrop;
    public readonly ShaderProgram Trail;
    public readonly ShaderProgram Particles;
    public readonly ShaderProgram Blades;

    /// <param name="hasTime">Whether a pixel may take its time, as on a graphics card.</param>
    public Shaders(string folder, Quality quality, bool hasShadowMap, bool hasTime)
    {
        HasShadowMap = hasShadowMap;
        // Must be set before the word for the angle is chosen below. With time but at low quality
        // it is false, so the turf gets STEEP.
        HasCrispTurf = hasTime && quality != Quality.Low;
        // Only the highest level has air that veils the distance, and only the lowest is in a hurry.
        string level = quality switch
        {
            Quality.High => "HAZE",
            Quality.Low => "SWIFT",
            _ => "CLEAR",
        };
        // The level goes to every program. At high quality, with a shadow map and with time, Metal
        // is made from HAZE, SHADOWS, PIXEL_SHADOWS and METAL.
        ShaderProgram Make(string name, params ReadOnlySpan<string> definitions) => new(folder, name, [level, .. definitions]);
        string shadows = hasShadowMap ? "SHADOWS" : "FLAT";
        // A processor looks for shadows on people only at the corners of their triangles, which are small.
        string people = hasTime ? "PIXEL_SHADOWS" : "VERTEX_SHADOWS";
        string angle = HasCrispTurf ? "SLANTED" : "STEEP";
        // This asks Gl and not hasTime, so the two answers are independent of each other.
        string drawer = Gl.HasGraphicsCard ? "CARD" : "PROCESSOR";

        Figure = Make("figure", shadows, people);
        FarFigure = Make("figure", shadows, people, "TWO_BONES");
        FadingFigure = Make("figure", shadows, people, "FADING");
        Metal = Make("figure", shadows, people, "METAL");
        // Fills the shadow map and doesn't read it, so it gets no word about shadows.
        Depth = Make("depth", "TWO_BONES");
        Grass = Make("turf", angle, drawer, "GRASS");
        Soil = Make("turf", angle, drawer);
        Sand = Make("turf", angle, drawer, "SAND");
        Letters = Make("turf", angle, drawer, "LETTERS");
        Chalk = Make("chalk", drawer);
        Sea = Make("sea");
        Footprints = Make("footprints");
        Scenery = Make("scenery");
        FadingScenery = Make("scenery", "FADING");
        Leaves = Make("scenery", "CUTOUT");
        Crowd = Make("crowd");
        Sky = Make("sky");
        Glow = Make("glow");
        Glints = Make("glint");
        Discs = Make("glint", "DISCS");
        SoftShadow = Make("softshadow");
        CastShadow = Make("castshadow", shadows, hasTime ? "FINE" : "HASTY");
        Shade = Make("shade");
        // The field Backdrop hides the class of that name in here, so the class is reached through
        // its namespace.
        Blur = Make("backdrop", "BLUR", Drawing.Backdrop.DefineManyPoints);
        Melt = Make("backdrop", "BLUR", "MELT", Drawing.Backdrop.DefineFewPoints);
        Beams = Make("backdrop", "BEAMS");
        Backdrop = Make("backdrop");
        Trail = Make("trail");
        Particles = Make("particles");
        Blades = Make("blades", shadows);
        // Comes last, because it needs all programs. Once is enough, as each program keeps its
        // uniforms while others are in use.
        NameSlots();
    }

    public bool HasShadowMap { get; }

    /// <summary>Whether the turf's pictures stay crisp at a flat angle. A graphics card does this at no cost.</summary>
    public bool HasCrispTurf { get; }

    // Tells each shader which of its pictures comes first.
    void NameSlots()
    {
        foreach (var program in new[] { Figure, FarFigure, FadingFigure, Metal })
            Slots(program, "albedo", "relief");
        foreach (var program in new[] { Grass, Soil, Sand, Letters })
            Slots(program, "surface", "detail");
        // Its only picture is in slot 1, where Slots would put it in 0.
        Chalk.Use();
        Chalk.Slot("detail", 1);
        foreach (var program in new[] { Scenery, FadingScenery, Leaves })
            Slots(program, "paint");
        Slots(Crowd, "people");
        Slots(Sky, "panorama");
        // The order is a contract with the painters: SkyPainter binds the sky to 0 and the turf's
        // detail to 1 before it draws the sea.
        Slots(Sea, "panorama", "detail");
        Slots(Blades, "surface");
        Slots(Blur, "far");
        Slots(Melt, "far");
        Slots(Beams, "far");
        Slots(Backdrop, "far");
        Slots(Discs, "far");
        if (!HasShadowMap)
            return;
        // These are the programs made with the word in shadows. Another one that gets this word
        // belongs here too, or its shadowMap stays at slot 0, the default in GLSL. ShadowMap.Slot
        // is 3, clear of the slots 0 and 1 given above.
        foreach (var program in new[] { Figure, FarFigure, FadingFigure, Metal, CastShadow, Blades })
        {
            program.Use();
            program.Slot("shadowMap", ShadowMap.Slot);
        }
    }

    /// <summary>
    /// Numbers the pictures from 0 in the order of their names, and leaves the program in use.
    /// </summary>
    static void Slots(ShaderProgram program, params ReadOnlySpan<string> pictures)
    {
        program.Use();
        for (int i = 0; i < pictures.Length; i++)
            program.Slot(pictures[i], i);
    }
}

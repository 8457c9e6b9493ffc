using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>All shaders, made for one level of graphics.</summary>
sealed class Shaders
{
    public readonly ShaderProgram Figure, FarFigure, Depth, Grass, Soil, Scenery, Leaves, Crowd, Sky, Glow, SoftShadow, Backdrop, Trail, Blades;

    public Shaders(string folder, Quality quality)
    {
        ShaderProgram Make(string name, params string[] definitions) => new(folder, name, definitions);
        string shadows = quality == Quality.Low ? "FLAT" : "SHADOWS", detail = quality == Quality.High ? "FINE" : "COARSE";

        Figure = Make("figure", shadows, detail);
        FarFigure = Make("figure", shadows, detail, "TWO_BONES");
        Depth = Make("depth", "TWO_BONES");
        Grass = Make("turf", shadows, detail, "GRASS");
        Soil = Make("turf", shadows, detail);
        Scenery = Make("scenery", detail);
        Leaves = Make("scenery", detail, "CUTOUT");
        Crowd = Make("crowd", detail);
        Sky = Make("sky");
        Glow = Make("glow");
        SoftShadow = Make("softshadow");
        Backdrop = Make("backdrop");
        Trail = Make("trail");
        Blades = Make("blades");

        foreach (var program in new[] { Figure, FarFigure }) Slots(program, "albedo", "relief");
        foreach (var program in new[] { Grass, Soil }) Slots(program, "surface", "detail");
        foreach (var program in new[] { Scenery, Leaves }) Slots(program, "paint");
        Slots(Crowd, "people");
        Slots(Sky, "panorama");
        Slots(Blades, "surface");
        Slots(Backdrop, "far");
        if (quality == Quality.Low) return;
        foreach (var program in new[] { Figure, FarFigure, Grass, Soil })
        {
            program.Use();
            program.Slot("shadowMap", ShadowMap.Slot);
        }
    }

    static void Slots(ShaderProgram program, params ReadOnlySpan<string> pictures)
    {
        program.Use();
        for (int i = 0; i < pictures.Length; i++) program.Slot(pictures[i], i);
    }
}

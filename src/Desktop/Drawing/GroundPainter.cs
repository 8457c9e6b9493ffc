using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws the ground on which people play, and fetches the pictures of the whole place.</summary>
sealed class GroundPainter(GpuStore store)
{
    // If no pixel of the window covers more pixels of the grass's picture than this, its full size looks calm everywhere.
    const float MostGrassPixels = 3.5f;

    // A world unit shows so many pixels of the detail. With more of them, it would no longer look like grass.
    const float DetailPixelsPerUnit = 4;

    readonly Footprints footprints = new();
    Ground? shown;

    /// <summary>Changes to another ground as soon as all of it has arrived. Returns the one to draw until then.</summary>
    public Ground? ChangeTo(Ground? wanted)
    {
        bool hasArrived = wanted is null || Request(wanted); // in every frame, because that keeps its pictures on the card
        if (hasArrived && wanted != shown)
        {
            shown = wanted;
            footprints.Clear();
        }
        return shown;
    }

    /// <summary>
    /// Requests everything for a view's place, with its sky and the picture on its screens. Returns whether all has arrived.
    /// </summary>
    public bool Request(View view)
    {
        bool isHere = Request(view.Ground!);
        if (view.Light.Sky is { } sky)
            isHere &= store.Request(sky, Sampling.Flat);
        if (view.BigScreen is { } screen)
            isHere &= store.Request(screen, Sampling.Clamp);
        return isHere;
    }

    bool Request(Ground ground)
    {
        bool isHere = store.Request(ground.Turf.Grass);
        isHere &= store.Request(ground.Turf.Soil, Sampling.Clamp);
        isHere &= store.Request(ground.Turf.Detail);
        if (ground.Turf.Words is { } words)
            isHere &= store.Request(words.Picture, Sampling.Clamp);
        isHere &= store.Request(ground.Paint, Sampling.Holes);
        isHere &= store.Request(ground.People, Sampling.Clamp | Sampling.Holes);
        return isHere;
    }

    /// <param name="fades">Whether it ends where the picture goes out of focus, and lies over what is drawn already.</param>
    public void DrawTurf(in Shot shot, bool fades = false)
    {
        if (fades)
            Rlgl.EnableColorBlend();
        var turf = shot.Ground!.Turf;
        GpuPicture grass = store.Picture(turf.Grass);
        GpuPicture soil = store.Picture(turf.Soil, Sampling.Clamp);
        GpuPicture detail = store.Picture(turf.Detail);
        bool isSand = shot.Ground.Footing == Footing.Sand;
        if (shot.Shaders.HasCrispTurf)
        {
            grass.ShowSlanted();
            soil.ShowSlanted();
            detail.ShowSlanted();
        }
        else
            ChooseSizes(grass, soil, detail, shot.Lens.GroundPerPixel, turf);
        detail.Bind(1);
        grass.Bind(0);
        Use(isSand ? shot.Shaders.Sand : shot.Shaders.Grass, shot);
        store.Mesh(turf.Field).Draw();
        soil.Bind(0);
        Use(isSand ? shot.Shaders.Sand : shot.Shaders.Soil, shot);
        store.Mesh(turf.Strip).Draw();
        DrawPaint(shot, turf);
        Rlgl.DisableColorBlend();
    }

    // Through a long lens, all of the ground in the picture is about equally far away, and one size of each picture fits it.
    static void ChooseSizes(GpuPicture grass, GpuPicture soil, GpuPicture detail, (float InMiddle, float AtTop) groundPerPixel, Turf turf)
    {
        float grassPixelsPerUnit = turf.Grass.Width / turf.Span;
        if (groundPerPixel.AtTop * grassPixelsPerUnit < MostGrassPixels)
        {
            grass.ShowOneSize(isGrain: false);
            soil.ShowOneSize(isGrain: false);
            float halvings = MathF.Log2(groundPerPixel.InMiddle * DetailPixelsPerUnit);
            detail.ShowOneSize(isGrain: true, (int)MathF.Round(MathF.Max(halvings, 0)));
        }
        else
        {
            grass.ShowFromAfar(isGrain: false);
            soil.ShowFromAfar(isGrain: false);
            detail.ShowFromAfar(isGrain: true);
        }
    }

    static void Use(ShaderProgram program, in Shot shot)
    {
        var turf = shot.Ground!.Turf;
        program.Use();
        program.Set("grain", new Vector4(turf.Grass.Width / turf.Span, turf.Detail.Width, 1, 0) * shot.Lens.PixelAngle);
    }

    // The lines, and words such as a sponsor's.
    void DrawPaint(in Shot shot, Turf turf)
    {
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        if (turf.Words is { } words)
        {
            store.Picture(words.Picture, Sampling.Clamp).Bind(0);
            Use(shot.Shaders.Letters, shot);
            store.Mesh(words.Mesh).Draw();
        }
        Rlgl.DisableBackfaceCulling();
        shot.Shaders.Chalk.Use();
        shot.Shaders.Chalk.Set("pixel", new Vector4(shot.Lens.PixelAngle));
        store.Mesh(turf.Lines).Draw();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    public void DrawFootprints(in Shot shot)
    {
        if (shot.Ground!.Footing != Footing.Sand)
            return;
        footprints.Follow(shot.View.Figures);
        var seen = footprints.Seen(shot.Lens);
        if (seen.IsEmpty)
            return;
        Blending.BeginToDarken();
        shot.Shaders.Footprints.Use();
        shot.Shaders.Footprints.Set("prints", seen);
        store.Mesh(Shapes.CentredSquare).DrawCopies(seen.Length);
        Blending.End();
    }
}

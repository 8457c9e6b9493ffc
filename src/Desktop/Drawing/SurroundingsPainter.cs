using System.Numerics;
using Raylib_cs;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>Draws what stands around the field: the rope, the crowd, the stands and their lights.</summary>
sealed class SurroundingsPainter(GpuStore store)
{
    const float SpectatorHeight = 21;

    // Where a spectator is smaller than this in the picture, whose whole height is 2, gaps between the spectators can't be seen.
    const float LeastHeightForGaps = 0.2f;

    // How much larger than people their pictures are drawn, and how much larger if each stands for two.
    const float Enlarged = 1.2f;
    const float EnlargedForTwo = 1.62f;

    // Each tower has a small bright halo and a wide faint one.
    const int HalosEach = 2;

    static readonly PictureData blank = new(1, 1, [20, 26, 40, 255]);

    PictureData shownOnScreens = blank;

    /// <summary>The back of the rope is left out: seen from outside, it would hide everybody's feet.</summary>
    public void DrawRope(in Shot shot)
    {
        DrawParts(shot, shot.Shaders.Scenery, static part => part.IsOnGrass);
        Rlgl.DisableBackfaceCulling();
        DrawParts(shot, shot.Shaders.Scenery, static part => part is { IsAtEdge: true, IsOnGrass: false });
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Draws the rope beside the people who are sharp, over what is drawn already.</summary>
    public void DrawSharpRope(in Shot shot)
    {
        Rlgl.EnableColorBlend();
        DrawParts(shot, shot.Shaders.FadingScenery, static part => part.IsOnGrass);
        Rlgl.DisableColorBlend();
    }

    public void DrawCrowd(in Shot shot)
    {
        var ground = shot.Ground!;
        Rlgl.DisableBackfaceCulling();
        store.Picture(ground.People, Sampling.Clamp | Sampling.Holes).Bind(0);
        shot.Shaders.Crowd.Use();
        // Alpha makes edges smooth where the picture has several samples a pixel.
        Gl.Enable(Gl.AlphaToCoverage);
        Gl.Enable(Gl.AlphaToOne);
        foreach (var block in ground.Seats)
        {
            if (!shot.Lens.Sees(block.Bounds))
                continue;
            // Out of focus and far away, every second spectator is enough. Those are in the first half of the list.
            float height = shot.Lens.Pixels(block.Bounds.Centre, SpectatorHeight) * shot.Lens.Pixel.Y;
            bool isSparse = shot.Camera.BlurBeyond > 0 && height < LeastHeightForGaps;
            shot.Shaders.Crowd.Set("larger", new Vector4(isSparse ? EnlargedForTwo : Enlarged));
            store.Seats(block, Shapes.StandingSquare).DrawCopies(isSparse ? (block.People.Length + 1) / 2 : block.People.Length);
        }
        Gl.Disable(Gl.AlphaToOne);
        Gl.Disable(Gl.AlphaToCoverage);
        Rlgl.EnableBackfaceCulling();
    }

    public void DrawStands(in Shot shot)
    {
        Rlgl.DisableBackfaceCulling();
        DrawParts(shot, shot.Shaders.Scenery, static part => !part.HasHoles && !part.IsAtEdge);
        DrawParts(shot, shot.Shaders.Leaves, static part => part.HasHoles);
        if (shot.Ground!.Screens.Indices.Length > 0)
            DrawScreens(shot);
        Rlgl.EnableBackfaceCulling();
    }

    void DrawParts(in Shot shot, ShaderProgram shader, Predicate<Scenery> isWanted)
    {
        store.Picture(shot.Ground!.Paint, Sampling.Holes).Bind(0);
        shader.Use();
        foreach (var part in shot.Ground.Scenery)
            if (isWanted(part) && shot.Lens.Eye.Y >= part.HiddenBelow && shot.Lens.Sees(part.Bounds))
                store.Mesh(part.Mesh).Draw();
    }

    void DrawScreens(in Shot shot)
    {
        if (shot.View.BigScreen is { } wanted && store.Request(wanted, Sampling.Clamp))
            shownOnScreens = wanted; // until a new score has arrived, the last one stays
        shot.Shaders.Scenery.Use();
        store.Picture(shownOnScreens, Sampling.Clamp).Bind(0);
        store.Mesh(shot.Ground!.Screens).Draw();
    }

    /// <summary>Draws the glow in the air around the lamps of the towers.</summary>
    public void DrawHalos(in Shot shot)
    {
        if (shot.View.Light.Floodlights <= 0 || shot.Ground!.Towers.Length == 0)
            return;
        Blending.BeginToBrighten();
        shot.Shaders.Glow.Use();
        shot.Shaders.Glow.Set("upwards", new Vector4(shot.Lens.Up, 0));
        store.Mesh(Shapes.CentredSquare).DrawCopies(HalosEach * Math.Min(shot.Ground.Towers.Length, FrameBlock.MostTowers));
        Blending.End();
    }

    /// <summary>Draws the small lights in the stands, sharp or as discs over a distance that is blurred already.</summary>
    /// <param name="disc">How large a light is out of focus, as a share of the picture's width.</param>
    public void DrawGlints(in Shot shot, ShaderProgram program, float disc)
    {
        if (shot.View.Light.Floodlights <= 0)
            return;
        Blending.BeginToBrighten();
        program.Use();
        program.Set("pixel", new Vector4(shot.Lens.Pixel, shot.Lens.PixelAngle, disc * 2 / shot.Lens.Pixel.X));
        foreach (var part in shot.Ground!.Glints)
            if (shot.Lens.Sees(part.Bounds))
                store.Mesh(part.Mesh).Draw();
        Blending.End();
    }
}

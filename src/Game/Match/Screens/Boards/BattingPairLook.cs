using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>A team's picture behind the tables of an innings: one of its two batsmen looks over, from below the bowlers.</summary>
/// <param name="Foot">Where the bowlers' table ends, as a share of the window's height.</param>
readonly record struct BattingPairLook(Postcard Picture, float Foot) : ILook
{
    // The picture's own shape, and where his face is in it.
    const float Shape = 1920f / 1000;
    const float FaceX = 0.635f;
    const float FaceY = 0.3f;

    // How much wider than the window it is, where in the window his face is, and how far below the bowlers.
    const float Size = 1.5f;
    const float AtX = 0.83f;
    const float HalfFace = 0.14f;

    // The other one is hidden under the veil of the batsmen's table, between these shares of the width.
    const float Veiled = 0.6f;
    const float Clear = 0.72f;

    public static bool IsOpaque => true;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float wide = width * Size;
        float tall = wide / Shape;
        canvas.Save();
        canvas.Translate(AtX * width - FaceX * wide, (Foot + HalfFace) * height - FaceY * tall);
        Picture.Paint(canvas, wide, tall);
        canvas.Scale(1, -1); // more sky above it
        Picture.Paint(canvas, wide, tall);
        canvas.Restore();
        canvas.Box(0, 0, width, height, Brush.Ramp(width * Veiled, 0, Tone.Night.Fade(0.93f), width * Clear, 0, Tone.Night.Fade(0)));
        canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Night.Fade(0.9f), height * (Foot + HalfFace), Tone.Night.Fade(0)));
    }
}

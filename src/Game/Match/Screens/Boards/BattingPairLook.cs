using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>The team's picture behind the scorecard, placed so that one of its two batsmen looks out below the bowlers' table.</summary>
/// <param name="Foot">Where the bowlers' table ends, as a part of the window's height.</param>
readonly record struct BattingPairLook(Postcard Picture, float Foot) : ILook
{
    // The picture's aspect, and where in it his face is.
    const float Aspect = 1920f / 1000;
    const float FaceX = 0.635f;
    const float FaceY = 0.3f;

    // The picture is so many times as wide as the window.
    const float Size = 1.5f;

    // Where his face is in the window: from the left, and below the bowlers' table.
    const float AtX = 0.83f;
    const float HalfFace = 0.14f;

    // The picture fades to dark between these parts of the width, and hides the other batsman behind the batsmen's table.
    const float Dark = 0.6f;
    const float Clear = 0.72f;

    public static bool IsOpaque => true;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float wide = width * Size;
        float tall = wide / Aspect;
        canvas.Save();
        canvas.Translate(AtX * width - FaceX * wide, (Foot + HalfFace) * height - FaceY * tall);
        Picture.Paint(canvas, wide, tall);
        canvas.Scale(1, -1); // Mirrored upwards, to fill the window above it with sky.
        Picture.Paint(canvas, wide, tall);
        canvas.Restore();
        canvas.Box(0, 0, width, height, Brush.Ramp(width * Dark, 0, Tone.Night.Fade(0.93f), width * Clear, 0, Tone.Night.Fade(0)));
        canvas.Box(0, 0, width, height, Brush.Down(0, Tone.Night.Fade(0.9f), height * (Foot + HalfFace), Tone.Night.Fade(0)));
    }
}

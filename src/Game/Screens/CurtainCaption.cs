using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>The line under the curtain's word: whom it is about, and his figures.</summary>
/// <param name="Reason">Why it happened, in small words under the name. It may be empty.</param>
readonly record struct CurtainCaption(TeamBadge Team, string Name, string Figures, string Reason = "", bool IsWicketBroken = false) : ILook
{
    const float SignWidth = 108;
    const float FiguresWidth = 170;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Night);
        canvas.Slab(0, 0, SignWidth, height, Team.First.Lighter(0.1f));
        canvas.Badge(Team, SignWidth / 2, height / 2, height * 0.78f);
        const float left = SignWidth + Space.Wide;
        float room = width - SignWidth - FiguresWidth - Space.Margin;
        bool isExplained = Reason != "";
        canvas.Write(Name, left, height * (isExplained ? 0.32f : 0.5f), isExplained ? Face.Action : Face.Head, Tone.Chalk, maxWidth: room);
        canvas.Write(Reason, left - Space.Tight, height * 0.74f, Face.Row, Tone.Coin, maxWidth: room);
        canvas.Slab(width - FiguresWidth, 0, FiguresWidth, height, Tone.Chalk);
        canvas.Write(Figures, width - FiguresWidth / 2, height / 2, Face.Head, Tone.Night, Align.Center, FiguresWidth - Space.Margin);
    }
}

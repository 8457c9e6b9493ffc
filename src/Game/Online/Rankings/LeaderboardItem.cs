/*
 * Paints one row of a ranking from left to right: rank, name, a bar for the share, and the value.
 * A row is an immutable value, so State is set on a copy of it before it is drawn.
 */
using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online.Rankings;

/// <summary>One row of a ranking. The first three have medals.</summary>
/// <param name="Share">Its value as a share of the leader's, drawn as a bar.</param>
readonly record struct LeaderboardItem(string Rank, string Username, string Value, float Share, bool IsMine) : ILook
{
    const float RankWidth = 112;
    const float ValueWidth = 240;

    public static float Bleed => 12;

    public ControlState State { get; init; }

    /// <summary>
    /// The empty name is tested first: otherwise a vacant place 1 would get the leader's colour.
    /// Ranks are compared as text, so "-" falls through to the plain colour.
    /// </summary>
    SKColor RankColor =>
        Rank switch
        {
            _ when Username == "" => Tone.Line,
            "1" => Tone.Coin,
            "2" => new(0xD5, 0xDA, 0xE8),
            "3" => new(0xE8, 0x9B, 0x5F),
            _ => Tone.Line,
        };

    public static LeaderboardItem Vacant(int place) => new($"{place}", "", "", 0, IsMine: false);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float middle = height / 2;
        float barLeft = width * 0.46f;
        canvas.Slab(0, 0, width, height, IsMine ? Tone.Raised : Tone.Panel.Fade(0.94f), leftLeans: false);
        canvas.Slab(0, 0, RankWidth, height, RankColor, leftLeans: false);
        canvas.Write(Rank, RankWidth / 2 - 4, middle, Face.Figure, Tone.TextOn(RankColor), Align.Center, RankWidth - Space.Wide);
        // The name must end 96 before the bar, which leaves room for the mark on the player's own
        // row: at a width of 1000 the bar starts at 460, and the name gets 252.
        float name = canvas.Write(Username, RankWidth + Space.Gap, middle, Face.Row, Tone.Chalk, maxWidth: barLeft - RankWidth - 96);
        if (IsMine)
            canvas.Slab(RankWidth + Space.Gap + name + Space.Near, middle - 10, 24, 20, Tone.Ball);
        float length = width - ValueWidth - Space.Wide - barLeft;
        // The share is counted in twentieths: 0.25 becomes 5 of 20.
        canvas.Stitches(barLeft, middle - 9, length, 18, 20, Share * 20, IsMine ? Tone.Ball : Tone.Xp, Tone.Line.Fade(0.35f));
        canvas.Slab(width - ValueWidth, 0, ValueWidth, height, IsMine ? Tone.Chalk : Tone.Raised);
        canvas.Write(Value, width - ValueWidth / 2, middle, Face.Head, IsMine ? Tone.Night : Tone.Chalk, Align.Center, ValueWidth - 48);
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }
}

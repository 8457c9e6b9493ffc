/*
 * Paints one row of a list of challenges from its data, its preview flag and its control state,
 * and keeps nothing between calls. Paint works from left to right: the number's slab, the message
 * with both sides below it, and a mark at the right end that depends on the challenge's state.
 * Later calls paint over earlier ones, so the backgrounds must come first.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A row of a list of challenges: its number, its sides, its line, and a tick, PLAY or a lock.</summary>
readonly record struct ChallengesCellView(ChallengesCellData Data, bool IsPreviewed, ControlState State) : ILook
{
    const float NumberWidth = 152;
    const float MarkWidth = 176;
    const float TextLeft = 184;

    public static float Bleed => 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool isOpen = Data.State == ChallengeState.Open;
        bool isLocked = Data.State == ChallengeState.Locked;
        var word = isLocked ? Tone.Muted : Tone.Chalk;
        canvas.Slab(0, 0, width, height, IsPreviewed ? Tone.Raised : Tone.Panel.Fade(isLocked ? 0.7f : 0.96f), leftLeans: false);
        canvas.Slab(0, 0, NumberWidth, height, isOpen ? Tone.Ball : Tone.Night.Fade(0.5f), leftLeans: false);
        // Halfway up, a leaning edge has moved by half of height * Space.Lean, so the number is
        // centred in the width that is left there.
        canvas.Write(Data.Number, (NumberWidth - height * Space.Lean / 2) / 2, height / 2, Face.Head, word, Align.Center);
        // The limit keeps a long message from running under the mark.
        canvas.Write(Data.ChallengeInfo, TextLeft, height * 0.32f, Face.Head, word, maxWidth: width - TextLeft - MarkWidth - Space.Near);

        float y = height * 0.72f;
        // PaintSide returns where the next piece starts, so x moves on with the width of what was
        // written.
        float x = PaintSide(canvas, Data.TeamA, TextLeft - Space.Tight, y);
        x += canvas.Write("v", x, y, Face.Row, Tone.Muted) + Space.Near;
        PaintSide(canvas, Data.TeamB, x, y);
        PaintMark(canvas, new Box(0, 0, width, height).AtRight(MarkWidth));
        // The frame comes last, so that no slab covers it.
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    static float PaintSide(SKCanvas canvas, TeamBadge team, float x, float y)
    {
        canvas.Badge(team, x + 26, y, 48);
        // Leaves 64 for the badge, then adds the width of the id and a gap.
        return x + 64 + canvas.Write(team.Id, x + 64, y, Face.Row, Tone.Muted) + Space.Near;
    }

    void PaintMark(SKCanvas canvas, Box box)
    {
        switch (Data.State)
        {
            case ChallengeState.Open:
                canvas.Slab(box.Left, 0, box.Width, box.Height, Tone.Chalk);
                Icon.Play.Paint(canvas, box.MidX + Space.Tight, box.MidY - 18, 44, Tone.Night);
                canvas.Write("PLAY", box.MidX - Space.Tight, box.MidY + 32, Face.Action, Tone.Night, Align.Center);
                break;
            case ChallengeState.Completed:
                Icon.Check.Paint(canvas, box.MidX, box.MidY, 56, Tone.Good);
                break;
            default:
                Icon.Lock.Paint(canvas, box.MidX, box.MidY, 48, Tone.Off);
                break;
        }
    }
}

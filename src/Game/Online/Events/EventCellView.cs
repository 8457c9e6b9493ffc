/*
 * Paints one event from left to right: the host's flag, then a tag for the phase, the name, the
 * dates and the number of matches, and an arrow at the right edge. Phase sets the colours and
 * State the highlights. Nothing is computed from the clock here, so the caller must pass the phase
 * that fits the current time.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online.Events;

/// <summary>A live event as a banner in its host's colours.</summary>
readonly record struct EventCellView(EventCellData Event, EventPhase Phase, ControlState State) : ILook
{
    const float FlagWidth = 380;

    public static float Bleed => 12;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var host = Event.HostFlag;
        // Events that aren't open take only 0.35 of the host's colour into the background, so that
        // the open ones stand out.
        float strength = Phase == EventPhase.Open ? 1 : 0.35f;
        using (var outline = Brush.SlabPath(0, 0, width, height, leftLeans: false))
        {
            canvas.Save();
            // The gradient and the huge, faint host id would otherwise spill over the slanted
            // edge. Restore lifts the clip before the flag is drawn.
            canvas.ClipPath(outline, SKClipOperation.Intersect, true);
            canvas.Box(0, 0, width, height, Brush.Ramp(0, 0, Tone.Panel.Mix(host.Dusk.Darker(0.25f), strength), width, 0, Tone.Panel));
            canvas.Write(host.Id, width - 60, height / 2, Face.Curtain, Tone.Chalk.Fade(0.04f), Align.Right);
            canvas.Restore();
        }
        canvas.Slab(0, 0, FlagWidth, height, host.Cloth(height), leftLeans: false);
        canvas.Stripe(FlagWidth - height * Space.Lean, 0, 14, height, host.Second);
        canvas.Lift(8);
        canvas.Badge(host, FlagWidth / 2 - 14, height / 2, height * 0.8f);
        // Ends what Lift has begun, so that only the badge is affected by it.
        canvas.Restore();

        const float left = FlagWidth + 56;
        var (tag, color) = Phase switch
        {
            EventPhase.Open => ("LIVE NOW", Tone.Ball),
            EventPhase.YetToOpen => ("COMING UP", Tone.Xp),
            _ => ("FINISHED", Tone.Line),
        };
        canvas.Slab(left, 28, 176, 40, color);
        // The centre of the tag's slab: half of 176 is 88, and 28 plus half of 40 is 48.
        canvas.Write(tag, left + 88, 48, Face.Label, Tone.TextOn(color), Align.Center);
        var words = Phase == EventPhase.Expired ? Tone.Muted : Tone.Chalk;
        // The name starts at left - 12 and may be width - left - 200 long, so it ends by width -
        // 212, clear of the arrow around width - 100.
        canvas.Write(Event.EventName, left - 12, height * 0.51f, Face.Title, words, maxWidth: width - left - 200);
        string dates = $"{EventDates.Text(Event.StartDate)} - {EventDates.Text(Event.EndDate)}";
        // Write returns the width of the text, which places the number of matches 48 behind dates
        // of any length.
        float end = left - 24 + canvas.Write(dates, left - 24, height * 0.8f, Face.Row, words);
        canvas.Write($"TOTAL MATCHES: {Event.TotalMatches}", end + 48, height * 0.8f, Face.Row, Tone.Muted);
        Icon.Next.Paint(canvas, width - 100, height / 2, 56, State == ControlState.Normal ? Tone.Muted : Tone.Chalk);
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }
}

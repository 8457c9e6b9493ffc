/*
 * Paints a match in columns: number and date, the two sides around a "V", the prize with the
 * overs, and the state at the right. Column positions are added up from the shared widths, so a
 * changed width moves what follows it. Overs and Prize come separately from Match, because a saved
 * match may have another length and reward than the server's. The countdown isn't painted here;
 * the row only leaves room for it and tells where it belongs.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online.Events;

/// <summary>A live event's match as a row.</summary>
readonly record struct EventMatchCellView(
    EventMatchCellData Match,
    EventPhase Phase,
    bool IsSaved,
    int Overs,
    int Prize,
    ControlState State
) : ILook
{
    const float NumberWidth = 220;
    const float SideWidth = 380;
    const float BarWidth = 180;
    const float Between = 96;
    const float StateWidth = 340;

    public static float Bleed => 12;

    /// <summary>
    /// Only a decided match marks the player's side.
    /// </summary>
    bool IsDecided => Phase is EventPhase.Won or EventPhase.Lost or EventPhase.Tied;

    /// <summary>
    /// Uses the same state column as PaintState, so the countdown stays below the plate if the
    /// column is moved or resized.
    /// </summary>
    public static Box CountdownIn(Box row) => StateIn(row).AtBottom(Space.Wide).Moved(-12);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(Phase == EventPhase.Open ? 0.96f : 0.7f), leftLeans: false);
        canvas.Slab(0, 0, NumberWidth, height, Phase == EventPhase.Open ? Tone.Line : Tone.Raised, leftLeans: false);
        canvas.Write("MATCH", 100, 34, Face.Label, Tone.Muted, Align.Center);
        canvas.Write($"{Match.MatchNum}", 94, 88, Face.Title, Tone.Chalk, Align.Center, 140);
        canvas.Write(EventDates.Text(Match.StartDate), 92, 148, Face.Label, Tone.Chalk, Align.Center, 160);

        // The centre of the gap between the sides. Side A begins 48 + 380 to the left of it, which
        // is NumberWidth + Space.Wide, and side B begins 48 to the right.
        float middle = NumberWidth + Space.Wide + SideWidth + Between / 2;
        PaintSide(canvas, Match.TeamA, middle - Between / 2 - SideWidth);
        canvas.Write("V", middle, 72, Face.Head, Tone.Muted, Align.Center);
        PaintSide(canvas, Match.TeamB, middle + Between / 2);

        // Starts 72 behind the right end of side B. The coin, the prize and the overs are all
        // placed from here.
        float coinX = middle + Between / 2 + SideWidth + 72;
        canvas.Coin(coinX, 72, 26);
        canvas.Write($"{Prize}", coinX + 40, 72, Face.Head, Tone.Coin, maxWidth: 150);
        canvas.Write($"{Overs} OVERS", coinX - 26, 140, Face.Row, Tone.Muted);

        PaintState(canvas, StateIn(new(0, 0, width, height)));
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    /// <summary>
    /// Works for the row's place on the screen as well as for the canvas, where the row begins at
    /// 0, 0.
    /// </summary>
    static Box StateIn(Box row) => row.Inset(56, 28).AtRight(StateWidth);

    void PaintSide(SKCanvas canvas, EventSide side, float left)
    {
        canvas.Badge(side.Badge, left + 64, 72, 108);
        // The width is kept because the "YOU" mark follows the name. With the longest name, 180,
        // the mark ends at left + 408, 28 into the gap but still before the "V" at 428.
        float nameWidth = canvas.Write(side.Id, left + 144, 72, Face.Title, Tone.Chalk, maxWidth: SideWidth - 200);
        if (IsDecided && Match.Sent.selected_team_id == side.Id)
        {
            canvas.Slab(left + 160 + nameWidth, 56, 68, 32, Tone.Ball);
            canvas.Write("YOU", left + 194 + nameWidth, 72, Face.Label, Tone.Chalk, Align.Center);
        }
        // Ten stitches stand for all players, so 40 percent passes 4 of 10.
        canvas.Stitches(left + 4, 131, BarWidth, 18, 10, side.Percent / 10, Tone.Xp, Tone.Line.Fade(0.5f));
        // Begins at left + 200 with at most 172, so it ends 8 before the side does.
        canvas.Write($"{side.Percent}% OF PLAYERS", left + BarWidth + 20, 140, Face.Label, Tone.Muted, maxWidth: SideWidth - BarWidth - 28);
    }

    void PaintState(SKCanvas canvas, Box box)
    {
        // Only an open match reacts to being pressed, with a darker plate, as it is the only one
        // that can be played.
        var (text, color, surface) = Phase switch
        {
            EventPhase.Open => (IsSaved ? "CONTINUE" : "PLAY", Tone.Chalk, State == ControlState.Down ? Tone.Ball.Darker(0.2f) : Tone.Ball),
            EventPhase.Won => ("YOU WON", GameData.COLOR_GREEN.ToSkia(), Tone.Chalk),
            EventPhase.Lost => ("YOU LOST", GameData.COLOR_RED.ToSkia(), Tone.Chalk),
            EventPhase.Tied => ("TIE", Tone.Night, Tone.Chalk),
            EventPhase.YetToOpen => ("YET TO OPEN", Tone.Xp, Tone.Raised),
            _ => ("EXPIRED", Tone.Muted, Tone.Raised),
        };
        // An open match has its plate at the top, which leaves the bottom of the column to the
        // countdown. The others have none, so a smaller plate sits in the middle.
        var plate = Phase == EventPhase.Open ? box.AtTop(80) : box.Centered(256, 56);
        canvas.Slab(plate.Left, plate.Top, plate.Width, plate.Height, surface);
        canvas.Write(text, plate.MidX, plate.MidY, Face.Action, color, Align.Center);
    }
}

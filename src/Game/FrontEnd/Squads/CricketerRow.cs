/*
 * Paints a row from left to right: the place, the sign of the role, the name, and two skill bars.
 * BarOf fixes the bars from the right end, and the name gets the room between. The helpers for
 * bars, colours and role signs are public and static, so they serve without a row; CricketerSheet
 * takes its bar colours from here.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>A cricketer's line in the list of a squad.</summary>
/// <param name="Place">His place in the batting order, or 0 on the bench.</param>
readonly record struct CricketerRow(
    int Place,
    Icon Role,
    string Name,
    bool IsCaptain,
    int Batting,
    int Bowling,
    SKColor Accent,
    ControlState State,
    bool IsPicked
) : ILook
{
    const float NumberWidth = 44;
    const int GreatSkill = 80;

    public static float Bleed => 12;

    /// <summary>
    /// Judges by the last part of the sprite's path, so folders before it don't matter. Any other
    /// name, or none, gives the ball.
    /// </summary>
    public static Icon RoleSignOf(XMLGamePlayers.Player cricketer) =>
        Path.GetFileName(cricketer.skillSprite.AsSpan()) switch
        {
            "ui_wicketkeeper_batsman" => Icon.Glove,
            "ui_batsman" => Icon.Bat,
            "ui_all_rounder" => Icon.AllRounder,
            _ => Icon.Ball,
        };

    /// <summary>The two bars stand at the right end of the row, each with its number behind it.</summary>
    public static (float Left, float Width) BarOf(Skill skill, float rowWidth)
    {
        // In a row 1000 wide a bar is 140 wide. Batting starts at 1000 - 16 - 2 * 184 = 616 and
        // bowling at 1000 - 16 - 184 = 800, which leaves 44 behind each for its number.
        float width = rowWidth * 0.14f;
        int barsToTheEnd = skill == Skill.Batting ? 2 : 1;
        return (rowWidth - 16 - barsToTheEnd * (width + NumberWidth), width);
    }

    /// <summary>
    /// The higher bound is tested first; a skill of exactly 80 is already good.
    /// </summary>
    public static SKColor ColorOf(int skill) =>
        skill >= GreatSkill ? Tone.Good
        : skill >= XMLGamePlayers.Player.Skilled ? Tone.Chalk
        : Tone.Muted;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var face =
            IsPicked ? Tone.Ball
            : State is ControlState.Focused or ControlState.Down ? Tone.Raised
            : Tone.Panel;
        canvas.Slab(0, 0, width, height, face.Fade(0.96f), leftLeans: false);
        float x = Space.Tight;
        // Without a place there is no plate, and the sign and name move left into its room.
        if (Place > 0)
        {
            var plate = IsPicked ? Tone.Ball.Darker(0.4f) : Accent;
            canvas.Slab(0, 0, 64, height, plate, leftLeans: false);
            canvas.Write($"{Place}", 28, height / 2, Face.Figure, Tone.TextOn(plate), Align.Center);
            x = 68;
        }
        Role.Paint(canvas, x + 20, height / 2, 30, IsPicked ? Tone.Chalk : Tone.Muted);
        x += 48;
        // The name must end before the batting bar. A captain's name gets less room, so that the
        // "(C)" behind it fits too.
        float room = BarOf(Skill.Batting, width).Left - x - (IsCaptain ? 56 : Space.Near);
        // Write returns how far the name reached, which puts the "(C)" right behind it.
        x += canvas.Write(Name, x, height / 2, Face.Row, Tone.Chalk, maxWidth: room);
        if (IsCaptain)
            canvas.Write("(C)", x + Space.Tight, height / 2, Face.Row, IsPicked ? Tone.Chalk : Tone.Coin);
        PaintSkill(canvas, BarOf(Skill.Batting, width), height, Batting);
        PaintSkill(canvas, BarOf(Skill.Bowling, width), height, Bowling);
        if (State == ControlState.Focused)
            canvas.RowFrame(width, height);
    }

    void PaintSkill(SKCanvas canvas, (float Left, float Width) bar, float height, int skill)
    {
        // Ten stitches stand for a skill of 100, so 85 fills eight and a half.
        canvas.Stitches(
            bar.Left,
            height / 2 - 9,
            bar.Width,
            18,
            10,
            skill / 10f,
            IsPicked ? Tone.Chalk : ColorOf(skill),
            Tone.Line.Fade(0.5f),
            3
        );
        canvas.Write($"{skill}", bar.Left + bar.Width + 30, height / 2, Face.Label, Tone.Chalk, Align.Right);
    }
}

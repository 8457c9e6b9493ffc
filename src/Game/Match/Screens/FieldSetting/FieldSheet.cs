/*
 * Holds the looks of the sheet beside the ground, of the shade over the stands and of the
 * objection banner. Each is a small value that paints itself from its own fields into the width
 * and height it is given and keeps nothing between paints, so new content means a new value. Edge
 * is shared with FieldGround, which keeps the fielders' tags to the right of it.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>The looks around the ground on the field-setting screen.</summary>
static class FieldSheet
{
    /// <summary>The sheet covers the ground up to here.</summary>
    public const float Edge = 700;

    /// <summary>Darkens the stands, so that the eye stays on the grass.</summary>
    /// <param name="X">The middle of the part that stays light.</param>
    public readonly record struct Shade(float X, float Y) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The gradient's stops are parts of this radius: clear up to 0.6 (540 units from the
            // middle), 0.55 dark at 0.76 (684), and 0.88 dark from 900 outwards.
            const float radius = 900;
            // Squeezes the circle into an ellipse around its middle, so the clear part reaches 540
            // units sideways but only 459 up and down.
            const float flat = 0.85f;
            canvas.Box(
                0,
                0,
                width,
                height,
                new SKPaint
                {
                    IsDither = true,
                    Shader = SKShader.CreateRadialGradient(
                        new(X, Y),
                        radius,
                        [Tone.Night.Fade(0), Tone.Night.Fade(0.55f), Tone.Night.Fade(0.88f)],
                        [0.6f, 0.76f, 1],
                        SKShaderTileMode.Clamp,
                        SKMatrix.CreateScale(1, flat, X, Y)
                    ),
                }
            );
        }
    }

    /// <summary>The number, name and place of a fielder.</summary>
    public readonly record struct Row(string Shirt, string Name, string Place, SKColor Team, SKColor? Light, ControlState State) : ILook
    {
        public static float Bleed => 12;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float nameLeft = 72;
            const float nameRoom = 176;
            // A light stands for a chosen or held fielder: it replaces the team's colour and also
            // raises the line's ground.
            var badge = Light ?? Team;
            canvas.Slab(0, 0, width, height, Light == null ? Tone.Panel : Tone.Raised, leftLeans: false);
            canvas.Slab(0, 0, 60, height, badge, leftLeans: false);
            // Centred at 27 rather than at 30, half of the badge, because the badge's right edge
            // leans.
            canvas.Write(Shirt, 27, height / 2, Face.Row, Tone.TextOn(badge), Align.Center, 44);
            float name = canvas.Write(Name, nameLeft, height / 2, Face.Row, Tone.Chalk, maxWidth: nameRoom);
            // The place gets what the name leaves. In a row of 400 with a name 100 wide, that is
            // 400 - 72 - 100 - 36 = 192, which keeps 14 units between the two.
            canvas.Write(Place, width - 22, height / 2, Face.Label, Light ?? Tone.Muted, Align.Right, width - nameLeft - name - 36);
            if (State == ControlState.Focused)
                canvas.RowFrame(width, height);
        }
    }

    /// <summary>How many fielders stand outside the ring, and how many may.</summary>
    public readonly record struct Limit(int Deep, FieldRules Rules) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float stitch = 30;
            // The same rule that refuses a place decides the colour, so the line can't disagree
            // with it.
            var color = Rules.WhyNot(Deep) != null ? Tone.Danger : Tone.Chalk;
            canvas.Write("OUTSIDE THE RING", 0, height / 2, Face.Label, Tone.Muted);
            canvas.Write($"MAX {Rules.MaxOutField}", width - 8, height / 2, Face.Row, color, Align.Right);
            // Each man allowed takes 30 units, so a limit of 5 is 150 wide. The row's right end
            // stays 104 from the edge and it grows to the left.
            float wide = stitch * Rules.MaxOutField;
            canvas.Stitches(width - 104 - wide, height / 2 - 11, wide, 22, Rules.MaxOutField, Deep, color, Tone.Line);
        }
    }

    /// <summary>Describes the player's own field, where the ready-made ones would be browsed.</summary>
    public readonly record struct Own(ProfileStrength Strength) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Strengths without a case of their own read as balanced, and so would one added
            // later.
            string strength = Strength switch
            {
                ProfileStrength.OF_OffSide => "GUARDS THE OFF SIDE",
                ProfileStrength.OF_LegSide => "GUARDS THE LEG SIDE",
                ProfileStrength.OF_Straight => "GUARDS THE DRIVE",
                _ => "BALANCED",
            };
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Write("YOUR FIELD", width / 2, height * 0.27f, Face.Label, Tone.Muted, Align.Center);
            canvas.Write(strength, width / 2, height * 0.66f, Face.Action, Tone.Chalk, Align.Center);
        }
    }

    /// <summary>
    /// Shows the batsman on strike with his hand, which decides where the leg side lies and so how
    /// the field is turned.
    /// </summary>
    public readonly record struct Striker(string Name, bool IsLeftHand, SKColor Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Starts 12 units after the team's slab. The upper line is moved right by 4 and the
            // lower one left by 2, to follow the slab's leaning edge.
            const float left = 108;
            canvas.Slab(0, 0, width, height, Tone.Panel, leftLeans: false);
            canvas.Slab(0, 0, 96, height, Team, leftLeans: false);
            Icon.Bat.Paint(canvas, 43, height / 2, 46, Tone.TextOn(Team));
            canvas.Write(IsLeftHand ? "LEFT-HANDER ON STRIKE" : "RIGHT-HANDER ON STRIKE", left + 4, height * 0.29f, Face.Label, Tone.Muted);
            canvas.Write(Name, left - 2, height * 0.66f, Face.Action, Tone.Chalk, maxWidth: width - left - 24);
        }
    }

    /// <summary>
    /// Writes its text without a width limit, so the caller must make the box wide enough.
    /// FieldHints measures the text in Face.Row for this, and the face here must stay the same.
    /// </summary>
    public readonly record struct Objection(string Text) : ILook
    {
        public static float Bleed => 24;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(8, 0.6f);
            canvas.Slab(0, 0, width, height, Tone.Danger.Darker(0.12f));
            // Ends the lift before the text is written, so that it applies to the slab alone.
            canvas.Restore();
            canvas.Write(Text, width / 2, height / 2, Face.Row, Tone.Chalk, Align.Center);
        }
    }
}

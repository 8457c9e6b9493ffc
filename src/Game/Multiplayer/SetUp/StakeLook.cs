/*
 * Paints the stake panel from back to front: background and bottom line, then the token sign and
 * fee in the head, then the rules beneath.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Multiplayer.SetUp;

/// <summary>What a duel costs, and how it is won.</summary>
readonly record struct StakeLook(int Fee) : ILook
{
    const string Rules = "You both bat at the same time, and see each other's score ball by ball. More runs win.";

    public void Paint(SKCanvas canvas, float width, float height)
    {
        const float headHeight = 112;
        canvas.Box(0, 0, width, height, Tone.Panel);
        canvas.Box(0, height - 8, width, 8, Tone.Line);
        canvas.Slab(0, 0, 148, headHeight, Tone.Token, leftLeans: false);
        Icon.Token.Paint(canvas, 66, headHeight / 2, 64, Tone.Night);
        canvas.Write("MATCH FEE", 176, 34, Face.Label, Tone.Muted);
        canvas.Write(DuelTerms.Tokens(Fee), 170, 74, Face.Head, Tone.Chalk);
        // Wraps the text between equal side margins. It starts at 112 + 52 = 164, which leaves 92
        // above the bottom line in a panel 264 high.
        canvas.WriteLines(Rules, Space.Wide, headHeight + 52, Face.Body, Tone.Muted, width - 2 * Space.Wide);
    }
}

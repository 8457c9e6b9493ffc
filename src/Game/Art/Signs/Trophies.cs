/*
 * Draws trophies from a few outlines and metals. Trophy looks up the pair for a name, while Cup
 * takes the plain cup in the caller's metal; both hand over to Paint, which scales the grid to the
 * wanted size. Paint lays down handles, body, ball and base in that order, and leaves the shine
 * and the rim to PaintBody. Static fields are set from top to bottom, so the forms and metals must
 * stay above the table that copies them.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The trophies as poster drawings, one for each name of the trophy table: a form and a metal.</summary>
public static class Trophies
{
    /// <summary>Outlines on a grid from -50 to 50. The rim is the opening's half width and height; the ball stands on top.</summary>
    sealed record Form(string Body, string Ears = "", float Rim = 0, float RimY = 0, float Ball = 0, float BallY = 0);

    /// <summary>
    /// Runs from the right of the neck down to the foot at y = 38, where the base begins, and up
    /// the left. Its last curve lacks the end point, so each form must add one straight after it,
    /// such as "-7 13" for the cup.
    /// </summary>
    const string Stem = "C5 18 5 22 8 28 C14 31 17 34 17 38 H-17 C-17 34 -14 31 -8 28 C-5 22 -5 18";

    static readonly Form cup = new($"M-31 -44 H31 C31 -10 20 8 7 13 {Stem} -7 13 C-20 8 -31 -10 -31 -44 Z", "M-28 -38 C-50 -42 -50 -8 -20 -4 M28 -38 C50 -42 50 -8 20 -4", 31, -44);
    static readonly Form bowl = new($"M-44 -22 H44 C40 2 22 12 7 14 {Stem} -7 14 C-22 12 -40 2 -44 -22 Z", "", 44, -22);
    static readonly Form goblet = new($"M-20 -47 H20 C23 -22 16 -2 6 4 {Stem} -6 4 C-16 -2 -23 -22 -20 -47 Z", "M-19 -36 C-34 -34 -34 -12 -14 -10 M19 -36 C34 -34 34 -12 14 -10", 20, -47);
    static readonly Form urn = new($"M-5 -38 H5 C20 -34 30 -22 28 -8 C26 6 14 12 7 15 {Stem} -7 15 C-14 12 -26 6 -28 -8 C-30 -22 -20 -34 -5 -38 Z",
        "M-25 -20 C-44 -30 -44 0 -24 0 M25 -20 C44 -30 44 0 24 0", Ball: 6, BallY: -43);
    /// <summary>
    /// The ball spans -50 to -10 and the middle pillar starts at -12, so the ball, painted later,
    /// covers the joint.
    /// </summary>
    static readonly Form pillars = new("M-24 -26 C-8 -10 -6 16 -16 38 H-24 C-14 14 -16 -8 -32 -22 Z M24 -26 C8 -10 6 16 16 38 H24 C14 14 16 -8 32 -22 Z M-4 -12 H4 V38 H-4 Z", Ball: 20, BallY: -30);
    static readonly Form shield = new("M-34 -46 H34 V-10 C34 14 16 28 0 38 C-16 28 -34 14 -34 -10 Z", Ball: 13, BallY: -12);

    static readonly SKColor gold = Tone.Coin, silver = new(0xC9, 0xD2, 0xE3), bronze = new(0xD9, 0x8A, 0x4E);

    /// <summary>
    /// No pair of form and metal occurs twice. A new trophy needs a free pair to be told from the
    /// others.
    /// </summary>
    static readonly Dictionary<string, (Form Form, SKColor Metal)> trophies = new()
    {
        [GameData.CUP_PLC] = (cup, gold),
        [GameData.CUP_PPL] = (goblet, gold),
        [GameData.CUP_BSL] = (urn, gold),
        [GameData.CUP_APL] = (bowl, gold),
        [GameData.CUP_WC] = (pillars, gold),
        [GameData.CUP_WCT20] = (pillars, silver),
        [GameData.CUP_ASIA] = (urn, silver),
        [GameData.CUP_COF] = (bowl, silver),
        [GameData.CUP_CHAMPIONS_LEAGUE] = (cup, silver),
        [GameData.CUP_STREET] = (bowl, bronze),
        [GameData.CUP_SCHOOL] = (shield, bronze),
        [GameData.CUP_CLUB] = (shield, silver),
        [GameData.CUP_U19WC] = (pillars, bronze),
        [GameData.CUP_NATIONAL] = (shield, gold),
        [GameData.CUP_KNOCKOUT] = (goblet, silver),
    };

    public static IReadOnlyCollection<string> Names => trophies.Keys;

    /// <summary>Paints a trophy centred on (x, y) in a square of the given size.</summary>
    public static void Trophy(this SKCanvas canvas, string name, float x, float y, float size)
    {
        // A name that isn't in Names throws here.
        var (form, metal) = trophies[name];
        canvas.Paint(form, x, y, size, metal);
    }

    /// <summary>A plain cup in any metal.</summary>
    public static void Cup(this SKCanvas canvas, float x, float y, float size, SKColor metal) => canvas.Paint(cup, x, y, size, metal);

    static void Paint(this SKCanvas canvas, Form form, float x, float y, float size, SKColor metal)
    {
        var shade = metal.Darker(0.3f);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100);
        // Handles come before the body, which hides their ends: the cup's start at x = 28, inside
        // its edge of about 31.
        if (form.Ears != "")
        {
            using var ears = SKPath.ParseSvgPathData(form.Ears);
            using var handle = Brush.Stroke(shade, 6);
            canvas.DrawPath(ears, handle);
        }
        PaintBody(canvas, form, metal, shade);
        // On pillars and urn the ball is part of the metalwork; on the shield it is a real ball.
        if (form.Ball > 0) canvas.Ball(0, form.BallY, form.Ball, form == pillars || form == urn ? metal : Tone.Ball, 15);
        canvas.Box(-22, 38, 44, 6, shade, 1);
        canvas.Box(-27, 43, 54, 9, Tone.Night.Mix(metal, 0.22f), 1.5f);
        canvas.Box(-9, 45.2f, 18, 4.6f, metal, 0.6f);
        canvas.Restore();
    }

    static void PaintBody(SKCanvas canvas, Form form, SKColor metal, SKColor shade)
    {
        var light = metal.Lighter(0.55f);
        using var body = SKPath.ParseSvgPathData(form.Body);
        using (var plain = Brush.Fill(metal)) canvas.DrawPath(body, plain);
        // The clip cuts shade and shine to the outline. It must be lifted before the rim, whose
        // upper half rises above the body.
        canvas.Save();
        canvas.ClipPath(body, SKClipOperation.Intersect, true);
        canvas.Slab(5, -50, 60, 100, shade, true, false);
        canvas.Slab(-27, -50, 20, 64, light);
        canvas.Slab(-3, -50, 13, 64, light.Fade(0.35f));
        canvas.Restore();
        if (form.Rim == 0) return;
        using var inside = Brush.Fill(metal.Darker(0.55f));
        using var edge = Brush.Stroke(light, 1.6f);
        // Half the height is 5.5 for every form; RimY is only the centre. The cup's rim thus spans
        // -49.5 to -38.5.
        canvas.DrawOval(0, form.RimY, form.Rim, 5.5f, inside);
        canvas.DrawOval(0, form.RimY, form.Rim, 5.5f, edge);
    }
}

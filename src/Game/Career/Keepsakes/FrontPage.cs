/*
 * Paints a tilted newspaper page whose make-up depends on the NewsLayout. Paint cuts one box piece
 * by piece: masthead, side story, headline, figures, article, and the photo takes what is left.
 * The order of the cuts is therefore the layout, and a longer headline makes the article and photo
 * shorter. The helpers fill the boxes they are given, and PaintSmallPrint pads out the columns
 * below the readable text.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Story;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Keepsakes;

/// <summary>
/// A page of the newspaper. The greater the news, the larger the headline and the photo, and the less else there is to read.
/// </summary>
readonly record struct FrontPage(NewsLayout Layout, string Headline, PhotoLook Photo, Report Report) : ILook
{
    const float Margin = 44;
    const float TiltDegrees = -1.6f;

    static readonly SKColor paper = new(243, 237, 222);
    static readonly SKColor ink = new(30, 28, 32);
    static readonly SKColor red = new(196, 32, 44);

    static readonly TypeStyle masthead = new(84, 900, 100);
    static readonly TypeStyle lead = new(25, 700, 92);
    static readonly TypeStyle body = new(23, 400, 92);

    /// <summary>
    /// Paint looks the layout up directly, so a layout without an entry here throws. An edition
    /// with a null OtherStory has no side column, and its headline gets the full width.
    /// </summary>
    static readonly Dictionary<NewsLayout, (string Paper, TypeStyle Headline, string? OtherStory)> editions = new()
    {
        [NewsLayout.LOCAL_NEWS] = ("THE CITY HERALD", new(50, 900, 75), "Council promises to mend the ring road by spring"),
        [NewsLayout.SUBHEADINGS_NEWS] = ("THE MORNING POST", new(72, 900, 75), "Rain due at last, say the forecasters"),
        [NewsLayout.HEADINGS_NEWS] = ("THE NATION", new(100, 900, 75), null),
    };

    /// <summary>
    /// Leaves room for what reaches past the page: on a page of 1320 by 980 the tilt alone moves
    /// the corners by about 18 up or down and 14 sideways.
    /// </summary>
    public static float Bleed => 64;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var edition = editions[Layout];
        // Turns everything that follows, the photo included, about the middle of the page; the
        // negative angle raises the right side.
        canvas.RotateDegrees(TiltDegrees, width / 2, height / 2);
        canvas.Lift(18, 0.8f);
        // A darker sheet, shifted by 10 and 8, shows at the right and bottom edges like a further
        // page underneath.
        canvas.Box(10, 8, width, height, paper.Mix(ink, 0.25f));
        canvas.Box(0, 0, width, height, Brush.Ramp(0, 0, paper, width, height, paper.Mix(ink, 0.1f)));
        canvas.Restore();

        var page = new Box(0, 0, width, height).Inset(Margin, Space.Gap);
        PaintMasthead(canvas, page.CutTop(128, Space.Gap), edition.Paper);
        if (edition.OtherStory is { } story)
            PaintOtherStory(canvas, page.CutLeft(Layout == NewsLayout.LOCAL_NEWS ? 340 : 230, Space.Wide), story);
        foreach (string line in Brush.Wrap(Headline, edition.Headline, page.Width))
        {
            // Each line takes a row from the page: two lines at size 100 use 204 of its height.
            var row = page.CutTop(edition.Headline.Size * 1.02f, gap: 0);
            canvas.Write(line, row.Left, row.MidY, edition.Headline, ink, maxWidth: row.Width);
        }
        page.CutTop(Space.Tight);
        // The figures are cut from the bottom before the article and photo, so their band spans
        // the full width under both.
        var figures = page.CutBottom(44);
        canvas.Box(figures.Left, figures.Top, figures.Width, figures.Height, ink);
        canvas.Write(Report.Figures, figures.MidX, figures.MidY, Face.Row, paper, Align.Center, figures.Width - Space.Wide);
        PaintArticle(canvas, page.CutRight(300, Space.Gap));
        PaintPhoto(canvas, page);

        // The fold.
        canvas.Box(0, height / 2, width, 28, Brush.Down(height / 2, ink.Fade(0.1f), height / 2 + 28, ink.Fade(0)));
    }

    void PaintMasthead(SKCanvas canvas, Box box, string name)
    {
        canvas.Write(name, box.MidX, box.Top + 56, masthead, Layout == NewsLayout.HEADINGS_NEWS ? red : ink, Align.Center);
        canvas.Write("SPORT", box.Left, box.Top + 76, Face.Label, ink);
        canvas.Write("LATE EDITION", box.Right, box.Top + 76, Face.Label, ink, Align.Right);
        canvas.Box(box.Left, box.Bottom - 14, box.Width, 7, ink);
        canvas.Box(box.Left, box.Bottom - 2, box.Width, 2, ink);
    }

    void PaintArticle(SKCanvas canvas, Box box)
    {
        float y = box.Top + 12;
        // The step follows the type size: 31 for a line of the lead, about 28.5 for one of the
        // body.
        foreach (var (text, style) in new[] { (Report.Lead, lead), (Report.Body, body) })
        {
            foreach (string line in Brush.Wrap(text, style, box.Width))
            {
                canvas.Write(line, box.Left, y, style, ink, maxWidth: box.Width);
                y += style.Size * 1.24f;
            }
            y += Space.Near;
        }
        // Small print fills whatever the report leaves of the column. If the report has used it
        // all, the height is zero or less and no line is drawn.
        PaintSmallPrint(canvas, box with { Top = y, Height = box.Bottom - y });
    }

    void PaintPhoto(SKCanvas canvas, Box box)
    {
        canvas.Save();
        // The photo paints from its own origin, so the canvas is moved to the box and put back by
        // the last Restore. With duotone on, the first Restore ends that effect.
        canvas.Translate(box.Left, box.Top);

        // The local paper can't afford colour.
        bool isGrey = Layout == NewsLayout.LOCAL_NEWS;
        if (isGrey)
            canvas.BeginDuotone(paper.Mix(ink, 0.45f));
        Photo.Paint(canvas, box.Width, box.Height);
        if (isGrey)
            canvas.Restore();
        canvas.Restore();
    }

    static void PaintOtherStory(SKCanvas canvas, Box box, string headline)
    {
        float y = canvas.WriteLines(headline, box.Left, box.Top + 24, Face.Figure, ink, box.Width);
        PaintSmallPrint(canvas, box with { Top = y, Height = box.Bottom - y });
        // The rule stands outside the box, in the gap that Paint left between this column and the
        // rest.
        canvas.Box(box.Right + Space.Near, box.Top, 2, box.Height, ink.Fade(0.5f));
    }

    /// <summary>Lines too small to be read, in paragraphs.</summary>
    static void PaintSmallPrint(SKCanvas canvas, Box box)
    {
        const float line = 17;
        // A line is drawn only if its full 17 fit: a height of 100 gets five. Every seventh line
        // is short, which ends a paragraph.
        for (int i = 0; (i + 1) * line < box.Height; i++)
            canvas.Box(box.Left, box.Top + i * line, box.Width * (i % 7 == 6 ? 0.55f : 1), 6, ink.Fade(0.22f));
    }
}

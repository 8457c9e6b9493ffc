/*
 * Turns the quads of a frame into the words that can be read on them, and finds a control by its
 * name or by such words. Read gives the writings in canvas units, the same units as each control's
 * Reach, so Find can match the two by position.
 */
using System.Numerics;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Finds what a person can read and press on the screen, for tests and scripted runs.</summary>
sealed class ScreenReader(Viewport viewport, PanelStack panels)
{
    // Words fainter than this can't be read yet.
    const byte Faint = 16;

    public IEnumerable<ShownControl> Controls => panels.All.Reverse().SelectMany(static panel => panel.Controls);

    public IEnumerable<Writing> Read(IEnumerable<Quad> quads)
    {
        foreach (var quad in quads.Where(static quad => quad.Seen >= Faint))
        {
            var clip = viewport.ToCanvas(quad.Clip);
            // Writings are measured from the look's box, which starts one bleed inside the
            // sprite's corner.
            var corner = viewport.ToCanvas(new Vector2(quad.X + quad.Sprite.Bleed, quad.Y + quad.Sprite.Bleed));
            foreach (var writing in quad.Sprite.Writings)
            {
                var box = ((Box)writing.Box).Moved(corner.X, corner.Y);
                // Words count as shown when their middle is inside the clip, even if their ends
                // are cut off.
                if (clip.Contains(box.MidX, box.MidY))
                    yield return new(writing.Text, box, writing.WasCut);
            }
        }
    }

    /// <summary>
    /// A name match on any control wins over a match by words; case is ignored, but the whole text
    /// must be equal. Returns null if neither fits.
    /// </summary>
    public ShownControl? Find(string nameOrWords, IEnumerable<Writing> writings)
    {
        var controls = Controls.Where(static control => !control.Reach.IsEmpty).ToList();
        foreach (var control in controls)
            if (Matches(control.Name.ToString()))
                return control;
        var boxes = writings.Where(writing => Matches(writing.Text)).Select(static writing => writing.Box).ToList();
        foreach (var control in controls)
            if (boxes.Exists(box => control.Reach.Contains(box.MidX, box.MidY)))
                return control;
        return null;

        bool Matches(string text) => string.Equals(text, nameOrWords, StringComparison.OrdinalIgnoreCase);
    }
}

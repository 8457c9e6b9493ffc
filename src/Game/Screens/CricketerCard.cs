/*
 * Paints a cricketer's card in team colours. Of finds the portrait and makes the look; Paint draws
 * the background and the portrait or badge inside a slanted outline, then leaves the text to
 * PaintWords.
 */
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>A cricketer in his team's kit. The sign of the team replaces a missing picture.</summary>
/// <param name="Portrait">The picture's name among the snapshots; null while there is none.</param>
readonly record struct CricketerCard(TeamBadge Team, string? Portrait, string Name, string Line) : ILook
{
    /// <summary>
    /// Without a Portraits component in the scenes, the portrait is null, and Paint shows the badge
    /// instead.
    /// </summary>
    public static CricketerCard Of(Host host, TeamBadge team, XMLGamePlayers.Player cricketer, string line) =>
        new(team, host.Scenes.Find<Portraits>()?.Find(cricketer.teamType, cricketer.teamId, cricketer.faceId), cricketer.name, line);

    public void Paint(SKCanvas canvas, float width, float height)
    {
        using var outline = Brush.SlabPath(0, 0, width, height);
        canvas.Save();
        // Cuts the stripes, portrait and shade to the slanted outline. The matching Restore comes
        // before PaintWords, so the text isn't cut.
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        canvas.Box(0, 0, width, height, Brush.Down(0, Team.First.Lighter(0.1f), height, Team.First.Darker(0.6f)));
        canvas.Stripe(width * 0.2f, 0, 26, height, Team.Second.Fade(0.85f));
        canvas.Stripe(width * 0.2f + 40, 0, 200, height, Team.First.Lighter(0.14f).Fade(0.5f));
        float picture = height - 60;
        float middle = width / 2 + 24;
        if (Portrait == null)
            canvas.Badge(Team, middle, height * 0.36f, height * 0.42f);
        else
        {
            canvas.Save();
            // The picture is three quarters as wide as it is high, so half its width, 0.375 of the
            // height, centres it on the middle. It starts 30 above the card, where the clip cuts
            // it.
            canvas.Translate(middle - picture * 0.375f, -30);
            canvas.Snapshot(Portrait, 0.5f, 0.5f, 1, picture * 0.75f, picture);
            canvas.Restore();
        }
        float foot = height * 0.72f;
        // The shade begins 130 above the foot and is darkest from 72% of the height, just above
        // the first words at 74%.
        canvas.Box(0, foot - 130, width, height - foot + 130, Brush.Down(foot - 130, Tone.Night.Fade(0), foot, Tone.Night.Fade(0.96f)));
        canvas.Restore();
        PaintWords(canvas, width, height);
    }

    void PaintWords(SKCanvas canvas, float width, float height)
    {
        // Splits at the last space: "T. KARNOR" gives "T." and "KARNOR". Without a space
        // LastIndexOf returns -1, so last is 0 and the whole name goes on the large line.
        int last = Name.LastIndexOf(' ') + 1;
        // The start depends on the lean, and the two lower lines begin 10 and 24 further left, so
        // the text follows the slanted edge.
        float x = (height - height * 0.76f) * Space.Lean + 36;
        float room = width - height * Space.Lean - 64;
        canvas.Write(Name[..last].TrimEnd(), x, height * 0.74f, Face.Row, Tone.Chalk, maxWidth: room);
        canvas.Write(Name[last..], x - 10, height * 0.83f, Face.Title, Tone.Chalk, maxWidth: room);
        canvas.Write(Line, x - 24, height * 0.925f, Face.Row, Tone.Muted, maxWidth: room);
    }
}

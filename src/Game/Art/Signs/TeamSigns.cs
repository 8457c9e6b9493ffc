using SkiaSharp;

namespace Zorvanta.Game.Art.Signs;

/// <summary>The signs by which a team is known on cards, boards and clothes.</summary>
public static class TeamSigns
{
    /// <summary>The flag of a nation or the crest of a club, centred on (x, y). Both look equally large.</summary>
    public static void TeamSign(this SKCanvas canvas, string teamId, TeamColors colors, float x, float y, float height)
    {
        if (Flags.Has(teamId))
            canvas.Flag(teamId, x - height * 0.54f, y - height * 0.36f, height * 1.08f);
        else
            canvas.Crest(teamId, colors, x - height / 2, y - height / 2, height);
    }
}

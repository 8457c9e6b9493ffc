/*
 * Paints the news as a panel with two lines of text, whose left end shows the colours and badge of
 * a team, or a narrow strip when there is none.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The latest event of the toss, beside the colours of the side that it is about.</summary>
readonly record struct TossNewsLook(TeamBadge Team, string First, string Second) : ILook
{
    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool hasTeam = Team.Id != "";
        // The width of the team's colours, which also moves both texts: the first begins at 264
        // with a team and at 44 without.
        float sign = hasTeam ? 220 : 0;
        canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), false);
        if (hasTeam)
            canvas.Slab(0, 0, sign, height, Team.Cloth(height), false);
        else
            canvas.Box(0, 0, 16, height, Tone.Ball);
        if (hasTeam)
            canvas.Badge(Team, 96, height / 2, 120);
        canvas.Write(First, sign + 44, height * 0.34f, Face.Title, Tone.Chalk, maxWidth: width - sign - 100);
        canvas.Write(Second, sign + 30, height * 0.76f, Face.Action, Tone.Muted, maxWidth: width - sign - 100);
    }
}

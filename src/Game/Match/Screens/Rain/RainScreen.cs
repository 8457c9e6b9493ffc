/*
 * Keeps the two sides' names, flags and scores, and draws them with a piece of news below. A
 * derived screen calls DrawStanding from its own Draw and passes its text, style, accent colour
 * and width. SetTeam has to come first, since the drawing reads Team1 and Team2 as they were last
 * set.
 */
using SkiaSharp;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.Rain;

/// <summary>The common part of the two screens about rain.</summary>
abstract class RainScreen() : Screen(ScreenLayer.Panel)
{
    const float TeamHeight = 132;

    public TeamLine Team1 { get; private set; }
    public TeamLine Team2 { get; private set; }

    public void Show(bool show) => SetOpen(show);

    public void SetTeam(TeamLine team1, TeamLine team2)
    {
        Team1 = team1;
        Team2 = team2;
    }

    protected void DrawStanding(Ui ui, string news, TypeStyle style, SKColor accent, float width)
    {
        var content = Layout.Content.Inset(0, Space.Wide).AtLeft(width);
        using (Enter(0, from: -200))
            ui.Show(TeamHeadLook.Of(TeamBadge.Of(Host, Team1.Flag), Team1.Name, Team1.Score), content.CutTop(TeamHeight));
        using (Enter(2, from: -200))
            ui.Show(TeamHeadLook.Of(TeamBadge.Of(Host, Team2.Flag), Team2.Name, Team2.Score), content.CutTop(TeamHeight, Space.Margin));
        // Both team rows have been cut off the top by now, so the news fills whatever height is
        // left.
        using (Enter(4, from: -200))
            ui.Show(new NewsLook(news, style, accent), content);
    }

    readonly record struct NewsLook(string Text, TypeStyle Style, SKColor Accent) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float room = width - 2 * Space.Large;
            // Centres the block by moving its first line up by half the distance between first and
            // last. One line stays at the middle; three lines begin one line spacing above it.
            float top = height / 2 - (Brush.Wrap(Text, Style, room).Count - 1) * Style.Size * Brush.LineSpacing / 2;
            canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), leftLeans: false);
            canvas.Box(0, 0, Space.Near, height, Accent);
            canvas.WriteLines(Text, width / 2, top, Style, Tone.Chalk, room, Align.Center);
        }
    }
}

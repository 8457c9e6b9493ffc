/*
 * Draws a team's heading with one row for each player beneath it. Show works out a block at the
 * bottom left of the room, cuts the heading off its top and divides the rest among the players.
 * Each piece goes to a look that holds its own words and paints itself into the box it is given.
 */
using SkiaSharp;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>An eleven, one below the other, along the left edge of the picture. Its men stand beside it.</summary>
static class ElevenList
{
    const float Width = 410;
    const float TeamHeight = 76;
    const float RowHeight = 52;

    public static void Show(Ui ui, Box room, MatchFacts.Side side)
    {
        // The height follows from the number of players: eleven need 76 + 11 * 52 = 648 units.
        // Once the heading is cut off, 52 are left for each row.
        var list = room.AtLeft(Width).AtBottom(TeamHeight + RowHeight * side.Team.players.Count);
        ui.Show(new TeamLook(side.Badge, side.Team.name), list.CutTop(TeamHeight, gap: 0));
        for (int i = 0; i < side.Team.players.Count; i++)
            ui.Show(NameLook.Of(side.Team.players[i]), list.Row(i, side.Team.players.Count, gap: 0));
    }

    readonly record struct TeamLook(TeamBadge Team, string Name) : ILook
    {
        const float NameLeft = 96;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Team.Cloth(height), leftLeans: false);
            canvas.Badge(Team, NameLeft / 2, height / 2, height * 0.6f);
            canvas.Write(Name, NameLeft, height / 2, Face.Head, Team.Word, maxWidth: width - NameLeft - Space.Margin);
        }
    }

    readonly record struct NameLook(string Name, string Duty) : ILook
    {
        /// <summary>
        /// The first case that matches wins, so a captain who also keeps wicket must be tested
        /// before the two single duties. Otherwise he would be listed only as "C".
        /// </summary>
        public static NameLook Of(XMLGamePlayers.Player player) =>
            new(
                Initials.Of(player.name),
                player switch
                {
                    { isCaptain: true, isWicketKeeper: true } => "C, WK",
                    { isCaptain: true } => "C",
                    { isWicketKeeper: true } => "WK",
                    _ => "",
                }
            );

        public void Paint(SKCanvas canvas, float width, float height)
        {
            // Kept free at the right end of each row, even for a man without a duty, so that a
            // long name can't run into it.
            const float dutyWidth = 74;
            canvas.Box(0, 0, width, height, ScoreCorners.Glass);
            canvas.Write(Name, Space.Near, height / 2, Face.Figure, Tone.Chalk, maxWidth: width - Space.Near - dutyWidth);
            canvas.Write(Duty, width - Space.Near, height / 2, Face.Row, Tone.Coin, Align.Right);
        }
    }
}

/*
 * Paints the cards on which the lobby presents the two sides of a duel. Show draws a team card and
 * then lays the player's name plate and a large badge over it, while SearchLook fills the
 * opponent's place during the search. Both take the middle shift and the badge height from
 * TeamCardLook, so their contents line up with the team cards. The looks hold only values and keep
 * no state between frames.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>The large cards of the lobby.</summary>
static class LobbyCards
{
    /// <summary>A player's name over the card of his team.</summary>
    public static void Show(Ui ui, Host host, Duelist player, Box card, CarouselSide side)
    {
        var team = player.Team;
        var badge = TeamBadge.Of(host, team.flag);
        ui.Show(new TeamCardLook(badge, team.name, TeamCarousel.AverageRank(team), team.battingRank, team.bowlingRank, side), card);
        // Drawn second, because the plate and the badge must lie on top of the team card, in the
        // same box.
        ui.Show(new PlayerLook(badge, player.Name, TeamCardLook.MiddleShift(side, card.Height)), card);
    }

    readonly record struct PlayerLook(TeamBadge Team, string Name, float Shift) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float plateWidth = 560;
            const float idWidth = 148;
            const float plateHeight = 80;
            float middle = width / 2 + Shift;
            float left = middle - plateWidth / 2;
            float plateMiddle = Space.Gap + plateHeight / 2;
            canvas.Slab(left, Space.Gap, plateWidth, plateHeight, Tone.Panel.Fade(0.94f));
            canvas.Slab(left + plateWidth - idWidth, Space.Gap, idWidth, plateHeight, Tone.Chalk);
            // The name may be 560 - 148 - 48 = 364 wide. It starts 40 from the left edge and so
            // ends at 404 at most, 8 short of the light plate with the team's id, which begins at
            // 412.
            canvas.Write(Name, left + 40, plateMiddle, Face.Action, Tone.Chalk, maxWidth: plateWidth - idWidth - 48);
            canvas.Write(
                Team.Id.ToUpperInvariant(),
                left + plateWidth - idWidth / 2,
                plateMiddle,
                Face.Action,
                Tone.Night,
                Align.Center,
                idWidth - 44
            );
            canvas.Lift(12);
            canvas.Badge(Team, middle, height * TeamCardLook.SignAt, 280);
            canvas.Restore();
        }
    }

    /// <summary>The card shown until an opponent is found, with a ring that counts down.</summary>
    public readonly record struct SearchLook(int SecondsLeft, int Seconds, string RoomLine) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float radius = 132;
            float x = width / 2 + TeamCardLook.MiddleShift(CarouselSide.Right, height);
            float y = height * TeamCardLook.SignAt;
            // Each second gets an equal part of the circle and fills 70 percent of it, which
            // leaves the gaps. With 35 seconds a part is about 10.3 degrees and its arc 7.2.
            float step = 360f / Seconds;
            canvas.Slab(0, 0, width, height, Brush.Down(0, Tone.Line, height, Tone.Panel), rightLeans: false);
            canvas.Stripe(0, 0, 22, height, Tone.Ball);
            for (int i = 0; i < Seconds; i++)
            {
                // The arcs run clockwise from the top, since -90 degrees points up. Those with an
                // index below SecondsLeft are lit, so the ring goes dark from its end back to the
                // top.
                using var pen = Brush.Stroke(i < SecondsLeft ? Tone.Ball : Tone.Night.Fade(0.45f), 24);
                canvas.DrawArc(new(x - radius, y - radius, x + radius, y + radius), i * step - 90, step * 0.7f, false, pen);
            }
            canvas.Write($"{SecondsLeft}", x - 4, y, Face.Hero, Tone.Chalk, Align.Center);
            canvas.Write(RoomLine == "" ? "ANY OPPONENT" : "YOUR FRIEND", x, height * 0.7f, Face.Title, Tone.Muted, Align.Center);
            canvas.Write(RoomLine, x, height * 0.84f, Face.Head, Tone.Chalk, Align.Center, width - 280);
        }
    }

    public readonly record struct FormLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Box(0, 0, width, height, Tone.Night.Fade(0.7f));
            canvas.Box(0, height - 8, width, 8, Tone.Line);
        }
    }
}

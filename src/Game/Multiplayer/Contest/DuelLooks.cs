using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>The looks of the parts of <see cref="DuelHud"/>.</summary>
static class DuelLooks
{
    /// <summary>The player's team and name, beside his score.</summary>
    public readonly record struct Owner(TeamBadge Team, string Name, bool IsRight) : ILook
    {
        /// <summary>Whether it stands away from the window's edge, so that both its ends lean.</summary>
        public bool StandsFree { get; init; }

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float badgeX = StandsFree ? 80 : 48;
            float wordsX = badgeX + (StandsFree ? 54 : 40);
            var (x, align) = IsRight ? (width - wordsX, Align.Right) : (wordsX, Align.Left);
            canvas.Slab(0, 0, width, height, Team.Cloth(height), IsRight || StandsFree, !IsRight);
            canvas.Badge(Team, IsRight ? width - badgeX : badgeX, height / 2, MathF.Min(height * 0.72f, 72));
            bool isLow = height < Space.Control; // Then there is no room for the team's name, only for its badge.
            canvas.Write(Name, x, height * (isLow ? 0.5f : 0.34f), Face.Action, Team.Word, align, width - wordsX - Space.Gap);
            if (!isLow)
                canvas.Write(Team.Id, x, height * 0.73f, Face.Label, Team.Word.Fade(0.85f), align);
        }
    }

    public readonly record struct Total(string Runs, string Overs) : ILook
    {
        static readonly TypeStyle figures = Face.Title with { Size = 60 };

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Write(Runs, width / 2, height * 0.37f, figures, Tone.Night, Align.Center, width - Space.Margin);
            canvas.Write(Overs, width / 2 - 6, height * 0.81f, Face.Label, Tone.Line, Align.Center);
        }
    }

    /// <summary>Tells why replays and scenes end early.</summary>
    public readonly record struct Hurry : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Ball);
            canvas.Write("YOUR OPPONENT IS WAITING", width / 2, height / 2, Face.Action, Tone.Chalk, Align.Center);
        }
    }

    /// <summary>
    /// Tells that the player waits for the other's ball, with the seconds left, or for his first ball or the end of his innings.
    /// </summary>
    public readonly record struct Waiting(int SecondsLeft = 0, string OwnScore = "", bool IsFirstBall = false) : ILook
    {
        public static float Bleed => 40;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            const float barWidth = 840;
            float middle = width / 2;
            canvas.Lift(20, 0.7f);
            canvas.Slab(0, 0, width, height, Tone.Panel);
            canvas.Restore();
            canvas.Stripe(0, 0, 16, height, Tone.Ball);
            string news = IsFirstBall ? "YOUR OPPONENT IS GETTING READY" : "WAITING FOR THE OPPONENT TO COMPLETE HIS TURN...";
            canvas.Write(news, middle, 64, Face.Head, Tone.Chalk, Align.Center, width - 160);
            if (IsFirstBall)
            {
                canvas.Write("The first ball is bowled when you are both there.", middle, 152, Face.Row, Tone.Muted, Align.Center);
                return;
            }
            if (OwnScore != "")
            {
                canvas.Write($"YOU MADE {OwnScore}", middle, 152, Face.Title, Tone.Good, Align.Center);
                return;
            }
            canvas.Stitches(
                middle - barWidth / 2,
                116,
                barWidth,
                24,
                TurnWait.TURN_COUNTDOWN,
                SecondsLeft,
                Tone.Ball,
                Tone.Line.Fade(0.6f)
            );
            canvas.Write($"MAX TIME LEFT FOR OPPONENT = {SecondsLeft} SEC(S)", middle, 182, Face.Row, Tone.Muted, Align.Center);
        }
    }
}

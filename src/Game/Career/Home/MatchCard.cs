using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Career.Home;

/// <summary>The poster of the next match: both sides in their colours, over what is played and in which conditions.</summary>
readonly record struct MatchCard(CareerSide Mine, CareerSide Opponent, string MatchInfo, string Conditions) : ILook
{
    const float FootHeight = 72;

    public static MatchCard Of(Host host, NextMatch match, bool isFarewell)
    {
        var (mine, opponent) = (CareerSide.Of(host, match.TeamType, match.MyTeamId), CareerSide.Of(host, match.TeamType, match.OppTeamId));
        string conditions = $"{match.Overs} OVERS  ·  {GameData.DIFFICULTY_NAMES[match.Difficulty - 1]}";
        return new(
            mine,
            opponent with
            {
                Badge = opponent.Badge.Beside(mine.Badge),
            },
            match.Describe(),
            isFarewell ? "YOUR FAREWELL MATCH" : conditions
        );
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        float poster = height - FootHeight,
            lean = poster * Space.Lean,
            half = (width + lean) / 2 - 4;
        PaintSide(canvas, Mine, 0, half, poster, isRight: false);
        PaintSide(canvas, Opponent, width - half, half, poster, isRight: true);
        canvas.Slab(width / 2 - 48, poster / 2 - 42, 96, 84, Tone.Chalk);
        canvas.Write("V", width / 2 - 2, poster / 2, Face.Head, Tone.Night, Align.Center);

        float line = poster + FootHeight / 2;
        canvas.Box(0, poster, width, FootHeight, Tone.Night.Fade(0.94f));
        float conditions = canvas.Write(Conditions, width - Space.Gap, line, Face.Label, Tone.Muted, Align.Right);
        canvas.Write(MatchInfo, Space.Gap, line, Face.Row, Tone.Chalk, maxWidth: width - conditions - 3 * Space.Gap);
    }

    static void PaintSide(SKCanvas canvas, CareerSide side, float left, float width, float height, bool isRight)
    {
        var team = side.Badge;
        var cloth = Brush.Ramp(0, 0, team.First.Lighter(0.04f), 0, height, team.First.Darker(0.62f));
        canvas.Slab(left, 0, width, height, cloth, leftLeans: isRight, rightLeans: !isRight);
        canvas.Stripe(isRight ? left : left + width - height * Space.Lean - 14, 0, 14, height, team.Second);

        float sign = isRight ? left + width - 124 : left + 124,
            words = isRight ? sign - 112 : sign + 112;
        var align = isRight ? Align.Right : Align.Left;
        canvas.Lift(8);
        canvas.Badge(team, sign, height / 2, 164);
        canvas.Write(side.Short, words, height / 2 - 18, Face.Title, Tone.Chalk, align, width - 340);
        canvas.Write(side.Name, words, height / 2 + 40, Face.Row, Tone.Chalk, align, width - 340);
        canvas.Restore();
    }
}

/*
 * Paints the poster of a match, with the two sides above and a strip of text 72 high at the foot.
 * Of gathers the sides and the texts, and Paint only lays them out; NextMatchTab also reuses the
 * Mine side for its team summary.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Home;

/// <summary>The poster of the next match: both sides in their colours, over what is played and in which conditions.</summary>
readonly record struct MatchCard(CareerSide Mine, CareerSide Opponent, string MatchInfo, string Conditions, bool IsFarewell) : ILook
{
    const float FootHeight = 72;

    public static MatchCard Of(Host host, NextMatch match, bool isFarewell)
    {
        var mine = CareerSide.Of(host, match.TeamType, match.MyTeamId);
        var opponent = CareerSide.Of(host, match.TeamType, match.OppTeamId);
        // Difficulty counts from 1 and the names from 0, so difficulty 1 takes the first name. A
        // value of 0 would fall outside the list.
        string conditions = $"{match.Overs} OVERS  ·  {GameData.DIFFICULTY_NAMES[match.Difficulty - 1]}";
        return new(mine, opponent, match.Describe(), isFarewell ? "YOUR FAREWELL MATCH" : conditions, isFarewell);
    }

    public void Paint(SKCanvas canvas, float width, float height)
    {
        // In a card 324 high the poster gets 252, and the middle of the foot lies at 288.
        float posterHeight = height - FootHeight;
        new FaceOffLook(SideOf(Mine), SideOf(Opponent)).Paint(canvas, width, posterHeight);

        float footMiddle = posterHeight + FootHeight / 2;
        canvas.Box(0, posterHeight, width, FootHeight, Tone.Night.Fade(0.94f));
        // Written first, because its width decides how much room is left for the match info. The
        // three gaps taken off below are the left margin, the space between the texts and the
        // right margin.
        float conditionsWidth = canvas.Write(
            Conditions,
            width - Space.Gap,
            footMiddle,
            Face.Label,
            IsFarewell ? Tone.Coin : Tone.Muted,
            Align.Right
        );
        canvas.Write(MatchInfo, Space.Gap, footMiddle, Face.Row, Tone.Chalk, maxWidth: width - conditionsWidth - 3 * Space.Gap);
    }

    static FaceOffLook.Side SideOf(CareerSide side) => new(side.Badge, side.Short, side.Name);
}

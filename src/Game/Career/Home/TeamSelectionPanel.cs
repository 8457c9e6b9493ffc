/*
 * Shows the sides that offer the batsman a place as cards, and reports the one he confirms to
 * MyCareerManager. LoadCurStageTeamsToSelectPanel has to come first, because the title and the
 * cards read the offer that it stores. A click on a card, or on SIGN when there is a single side,
 * leads to the same question, and only a yes closes the panel and passes the team on.
 * SelectMyCareerTeamItem paints the inside of a card.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Home;

/// <summary>The sides that would have the batsman. Without a choice he goes back to a home that has no match for him.</summary>
sealed class TeamSelectionPanel() : MenuPage(ScreenLayer.Panel)
{
    const int Columns = 3;
    const int Rows = 2;

    /// <summary>
    /// Null until LoadCurStageTeamsToSelectPanel sets it, so Title can't be read before then.
    /// </summary>
    SideOffer offer = null!;
    /// <summary>
    /// Runs parallel to offer.Teams: index i is the same team in both, and DrawContent relies on
    /// that to match a card with its id.
    /// </summary>
    CareerSide[] sides = [];

    protected override string Title => offer.Title;
    protected override bool HasTopBar => false;
    /// <summary>
    /// The pattern matches exactly one side; with none or several the page keeps its usual ground.
    /// </summary>
    protected override SKColor GroundColor => sides is [var only] ? only.Badge.Dusk : base.GroundColor;

    public Screen LoadCurStageTeamsToSelectPanel(SideOffer newOffer)
    {
        offer = newOffer;
        // Built before Open, so that the first drawing already finds the sides of the new offer.
        sides = [.. offer.Teams.Select(team => CareerSide.Of(Host, offer.TeamType, team))];
        Open();
        return this;
    }

    public override void GoBack() => Close();

    protected override void DrawContent(Ui ui, Box content)
    {
        for (int i = 0; i < sides.Length; i++)
        {
            using var entry = Enter(order: i);
            // A single side gets one large card in the middle; several share a grid of three by
            // two, which has room for six.
            var box = sides.Length == 1 ? content.Centered(1000, 680) : content.Cell(i, Columns, Rows, Space.Gap);
            if (ChoiceFrame.Show(ui, offer.Teams[i], new SelectMyCareerTeamItem(sides[i]), box, first: i == 0))
                OpenTeamSelectConfirmPopup(offer.Teams[i], sides[i].Name);
        }
        if (sides is [var only] && ui.NextButton("SIGN"))
            OpenTeamSelectConfirmPopup(offer.Teams[0], only.Name);
    }

    /// <summary>
    /// The id and name come in as parameters, so the answer applies to the team that was asked
    /// about, even if the offer is replaced meanwhile.
    /// </summary>
    void OpenTeamSelectConfirmPopup(string teamId, string name) =>
        MessageBox.Ask(Host, name.ToUpperInvariant(), $"WOULD YOU LIKE TO PLAY FOR {teamId}?", () =>
        {
            Close();
            Require<MyCareerManager>().OnTeamSelected(teamId);
        });

    readonly record struct SelectMyCareerTeamItem(CareerSide Side) : ILook
    {
        const float FootHeight = 64;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            var team = Side.Badge;
            float posterHeight = height - FootHeight;
            float badgeY = posterHeight * 0.4f;
            canvas.ClipRect(SKRect.Create(width, height));
            canvas.Box(0, 0, width, posterHeight, Brush.Down(0, team.First.Lighter(0.04f), posterHeight, team.First.Darker(0.7f)));
            canvas.Box(0, posterHeight - 8, width, 8, team.Second);
            canvas.Box(0, 0, width, posterHeight, Brush.Glow(width / 2, badgeY, posterHeight * 0.5f, SKColors.White.Fade(0.2f)));
            canvas.Lift(8);
            canvas.Badge(team, width / 2, badgeY, posterHeight * 0.6f);
            // The large single card is 680 high, which leaves a poster of 616 and so the bigger
            // face; posters of 400 or less use the smaller one.
            var face = posterHeight > 400 ? Face.Title : Face.Head;
            canvas.Write(
                Side.Name.ToUpperInvariant(),
                width / 2,
                posterHeight * 0.85f,
                face,
                Tone.Chalk,
                Align.Center,
                width - Space.Margin
            );
            // Ends the Lift above, so that the foot is painted without its effect.
            canvas.Restore();

            float footMiddle = posterHeight + FootHeight / 2;
            canvas.Box(0, posterHeight, width, FootHeight, Tone.Night.Fade(0.94f));
            canvas.Write(Side.Short, Space.Gap, footMiddle, Face.Action, Tone.Chalk);
            canvas.Write(
                $"BATTING {Side.Batting}   ·   BOWLING {Side.Bowling}",
                width - Space.Gap,
                footMiddle,
                Face.Row,
                Tone.Muted,
                Align.Right
            );
        }
    }
}

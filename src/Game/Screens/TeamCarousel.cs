/*
 * Holds the teams on offer beside the ScrollList that turns through them, and draws the aimed
 * team's card with its sign. SetTeams fills both, and Team and Badge can be read only after it has
 * brought at least one team. Show paints card, signs and arrows in that order, and a pressed arrow
 * steps the list. The static box methods use the card's own lean, so that two carousels and their
 * headings line up.
 */
using SkiaSharp;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Screens;

/// <summary>
/// Chooses a team by its arrows ("NAME less", "NAME more"), a drag, the wheel or the keys. Keep one as long as its screen lives.
/// </summary>
public sealed class TeamCarousel(Host host, string name)
{
    const float CellWidth = 440;
    const float SignHeight = 340;
    const float ArrowWidth = 112;
    const float ArrowHeight = 96;
    /// <summary>
    /// SideOf takes the width of the lean off this gap, so the boxes of two tall cards overlap
    /// while their leaning edges stay apart.
    /// </summary>
    const float Seam = 12;

    readonly ScrollList list = new(name)
    {
        Size = CellWidth,
        Gap = 0,
        IsSideways = true,
        Loops = true,
        Snaps = true,
    };

    XMLGamePlayers.Team[] teams = [];

    public IReadOnlyList<XMLGamePlayers.Team> Teams => teams;

    /// <summary>The chosen team's place in the list. While the carousel turns, it is the one to which it turns.</summary>
    public int Index => list.Aimed;

    public XMLGamePlayers.Team Team => teams[Index];
    public TeamBadge Badge => TeamBadge.Of(host, Team.flag);
    public bool IsMoving => list.IsMoving;

    /// <summary>Halves are rounded to the even number.</summary>
    public static int AverageRank(XMLGamePlayers.Team team) => (int)MathF.Round((team.battingRank + team.bowlingRank) * 0.5f);

    /// <summary>The box of one side's card, when two share the content along a leaning seam.</summary>
    public static Box SideOf(Box content, CarouselSide side) =>
        content.Column(side == CarouselSide.Right ? 1 : 0, 2, Seam - content.Height * Space.Lean);

    public static Box HeadOf(Box card, CarouselSide side) => Middle(card, side).Inset(0, Space.Gap).AtTop(80).CenteredAcross(600);

    public static void ShowVersus(Ui ui, Box content) => ui.Show(new VersusLook(), SignsOf(content).Centered(124, 116).Moved(Space.Near));

    public void SetTeams(IEnumerable<XMLGamePlayers.Team> choice, int index = 0)
    {
        teams = [.. choice];
        // The count must change before the jump, since the index belongs to the new teams.
        list.Count = teams.Length;
        Jump(index);
    }

    public void Jump(int index) => list.Jump(index);

    public void Step(int steps) => list.Step(steps);

    public void Show(Ui ui, Box card, CarouselSide side = CarouselSide.Alone)
    {
        if (teams.Length == 0)
            return;
        var team = Team;
        ui.Show(new TeamCardLook(Badge, team.name, AverageRank(team), team.battingRank, team.bowlingRank, side), card);

        var signs = SignsOf(Middle(card, side)).Centered(CellWidth, SignHeight);
        foreach (var cell in list.Rows(ui, signs))
            ui.Show(new SignLook(TeamBadge.Of(host, teams[cell.Index].flag)), cell);
        if (ui.Focus == name && ui.LastUsed != InputDevice.Pointer)
            ui.Show(new FrameLook(), signs.Inset(Space.Near));

        // The negative inset widens the row by an arrow and a small space on each side: 440 grows
        // by twice 112 + Space.Tight, which puts the buttons outside the signs.
        var arrows = signs.CenteredDown(ArrowHeight).Inset(-ArrowWidth - Space.Tight, 0);
        if (ui.IconButton(new(name, Part: "less"), Icon.Back, arrows.AtLeft(ArrowWidth)))
            Step(-1);
        if (ui.IconButton(new(name, Part: "more"), Icon.Next, arrows.AtRight(ArrowWidth)))
            Step(1);
    }

    /// <summary>
    /// The same shift as in TeamCardLook.Paint keeps the signs over the team's name.
    /// </summary>
    static Box Middle(Box card, CarouselSide side) => card.Moved(TeamCardLook.MiddleShift(side, card.Height));

    /// <summary>
    /// A box twice as high as the sign's middle has its own middle there: a card 500 high gives
    /// 390, whose middle is 195, or 0.39 of 500.
    /// </summary>
    static Box SignsOf(Box card) => card.AtTop(2 * card.Height * TeamCardLook.SignAt);

    readonly record struct SignLook(TeamBadge Team) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Lift(12);
            canvas.Badge(Team, width / 2, height / 2, height * 0.82f);
            canvas.Restore();
        }
    }

    readonly record struct FrameLook : ILook
    {
        public static float Bleed => Space.Tight;

        /// <summary>
        /// Skia centres a stroke on its edge, so 2 of the 4 units fall outside the box.
        /// </summary>
        public void Paint(SKCanvas canvas, float width, float height) => canvas.Box(0, 0, width, height, Brush.Stroke(Tone.Chalk, 4));
    }

    readonly record struct VersusLook : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Chalk);
            canvas.Write("V", width / 2 - 3, height / 2, Face.Title, Tone.Night, Align.Center);
        }
    }
}

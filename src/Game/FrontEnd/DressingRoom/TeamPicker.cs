/*
 * Lets the player browse teams while the captain of the browsed one is presented beside the
 * carousel. Every draw compares the flag of the browsed team with shownTeam, and only a difference
 * sends FindCaptain to load a squad. Pressing SELECT tells DressingRoomManager first and then
 * switches back to it, while GoBack alone leaves without that call.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.DressingRoom;

/// <summary>Asks which team's dressing room the player wants to see, and shows each team's captain.</summary>
sealed class TeamPicker() : MenuPage(ScreenLayer.Panel)
{
    const float CardWidth = 1120;
    const float FigureX = 1510;

    XMLGamePlayers.Player captain;
    string shownTeam = "";

    /// <summary>The team at which the player is looking. It counts only once he has selected it.</summary>
    public TeamSide Browsed => field ??= new TeamSide(Host, "team", GameData.DressingRoomTeamTypes);

    protected override string Title => "DRESSING ROOM";
    protected override string Note => "Choose a team";
    protected override bool HasTopBar => false;

    public override void GoBack() => SwitchTo(Require<DressingRoomManager>());

    protected override void DrawGround(Ui ui)
    {
        Require<CricketerStage>().CoverUnmade(ui);
        ui.Fill(new Veil(0.92f, 0, IsSideways: true));
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            Browsed.Show(ui, content.AtLeft(CardWidth), CarouselSide.Left);
        if (Browsed.Team.flag != shownTeam)
            FindCaptain(Browsed.Team);
        // An empty squad leaves captain at its default value, whose id is 0, and then nobody is
        // presented.
        if (captain.id != 0)
            Require<CricketerStage>().Present(captain, CricketerStage.Near(FigureX));
        if (!ui.NextButton("SELECT", Icon.Check))
            return;
        Require<DressingRoomManager>().OnTeamSelected();
        GoBack();
    }

    void FindCaptain(XMLGamePlayers.Team team)
    {
        // Keeping the flag stops DrawContent from loading the same squad again at the next draw.
        shownTeam = team.flag;
        var squad = Require<XMLGamePlayers>().LoadTeamSquadFromTeamType(team.teamType, team.id);
        // In a squad without a marked captain, the first cricketer takes his place.
        captain = squad.FirstOrDefault(static cricketer => cricketer.isCaptain, squad.FirstOrDefault());
    }
}

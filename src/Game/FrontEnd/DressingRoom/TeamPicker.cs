using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.DressingRoom;

/// <summary>Asks whose dressing room the player wants to see.</summary>
public sealed class TeamPicker() : MenuPage(ScreenLayer.Panel)
{
    /// <summary>The type and team at which the player is looking, also when he has left without choosing them.</summary>
    public TeamSide Browsed => field ??= new TeamSide(Host, "team", GameData.DressingRoomTeamTypes);

    protected override string Title => "DRESSING ROOM";
    protected override string Note => "Choose a team";
    protected override bool HasTopBar => false;

    public override void GoBack() => SwitchTo(Require<DressingRoomManager>());

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            Browsed.Show(ui, content);
        if (!ui.NextButton("SELECT", Icon.Check))
            return;
        Require<DressingRoomManager>().OnTeamSelected();
        GoBack();
    }
}

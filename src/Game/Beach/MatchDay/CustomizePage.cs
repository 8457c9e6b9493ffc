/*
 * Edits one player in a form on the left, or swaps him with a teammate from the list on the right.
 * FillPlayerDetails must be called before the page is drawn, since it creates the form and sets
 * the player, squad and team that the drawing uses. Saving and swapping both change the squads
 * through XMLGamePlayers and then return to the teams panel.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>Edits a player, or swaps him with another of his squad.</summary>
sealed class CustomizePage : BeachPage
{
    const float FormWidth = 1040;
    const float RowHeight = 56;
    const float DoubleClickSeconds = 0.4f;

    readonly SquadList others = new("swap", "SWAP HIM WITH", RowHeight);
    CricketerForm form = null!;
    Player curEditedPlayer;
    Player[] squad = [];
    TeamBadge team;
    string battingSkill = "";
    string bowlingSkill = "";
    bool isPlayerTeam;

    protected override string Title => "EDIT PLAYER";

    MatchDayManager Manager => Require<MatchDayManager>();
    XMLGamePlayers Squads => Require<XMLGamePlayers>();

    /// <summary>
    /// The squad is copied into an array, so the list stays the same while the page is open. The
    /// skill lines are written here once and show the values before any editing.
    /// </summary>
    public void FillPlayerDetails(Player player, IEnumerable<Player> hisSquad, bool isPlayerTeam)
    {
        curEditedPlayer = player;
        squad = [.. hisSquad];
        this.isPlayerTeam = isPlayerTeam;
        // A player whose bowling skill reaches Player.Skilled can't have his keeper setting
        // changed.
        form = new(player) { HasLettering = false, CanChangeKeeper = player.bowlingSkill < Player.Skilled };
        team = TeamBadge.Of(Host, Squads.GetTeamFlag(player.teamType, player.teamId));
        battingSkill = $"BATTING SKILL = {player.battingSkill} %";
        bowlingSkill = $"BOWLING SKILL = {player.bowlingSkill} %";
    }

    public override void GoBack() => Manager.OpenTeamsPanel();

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            DrawForm(ui, content.CutLeft(FormWidth, Space.Wide));
        using (Enter(order: 1, from: Space.Margin))
        {
            ui.Show(new Dim(0.8f), content);
            // Show returns the chosen player, or null in a frame without a choice. The list gets
            // the id of the edited player along with the whole squad, so he can be among its
            // entries.
            if (others.Show(ui, content.Inset(Space.Near), squad, team.First, curEditedPlayer.id) is { } other)
                SwapWith(other);
        }
        // While the form has a complaint, it is given as the reason why SAVE can't be used. The
        // saving itself goes through the manager's AfterLoading.
        if (ui.NextButton("SAVE", Icon.Check, whyNot: form.Complaint))
            Manager.AfterLoading(UpdateNewPlayerInfo);
    }

    void DrawForm(Ui ui, Box box)
    {
        ui.Show(new Dim(0.8f), box);
        box = box.Inset(Space.Near);
        // Cuts the head off the box, which leaves the rest for the form at the end.
        var head = box.CutTop(Pairing.Height);
        ui.Show(new TeamHeadLook(team, curEditedPlayer.teamId), head);
        var skills = head.Inset(Space.Margin, Space.Near);
        ui.Write(battingSkill, skills.Row(0, 2, gap: 0), Face.Row, team.Word, Align.Right);
        ui.Write(bowlingSkill, skills.Row(1, 2, gap: 0), Face.Row, team.Word, Align.Right);
        form.Show(ui, box);
    }

    void UpdateNewPlayerInfo()
    {
        // The player as he was goes along with the edited one. GoBack comes after the save, so the
        // teams panel opens on the changed squad.
        Squads.SaveEditedPlayerInfo(isPlayerTeam, curEditedPlayer.teamId, curEditedPlayer, form.Edited, isDressingRoom: false);
        GoBack();
    }

    /// <summary>
    /// Pressing the edited player himself does nothing, and neither does a press within 0.4 seconds
    /// of the page's opening.
    /// </summary>
    void SwapWith(Player other)
    {
        // On the last page, another list was in this place. The second press of a double click there must not swap players here.
        if (other.id == curEditedPlayer.id || Age < DoubleClickSeconds)
            return;
        // Uses the player as he was filled in, not form.Edited, so changes typed into the form
        // aren't part of a swap.
        Squads.SwapPlayers(curEditedPlayer, other, isPlayerTeam);
        GoBack();
    }
}

/*
 * Shows the player's team and the opponent's side by side as the last page before a match. Opening
 * the page copies both full squads in batting order and reads from the match set-up who bats
 * first. Each frame draws the first eleven of each squad, and a press on a player hands him and
 * his whole squad to the customize page. PLAY checks both squads against the rules for an eleven,
 * and either shows the complaint or lets the manager load the match.
 */
using System.Runtime.InteropServices;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>Both elevens side by side, whose players can be edited before the match starts.</summary>
sealed class KVR_SquadManager : BeachPage
{
    const float HeadHeight = 72;
    const float RowHeight = 56;

    /// <summary>
    /// SetSkillSprite tests for a keeper first, so a keeper who also bowls well still gets the
    /// glove. A skill equal to Player.Skilled passes neither comparison and ends at the bat.
    /// </summary>
    readonly SquadList playerItems = new("player", "PLAYING XI", RowHeight) { RoleSignOf = SetSkillSprite };
    readonly SquadList oppoItems = new("opponent", "PLAYING XI", RowHeight) { RoleSignOf = SetSkillSprite };

    XMLGamePlayers squads = null!;
    List<Player> playerTeamSquad = [];
    List<Player> oppoTeamSquad = [];
    string toss = "";

    protected override string Title => "SQUADS";
    protected override string Note => toss;

    MatchDayManager Manager => Require<MatchDayManager>();

    public override void GoBack() => Manager.OpenPage<BeachesPage>();

    protected override void OnOpened()
    {
        squads = Require<XMLGamePlayers>();
        // The squads are sorted here because the page takes the first eleven entries as the team.
        // Reopening the page builds both lists again.
        playerTeamSquad = [.. squads.GetMyCurrentTeamFullSquad().OrderBy(static player => player.battingOrder)];
        oppoTeamSquad = [.. squads.GetMyOpponentFullSquad().OrderBy(static player => player.battingOrder)];
        toss = MatchSetup.Read(Host.Preferences).PlayerBatsFirst ? "You bat first" : "You bowl first";
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            DrawSide(ui, content.Column(0, 2, Space.Wide), isPlayerTeam: true);
        using (Enter(from: Space.Margin))
            DrawSide(ui, content.Column(1, 2, Space.Wide), isPlayerTeam: false);
        ui.Write("Pick a player to edit or swap him", Layout.BetweenBackAndNext, Face.Row, Tone.Night, Align.Center);
        if (ui.NextButton("PLAY"))
            LoadGame();
    }

    void DrawSide(Ui ui, Box box, bool isPlayerTeam)
    {
        var (team, squad, list) = isPlayerTeam
            ? (squads.GetMyCurrentTeam(), playerTeamSquad, playerItems)
            : (squads.GetMyOpponentTeam(), oppoTeamSquad, oppoItems);
        var badge = TeamBadge.Of(Host, team.flag);
        // The dim plate is measured before CutTop takes the head off the box.
        ui.Show(new Dim(0.8f), box with { Top = box.Top + HeadHeight, Height = box.Height - HeadHeight });
        ui.Show(new TeamHeadLook(badge, team.country), box.CutTop(HeadHeight, Space.Tight));
        // The minimum keeps the slice valid for a squad of fewer than eleven. The span looks
        // straight into the list, so the list must not grow or shrink while it is in use.
        var eleven = CollectionsMarshal.AsSpan(squad)[..Math.Min(squad.Count, SquadSide.Eleven)];
        if (list.Show(ui, box.Inset(Space.Near, 0), eleven, badge.First) is not { } player)
            return;
        // The details are filled in before the page opens. It gets the full squad, not only the
        // eleven shown.
        Require<CustomizePage>().FillPlayerDetails(player, squad, isPlayerTeam);
        Manager.OpenPage<CustomizePage>();
    }

    void LoadGame()
    {
        // The limit on foreign players is for clubs. In a league of nations, only India could play.
        var setup = MatchSetup.Read(Host.Preferences);
        // This changes only the format that the rules see. The stored set-up keeps its own.
        int formatOfRules = setup.PlayerTeamType == "ODI" ? GameData.QUICK_MATCH : setup.Format;
        if (ElevenRules.BeforeMatch(playerTeamSquad, oppoTeamSquad, formatOfRules) is { } complaint)
            MessageBox.Warn(Host, "", complaint);
        else
            Manager.LoadMatch();
    }

    /// <summary>The sign of what a player does best.</summary>
    static Icon SetSkillSprite(Player player) =>
        player switch
        {
            { isWicketKeeper: true } => Icon.Glove,
            { battingSkill: < Player.Skilled, bowlingSkill: > Player.Skilled } => Icon.Ball,
            { battingSkill: > Player.Skilled, bowlingSkill: > Player.Skilled } => Icon.AllRounder,
            _ => Icon.Bat,
        };
}

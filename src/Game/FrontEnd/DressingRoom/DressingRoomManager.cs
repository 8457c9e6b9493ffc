/*
 * Lets the user browse teams, swap two cricketers in the batting order, edit one of them, or start
 * a quick match or a rematch. The squad on show is a sorted copy of what XMLGamePlayers reads.
 * Every change goes through that component first, and Rebuild then reads the squad again, so the
 * screen never edits its own list. Drawing and input share one path: DrawContent shows the board,
 * and a pressed cricketer goes to OnPlayerSelected, which selects or swaps depending on
 * isSwapMode.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.DressingRoom;

/// <summary>The dressing room, in which any team's cricketers can be edited and put in another order outside a match.</summary>
sealed class DressingRoomManager : MenuPage
{
    XMLGamePlayers squads = null!;
    TeamPicker picker = null!;
    SquadBoard board = null!;
    XMLGamePlayers.Team team;
    List<XMLGamePlayers.Player> squad = [];
    /// <summary>
    /// Null when ElevenRules finds nothing wrong with the squad on show. Otherwise it is drawn in
    /// the foot and blocks a rematch.
    /// </summary>
    string? complaint;

    /// <summary>The selected place in the batting order, from 1. After a swap, somebody else stands there.</summary>
    int selectedPlace = 1;
    bool isSwapMode;
    bool canRematch;

    protected override string Title => "DRESSING ROOM";
    protected override bool HasTopBar => false;

    /// <summary>
    /// Takes the place as an index into the sorted squad, which fits only while the places run from
    /// 1 without gaps. A place beyond the end gives the last cricketer: 15 in a squad of 14 becomes
    /// index 13.
    /// </summary>
    XMLGamePlayers.Player? Selected => squad.Count == 0 ? null : squad[Math.Clamp(selectedPlace, 1, squad.Count) - 1];

    public void OnTeamSelected()
    {
        Host.Preferences.Set(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM_TYPE, picker.Browsed.Type);
        Host.Preferences.Set(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM, picker.Browsed.Team.id);
        selectedPlace = 1;
        InitializePlayerSquad();
    }

    public override void GoBack()
    {
        // Going back during a swap only cancels the swap; the second time leaves the room.
        if (isSwapMode)
        {
            isSwapMode = false;
            return;
        }
        MyPluginManager.instance?.ShowInterstitialOnWayHome();
        Host.Scenes.Load(SceneNames.LoadingHome);
    }

    // Careers and challenges have squads of their own. This room edits those of all other matches.
    protected override void OnCreate() => MatchSetup.Choose(Host.Preferences, format: GameData.QUICK_MATCH);

    protected override void OnStart()
    {
        squads = Require<XMLGamePlayers>();
        picker = Require<TeamPicker>();
        board = new SquadBoard(Require<CricketerStage>());
        var store = Host.Preferences;
        picker.Browsed.TurnTo(
            store.Get(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM_TYPE, "ODI"),
            store.Get(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM, "IND")
        );
        // Both teams of the last quick match must still be in the squad file. This is checked
        // once, after squads is set, because IsTeam reads from it.
        canRematch =
            LastQuickMatch.Read(store) is { } last
            && IsTeam(last.PlayerTeamType, last.PlayerTeamId)
            && IsTeam(last.OpponentTeamType, last.OpponentTeamId);
        InitializePlayerSquad();
        SwitchTo(picker);
    }

    protected override void DrawGround(Ui ui) => board.ShowGround(ui);

    protected override void DrawContent(Ui ui, Box content)
    {
        var badge = TeamBadge.Of(Host, team.flag);
        // Not during a swap, when DrawOptions has already put the focus on the row opposite.
        if (ui.Focus.IsNone && !isSwapMode)
            ui.Focus = ("player", 0);
        if (board.Show(ui, content, squad, badge, Selected?.id ?? 0, followsFocus: isSwapMode) is { } pressed)
            OnPlayerSelected(pressed);
        if (Selected is { } cricketer)
            DrawOptions(ui, SquadBoard.ButtonsOf(content), cricketer);

        var head = Layout.Title.AtRight(1032).CenteredDown(Space.Control);
        if (ui.Button("CHANGE TEAM", head.CutRight(320, gap: 0)))
            SwitchTo(picker);
        ui.Show(new TeamHeadLook(badge, team.country), head);
        DrawFoot(ui, Layout.Foot);
    }

    void DrawOptions(Ui ui, Box row, XMLGamePlayers.Player cricketer)
    {
        if (isSwapMode)
            ui.Write("Now pick who changes places with him", row, Face.Row, Tone.Coin, Align.Center);
        else if (ui.Button("SWAP", row.Column(0, 2, gap: 0), icon: Icon.Again))
        {
            isSwapMode = true;
            ui.Focus = SquadBoard.RowOpposite(cricketer);
        }
        else if (ui.Button("EDIT", row.Column(1, 2, gap: 0), Weight.Primary, Icon.Person))
            ShowCustomize(cricketer);
    }

    void DrawFoot(Ui ui, Box foot)
    {
        // The piece cut off is thrown away on purpose: it keeps the next buttons clear of the back
        // button.
        foot.CutLeft(Layout.Back.Width, gap: 0);
        if (ui.Button("QUICK MATCH", foot.CutLeft(280, gap: 0)))
            Host.Scenes.Load(SceneNames.LoadingTeams);
        if (canRematch && ui.Button("REMATCH", foot.CutLeft(240)))
            LoadGame();
        ui.Write(complaint ?? "", foot.AtRight(700), Face.Row, Tone.Coin, Align.Right);
    }

    void OnPlayerSelected(XMLGamePlayers.Player cricketer)
    {
        // Has to be read before selectedPlace changes, because Selected is worked out from it each
        // time. With place 3 selected and 7 pressed, first is the man from 3, who moves to 7 and
        // so stays selected after the swap.
        var first = Selected;
        selectedPlace = cricketer.battingOrder;
        if (!isSwapMode || first == null)
            return;
        squads.SwapPlayers(first.Value, cricketer, isPlayerTeam: true);
        // SwapPlayers reloads the player's side from the match setup, which may name another team,
        // so the squad on show is read again.
        Rebuild(team);
    }

    void ShowCustomize(XMLGamePlayers.Player cricketer)
    {
        // Bowling 70 with batting 49 makes a pure bowler, whose keeper mark can't be changed;
        // batting 50 doesn't.
        bool isPureBowler = cricketer is { bowlingSkill: >= XMLGamePlayers.Player.Skilled, battingSkill: < XMLGamePlayers.Player.Skilled };
        Require<CricketerEditor>()
            .Edit(this, new CricketerForm(cricketer) { CanChangeKeeper = !isPureBowler }, edited =>
            {
                // The old record finds the entry to overwrite. With isDressingRoom set, nothing is
                // reloaded there, so Rebuild must follow.
                squads.SaveEditedPlayerInfo(isPlayerTeam: true, cricketer.teamId, cricketer, edited, isDressingRoom: true);
                Rebuild(team);
            });
    }

    void InitializePlayerSquad() => Rebuild(picker.Browsed.Team);

    void Rebuild(XMLGamePlayers.Team shown)
    {
        team = shown;
        squad = [.. squads.LoadTeamSquadFromTeamType(team.teamType, team.id).OrderBy(static cricketer => cricketer.battingOrder)];
        complaint = ElevenRules.InDressingRoom(squad);
        isSwapMode = false;
    }

    bool IsTeam(string type, string id) => squads.GetTeam(type, id).id != "";

    /// <summary>Plays the last quick match once more. A saved match and the fee are asked about first, as before any other.</summary>
    void LoadGame()
    {
        if (complaint != null)
        {
            MessageBox.Warn(Host, "", complaint);
            return;
        }
        LastQuickMatch.AskForRematch(Host.Preferences);
        Host.Scenes.Load(SceneNames.LoadingTeams);
    }
}

using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.DressingRoom;

/// <summary>The dressing room, in which any team's players can be edited and put in another order outside a match.</summary>
sealed class DressingRoomManager : MenuPage
{
    XMLGamePlayers squads = null!;
    TeamPicker picker = null!;
    SquadBoard board = null!;
    XMLGamePlayers.Team playerTeam;
    List<XMLGamePlayers.Player> playerTeamSquad = [];
    string? complaint;

    // A place in the batting order, from 1, because a swap changes the rows.
    int lastSelectedPlayerItem = 1;
    bool isSwapMode;
    bool hasMatch;

    protected override string Title => "DRESSING ROOM";
    protected override bool HasTopBar => false;

    XMLGamePlayers.Player? Selected =>
        playerTeamSquad.Count == 0 ? null : playerTeamSquad[Math.Clamp(lastSelectedPlayerItem, 1, playerTeamSquad.Count) - 1];

    public void OnTeamSelected()
    {
        Host.Preferences.Set(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM_TYPE, picker.Browsed.Type);
        Host.Preferences.Set(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM, picker.Browsed.Team.id);
        lastSelectedPlayerItem = 1;
        InitializePlayerSquad();
    }

    public override void GoBack()
    {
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
        board = new SquadBoard(Require<PlayerStage>());
        var store = Host.Preferences;
        picker.Browsed.TurnTo(
            store.Get(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM_TYPE, "ODI"),
            store.Get(GameData.PREFS_DRESSINGROOM_LAST_SEL_TEAM, "IND")
        );
        hasMatch =
            LastQuickMatch.Read(store) is { } last
            && IsTeam(last.PlayerTeamType, last.PlayerTeamId)
            && IsTeam(last.OpponentTeamType, last.OpponentTeamId);
        InitializePlayerSquad();
        SwitchTo(picker);
    }

    protected override void DrawGround(Ui ui) => board.ShowGround(ui);

    protected override void DrawContent(Ui ui, Box content)
    {
        var team = TeamBadge.Of(Host, playerTeam.flag);
        if (ui.Focus.IsNone && !isSwapMode)
            ui.Focus = ("player", 0);
        if (board.Show(ui, content, playerTeamSquad, team, Selected?.id ?? 0, followsFocus: isSwapMode) is { } pressed)
            OnPlayerSelected(pressed);
        if (Selected is { } player)
            DrawOptions(ui, SquadBoard.ButtonsOf(content), player);

        var head = Layout.Title.AtRight(1032).CenteredDown(Space.Control);
        if (ui.Button("CHANGE TEAM", head.CutRight(320, gap: 0)))
            SwitchTo(picker);
        ui.Show(new TeamHeadLook(team, playerTeam.country), head);
        DrawFoot(ui, Layout.Foot);
    }

    void DrawOptions(Ui ui, Box row, XMLGamePlayers.Player player)
    {
        if (isSwapMode)
            ui.Write("Now pick who changes places with him", row, Face.Row, Tone.Coin, Align.Center);
        else if (ui.Button("SWAP", row.Column(0, 2, gap: 0), icon: Icon.Again))
        {
            isSwapMode = true;
            ui.Focus = SquadBoard.RowOpposite(player);
        }
        else if (ui.Button("EDIT", row.Column(1, 2, gap: 0), Weight.Primary, Icon.Person))
            ShowCustomize(player);
    }

    void DrawFoot(Ui ui, Box foot)
    {
        foot.CutLeft(Layout.Back.Width, gap: 0);
        if (ui.Button("QUICK MATCH", foot.CutLeft(280, gap: 0)))
            Host.Scenes.Load(SceneNames.LoadingTeams);
        if (hasMatch && ui.Button("REMATCH", foot.CutLeft(240)))
            LoadGame();
        ui.Write(complaint ?? "", foot.AtRight(700), Face.Row, Tone.Coin, Align.Right);
    }

    void OnPlayerSelected(XMLGamePlayers.Player player)
    {
        var first = Selected;
        lastSelectedPlayerItem = player.battingOrder;
        if (!isSwapMode || first == null)
            return;
        squads.SwapPlayers(first.Value, player, isPlayerTeam: true);
        Rebuild(playerTeam);
    }

    void ShowCustomize(XMLGamePlayers.Player player)
    {
        bool isPureBowler = player is { bowlingSkill: >= ElevenRules.Skilled, battingSkill: < ElevenRules.Skilled };
        Require<PlayerEditor>()
            .Edit(this, new PlayerForm(player) { CanChangeKeeper = !isPureBowler }, edited =>
            {
                squads.SaveEditedPlayerInfo(isPlayerTeam: true, player.teamId, player, edited, isDressingRoom: true);
                Rebuild(playerTeam);
            });
    }

    void InitializePlayerSquad() => Rebuild(picker.Browsed.Team);

    void Rebuild(XMLGamePlayers.Team team)
    {
        playerTeam = team;
        playerTeamSquad = [.. squads.LoadTeamSquadFromTeamType(team.teamType, team.id).OrderBy(static player => player.battingOrder)];
        complaint = ElevenRules.InDressingRoom(playerTeamSquad);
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

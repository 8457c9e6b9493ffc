/*
 * Shows one squad at a time and lets the player swap or edit its cricketers before the match. The
 * first press on a row picks a cricketer, SWAP then waits for a second press, and EDIT opens a
 * form. Swaps and edits go to squads, after which ReadSquads fetches both lists anew and drops the
 * pick. OnStart must have run before anything is drawn, since it sets squads and board.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>The last screen before a match, on which cricketers of both squads can be swapped and edited.</summary>
sealed class SquadManager : MenuPage
{
    XMLGamePlayers squads = null!;
    SquadBoard board = null!;
    List<XMLGamePlayers.Player> playerTeamSquad = [];
    List<XMLGamePlayers.Player> oppoTeamSquad = [];
    /// <summary>
    /// The player's own team comes first, so tab 0 goes with isPlayerTeam.
    /// </summary>
    string[] tabs = [];
    bool isPlayerTeam = true;
    bool isSwapMode;

    /// <summary>The cricketer whose row was pressed, who can be swapped or edited now.</summary>
    XMLGamePlayers.Player? fromPlayer;

    protected override string Title => "SQUADS";
    protected override bool HasTopBar => false;

    int MatchFormat => MatchSetup.FormatIn(Host.Preferences);

    public override void GoBack()
    {
        // With a cricketer picked, going back only drops him; the next time it leaves the page.
        if (fromPlayer != null)
            ClosePopup();
        else
            Host.Scenes.Load(MatchFormat == GameData.LIVE_EVENTS ? SceneNames.Events : SceneNames.StadiumSelection);
    }

    protected override void OnStart()
    {
        squads = Require<XMLGamePlayers>();
        board = new SquadBoard(Require<CricketerStage>());
        squads.LoadAllPlayers();
        tabs = [squads.GetMyCurrentTeam().country, squads.GetMyOpponentTeam().country];
        ReadSquads();
    }

    protected override void DrawGround(Ui ui) => board.ShowGround(ui);

    protected override void DrawContent(Ui ui, Box content)
    {
        var team = TeamBadge.Of(Host, (isPlayerTeam ? squads.GetMyCurrentTeam() : squads.GetMyOpponentTeam()).flag);
        var squad = isPlayerTeam ? playerTeamSquad : oppoTeamSquad;
        // While SWAP and EDIT are offered, the sheet stays on the picked cricketer; during a swap
        // it follows the focus to possible partners.
        bool offersOptions = fromPlayer != null && !isSwapMode;
        if (board.Show(ui, content, squad, team, fromPlayer?.id ?? 0, followsFocus: !offersOptions) is { } cricketer)
            OnPlayerSelected(ui, cricketer);
        DrawOptions(ui, SquadBoard.ButtonsOf(content));

        int tab = isPlayerTeam ? 0 : 1;
        if (ui.Tabs(tabs, tab, Layout.Title.AtRight(1032).CenteredDown(Space.Control), team.First) != tab)
        {
            isPlayerTeam = !isPlayerTeam;
            // The pick belongs to the squad just left, and a swap takes both cricketers from one
            // squad.
            ClosePopup();
        }
        if (ui.NextButton("PLAY"))
            LoadGame();
    }

    void DrawOptions(Ui ui, Box row)
    {
        if (fromPlayer is not { } cricketer)
            ui.Write("Pick a player to swap or edit him", row, Face.Row, Tone.Muted, Align.Center);
        else if (isSwapMode)
            ui.Write("Now pick who changes places with him", row, Face.Row, Tone.Coin, Align.Center);
        else if (ui.Button("SWAP", row.Column(0, 2, gap: 0), icon: Icon.Again))
        {
            isSwapMode = true;
            ui.Focus = SquadBoard.RowOpposite(cricketer);
        }
        else if (ui.Button("EDIT", row.Column(1, 2, gap: 0), icon: Icon.Person))
            ShowCustomize(cricketer);
    }

    void OnPlayerSelected(Ui ui, XMLGamePlayers.Player cricketer)
    {
        // The second press ends the swap. ReadSquads clears the pick, and returning here keeps
        // this cricketer from becoming the next one.
        if (isSwapMode && fromPlayer is { } first)
        {
            squads.SwapPlayers(first, cricketer, isPlayerTeam);
            ReadSquads();
            return;
        }
        fromPlayer = cricketer;
        ui.Focus = "SWAP";
    }

    void ShowCustomize(XMLGamePlayers.Player cricketer)
    {
        ClosePopup();
        var form = new CricketerForm(cricketer) { CanChangeKeeper = cricketer.bowlingSkill < XMLGamePlayers.Player.Skilled };
        Require<CricketerEditor>().Edit(this, form, edited => UpdateNewPlayerInfo(cricketer, edited));
    }

    void UpdateNewPlayerInfo(XMLGamePlayers.Player cricketer, XMLGamePlayers.Player edited)
    {
        // isPlayerTeam is read when the editor reports back, so the tab must still be that of the
        // edited cricketer.
        squads.SaveEditedPlayerInfo(isPlayerTeam, cricketer.teamId, cricketer, edited, isDressingRoom: false);
        ReadSquads();
    }

    void ReadSquads()
    {
        // The order matters: SquadBoard and ElevenRules both take the first eleven of the list as
        // the playing side.
        playerTeamSquad = [.. squads.GetMyCurrentTeamFullSquad().OrderBy(static cricketer => cricketer.battingOrder)];
        oppoTeamSquad = [.. squads.GetMyOpponentFullSquad().OrderBy(static cricketer => cricketer.battingOrder)];
        ClosePopup();
    }

    void ClosePopup()
    {
        fromPlayer = null;
        isSwapMode = false;
    }

    void LoadGame() => SquadBoard.PlayUnless(Host, ElevenRules.BeforeMatch(playerTeamSquad, oppoTeamSquad, MatchFormat));
}

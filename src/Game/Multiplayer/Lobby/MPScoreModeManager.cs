/*
 * Leads the player from the choice of a random or private room to a loaded match. The field step
 * holds the state, and DrawContent picks what to draw from it. After a connection check
 * NetworkManager starts the search; StartFindingOpponent, StopTimerCouroutine and SetOpponentTeam
 * then move the lobby on to searching, met and found. Timed calls carry the countdown and the
 * waits, so each change of state has to cancel those that no longer apply. The fee is taken only
 * in LoadGame, just before the match loads.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Multiplayer.SetUp;
using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>The lobby, in which the player looks for a stranger or a friend to play against.</summary>
sealed class MPScoreModeManager : MenuPage
{
    const int MATCH_FIND_COUNTDOWN = 35;
    const int ShortestRoomId = 6;
    const string RoomId = "ROOM ID";

    static readonly string howToMeet =
        "Agree on a room id of six letters or more with your friend. One of you creates the room, and the other joins it "
        + $"within {MATCH_FIND_COUNTDOWN} seconds.";

    // When two players have met, the venue comes at once, unless the other's game has stopped or cheats.
    const float LongestWaitForVenueSeconds = 10;

    const float OwnCardWidth = 840;

    /// <summary>
    /// The order matters: steps from Searching on show the two facing cards, and steps from Met on
    /// forbid going back.
    /// </summary>
    enum Step
    {
        SelectMode,
        CreateOrJoin,
        Searching,
        Met,
        Found,
        GivenUp,
    }

    Step step;
    Duelist player = null!;
    Duelist? opponent;
    Venue venue;
    int secondsLeft;
    string privateRoomId = "";
    string txtPrivateRoomName = "";
    string txtInfo = "";

    protected override string Title => MultiPlayerMatchManager.PageTitle;

    protected override bool CanGoBack => step < Step.Met;

    RoomClient Room => field ??= Require<RoomClient>();

    XMLGamePlayers Squads => field ??= Require<XMLGamePlayers>();

    /// <summary>Whether the players have met, but the venue isn't known yet.</summary>
    public bool AwaitsVenue => step == Step.Met;

    /// <summary>
    /// Leaves the lobby only from the first step. From the room form or a search it returns to the
    /// first step and drops the connection.
    /// </summary>
    public override void GoBack()
    {
        if (step == Step.SelectMode)
            OnBackButtonPressed();
        else
            CloseConnectionPanel();
    }

    public void StartFindingOpponent()
    {
        // Clears the opponent of an earlier try, so that the search card is drawn in his place
        // again.
        opponent = null;
        GoTo(Step.Searching);
        CountDown(MATCH_FIND_COUNTDOWN);
    }

    /// <summary>Called when both players are in the room. From here the player can't go back.</summary>
    public void StopTimerCouroutine()
    {
        step = Step.Met;
        // Stops the countdown, which would otherwise give up on a match already met. It must come
        // before the new wait is set, or it would cancel that too.
        CancelCalls();
        After(LongestWaitForVenueSeconds, OpenTryAgainPopup);
    }

    /// <summary>Draws the venue, and tells both games.</summary>
    public void DoRPC()
    {
        // The venue isn't stored here. This game also takes it from SetOpponentTeam, so both games
        // go through the same checks.
        var drawn = Venue.Draw();
        Room.Call(RemoteCall.SetOpponentTeam, drawn.StadiumId, Wire.Text(drawn.PitchType), Wire.Text(drawn.MatchTime));
    }

    /// <summary>Called when the venue is drawn. Only the first call counts, so the fee is paid once.</summary>
    public void SetOpponentTeam(string stadium, int pitch, int matchTime)
    {
        if (step != Step.Met)
            return;
        venue = new(stadium, pitch, matchTime);
        // The values come from a remote call, so a venue that no draw could give is refused, and
        // so is an opponent whose team isn't allowed in a duel. Both cases end the try before any
        // fee is paid.
        opponent = venue.CouldBeDrawn ? Duelist.Of(Room.Other!, Squads) : null;
        if (opponent == null)
        {
            OpenTryAgainPopup();
            return;
        }
        // Cancels the wait for the venue, which could otherwise run out during the second before
        // the match loads.
        CancelCalls();
        step = Step.Found;
        txtInfo = "MATCH FOUND";
        Host.Preferences.Set(GameData.MP_OPPO_NAME, opponent.Name);
        After(1, () => LoadGame(opponent));
    }

    protected override void OnStart()
    {
        // The room client outlives the scene, so the id entered on an earlier visit is filled in
        // again.
        privateRoomId = Room.PrivateRoomId;
        var setup = DuelTerms.Chosen(Host.Preferences);
        player = new(Account.UserName, Squads.GetTeam(setup.PlayerTeamType, setup.PlayerTeamId));
        MiscManager.ShowBannerAd();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        if (step >= Step.Searching)
        {
            DrawConnection(ui, content);
            return;
        }
        LobbyCards.Show(ui, Host, player, content.CutLeft(OwnCardWidth, Space.Gap), CarouselSide.Alone);
        using var entering = Enter(from: Space.Margin);
        if (step == Step.CreateOrJoin)
            DrawCreateOrJoin(ui, content);
        else
            DrawSelectMode(ui, content);
    }

    void DrawSelectMode(Ui ui, Box panel)
    {
        var stranger = new PhotoCard(Postcard.Of(Host, "mode_25"), "RANDOM MATCH", "Play whoever is waiting");
        var friend = new PhotoCard(Postcard.Of(Host, "dressing_room"), "PRIVATE ROOM", "Play a friend");
        if (ui.Focus.IsNone)
            ui.Focus = "random";
        if (stranger.Show(ui, "random", panel.Column(0, 2, Space.Gap)))
            OpenRandomConnectionPanel();
        if (friend.Show(ui, "private", panel.Column(1, 2, Space.Gap)))
            GoTo(Step.CreateOrJoin);
    }

    void DrawCreateOrJoin(Ui ui, Box panel)
    {
        ui.Show(new LobbyCards.FormLook(), panel);
        var form = panel.Inset(Space.Margin, Space.Margin + Space.Wide);
        ui.Write("PRIVATE ROOM", form.CutTop(Space.Large), Face.Title, Tone.Chalk);
        ui.WriteLines(howToMeet, form.CutTop(120), Face.Body, Tone.Muted);
        var entry = form.CutTop(104);
        var share = entry.CutRight(232, 0);
        // "private" is the card clicked in the step before, which is no longer drawn. The focus
        // moves on from it to the text field.
        if (ui.Focus.IsNone || ui.Focus == "private")
            ui.Focus = RoomId;
        privateRoomId = ui.TextField(RoomId, privateRoomId, entry);
        if (ui.Button("SHARE", share, enabled: privateRoomId.Length >= ShortestRoomId))
            MessageBox.Tell(Host, "SHARE", $"Tell your friend to join \"{privateRoomId.Trim()}\". Capitals count.");
        var buttons = form.AtBottom(Space.Large);
        if (ui.Button("JOIN ROOM", buttons.Column(0, 2)))
            OnJoinRoomClicked();
        if (ui.Button("CREATE ROOM", buttons.Column(1, 2), Weight.Primary, Icon.Plus))
            OnCreateRoomClicked();
    }

    void DrawConnection(Ui ui, Box content)
    {
        var other = TeamCarousel.SideOf(content, CarouselSide.Right);
        using (Enter(from: -900))
            LobbyCards.Show(ui, Host, player, TeamCarousel.SideOf(content, CarouselSide.Left), CarouselSide.Left);
        using (Enter(from: 900))
        {
            // The opponent is set only once he and the venue are accepted, so the search card also
            // stays up in the steps Met and GivenUp.
            if (opponent == null)
                ui.Show(new LobbyCards.SearchLook(secondsLeft, MATCH_FIND_COUNTDOWN, txtPrivateRoomName), other);
            else
                LobbyCards.Show(ui, Host, opponent, other, CarouselSide.Right);
        }
        using (Enter(order: 6, from: 0))
            TeamCarousel.ShowVersus(ui, content);
        ui.Write(txtInfo, Layout.Foot, Face.Head, step == Step.Found ? Tone.Good : Tone.Chalk, Align.Center);
    }

    /// <summary>
    /// Changes the step and replays the entrance of the page. Met, Found and GivenUp are set
    /// directly instead, so the cards already on the screen don't fly in again.
    /// </summary>
    void GoTo(Step next)
    {
        step = next;
        EnterAgain();
    }

    void OpenRandomConnectionPanel() =>
        WhenConnected(() =>
        {
            txtPrivateRoomName = "";
            Require<NetworkManager>().StartRandomConnection();
        });

    void OnCreateRoomClicked() => OpenPrivateRoom(isCreate: true);

    void OnJoinRoomClicked() => OpenPrivateRoom(isCreate: false);

    void OpenPrivateRoom(bool isCreate)
    {
        AskFor(RoomId); // In case it is refused.
        string roomId = privateRoomId.Trim();
        // The length is measured after trimming: three letters with two spaces on either side make
        // seven characters, but are refused.
        if (roomId.Length < ShortestRoomId)
            ShowMsgPopup("ROOM ID LENGTH IS INVALID! PLEASE ENTER A VALID ROOM ID WITH MINIMUM 6 CHARACTERS");
        else
        {
            // Stored before the connection is tried, so the id is kept even if that fails.
            Room.PrivateRoomId = roomId;
            WhenConnected(() => StartPrivateConnection(roomId, isCreate));
        }
    }

    void StartPrivateConnection(string privateRoomName, bool isPrivateCreate)
    {
        // Only creating needs a free name. A player who joins expects the room to exist, so he
        // skips this check.
        if (isPrivateCreate && IsRoomAlreadyAvailable(privateRoomName))
        {
            ShowMsgPopup("ROOM ID NOT AVAILABLE FOR YOU. TRY SOME OTHER NAME...");
            return;
        }
        txtPrivateRoomName = "Room Id= " + privateRoomName;
        Require<NetworkManager>().StartPrivateConnection(privateRoomName, isPrivateCreate);
    }

    bool IsRoomAlreadyAvailable(string name) => Room.ListedRoom == name;

    /// <summary>
    /// Runs the action only when ClientManager reports a connection, and otherwise shows a warning
    /// and leaves the step as it is.
    /// </summary>
    void WhenConnected(Action goOn) =>
        Require<ClientManager>()
            .WaitForConnection(
                isOnline =>
                {
                    if (isOnline)
                        goOn();
                    else
                        ShowMsgPopup("PLEASE CHECK YOUR INTERNET CONNECTION!");
                },
                this
            );

    void ShowMsgPopup(string msg) => MessageBox.Warn(Host, "", msg);

    /// <summary>
    /// Each call shows its number and books the next for a second later, so 35 is followed by 34
    /// and so on until 0 gives up. Only one call is pending at a time, and cancelling it stops the
    /// whole countdown.
    /// </summary>
    void CountDown(int seconds)
    {
        secondsLeft = seconds;
        if (seconds == 0)
        {
            OpenTryAgainPopup();
            return;
        }
        txtInfo = $"FINDING MATCH FOR YOU...WAIT FOR {seconds} SEC(S)";
        After(1, () => CountDown(seconds - 1));
    }

    /// <summary>
    /// The common end of a failed try, whether the countdown ran out, the venue never came or the
    /// opponent was refused. Pending calls go first, so that none of them acts on the closed room.
    /// The step set here forbids going back, which leaves the choice to the message box.
    /// </summary>
    void OpenTryAgainPopup()
    {
        CancelCalls();
        Room.Disconnect();
        step = Step.GivenUp;
        txtInfo = "";
        MessageBox.Ask(
            Host,
            "NO OPPONENT FOUND",
            "Nobody has come to play this time. You have paid nothing.",
            TryAgain,
            OnBackButtonPressed,
            yes: "TRY AGAIN",
            no: "BACK"
        );
    }

    /// <summary>
    /// Returns to the first step before the connection is checked, so an offline player lands on
    /// the choice of modes and not on a dead search.
    /// </summary>
    void TryAgain()
    {
        GoTo(Step.SelectMode);
        WhenConnected(Require<NetworkManager>().SearchAgain);
    }

    void CloseConnectionPanel()
    {
        CancelCalls();
        Room.Disconnect();
        GoTo(Step.SelectMode);
    }

    void OnBackButtonPressed()
    {
        MiscManager.HideBannerAd();
        Host.Scenes.Load(SceneNames.Duel);
    }

    void LoadGame(Duelist found)
    {
        txtInfo = "MATCH STARTS IN 1 SEC...";
        // The price depends on the type of the player's own team, not on the opponent's.
        new MyXMLPrefs().DeductTokens(DuelTerms.Fee(player.Team.teamType));
        MiscManager.HideBannerAd();
        // If both players chose the same team, another of that type is stored as the opponent's,
        // so a team never meets itself. The choices must be saved before the load that follows.
        SavePrefsForGameScene(found.FieldingAgainst(player.Team.id, Squads));
        Room.LoadInStep(SceneNames.LoadingMatch);
    }

    /// <summary>
    /// Each game stores its own player as the one who bats first, with the other player's team in
    /// the field.
    /// </summary>
    void SavePrefsForGameScene(XMLGamePlayers.Team fielding) =>
        MatchSetup.Choose(
            Host.Preferences,
            opponentTeamType: fielding.teamType,
            opponentTeamId: fielding.id,
            difficulty: GameData.DIFF_MEDIUM,
            stadiumId: venue.StadiumId,
            pitchType: venue.PitchType,
            matchTime: venue.MatchTime,
            playerBatsFirst: true
        );
}

using System.Globalization;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Multiplayer.Emojis;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Online;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>
/// Runs a duel beside the match, and decides its result, even if somebody leaves. Both games run the same calls on the same two tables, and
/// so come to the same result.
/// </summary>
sealed class MultiplayerGameManager : Component, IMultiplayerGameManager, IRoomHandler, IOpponentWaiting
{
    string localTeamType = "ODI";
    string localTeamId = "IND";

    // The other's table when the player began to wait for him; null while he doesn't wait.
    PlayerProperties? theirsWhenWaitBegan;

    bool hasTimedOutOpponent;
    bool isRewardsCredited;

    public DuelSide Player { get; } = new();

    public DuelSide Opponent { get; } = new();

    /// <summary>Null until the duel is over.</summary>
    public DuelOutcome? Outcome { get; private set; }

    /// <summary>Whether the player's innings is over, but the other's isn't.</summary>
    public bool AwaitsInnings { get; private set; }

    public bool IsScoreShown { get; private set; }

    public bool IsOpponentWaiting => IsClockRunning || (Outcome == null && Room.IsFull && FirstBallWait.IsOtherWaiting);

    public bool IsClockRunning => Outcome == null && Room.IsFull && Theirs.WaitsFor(Mine);

    RoomClient Room => field ??= Require<RoomClient>();

    FirstBallWait FirstBallWait => field ??= Require<FirstBallWait>();

    TurnWait TurnWait => field ??= Require<TurnWait>();

    ScoreController Scorer => field ??= Require<ScoreController>();

    PlayerProperties Mine => Room.Properties;

    /// <summary>The last values received from the other player, who may have left.</summary>
    PlayerProperties Theirs => Room.Other?.Properties ?? new();

    bool AreBothComplete => Mine.IS_INNINGS_COMPLETE == 1 && Theirs.IS_INNINGS_COMPLETE == 1;

    /// <summary>Adds the duel to a match scene whose format asks for one.</summary>
    public static void AddTo(SceneDirector scene, PreferenceStore chosen)
    {
        if (MatchSetup.FormatIn(chosen) != GameData.MULTIPLAYER_SCORE)
            return;
        var duel = scene.Add("duel");
        duel.Add<FirstBallWait>();
        duel.Add<TurnWait>();
        duel.Add<MultiplayerGameManager>();
        duel.Add<DuelHud>();
        duel.Add<DuelResultPage>();
        EmojiExchange.AddTo(duel);
    }

    public bool IsResultShown() => Outcome != null || AwaitsInnings;

    public void PrepareForMultiplayerMatch()
    {
        Require<ScoreStrip>().Close();
        Require<PauseButton>().Close();
        Require<GameSceneStoreManager>().EnableBatKitButton(false);
        EnableGameUI(true);
    }

    public void SetPlayerTeamData(string teamType, string teamId)
    {
        localTeamType = teamType;
        localTeamId = teamId;
        Player.SetTeam(Host, teamType, teamId);
    }

    public void SetOpponentTeamData(string teamType, string teamId)
    {
        // If both have chosen the same team, another one fields against it, but here the real choice is shown.
        if (Theirs.TEAM_ID == localTeamId)
        {
            teamType = localTeamType;
            teamId = localTeamId;
        }
        Opponent.SetTeam(Host, teamType, teamId);
    }

    public void EnableGameUI(bool enable) => IsScoreShown = enable;

    public void UpdateScoreData(int score, int wickets, int balls, int runsPerOver)
    {
        Room.SetProperties(TableOf(score, wickets, balls));
        if (Room.IsAlone)
            ShowPlayerWonResult();
    }

    public void RPC_Score() => Room.Call(RemoteCall.UpdateBothPlayersData);

    public void StartTogether()
    {
        if (Outcome == null && Room.IsFull)
            FirstBallWait.NotePlayerReady();
    }

    public void RPC_ShowResult()
    {
        Room.SetProperties(Mine with { IS_INNINGS_COMPLETE = 1 });
        After(1, CheckIfReadyForResult);
    }

    public void ForfeitMatch()
    {
        SendLatestBall();
        Room.SetProperties(Mine with { IS_FORFEIT = 1 });
        Room.Call(RemoteCall.ShowForfeitResult);
    }

    public void LoadHome() => Exit(SceneNames.LoadingHome);

    /// <summary>Opens the set-up of another duel.</summary>
    public void LoadMPHome() => Exit(SceneNames.LoadingTeams);

    public void OnRemoteCall(RemoteCall call, bool isOwn)
    {
        switch (call.Method)
        {
            case RemoteCall.UpdateBothPlayersData:
                if (!isOwn)
                    FirstBallWait.NoteOtherReady();
                UpdateBothPlayersData();
                break;
            case RemoteCall.ShowResult when AreBothComplete:
                ShowResult();
                break;
            case RemoteCall.ShowForfeitResult:
                ShowForfeitResult();
                break;
            case RemoteCall.ShowEmoji when call.Arguments is [var id]:
                Require<EmojiExchange>().ShowEmoji(Wire.Number(id), isOwn);
                break;
        }
    }

    public void OnRoomEvent(RoomEvent.Kind what)
    {
        switch (what)
        {
            case RoomEvent.Kind.PropertiesChanged when Outcome != null:
                Opponent.Show(Theirs); // Shows the ball that he was playing when the duel ended.
                break;
            case RoomEvent.Kind.PropertiesChanged when hasTimedOutOpponent && Theirs.IS_FORFEIT == 1:
                Room.Call(RemoteCall.ShowForfeitResult);
                break;
            case RoomEvent.Kind.PropertiesChanged when Theirs.IS_INNINGS_COMPLETE == 1:
                CheckForMatchSync(); // At the end of his innings, the other's game sends no call.
                break;
            case RoomEvent.Kind.OtherLeft when Mine.IS_INNINGS_COMPLETE == 1 || FirstBallWait.IsPlayerWaiting:
                ShowPlayerWonResult();
                break;
            case RoomEvent.Kind.Disconnected:
                LoseConnection();
                break;
        }
    }

    protected override void OnStart()
    {
        var chosen = Host.Preferences;
        chosen.Set(GameData.PREFS_MP_MINIMIZED_TIME, "");
        (Player.Name, Opponent.Name) = (Account.UserName, chosen.Get(GameData.MP_OPPO_NAME, ""));

        // Set here already, because a result can come before the match begins.
        var setup = DuelTerms.Chosen(Host.Preferences);
        SetPlayerTeamData(setup.PlayerTeamType, setup.PlayerTeamId);
        SetOpponentTeamData(setup.OpponentTeamType, setup.OpponentTeamId);
        TurnWait.RanOut += OpponentTimedOut;
        Room.SetProperties(Mine with { IN_GAME_SCENE = 1 });
        Room.Handler = this;
        if (!Room.IsInRoom) // The connection broke after the fee was paid.
            After(0, LoseConnection);
    }

    protected override void OnDestroy()
    {
        Room.Handler = null;
        Room.Disconnect();
    }

    protected override void OnBackground(bool away)
    {
        string since = Host.Preferences.Get(GameData.PREFS_MP_MINIMIZED_TIME, "");
        var now = Time.Calendar();
        Host.Preferences.Set(GameData.PREFS_MP_MINIMIZED_TIME, away ? now.ToString("s", CultureInfo.InvariantCulture) : "");
        if (away)
            Require<IGameClientManager>().PushCurUserDataToServer();
        else if (
            DateTime.TryParse(since, CultureInfo.InvariantCulture, out var left)
            && (now - left).TotalSeconds >= TurnWait.TURN_COUNTDOWN
        )
            AcceptDefeat();
        else if (Room.IsAlone)
            ShowPlayerWonResult();
    }

    PlayerProperties TableOf(int score, int wickets, int balls) =>
        new()
        {
            USERNAME = Account.UserName,
            TEAM_TYPE = localTeamType,
            TEAM_ID = localTeamId,
            SCORE = score,
            WICKETS_LOST = wickets,
            BALL_COMPLETE = balls,
            RUNS_PER_BALL = GetBallInfo(),
            IN_GAME_SCENE = 1,
        };

    string GetBallInfo() => string.Concat(Scorer.GetScore().ThisOver.Select(static ball => ball.Word + ";"));

    /// <summary>The score is sent when the next ball begins. If there is none, this sends the last ball's runs.</summary>
    void SendLatestBall()
    {
        var latest = TableOf(Scorer.RunsTaken, Scorer.Wickets, Scorer.BallsComplete);
        if (latest.HasPlayedSince(Mine) && latest.CanFollow(Mine))
            Room.SetProperties(latest);
    }

    void UpdateBothPlayersData()
    {
        Player.Show(Mine);
        Opponent.Show(Theirs);
        CheckForMatchSync();
    }

    void CheckForMatchSync()
    {
        if (isRewardsCredited || !Room.IsFull)
            return;
        if (!Mine.WaitsFor(Theirs))
        {
            theirsWhenWaitBegan = null;
            TurnWait.StopWaitTime();
        }
        else if (theirsWhenWaitBegan == null || Theirs.HasPlayedSince(theirsWhenWaitBegan))
        {
            theirsWhenWaitBegan = Theirs;
            TurnWait.StartWaitTime();
        }
    }

    // The rooms service checks that the other is silent. Only then is the result decided.
    void OpponentTimedOut()
    {
        hasTimedOutOpponent = true;
        if (Room.IsAlone)
            ShowPlayerWonResult();
        else
            Room.SetOthersForfeit();
    }

    void CheckIfReadyForResult()
    {
        if (Outcome != null)
            return;
        After(1, CheckIfReadyForResult);
        if (Room.IsAlone)
            ShowPlayerWonResult();
        else if (AreBothComplete)
            Room.Call(RemoteCall.ShowResult);
        else
            AwaitsInnings = true;
    }

    void ShowResult() => Conclude(DuelOutcome.ByRuns(Mine.SCORE, Theirs.SCORE, GetTokensEarned()));

    void ShowForfeitResult()
    {
        if (Mine.IS_FORFEIT == 1)
            ShowPlayerLostResult("FORFEIT DEFEAT!");
        else if (Theirs.IS_FORFEIT == 1)
            BreakOff(() => DuelOutcome.Won(Mine.SCORE, GetTokensEarned(), "OPPONENT FORFEIT!"));
    }

    void ShowPlayerWonResult() => BreakOff(() => DuelOutcome.Won(Mine.SCORE, GetTokensEarned(), "OPPONENT ACCEPTED DEFEAT!"));

    void ShowPlayerLostResult(string msg) => BreakOff(() => DuelOutcome.GivenUp(msg));

    void LoseConnection()
    {
        ShowPlayerLostResult("INTERNET DISCONNECTED!");
        Host.Preferences.Set(GameData.PREFS_MP_MINIMIZED_TIME, "");
    }

    // The other player has to be told, or he might play on and lose as well.
    void AcceptDefeat()
    {
        if (Outcome != null)
            return;
        ShowPlayerLostResult("YOU ACCEPTED DEFEAT!");
        ForfeitMatch();
    }

    /// <summary>Ends the duel early, unless it has a result already.</summary>
    void BreakOff(Func<DuelOutcome> decide)
    {
        if (Outcome != null)
            return;
        Time.Hold(this);
        SendLatestBall();
        Conclude(decide());
    }

    void Conclude(DuelOutcome outcome)
    {
        Outcome = outcome;
        AwaitsInnings = false;
        Player.Show(Mine);
        Opponent.Show(Theirs);
        FirstBallWait.Stop();
        TurnWait.StopWaitTime();
        Require<DuelResultPage>().Open();
        MiscManager.ShowBannerAd();
        if (isRewardsCredited)
            return;
        isRewardsCredited = true;
        UpdateResultPrefsAndPushToServer(outcome);
        After(0, LeaveRoomIfMatchOver); // In the next frame, after everything that this one still sends.
    }

    void UpdateResultPrefsAndPushToServer(DuelOutcome outcome)
    {
        outcome.Credit(Host.Preferences, Mine.SCORE, Mine.BALL_COMPLETE);
        Require<IGameClientManager>().PushCurUserDataToServer();
    }

    void LeaveRoomIfMatchOver()
    {
        if (AreBothComplete)
            Room.LeaveRoom();
    }

    int GetTokensEarned() => DuelTerms.Fee(DuelTerms.Chosen(Host.Preferences).PlayerTeamType);

    void Exit(string scene)
    {
        Time.LetGo(this);
        Room.Disconnect();
        MiscManager.ShowRandomAd();
        Host.Scenes.Load(scene);
    }
}

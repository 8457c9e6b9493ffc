/*
 * Fetches the career record when the page starts, and from then on passes it between the local
 * file, the server, the home and the editor. OnStart asks for the server's copy; Enter or
 * ContinueWithoutServer picks the record to use, and Init turns it into the Visit on which the
 * buttons act. Without a usable record StartAfresh opens the editor, whose draft comes back
 * through Save. A changed record goes out through SaveAndSend.
 */
using Zorvanta.Game.Career.Editor;
using Zorvanta.Game.Career.Home;
using Zorvanta.Game.Career.Sync;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career;

/// <summary>The career page: it keeps the record in step with the server, opens the home or the editor, and leads to the match.</summary>
sealed class MyCareerManager : Component, ICareerPage
{
    readonly CareerStateSaver saver = new();
    readonly SavedMyCareerMatchChecker savedMatch = new();
    ClientManager client = null!;
    CareerServer server = null!;

    /// <summary>Null until the record is known, and while there is no batsman.</summary>
    public CareerVisit? Visit { get; private set; }

    /// <summary>The save button of the editor.</summary>
    public void UpdateMyCareerPlayer(PlayerDraft draft) => WhenOnline("PLEASE CHECK YOUR INTERNET CONNECTION!!!", () => Save(draft));

    public void OnTeamSelected(string teamId)
    {
        Visit!.OnTeamSelected(teamId);
        SaveAndSend(Visit.Career);
        ShowHome();
    }

    public void ChangeOppoTeam() => MyPluginManager.instance?.ShowIronsourceRewardedVideo("MYCChangeOppo");

    /// <summary>The reward of the video.</summary>
    public void SetRandomOpponent()
    {
        Visit?.SetRandomOpponent();
        ShowHome();
    }

    /// <summary>The play button: begins the next match, or goes on with the one that was left.</summary>
    public void OnPlayRandomMatchSelected()
    {
        if (Visit is not { Match: { } match } visit)
            return;
        WhenOnline("TO AVOID DATA LOSS PLEASE TURN ON INTERNET FOR MY CAREER MATCHES!", () =>
        {
            // The match goes over to the next scene through the preferences, so it is written
            // before the load.
            match.WriteTo(Host.Preferences);
            Host.Scenes.Load(SceneNames.LoadingMatch);
        });
    }

    public void LoadPressMeetScene(int code)
    {
        if (Visit is not { Match: { } match })
            return;
        Visit.Announce(code, match);
        // The press meet reads the career from its file, so the record must be saved before the
        // scene is loaded.
        SaveAndSend(Visit.Career);
        Host.Scenes.Load(SceneNames.LoadingPressMeet);
    }

    /// <summary>The career on this machine is deleted only after the server has deleted its own.</summary>
    public void ResetMyCareer()
    {
        var waiting = WaitingPanel.Show(Host, "CLEARING YOUR LOCKER");
        server.ResetMyCareer(Visit!.Career.career_id, new PlayerDraft().NewCareer(), isDone =>
        {
            waiting.Close();
            if (isDone)
                StartAfresh();
            else
                MessageBox.Warn(Host, "NO ANSWER", "The server didn't confirm it, so your career is as it was. Try again later.");
        });
    }

    public void LoadHome() => Host.Scenes.Load(SceneNames.LoadingHome);

    protected override void OnStart()
    {
        MatchSetup.Choose(Host.Preferences, format: GameData.MY_CAREER_MATCH);
        MyPluginManager.instance?.Analytics_SendCustomEvent("Scene_MYC");
        MyPluginManager.instance?.HideBanner();
        client = Require<ClientManager>();
        server = new(client, this);
        Fetch(Enter, ContinueWithoutServer);
    }

    void Fetch(Action<MyCareerState?> answered, Action failed)
    {
        var waiting = WaitingPanel.Show(Host, "FETCHING YOUR CAREER", cancel: LoadHome);
        server.CheckUserInDB(
            copy =>
            {
                waiting.Close();
                answered(copy);
            },
            () =>
            {
                waiting.Close();
                failed();
            }
        );
    }

    void Enter(MyCareerState? copy)
    {
        var local = saver.Load();
        // The local record is taken as it is if the server has none, or if a match was left
        // unfinished on this machine: a merge could put another record under that match. With
        // neither copy Init gets null and starts afresh.
        if (copy == null || (local != null && savedMatch.IsMyCareerMatchInProgress()))
        {
            Init(local);
            return;
        }
        var career = ServerCopy.Reconcile(local, copy, server.IsUnsent);
        // MyCareerState is a class without an equality of its own, so this compares references:
        // isAhead is true only if Reconcile handed back the local object itself.
        Init(career, isAhead: career == local);
    }

    void ContinueWithoutServer()
    {
        if (saver.Load() is { } local)
        {
            Host.Ui.Notice("The server doesn't answer. Your career goes on from this machine.");
            Init(local);
            return;
        }

        // A new batsman made now might take the place of one that only the server knows.
        const string text = "The server doesn't answer, and there is no career on this machine.";
        MessageBox.Ask(Host, "NO ANSWER", text, () => Fetch(Enter, ContinueWithoutServer), LoadHome, yes: "TRY AGAIN", no: "HOME");
    }

    /// <param name="isAhead">Whether the server lacks something of this record.</param>
    void Init(MyCareerState? career, bool isAhead = false)
    {
        if (career is null or { name: "" })
        {
            StartAfresh();
            return;
        }
        bool isMatchSaved = savedMatch.IsMyCareerMatchInProgress();
        if (isMatchSaved)
            savedMatch.OnYes();
        // The visit gets this same object and may write new fixtures into it, so the old text is
        // kept first. If the two differ afterwards, the server hasn't seen the new ones and the
        // record is sent.
        string fixtures = career.curStageFixture;
        Visit = new(career, Host.Preferences, isMatchSaved);
        bool hasNewFixtures = career.curStageFixture != "" && career.curStageFixture != fixtures;
        if (isAhead || hasNewFixtures || Visit.Progress.IsPromoted)
            SaveAndSend(career);
        else
            saver.Save(career);
        // The visit already stands at the new stage, so the completed one is a number lower: on
        // arriving at stage 3, 2 is reported.
        if (Visit.Progress.IsPromoted)
            RecordStagePromotion(Visit.Stage.Number - 1);
        ShowHome();
        Require<Homecoming>().Begin(Visit);
    }

    static void RecordStagePromotion(int completed) => MyPluginManager.instance?.Analytics_Submit_MyCareerStageCompletion($"{completed}");

    void StartAfresh()
    {
        // Save tells a new batsman from a change to the present one by whether there is a Visit,
        // so it has to be cleared before the editor opens.
        Visit = null;
        saver.DeleteFile();
        savedMatch.ClearCurrentMatchFormat();
        Host.Preferences.Set(GameData.PREFS_MYCAREER_STEPPED_DOWN, 0);
        Require<CareerHome>().Close();
        Require<BatsmanEditor>().Create();
    }

    void Save(PlayerDraft draft)
    {
        // With a visit the draft changes the present career. Without one, a user whom the server
        // already knows gets a new career under his existing id, sent as an update; otherwise he
        // is signed up by Create.
        if (Visit != null)
        {
            SaveAndSend(draft.ApplyTo(Visit.Career));
            ShowHome();
        }
        else if (server.IsMyCareerUserAvailable == true)
            Init(draft.NewCareer(server.CareerId), isAhead: true);
        else
            Create(draft);
    }

    void Create(PlayerDraft draft)
    {
        var waiting = WaitingPanel.Show(Host, "SIGNING YOU UP");
        // Nothing is kept on this machine until Init gets a record. A null echo isn't final: the
        // server is asked once more before the player is told that it failed.
        server.CreateNewMyCareerPlayer(draft.NewCareer(), echo =>
        {
            waiting.Close();
            if (echo != null)
                Init(echo);
            else
                Fetch(LookAgain, Refused);
        });

        // Perhaps the request has arrived, and only the answer got lost.
        void LookAgain(MyCareerState? copy)
        {
            if (copy == null)
                Refused();
            else
                Init(copy);
        }

        void Refused() => MessageBox.Warn(Host, "NOT SAVED", "The server didn't take your player. Try again in a moment.");
    }

    void SaveAndSend(MyCareerState career)
    {
        // The file is written without waiting for the server's answer; the next Enter reconciles
        // the two records.
        server.UpdateMyCareerPlayerData(career);
        saver.Save(career);
    }

    void ShowHome()
    {
        if (Visit == null)
            return;
        Visit.WriteSetUp();
        Require<BatsmanEditor>().Close();
        Require<CareerHome>().OnChapterSelected(Visit);
    }

    void WhenOnline(string warning, Action then)
    {
        // Without a connection the action is dropped, not put off: the player has to press the
        // button again.
        client.WaitForConnection(Probed, this);

        void Probed(bool isOnline)
        {
            if (isOnline)
                then();
            else
                MessageBox.Warn(Host, "NO CONNECTION", warning);
        }
    }
}

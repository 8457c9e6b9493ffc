/*
 * Fetches the live events and their matches, and decides whether a chosen match is resumed or set
 * up anew. Control passes from the events list through OnEventSelected to the matches page, and
 * through OnMatchSelected to the team selection or straight to the loading scene. The pages share
 * this one scene object and are opened and closed in turn. CurrentEventMatch in the preferences
 * records which match a saved game belongs to, so it is cleared only when there is none or it is
 * discarded.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Events;

/// <summary>The events scene. It leads from the list of events to an event's matches, and from there into a match.</summary>
sealed class LiveEventsManager : Component
{
    const float LoadingSeconds = 0.5f;

    readonly SavedEventMatchChecker saved = new();
    /// <summary>
    /// The event whose matches were requested last, by which late answers are recognised.
    /// </summary>
    string openEventId = "";

    ClientManager Client => Require<ClientManager>();
    EventsScrollController Events => Require<EventsScrollController>();
    EventMatchScrollController Matches => Require<EventMatchScrollController>();

    public static void AddTo(SceneDirector scene)
    {
        TopbarManager.AddTo(scene);
        var events = scene.Add("events");
        events.Add<XMLGamePlayers>();
        events.Add<LiveEventsManager>();
        events.Add<EventsScrollController>();
        // These two pages start closed, which leaves the events list as the scene's first page.
        events.Add<EventMatchScrollController>(static page => page.Close());
        events.Add<EventTeamSelection>(static page => page.Close());
    }

    public void FetchAllEvents()
    {
        Events.Status = FetchStatus.Waiting;
        Client.PostEventsData(new FetchEvents { user_id = Account.UserId }.ToJson(), Endpoints.url_get_events, Answered, this);

        void Answered(EventsFetchResponse? answer, bool isError)
        {
            // A missing answer fails this comparison too, so the page never stays at Waiting once
            // Answered has run.
            if (answer?.response_code == ResponseCodes.RESPONSE_CODE_EVENTS_FETCH_SUCCESSFUL)
                Events.InitData([.. answer.result.events_list.Select(sent => EventCellData.Of(Host, sent))]);
            else
                Events.Status = FetchStatus.Failed;
        }
    }

    public void OnEventSelected(EventCellData chosen)
    {
        // Read before the record may be cleared below, or the matches page would be handed an
        // empty one.
        var lastPlayed = CurrentEventMatch.Read(Host.Preferences);
        // While a saved match exists the record must stay: OnMatchSelected compares it with the
        // chosen match to tell whether to resume.
        if (!saved.IsLiveEventMatchInProgress())
            CurrentEventMatch.None.Write(Host.Preferences);
        Matches.OpenFor(chosen, lastPlayed);
        Events.Close();
        FetchMatchesFromEvent(chosen.EventId);
    }

    public void FetchMatchesFromEvent(string eventId)
    {
        openEventId = eventId;
        Matches.Status = FetchStatus.Waiting;
        // The panel closes after this time whether or not an answer has come; from then on only
        // Status shows the wait.
        After(LoadingSeconds, WaitingPanel.Show(Host).Close);
        EventResults.Send(Client, Fetch, this); // first, so that the answer includes them

        // The matches are fetched even if results are left unsent, since CellOf fills those in
        // from the preferences.
        void Fetch(bool areResultsIn)
        {
            var request = new FetchEventMatches { user_id = Account.UserId, event_id = eventId };
            Client.PostEventMatchesData(request.ToJson(), Endpoints.url_get_events_matches, Answered, this);
        }

        void Answered(MatchFetchResponse? answer, bool isError)
        {
            // If the player opens event A and then B, A's late answer finds B here and is dropped.
            // Otherwise it would put A's matches on B's page.
            if (eventId != openEventId)
                return;
            if (answer?.response_code == ResponseCodes.RESPONSE_CODE_EVENTS_MACTHES_SUCCESSFUL)
                Matches.InitData([.. answer.result.matches_list.Select(CellOf)]);
            else
                Matches.Status = FetchStatus.Failed;
        }
    }

    /// <summary>
    /// The squads are checked first, so a match that can't be played never leads to the saved one
    /// being discarded. With no saved match it goes on to the team selection, the saved match
    /// itself is resumed, and any other has to be confirmed.
    /// </summary>
    public void OnMatchSelected(EventMatchCellData match)
    {
        if (!HasSquad(match.TeamA) || !HasSquad(match.TeamB))
            MessageBox.Warn(Host, "", "This match has a team that your version of the game lacks. Please update the game.");
        else if (!saved.IsLiveEventMatchInProgress())
            ContinueNewGame(match);
        else if (CurrentEventMatch.Read(Host.Preferences).Is(match.Sent))
        {
            // Has to precede the load, as it marks the saved match for loading and writes the data
            // for the match scene.
            saved.OnYes();
            Host.Scenes.Load(SceneNames.LoadingMatch);
        }
        else
        {
            const string question = "Another live event's match is still to be finished. Starting this one discards it.";
            MessageBox.Ask(Host, "SAVED MATCH", question, () => ContinueNewGame(match), yes: "NEW GAME", no: "KEEP IT", loses: true);
        }
    }

    public void LoadHome()
    {
        MyPluginManager.instance?.ShowInterstitialOnWayHome();
        Host.Scenes.Load(SceneNames.LoadingHome);
    }

    protected override void OnCreate() => MatchSetup.Choose(Host.Preferences, format: GameData.LIVE_EVENTS);

    protected override void OnStart() => FetchAllEvents();

    /// <summary>A match is over for the player as soon as he has played it, even if the server hasn't heard of it yet.</summary>
    EventMatchCellData CellOf(LiveMatches match)
    {
        if (EventResults.Find(Host.Preferences, match) is { } result)
        {
            match.selected_team_id = result.selected_team_id;
            match.winning_team_id = result.winning_team_id;
        }
        return new(Host, match);
    }

    bool HasSquad(EventSide side) => Require<XMLGamePlayers>().GetTeamNameFromId(side.Type, side.Id) != "";

    void ContinueNewGame(EventMatchCellData match)
    {
        // The saved match is gone from here on, even if the player then leaves the team selection
        // without playing. A new record is written only on PLAY.
        saved.ClearCurrentMatchFormat();
        CurrentEventMatch.None.Write(Host.Preferences);
        Require<EventTeamSelection>().OpenFor(new EventTerms(match));
        Matches.Close();
    }
}

using System.Net;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online;

/// <summary>
/// The game's only client of the server. Every post returns at once and calls back exactly once, in a later frame: with the answer, or with
/// none and the error flag. An answer for an owner that has gone is dropped.
/// </summary>
public sealed class ClientManager : Component, IConnectionProbe
{
    public const string Tag = "client_manager";
    public const string UNKNOWN_ERROR_MSG = "Some unknown error! Please try again after sometime...";

    public delegate void POST_DATA_CALLBACK(Response? respObj, bool isError);
    public delegate void POST_MYCAREER_DATA_CALLBACK(ResponseMyCareer? respObj, bool isError);
    public delegate void POST_MYCAREER_CREATE_USER_DATA_CALLBACK(ResponseMyCareerNewUser? respObj, bool isError);
    public delegate void POST_MYCAREER_FRIENDSDATA_CALLBACK(ResponseFriendsData? respObj, bool isError);
    public delegate void POST_LBDATA_CALLBACK(LeaderboardResponse? lbRespObj, bool isError);
    public delegate void POST_EVENTSDATA_CALLBACK(EventsFetchResponse? eventsRespObj, bool isError);
    public delegate void POST_EVENTMACTHESDATA_CALLBACK(MatchFetchResponse? eventMacthesRespObj, bool isError);
    public delegate void POST_FETCH_AD_CAMPAIGNS_CALLBACK(ResponseFetchAdCampaigns? respObj, bool isError);

    readonly List<(Task Work, Action Deliver)> awaited = [];
    Response? curResponseObj;
    bool isInternetAvailable;

    public static ClientManager? instance => Host.Current.Scenes.FindTag(Tag)?.Get<ClientManager>();

    /// <summary>The connection to the server that the settings name, unless the surrounding program provides another.</summary>
    public ServerConnection Connection
    {
        get => field ??= ServerConnection.From(Host.Settings);
        set;
    }

    /// <summary>Makes each frame wait for what is under way, for tests in which game time runs ahead of the clock.</summary>
    public bool WaitsForAnswers { get; set; }

    public static ClientManager AddTo(SceneDirector scenes)
    {
        var holder = scenes.Add("client");
        holder.Tag = Tag;
        holder.SurvivesLoads = true;
        return holder.Add<ClientManager>();
    }

    public void PostData(string json, string url, POST_DATA_CALLBACK callback, Component? owner = null) =>
        Post<Response>(json, url, callback.Invoke, owner);

    public void PostMyCareerData(string json, string url, POST_MYCAREER_DATA_CALLBACK callback, Component? owner = null) =>
        Post<ResponseMyCareer>(json, url, callback.Invoke, owner);

    public void PostMyCareerCreateUserData(
        string json,
        string url,
        POST_MYCAREER_CREATE_USER_DATA_CALLBACK callback,
        Component? owner = null
    ) => Post<ResponseMyCareerNewUser>(json, url, callback.Invoke, owner);

    public void PostMyCareerFriendsData(string json, string url, POST_MYCAREER_FRIENDSDATA_CALLBACK callback, Component? owner = null) =>
        Post<ResponseFriendsData>(json, url, callback.Invoke, owner);

    public void PostLeaderboardData(string json, string url, POST_LBDATA_CALLBACK callback, Component? owner = null) =>
        Post<LeaderboardResponse>(json, url, callback.Invoke, owner);

    public void PostEventsData(string json, string url, POST_EVENTSDATA_CALLBACK callback, Component? owner = null) =>
        Post<EventsFetchResponse>(json, url, callback.Invoke, owner);

    public void PostEventMatchesData(string json, string url, POST_EVENTMACTHESDATA_CALLBACK callback, Component? owner = null) =>
        Post<MatchFetchResponse>(json, url, callback.Invoke, owner);

    public void PostFetchAdCampaignsData(string json, string url, POST_FETCH_AD_CAMPAIGNS_CALLBACK callback, Component? owner = null) =>
        Post<ResponseFetchAdCampaigns>(json, url, callback.Invoke, owner);

    /// <summary>Posts a report whose answer is only logged.</summary>
    public void PostAndLog(WireRecord request, string url) =>
        PostData(request.ToJson(), url, (answer, _) => Host.Log.Note($"{url} answered: {answer?.response_code} {answer?.message}"));

    /// <summary>Posts such a report if a probe reaches the server. Only then is the record made, which may be null.</summary>
    public void PostIfConnected(Func<WireRecord?> request, string url) =>
        IsInternetConnected(isOnline =>
        {
            if (isOnline && request() is { } record)
                PostAndLog(record, url);
        });

    /// <summary>Asks the probe page, and tells within three seconds whether it has answered. The frame doesn't wait.</summary>
    public void IsInternetConnected(Action<bool> answer, Component? owner = null) => Await(Task.Run(Connection.Probe), answer, owner);

    /// <summary>
    /// Asks the probe page after the player has pressed something. He waits behind a panel, so that he can't press twice.
    /// </summary>
    public void WaitForConnection(Action<bool> answer, Component owner)
    {
        var waiting = WaitingPanel.Show(Host, "CONNECTING");
        IsInternetConnected(Probed, owner);

        void Probed(bool isOnline)
        {
            waiting.Close();
            answer(isOnline);
        }
    }

    public void CheckInternetConnection() => IsInternetConnected(SetInternetStatus);

    public bool IsInternetAvailable() => isInternetAvailable;

    public void SetInternetStatus(bool status) => isInternetAvailable = status;

    /// <summary>The answer to the last sign-up or log-in of this run. Pushes of the statistics overwrite and send its record.</summary>
    public Response? GetCurResponseObj() => curResponseObj;

    public void SetCurResponseObj(Response responseObj) => curResponseObj = responseObj;

    /// <summary>Hands the result of work on another thread to the game's own thread, in a later frame.</summary>
    public void Await<T>(Task<T> work, Action<T> then, Component? owner = null)
    {
        awaited.Add((work, Deliver));

        void Deliver()
        {
            if (owner is not { Object.IsDestroyed: true })
                then(work.Result);
        }
    }

    protected override void OnFrame()
    {
        int next = 0;
        for (int asked = awaited.Count; asked > 0; asked--) // A callback may ask for more, which waits for the next frame.
        {
            var (work, deliver) = awaited[next];
            if (!work.IsCompleted && !WaitsForAnswers)
            {
                next++;
                continue;
            }
            awaited.RemoveAt(next);
            work.Wait();
            deliver();
        }
    }

    /// <summary>Logs in with the cookie by which the server knows this machine, and keeps the one that it sends back.</summary>
    static async Task<(HttpStatusCode Status, string? Text)> LogIn(ServerConnection connection, IDevice device, string url, string json)
    {
        if (await connection.Address is not { } server)
            return default;
        var memory = new DeviceMemory(device.Services.Secrets, connection.Cookies, server);
        await memory.Restore();
        var answer = await connection.Post(url, json);
        memory.Keep();
        return answer;
    }

    void Post<TAnswer>(string json, string url, Action<TAnswer?, bool> callback, Component? owner)
        where TAnswer : class
    {
        var (connection, device, user) = (Connection, Host.Device, Account.Introduce(Account.UserName, ""));
        var request = Task.Run(async () =>
        {
            var (status, text) = url is Endpoints.url_login or Endpoints.url_sign_up
                ? await LogIn(connection, device, url, json)
                : await connection.Post(url, json);

            // A run that began offline has no session, and a long one may have lost it.
            if (status == HttpStatusCode.Unauthorized && (user.password = await Account.ReadPassword(device)) != "")
            {
                await LogIn(connection, device, Endpoints.url_login, user.ToJson());
                (_, text) = await connection.Post(url, json);
            }
            return text == null ? null : Wire.Read<TAnswer>(text);
        });
        Await(request, Answered, owner);

        void Answered(TAnswer? answer)
        {
            if (answer == null)
                Host.Log.Note($"FAILURE RESP: no answer to {url} that could be read");
            callback(answer, answer == null);
        }
    }
}

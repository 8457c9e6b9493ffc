/*
 * Binds each HTTP path to a lambda that forwards the request to a service and returns its reply,
 * with no logic of its own beyond the health check. Handlers under MapOwn receive an account id as
 * a long, those under MapOpen the HttpContext instead. The two picture and health routes use plain
 * MapGet. The hub for duels is mapped separately, by RoomService.MapRooms.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Campaigns;
using Zorvanta.Server.Careers;
using Zorvanta.Server.Events;
using Zorvanta.Server.Http;
using Zorvanta.Server.Rankings;
using Zorvanta.Server.Storage;
using static Zorvanta.Protocol.Endpoints;

namespace Zorvanta.Server;

/// <summary>The table of all paths: who may call each, and which service answers.</summary>
static class Routes
{
    public static void Map(IEndpointRouteBuilder app)
    {
        // The empty prefix leaves the paths unchanged. The group exists only to put the LogIns
        // rate limit on what is mapped through it, so a route added on app instead doesn't get
        // that limit from here.
        var doors = app.MapGroup("").RequireRateLimiting(RateLimits.LogIns);
        doors.MapOpen(url_sign_up, (AccountService accounts, User user, HttpContext http) => accounts.SignUp(user, http));
        doors.MapOpen(url_login, (AccountService accounts, User user, HttpContext http) => accounts.LogIn(user, http));
        doors.MapOpen(url_socialid_check, (AccountService _, SocialIdCheck _, HttpContext _) => AccountService.RefuseSocialLogIn());

        app.MapOwn(url_user_authentication, (AccountService accounts, UserOnly _, long id) => accounts.Confirm(id));
        app.MapOpen(url_log_out, (AccountService accounts, UserOnly _, HttpContext http) => accounts.LogOut(http));
        // Store replies NotLoggedIn if no account has this id. Implausible totals still get the
        // success reply, but leave the rankings as they were.
        app.MapOwn(url_user_settings, (ScoreKeeper scores, UserSettings totals, long id) => scores.Store(id, totals));
        app.MapOwn(url_leaderboard, (RankingService rankings, Leaderboard asked, long id) => rankings.Rank(id, asked.search_key));

        app.MapOwn(url_get_events, (EventService events, FetchEvents _, long _) => events.List());
        app.MapOwn(url_get_events_matches, (EventService events, FetchEventMatches asked, long id) => events.Matches(id, asked.event_id));
        app.MapOwn(url_get_events_match_result, (EventService events, InsertMatchResult result, long id) => events.Record(id, result));

        app.MapOwn(url_mycareer_get_player, (CareerService careers, FetchMyCareer _, long id) => careers.Get(id));
        // Create, update and make primary take the same message type, so only the path tells them
        // apart.
        app.MapOwn(url_mycareer_create_player, (CareerService careers, MyCareerUserData batsman, long id) => careers.Create(id, batsman));
        app.MapOwn(url_mycareer_update_player, (CareerService careers, MyCareerUserData batsman, long id) => careers.Update(id, batsman));
        app.MapOwn(url_update_primary_career, (CareerService careers, MyCareerUserData batsman, long id) =>
            careers.MakePrimary(id, batsman)
        );
        app.MapOwn(url_mycareer_add_friend, (FriendService friends, AddFriend friend, long id) => friends.Add(id, friend.username));
        app.MapOwn(url_mycareer_delete_friend, (FriendService friends, RemoveFriend friend, long id) => friends.Remove(id, friend));
        app.MapOwn(url_mycareer_get_friends, (FriendService friends, FetchFriendsData asked, long id) =>
            friends.Board(id, asked.search_key)
        );

        app.MapOpen(url_fetch_all_ad_campaigns, (CampaignService ads, FetchAdCampaigns asked, HttpContext http) => ads.List(asked, http));
        app.MapOpen(url_campaign_ad_tracking, (CampaignService ads, TrackCampaignAd tracked, HttpContext _) => ads.Count(tracked));
        // The id fills one path segment, so a name containing a slash doesn't match.
        app.MapGet(CampaignService.PicturePath + "{id}", (CampaignService ads, string id) => ads.Picture(id));

        // CanConnectAsync returns false when the database can't be reached, which becomes a 503.
        // It tests only the connection, not the tables or the rooms.
        app.MapGet(Health, async (GameDatabase database) =>
            await database.Database.CanConnectAsync()
                ? Results.Text("Zorvanta server: play on.")
                : Results.StatusCode(StatusCodes.Status503ServiceUnavailable)
        );
    }
}

/*
 * Takes careers and the board of friends through their endpoints: creating, resetting, ranking,
 * and refusing the career of somebody else. Each test signs up its own players on the server that
 * the class shares, begins their careers with Player.BeginCareer and reads the result back with
 * Fetch or Board.
 */
using System.Net;

namespace Zorvanta.Server.Tests;

public sealed class CareerTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task A_career_is_created_once_and_begun_anew_without_its_id()
    {
        var player = await server.SignUp();
        Assert.Equal(Refused, (await Fetch(player)).response_code);
        var created = await player.BeginCareer(runs: 9000);
        // A second creation must change nothing: the fetch below still gives the career with its
        // 9000 runs.
        await player.BeginCareer(runs: 0);
        Assert.Equal(("1", created.ToJson()), (created.international_rank, (await Fetch(player)).result.my_career[0].ToJson()));

        Assert.Equal(
            CareerStored,
            await player.Code(url_mycareer_update_player, new MyCareerUserData { user_id = player.Id, misc1 = "1;:" })
        );
        var reset = Assert.Single((await Fetch(player)).result.my_career);
        Assert.Equal((created.career_id, "", "1;:"), (reset.career_id, reset.name, reset.misc1));
    }

    [Theory]
    [InlineData(url_mycareer_update_player)]
    [InlineData(url_update_primary_career)]
    [InlineData(url_mycareer_delete_friend)]
    public async Task The_id_of_another_players_career_is_refused(string path)
    {
        var (owner, thief) = (await server.SignUp(), await server.SignUp());
        var career = await owner.BeginCareer();
        // The thief has a career and sends his own user_id, so only the foreign career_id can be
        // the reason for the refusal.
        await thief.BeginCareer();
        var forged = new MyCareerUserData { user_id = thief.Id, career_id = career.career_id };
        Assert.Equal(HttpStatusCode.Forbidden, (await thief.Send(path, forged.ToJson())).Status);
    }

    [Fact]
    public async Task The_board_ranks_the_friends_that_were_added_by_the_value_and_not_by_its_text()
    {
        var (me, good, poor, idle) = (await server.SignUp(), await server.SignUp(), await server.SignUp(), await server.SignUp());
        // By value the order is 100, 22.5, 9.5; compared as text it would be 9.5, 22.5, 100, and
        // the friends would swap the positions 1 and 3.
        var career = await me.BeginCareer("22.5");
        await good.BeginCareer("100");
        await poor.BeginCareer("9.5");
        (string Name, string Code)[] tries =
        [
            (poor.Name, FriendAdded),
            (good.Name.ToUpperInvariant(), FriendAdded),
            (good.Name, Refused),
            (me.Name, Refused),
            (idle.Name, Refused),
            ("", Refused),
        ];
        // The order counts: the good player is added in capitals first and is then refused in his
        // own spelling as a friend already. The others are the player himself, somebody without a
        // career, and no name at all.
        foreach (var (name, code) in tries)
            Assert.Equal(code, await me.Code(url_mycareer_add_friend, new AddFriend { user_id = me.Id, username = name }));

        var board = await Board(me);
        Assert.Equal("2", board.myposition.position);
        Assert.Equal([(good.Name, "1"), (poor.Name, "3")], board.other_user_point.Select(row => (row.username, row.position)));
        // Friendship goes one way: being added puts nobody on one's own board.
        Assert.Empty((await Board(good)).other_user_point);

        var farewell = new RemoveFriend
        {
            user_id = me.Id,
            board_friend_id = good.Id,
            career_id = career.career_id,
        };
        Assert.Equal(FriendRemoved, await me.Code(url_mycareer_delete_friend, farewell));
        // The friend is already gone, so the same request is now refused.
        Assert.Equal(Refused, await me.Code(url_mycareer_delete_friend, farewell));
        // Only the friend with 9.5 is left, so 22.5 moves up from 2 to 1.
        Assert.Equal("1", (await Board(me)).myposition.position);
    }

    static Task<ResponseMyCareer> Fetch(Player player) =>
        player.Post<ResponseMyCareer>(url_mycareer_get_player, new FetchMyCareer { user_id = player.Id });

    /// <summary>
    /// Ranks by the field that BeginCareer fills from its average argument.
    /// </summary>
    static async Task<GetMyFriends> Board(Player player)
    {
        var asked = new FetchFriendsData { user_id = player.Id, search_key = "batting_average" };
        return (await player.Post<ResponseFriendsData>(url_mycareer_get_friends, asked)).result.get_my_friends;
    }
}

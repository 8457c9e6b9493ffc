/*
 * Manages the one-way list of friends of each account and builds a ranking from it. Add and Remove
 * change only the caller's own rows, so the friend's board stays as it is. Board loads the careers
 * of the caller and his friends, turns each into a row, and ranks the rows by whichever field the
 * game names. Friends are identified by account id throughout.
 */
using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Careers;

/// <summary>The friends board: a player's career beside those of the users that he has added.</summary>
sealed class FriendService(GameDatabase database, CareerService careers)
{
    const int MostFriends = 50;

    public async Task<Reply> Add(long id, string username)
    {
        string key = StoredAccount.KeyOf(username);
        var friend = await database.Accounts.SingleOrDefaultAsync(account => account.NameKey == key);
        // An unknown name, the player himself and a user without a career get the same answer.
        // Board joins through careers, so a friend without one would take up a place and never be
        // shown.
        if (friend == null || friend.Id == id || await careers.Of(friend.Id) == null)
            return Reply.Refused("No other player of that name has a career.");
        // The fiftieth friend still fits, and the fifty-first is refused.
        if (await database.Friendships.CountAsync(friendship => friendship.AccountId == id) >= MostFriends)
            return Reply.Refused("Your board is full.");
        return await database.TryAdd(new Friendship { AccountId = id, FriendId = friend.Id })
            ? Reply.Of(RESPONSE_CODE_MYCAREER_ADD_FRIEND_SUCCESSFUL, "Your friend is on the board.")
            : Reply.Refused("That friend is on your board already.");
    }

    public async Task<Reply> Remove(long id, RemoveFriend told)
    {
        if (await careers.Of(id) is not { } own)
            return CareerService.NoCareer;
        if (!CareerService.IsMeant(own, told.career_id))
            return Reply.NotYours;
        // This is the friend's account id, as Row sent it. Text that is no number becomes 0.
        long friendId = Wire.Number(told.board_friend_id);
        return await database.Friendships.Where(f => f.AccountId == id && f.FriendId == friendId).ExecuteDeleteAsync() > 0
            ? Reply.Of(RESPONSE_CODE_MYCAREER_DELETE_FRIEND_SUCCESSFUL, "Your friend is off the board.")
            : Reply.Refused("That player isn't on your board.");
    }

    public async Task<Reply> Board(long id, string key)
    {
        // The key must name a text property of FriendData. A blank record serves for the test,
        // which relies on such properties not being null by default.
        if (Wire.Field(new FriendData(), key) == null)
            return Reply.Refused("There is no board by that.");
        // This isn't run by itself but becomes a part of the query below.
        var shown = database.Friendships.Where(friendship => friendship.AccountId == id).Select(friendship => friendship.FriendId);
        var members = await (
            from career in database.Careers
            join account in database.Accounts on career.AccountId equals account.Id
            where account.Id == id || shown.Contains(account.Id)
            orderby account.Id
            select new { career, account.Name }
        ).ToListAsync();

        var rows = new List<FriendData>();
        // The rows are made one after another because Row queries the database, and a context
        // allows only one operation at a time.
        foreach (var member in members)
            rows.Add(await Row(member.career, member.Name));
        float ValueOf(FriendData row) => Wire.Fraction(Wire.Field(row, key));
        // A rank is one more than the number of better rows, so 90, 70, 70 and 40 give 1, 2, 2 and
        // 4. Text that is no number counts as 0.
        foreach (var row in rows)
            row.position = Wire.Text(1 + rows.Count(other => ValueOf(other) > ValueOf(row)));
        if (rows.Find(row => row.user_id == Wire.Text(id)) is not { } own)
            return CareerService.NoCareer;

        // Sorting is stable, so friends with equal values stay in the order of their account ids.
        var board = new GetMyFriends { myposition = own, other_user_point = [.. rows.Except([own]).OrderByDescending(ValueOf)] };
        return Reply.Of(RESPONSE_CODE_MYCAREER_GET_FRIEND_SUCCESSFUL, "Your board.", new ResponseFriendsResult { get_my_friends = board });
    }

    async Task<FriendData> Row(Career career, string username)
    {
        var row = Wire.Read<FriendData>(career.Player)!;
        row.username = username;
        row.user_id = row.board_friend_id = Wire.Text(career.AccountId);
        row.career_id = Wire.Text(career.Id);
        // Each row costs a count over all careers, so a board with 50 friends needs 51 of them.
        row.international_rank = Wire.Text(await careers.RankOf(career));
        return row;
    }
}

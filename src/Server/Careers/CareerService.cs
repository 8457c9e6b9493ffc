/*
 * Stores one career for each account and answers with it. The batsman's data is kept as JSON in
 * the career row, while the id and rank are filled in whenever a reply is described. Update and
 * MakePrimary both go through Change, which checks ownership before it touches anything.
 * FriendService uses Of, IsMeant and RankOf for the friends board.
 */
using Zorvanta.Server.Http;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Careers;

/// <summary>Keeps each account's career batsman.</summary>
sealed class CareerService(GameDatabase database)
{
    public static readonly Reply NoCareer = Reply.Refused("You haven't begun a career yet.");

    /// <summary>For a new career, the game sends no id. Then the account's own career is meant.</summary>
    public static bool IsMeant(Career career, string careerId) => careerId == "" || careerId == Wire.Text(career.Id);

    /// <summary>
    /// Gives null for an account without a career, and throws if there were two, so Create must not
    /// let a second one in.
    /// </summary>
    public Task<Career?> Of(long id) => database.Careers.SingleOrDefaultAsync(career => career.AccountId == id);

    /// <summary>The rank among all careers, by runs scored.</summary>
    public async Task<int> RankOf(Career career) => 1 + await database.Careers.CountAsync(other => other.Runs > career.Runs);

    public async Task<Reply> Get(long id) =>
        await Of(id) is { } career
            ? Reply.Of(
                RESPONSE_CODE_MYCAREER_GET_SUCCESSFUL,
                "Your career.",
                new ResponseMyCareerResult { my_career = [await Describe(career)] }
            )
            : NoCareer;

    public async Task<Reply> Create(long id, MyCareerUserData batsman)
    {
        var career = new Career { AccountId = id };
        career.Keep(batsman);
        // The refusal of a second career rests on TryAdd, not on a query beforehand, which two
        // simultaneous requests could both pass.
        if (!await database.TryAdd(career))
            return Reply.Refused("You have a career already.");
        var created = new ResponseMyCareerResultNewUser { my_career = await Describe(career) };
        return Reply.Of(RESPONSE_CODE_MYCAREER_CREATE_SUCCESSFUL, "Your career has begun.", created);
    }

    public Task<Reply> Update(long id, MyCareerUserData batsman) => Change(id, batsman.career_id, career => career.Keep(batsman));

    /// <summary>An account has only one career, which is its primary one already.</summary>
    public Task<Reply> MakePrimary(long id, MyCareerUserData batsman) => Change(id, batsman.career_id, static _ => { });

    async Task<Reply> Change(long id, string careerId, Action<Career> change)
    {
        // Both checks come before the change, so a refused request leaves the tracked career as it
        // was.
        if (await Of(id) is not { } career)
            return NoCareer;
        if (!IsMeant(career, careerId))
            return Reply.NotYours;
        change(career);
        await database.SaveChangesAsync();
        return Reply.Of(RESPONSE_CODE_MYCAREER_UPDATE_SUCCESSFUL, "Your career is saved.");
    }

    async Task<MyCareerFetchedUserData> Describe(Career career)
    {
        var batsman = Wire.Read<MyCareerFetchedUserData>(career.Player)!;
        batsman.career_id = Wire.Text(career.Id);
        // Counted afresh each time, since other players' runs move it. Careers with 900, 700, 700
        // and 500 runs rank 1, 2, 2 and 4.
        batsman.international_rank = Wire.Text(await RankOf(career));
        batsman.primary_career = "1";
        return batsman;
    }
}

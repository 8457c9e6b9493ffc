/*
 * Creates player accounts, checks passwords and opens or ends sessions. SignUp and LogIn both turn
 * away a login type other than "1" and finish alike: the device is remembered, a session begins
 * for the account's id, and Describe turns the stored totals into the reply. LogIn first asks
 * KnownDevices under which name to count this caller, and GuessLimit whether that name has tries
 * left; a failed check is counted under the same name. Confirm answers for an id whose session
 * exists already.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Identity;
using Zorvanta.Server.Http;
using Zorvanta.Server.Rankings;
using Zorvanta.Server.Storage;
using Zorvanta.Server.Storage.Tables;

namespace Zorvanta.Server.Accounts;

/// <summary>Signs players up and logs them in.</summary>
sealed class AccountService(
    GameDatabase database,
    IPasswordHasher<StoredAccount> hasher,
    GuessLimit guesses,
    KnownDevices devices,
    ServerOptions options
)
{
    const string AppLogIn = "1";

    /// <summary>
    /// The same JSON text starts off each new account, so it is built just once.
    /// </summary>
    static readonly string firstTotals = FirstTotals();
    static string? nobodysHash;

    StoredAccount Nobody
    {
        get
        {
            var nobody = new StoredAccount
            {
                Name = "",
                NameKey = "",
                FullName = "",
                Email = "",
                Totals = "",
            };
            // The hash of a random password is kept for later calls, so an unknown name then costs
            // one verification, like a known one. Two requests at once may each make a hash, and
            // either will do.
            nobody.PasswordHash = nobodysHash ??= hasher.HashPassword(nobody, Guid.NewGuid().ToString());
            return nobody;
        }
    }

    /// <summary>A games-service id is no secret and comes without proof, so anybody who knew one could take over its account.</summary>
    public static Task<Reply> RefuseSocialLogIn() =>
        Task.FromResult(Reply.Refused("This server takes no games-service accounts. Please sign up with a user name and a password."));

    public async Task<Reply> SignUp(User user, HttpContext http)
    {
        if (user.login_type != AppLogIn)
            return await RefuseSocialLogIn();
        if (SignUpForm.Complaint(user) is (var field, var complaint))
            return Reply.RefusedFor(field, complaint);
        // The form measures the names and the address without outer spaces, so they are stored
        // that way. The password is hashed exactly as it was sent.
        var account = new StoredAccount
        {
            Name = user.username.Trim(),
            NameKey = StoredAccount.KeyOf(user.username),
            FullName = user.fullname.Trim(),
            Email = user.email.Trim(),
            Totals = firstTotals,
            PushedAt = options.Time.GetUtcNow().ToUnixTimeSeconds(),
        };
        account.PasswordHash = hasher.HashPassword(account, user.password);

        // The account and its score rows are kept together or not at all. Leaving before the
        // commit, as for a taken name, rolls everything back.
        await using var transaction = await database.Database.BeginTransactionAsync();
        if (!await database.TryAdd(account))
            return Reply.RefusedFor(nameof(User.username), "That user name is taken. Please choose another.");
        // This must follow TryAdd, because the rows refer to the saved account's id.
        database.Scores.AddRange(Statistics.All.Select(statistic => new AccountScore { AccountId = account.Id, Statistic = statistic }));
        await database.SaveChangesAsync();
        await transaction.CommitAsync();

        devices.Remember(http, account.NameKey);
        // The session begins only after the commit, so it can't belong to an account that was
        // rolled back.
        await http.BeginSession(account.Id);
        return Reply.Of(RESPONSE_CODE_SIGNUP_SUCCESSFUL, "Welcome to Zorvanta!", Describe(account));
    }

    public async Task<Reply> LogIn(User user, HttpContext http)
    {
        if (user.login_type != AppLogIn)
            return await RefuseSocialLogIn();
        string key = StoredAccount.KeyOf(user.username);
        string guesser = devices.GuesserOf(http, key);
        // After ten wrong passwords in one window, the eleventh try ends here, without a hash
        // check and without being counted.
        if (guesses.IsReached(guesser))
            return Reply.Of(RESPONSE_CODE_TRY_AGAIN, "Too many wrong passwords. Please wait five minutes and try again.");

        // A password is checked even for an unknown name, so that the time of the answer doesn't tell which names exist.
        var account = await database.Accounts.SingleOrDefaultAsync(candidate => candidate.NameKey == key);
        // Verify has to stand before the null test: the other way round, || would skip the hashing
        // for an unknown name.
        if (!await Verify(account ?? Nobody, user.password) || account == null)
        {
            guesses.Count(guesser);
            return Reply.Refused("The user name or the password is wrong. Please check both.");
        }
        // Reached only with the right password. From now on this machine has its own ten tries, so
        // strangers who use up the shared ones don't lock it out.
        devices.Remember(http, key);
        await http.BeginSession(account.Id);
        return Reply.Of(RESPONSE_CODE_LOGIN_SUCCESSFUL, "Welcome back!", Describe(account));
    }

    public async Task<Reply> LogOut(HttpContext http)
    {
        await http.EndSession(database, options.Time.GetUtcNow());
        return Reply.Of(RESPONSE_CODE_USER_AUTHENTICATION_SUCCESSFUL, "You are logged out.");
    }

    public async Task<Reply> Confirm(long id) =>
        await database.Accounts.FindAsync(id) is { } account
            ? Reply.Of(RESPONSE_CODE_USER_AUTHENTICATION_SUCCESSFUL, "You are logged in.", Describe(account))
            : Reply.NotLoggedIn;

    async Task<bool> Verify(StoredAccount account, string password)
    {
        var verdict = hasher.VerifyHashedPassword(account, account.PasswordHash, password);
        // The hasher asks for this when the stored hash has outdated settings. The plain password
        // is at hand only now, so the hash is renewed at once.
        if (verdict == PasswordVerificationResult.SuccessRehashNeeded)
        {
            account.PasswordHash = hasher.HashPassword(account, password);
            await database.SaveChangesAsync();
        }
        return verdict != PasswordVerificationResult.Failed;
    }

    static Result Describe(StoredAccount account)
    {
        var totals = Wire.Read<UserSettings>(account.Totals)!;
        // The totals begin with "0" as the user id, so the real one is put in for each reply.
        totals.user_id = Wire.Text(account.Id);
        return new()
        {
            user_id = totals.user_id,
            username = account.Name,
            user_setting = totals,
            current_coins = totals.current_coins,
        };
    }

    static string FirstTotals()
    {
        var totals = new UserSettings();
        // Reflection reaches each property, so a new one starts at "0" unasked. It must be a
        // settable text, or this throws. The exceptions below have to come after the loop, which
        // would overwrite them.
        foreach (var field in typeof(UserSettings).GetProperties())
            field.SetValue(totals, "0");
        totals.current_coins = $"{UserSettings.WelcomeCoins}";
        totals.last_unlocked_user_challenge_id = "1";
        totals.unlocked_stadium_ids = totals.unlocked_format_ids = totals.career_challenge_status = "";
        return totals.ToJson();
    }
}

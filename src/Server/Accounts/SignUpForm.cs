using System.Net.Mail;

namespace Zorvanta.Server.Accounts;

/// <summary>The rules for a sign-up. The game checks nothing itself, and shows these complaints.</summary>
static class SignUpForm
{
    static readonly (string Field, Func<User, bool> Holds, string Complaint)[] rules =
    [
        (
            nameof(User.fullname),
            user => user.fullname.Trim().Length is >= 1 and <= 60 && IsPrintable(user.fullname),
            "Please enter your name, 60 letters at most."
        ),
        (
            nameof(User.username),
            user => UserName.IsSound(user.username.Trim()),
            "A user name has 3 to 16 letters or digits. It may also hold _ . and -, and keeps to one alphabet."
        ),
        (nameof(User.email), user => IsAddress(user.email.Trim()), "Please enter an e-mail address such as name@example.com."),
        (nameof(User.password), user => user.password.Length is >= 8 and <= 128, "Please choose a password of at least 8 characters."),
    ];

    /// <summary>The first field with a mistake, and what is wrong with it, or null.</summary>
    public static (string Field, string Complaint)? Complaint(User user)
    {
        foreach (var (field, holds, complaint) in rules)
            if (!holds(user))
                return (field, complaint);
        return null;
    }

    static bool IsPrintable(string text) => !text.Any(char.IsControl);

    static bool IsAddress(string text) => text.Length <= 254 && IsPrintable(text) && MailAddress.TryCreate(text, out _);
}

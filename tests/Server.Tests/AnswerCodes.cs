namespace Zorvanta.Server.Tests;

/// <summary>What the server answers. These numbers are written down again here, because games of every age rely on them.</summary>
static class AnswerCodes
{
    public const string BadJson = "10001";
    public const string WrongCredential = "10002";
    public const string Refused = "10003";
    public const string TryLater = "10004";
    public const string SignedUp = "10011";
    public const string LoggedIn = "10012";
    public const string TotalsStored = "10013";
    public const string SessionHolds = "10014";
    public const string ResultStored = "10021";
    public const string CareerStored = "10024";
    public const string FriendAdded = "10025";
    public const string FriendRemoved = "10026";
}

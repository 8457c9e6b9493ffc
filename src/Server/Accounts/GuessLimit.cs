using System.Threading.RateLimiting;

namespace Zorvanta.Server.Accounts;

/// <summary>Counts the wrong passwords for each account: those from all strangers together, and those from each known device.</summary>
sealed class GuessLimit : IDisposable
{
    public const int WrongPasswords = 10;

    static readonly TimeSpan window = TimeSpan.FromMinutes(5);

    readonly PartitionedRateLimiter<string> limiter = PartitionedRateLimiter.Create(
        static (string guesser) =>
            RateLimitPartition.GetFixedWindowLimiter(guesser, static _ => new() { PermitLimit = WrongPasswords, Window = window })
    );

    /// <summary>Asked before a password is checked, so that even the right one is refused.</summary>
    public bool IsReached(string guesser) => !limiter.AttemptAcquire(guesser, permitCount: 0).IsAcquired;

    public void Count(string guesser) => limiter.AttemptAcquire(guesser);

    public void Dispose() => limiter.Dispose();
}

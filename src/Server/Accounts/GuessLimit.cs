using System.Threading.RateLimiting;

namespace Zorvanta.Server.Accounts;

/// <summary>Counts the wrong passwords for each account, whichever machine they come from.</summary>
sealed class GuessLimit : IDisposable
{
    public const int WrongPasswords = 10;

    static readonly TimeSpan window = TimeSpan.FromMinutes(5);

    readonly PartitionedRateLimiter<string> limiter = PartitionedRateLimiter.Create(
        static (string nameKey) =>
            RateLimitPartition.GetFixedWindowLimiter(nameKey, static _ => new() { PermitLimit = WrongPasswords, Window = window })
    );

    /// <summary>Asked before a password is looked at: the right one doesn't help any more.</summary>
    public bool IsReached(string nameKey) => !limiter.AttemptAcquire(nameKey, permitCount: 0).IsAcquired;

    public void Count(string nameKey) => limiter.AttemptAcquire(nameKey);

    public void Dispose() => limiter.Dispose();
}

namespace Zorvanta.Server.Storage.Tables;

/// <summary>One ranked value of one account. An index sorts the values of each statistic.</summary>
sealed class AccountScore
{
    public long AccountId { get; set; }
    public Statistic Statistic { get; set; }
    public int Value { get; set; }
}

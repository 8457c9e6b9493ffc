namespace Zorvanta.Server.Storage.Tables;

/// <summary>One ranked value of one account. An index holds each statistic's values from the best down.</summary>
sealed class AccountScore
{
    public long AccountId { get; set; }
    public Statistic Statistic { get; set; }
    public int Value { get; set; }
}

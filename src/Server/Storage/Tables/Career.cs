namespace Zorvanta.Server.Storage.Tables;

/// <summary>An account's career batsman. A new career replaces him.</summary>
sealed class Career
{
    public long Id { get; set; }
    public long AccountId { get; set; }

    /// <summary>Decides the international rank.</summary>
    public int Runs { get; set; }

    /// <summary>The <see cref="MyCareerUserData"/> last sent, as JSON.</summary>
    public string Player { get; set; } = "";

    public void Keep(MyCareerUserData batsman) => (Runs, Player) = (Wire.Number(batsman.runs_scored), batsman.ToJson());
}

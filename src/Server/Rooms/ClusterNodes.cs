namespace Zorvanta.Server.Rooms;

/// <summary>The nodes of the cluster, as this one sees them.</summary>
sealed class ClusterNodes(IClusterMembershipService cluster, ILocalSiloDetails own)
{
    public SiloAddress Own => own.SiloAddress;

    /// <summary>Whether a call has failed because its node couldn't be reached.</summary>
    public static bool IsOutage(Exception e) => e is OrleansException or TimeoutException;

    public bool IsDead(SiloAddress node) => cluster.CurrentSnapshot.GetSiloStatus(node) == SiloStatus.Dead;
}

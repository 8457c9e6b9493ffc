namespace Zorvanta.Platform.Timing;

/// <summary>An owner of delayed calls and routines whose time can stand still while the rest of the game goes on.</summary>
interface ISuspendable
{
    bool IsSuspended { get; }
}

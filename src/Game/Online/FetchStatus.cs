namespace Zorvanta.Game.Online;

/// <summary>How far a list has come that is fetched from the server.</summary>
enum FetchStatus
{
    Waiting,
    Failed,
    Done,
}

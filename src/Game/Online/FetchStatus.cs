namespace Zorvanta.Game.Online;

/// <summary>The state of a list that is fetched from the server.</summary>
enum FetchStatus
{
    Waiting,
    Failed,
    Done,
}

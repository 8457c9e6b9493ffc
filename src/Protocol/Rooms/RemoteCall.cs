namespace Zorvanta.Protocol;

/// <summary>A call to every member of a room. There are five, and no other name reaches anybody.</summary>
public sealed record RemoteCall(string Method, params string[] Arguments)
{
    /// <summary>With the stadium's id, the pitch type and the match time.</summary>
    public const string SetOpponentTeam = nameof(SetOpponentTeam);
    public const string UpdateBothPlayersData = nameof(UpdateBothPlayersData);
    public const string ShowResult = nameof(ShowResult);
    public const string ShowForfeitResult = nameof(ShowForfeitResult);

    /// <summary>With the emoji's id.</summary>
    public const string ShowEmoji = nameof(ShowEmoji);

    public bool IsSound() =>
        (Method, Arguments?.Length)
            is
                (SetOpponentTeam, 3)
                or
                (ShowEmoji, 1)
                or
                (UpdateBothPlayersData or ShowResult or ShowForfeitResult, 0)
        && Arguments!.All(RoomRules.IsName);
}

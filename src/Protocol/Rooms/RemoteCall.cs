namespace Zorvanta.Protocol;

/// <summary>A call that runs in both players' games. The service passes on only these five.</summary>
public sealed record RemoteCall(string Method, params string[] Arguments)
{
    /// <summary>Its arguments are the stadium's id, the pitch type and the match time.</summary>
    public const string SetOpponentTeam = nameof(SetOpponentTeam);
    public const string UpdateBothPlayersData = nameof(UpdateBothPlayersData);
    public const string ShowResult = nameof(ShowResult);
    public const string ShowForfeitResult = nameof(ShowForfeitResult);

    /// <summary>Its argument is the emoji's id.</summary>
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

namespace Zorvanta.Protocol;

/// <summary>The new career batsman as the server has stored him.</summary>
public sealed class ResponseMyCareerResultNewUser
{
    public MyCareerFetchedUserData my_career { get; set; } = new();
}

namespace Zorvanta.Protocol;

/// <summary>The career batsman as the server returns him.</summary>
public sealed class MyCareerFetchedUserData : CareerFields
{
    public string career_id { get; set; } = "";
    public string user_id { get; set; } = "";
}

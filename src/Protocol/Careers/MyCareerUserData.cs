namespace Zorvanta.Protocol;

/// <summary>The career batsman as the game sends him.</summary>
public sealed class MyCareerUserData : CareerFields, IUserRequest
{
    public string username { get; set; } = "";
    public string user_id { get; set; } = "";
    public string career_id { get; set; } = "";
}

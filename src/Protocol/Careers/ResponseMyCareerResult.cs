namespace Zorvanta.Protocol;

/// <summary>The career batsman is the first of the list.</summary>
public sealed class ResponseMyCareerResult
{
    public List<MyCareerFetchedUserData> my_career { get; set; } = [];
}

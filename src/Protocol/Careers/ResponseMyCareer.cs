namespace Zorvanta.Protocol;

/// <summary>The answer with the user's career.</summary>
public sealed class ResponseMyCareer : ServerAnswer<ResponseMyCareerResult>;

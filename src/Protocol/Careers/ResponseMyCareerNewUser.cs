namespace Zorvanta.Protocol;

/// <summary>The answer to a new career.</summary>
public sealed class ResponseMyCareerNewUser : ServerAnswer<ResponseMyCareerResultNewUser>;

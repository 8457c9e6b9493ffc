namespace Zorvanta.Protocol;

/// <summary>The answer to a sign-up or a log-in, and to every request that is only confirmed.</summary>
public sealed class Response : ServerAnswer<Result>;

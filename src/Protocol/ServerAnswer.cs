namespace Zorvanta.Protocol;

/// <summary>The common part of every answer. The result is only valid with the endpoint's code of success.</summary>
public abstract class ServerAnswer<TResult> : WireRecord
    where TResult : new()
{
    public string response_code { get; set; } = "";
    public string message { get; set; } = "";

    /// <summary>The field of the request that was refused, if it was only one.</summary>
    public string field { get; set; } = "";
    public TResult result { get; set; } = new();
}

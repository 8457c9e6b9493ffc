namespace Zorvanta.Protocol;

/// <summary>The envelope of every answer. Its result means something only under the endpoint's code of success.</summary>
public abstract class ServerAnswer<TResult> : WireRecord
    where TResult : new()
{
    public string response_code { get; set; } = "";
    public string message { get; set; } = "";

    /// <summary>The field of the request that a refusal is about, if it is about one.</summary>
    public string field { get; set; } = "";
    public TResult result { get; set; } = new();
}

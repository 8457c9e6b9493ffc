namespace Zorvanta.Protocol;

/// <summary>The body of a request or an answer. Its property names are the JSON keys.</summary>
public abstract class WireRecord
{
    public string ToJson() => Wire.Write(this);
}

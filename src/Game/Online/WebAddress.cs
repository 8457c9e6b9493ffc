namespace Zorvanta.Game.Online;

/// <summary>Makes sure that addresses from a server or a setting lead to the web, and never to a file or a program.</summary>
static class WebAddress
{
    /// <summary>Null unless the text is a complete http or https address.</summary>
    public static Uri? Parse(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && (address.Scheme is "http" or "https") ? address : null;
}

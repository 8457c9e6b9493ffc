namespace Zorvanta.Desktop.Commands;

/// <summary>Tells the player in one sentence why there is nothing to play.</summary>
static class Complaint
{
    public static void Say(string sentence) => Console.Error.WriteLine(sentence);
}

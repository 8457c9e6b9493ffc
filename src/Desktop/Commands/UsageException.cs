namespace Zorvanta.Desktop.Commands;

/// <summary>Thrown when the command line names something that the game doesn't have. Only the game's data can tell.</summary>
sealed class UsageException(string message) : Exception(message)
{
    /// <summary>Runs a command, and answers such a name with one line instead of a stack trace.</summary>
    public static int Guard(Action command)
    {
        try
        {
            command();
            return 0;
        }
        catch (UsageException e)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }
}

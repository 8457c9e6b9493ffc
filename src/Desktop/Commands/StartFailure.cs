using System.Runtime.InteropServices;

namespace Zorvanta.Desktop.Commands;

/// <summary>Tells the player in one sentence why the game can't start.</summary>
static class StartFailure
{
    const int ErrorStream = -12;
    const uint ErrorIcon = 0x10;

    public static void Say(string sentence)
    {
        Console.Error.WriteLine(sentence);
        ShowWithoutConsole(sentence);
    }

    /// <summary>On Windows, a program that was started by a double click has no console, so a box shows the sentence.</summary>
    public static void ShowWithoutConsole(string sentence)
    {
        if (OperatingSystem.IsWindows() && GetStdHandle(ErrorStream) is 0 or -1)
            MessageBox(0, sentence, "Zorvanta", ErrorIcon);
    }

    [DllImport("kernel32")]
    static extern nint GetStdHandle(int stream);

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint owner, string text, string title, uint kind);
}

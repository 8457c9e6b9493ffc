using System.Diagnostics;

namespace Zorvanta.Tools.Sounds.Synthesis;

/// <summary>Runs the free programs that the recipes rely on.</summary>
static class Programs
{
    /// <summary>What the program printed.</summary>
    public static string Run(string program, params string[] arguments)
    {
        using Process process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        string printed = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? printed : throw new InvalidOperationException($"{program} failed.");
    }
}

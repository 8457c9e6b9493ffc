using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using NReco.Logging.File;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Play;

/// <summary>The log in the player's data folder: what he sends along when something went wrong.</summary>
static class LogFile
{
    public const string Name = "zorvanta.log";

    const int MostBytes = 1 << 20;

    public static ILoggerFactory Open(DataFolder folder) => LoggerFactory.Create(logging => AddTo(logging, folder));

    public static void AddTo(ILoggingBuilder logging, DataFolder folder)
    {
        var options = new FileLoggerOptions
        {
            Append = true,
            FileSizeLimitBytes = MostBytes,
            MaxRollingFiles = 2,
            RollingFilesConvention = FileLoggerOptions.FileRollingConvention.Descending,
            HandleFileError = static _ => { }, // a folder that takes no log doesn't stop the game
        };
        logging.Services.AddSingleton<ILoggerProvider>(_ => new FileLoggerProvider(folder.PathOf(Name), options));
    }
}

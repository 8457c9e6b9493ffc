using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using NReco.Logging.File;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Desktop.Commands;

/// <summary>The log in the player's data folder, which he can send along when something went wrong.</summary>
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
        };
        logging.Services.AddSingleton<ILoggerProvider>(_ => new Forgiving(folder.PathOf(Name), options));
    }

    /// <summary>If a folder takes no log, or no more of it, both game and server go on.</summary>
    sealed class Forgiving(string path, FileLoggerOptions options) : ILoggerProvider
    {
        readonly FileLoggerProvider? file = Open(path, options);

        public ILogger CreateLogger(string category) => file?.CreateLogger(category) ?? NullLogger.Instance;

        public void Dispose()
        {
            try
            {
                file?.Dispose();
            }
            catch (IOException)
            {
                // The disk had no room for the last lines.
            }
        }

        static FileLoggerProvider? Open(string path, FileLoggerOptions options)
        {
            try
            {
                return new(path, options);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }
}

/*
 * Turns the stored settings into options for a server. The game's own server and the server
 * command both begin with this result and replace single values in a copy, such as the logging.
 */
using Zorvanta.Game.Online;
using Zorvanta.Game.Online.Campaigns;
using Zorvanta.Platform.Storage;
using Zorvanta.Server;

namespace Zorvanta.Desktop.Online;

/// <summary>The game and its server read the same settings.</summary>
static class ServerSettings
{
    /// <summary>
    /// The two limits per minute fall back to the server's usual ones if the settings name none.
    /// </summary>
    public static ServerOptions Read(Settings settings, string dataPath) =>
        new()
        {
            DataPath = dataPath,
            Credential = ServerConnection.CredentialIn(settings),
            ConnectionString = settings.Text("serverDatabase"),
            KeyCertificate = settings.Text("serverKeyCertificate"),
            Redis = settings.Text("serverRedis"),
            NodeAddress = settings.Text("serverNodeAddress"),
            RequestsPerMinute = (int)settings.Number("serverRequestsPerMinute", ServerOptions.UsualRequestsPerMinute),
            LogInsPerMinute = (int)settings.Number("serverLogInsPerMinute", ServerOptions.UsualLogInsPerMinute),
            PaintPicture = HousePosters.Find,
        };
}

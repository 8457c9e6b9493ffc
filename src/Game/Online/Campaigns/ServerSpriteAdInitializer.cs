using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Online.Campaigns;

/// <summary>Finds out, when the beach's home starts, whether its advert units can reach the server.</summary>
sealed class ServerSpriteAdInitializer : Component
{
    public bool Internet { get; private set; }

    protected override void OnStart() => Require<ClientManager>().IsInternetConnected(isOnline => Internet = isOnline, this);
}

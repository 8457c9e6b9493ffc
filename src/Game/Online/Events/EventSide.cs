using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Events;

/// <summary>One of the two teams of a live event's match. Its type and id become parts of paths, so they are plain names.</summary>
/// <param name="Percent">The share of all players who took this side.</param>
sealed record EventSide(string Type, string Id, float Percent, TeamBadge Badge)
{
    public static EventSide Of(Host host, string type, string id, string percent)
    {
        type = SafeName.Of(type);
        id = SafeName.Of(id);
        return new(type, id, Wire.Fraction(percent), TeamBadge.Of(host, $"{type}/{id}"));
    }
}

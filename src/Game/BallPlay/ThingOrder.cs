using System.Diagnostics.CodeAnalysis;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay;

/// <summary>Has a thing made on another core, and hands it over once when it is ready. Where nobody looks, nothing is made.</summary>
sealed class ThingOrder<T>(Host host, Func<ThingMaker, T> make) where T : class
{
    Task<T>? made;

    public void Begin()
    {
        if (host.HasWindow) made = Task.Run(() => make(Studio.Of(host).Things));
    }

    public bool TryTake([NotNullWhen(true)] out T? thing)
    {
        thing = null;
        if (made is not { IsCompleted: true } ready) return false;
        made = null;
        if (ready.IsCompletedSuccessfully) thing = ready.Result;
        else host.Log.Warn($"Something can't be seen: {ready.Exception?.GetBaseException().Message}");
        return thing != null;
    }
}

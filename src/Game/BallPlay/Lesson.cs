using Zorvanta.Platform;

namespace Zorvanta.Game.BallPlay;

/// <summary>Something that newcomers are told until they have done it a few times, in this match or an earlier one.</summary>
sealed class Lesson(Host host, string name, int times)
{
    readonly string key = $"lesson_{name}";

    public bool IsLearned => host.Preferences.Get(key, 0) >= times;

    public void Done()
    {
        if (!IsLearned)
            host.Preferences.Set(key, host.Preferences.Get(key, 0) + 1);
    }
}

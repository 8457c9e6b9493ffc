namespace Zorvanta.Desktop.Tests;

/// <summary>
/// A test that moves the real pointer. It takes minutes and needs xdotool, so it runs only if WALK is set, as .ci/run does.
/// </summary>
sealed class WalkFactAttribute : FactAttribute
{
    public WalkFactAttribute() => Skip = Environment.GetEnvironmentVariable("WALK") is null ? "Set WALK=1 to walk the whole game." : null;
}

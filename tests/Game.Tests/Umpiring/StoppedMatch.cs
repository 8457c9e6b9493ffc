using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Umpiring;

/// <summary>The real match scene, in which the player bats. A ball is on its way to him, but the engine doesn't expect one.</summary>
public abstract class StoppedMatch : IDisposable
{
    protected StoppedMatch()
    {
        Ground.AwaitBall();
        Ground.Match.Engine.InPlay.End();
        The<AutoPilot>().Object.IsOn = false;
    }

    protected FieldingGround Ground { get; } = new(showsScreens: true, isBeach: false);
    protected Host Host => Ground.Host;
    protected IReadOnlyList<string> Words => Host.Ui.Words;

    public void Dispose()
    {
        Ground.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T The<T>()
        where T : class => Host.Scenes.Require<T>();

    /// <summary>Plays until this is true, and returns how many seconds of game time that took.</summary>
    protected double Await(Func<bool> condition)
    {
        double began = Host.Time.Now;
        Assert.True(Ground.PlayUntil(condition, 90));
        return Host.Time.Now - began;
    }
}

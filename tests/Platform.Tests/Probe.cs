/*
 * Writes its name and a word into Seen at each lifecycle callback, then calls Also, through which
 * a test can act in the middle of that callback.
 */
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Platform.Tests;

/// <summary>A component that notes what happens to it, and lends its protected services to tests.</summary>
sealed class Probe : Component
{
    /// <summary>
    /// Settable so that several probes can share one list, which then shows the order among them.
    /// </summary>
    public List<string> Seen { get; set; } = [];
    public string Name { get; set; } = "";
    public Action<string>? Also { get; set; }

    protected override void OnCreate() => Note("create");

    protected override void OnStart() => Note("start");

    protected override void OnSwitchedOn() => Note("on");

    protected override void OnSwitchedOff() => Note("off");

    protected override void OnDestroy() => Note("destroy");

    public DelayedCall Later(float seconds, Action action) => After(seconds, action);

    public void CancelMine() => CancelCalls();

    public Routine Begin(IEnumerator<Wait> steps) => Run(steps);

    void Note(string what)
    {
        Seen.Add(Name + what);
        Also?.Invoke(what);
    }

    public static Probe Alone()
    {
        var host = new Host(new());
        host.Scenes.Register(new("Test", scene => scene.Add("probe").Add<Probe>()));
        host.Scenes.Load("Test");
        // The frame of zero seconds lets the loaded scene be built, so that Find has a probe to
        // return, without moving time on.
        host.Frame(0);
        return host.Scenes.Find<Probe>()!;
    }
}

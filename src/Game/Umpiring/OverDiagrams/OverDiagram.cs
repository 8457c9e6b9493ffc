using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.OverDiagrams;

/// <summary>A diagram of an over. Copies of the ball all fly at once over an empty field, and draw their ways into the air.</summary>
abstract class OverDiagram(string title, string preference, float flightScale) : Component
{
    // The game time after which the diagram no longer waits for copies that have stopped on their way.
    const float LongestFlightSeconds = 12;

    const float SecondCameraSeconds = 5;

    readonly Camera eye = new() { Near = 8 };
    readonly List<(Ball Copy, TraceLine Line)> flights = [];
    Action? finishCallback;
    double? secondCameraSince;
    int ballsCount;
    bool isFlying;

    public bool IsShown { get; private set; }

    /// <summary>How many copies must have arrived before time runs normally again.</summary>
    private protected abstract int ArrivalsAwaited { get; }

    private protected int CopyCount => flights.Count;

    public static void AddTo(SceneDirector scene)
    {
        var views = scene.Add("end-of-over views");
        views.Add<HawkEyeView>();
        views.Add<WagonWheelView>();
    }

    public void ShowVirtualReplay(Action callback)
    {
        if (Host.Preferences.Get(preference, 1) == 0 || Require<IMatchConditions>().IsMultiplayerMode())
        {
            callback();
            return;
        }
        finishCallback = callback;
        After(1, StartVirtualReplay);
    }

    protected override void OnFrame()
    {
        if (!IsShown)
            return;
        if (isFlying)
            Time.Scale = flightScale; // in every frame, because the end of a pause resets it
        if (secondCameraSince is { } since)
            AimSecondCamera(eye, Ease.Cross(Ease.Part((float)(Time.Now - since), 0, SecondCameraSeconds + 1)));
        else if (flights.Count > 0)
            AimFirstCamera(eye, flights[^1].Copy.Position);
    }

    protected override void OnShow(Ui ui)
    {
        if (!IsShown)
            return;
        ui.Show(new TagLook(title), TagLook.Place(ui, 340));
        var foot = Layout.Hud(ui).AtBottom(Space.Control);
        using (Require<SkipPrompt>().Fade(ui))
            ui.Show(new KeyLook("TAP TO SKIP", Tone.Ball), foot.CutRight(280));
        ShowKey(ui, foot);
        if (SkipInput.IsWanted(Host))
            EndVirtualReplay();
    }

    private protected abstract bool HasSomethingToShow();

    private protected abstract void SendCopies();

    private protected abstract void AimFirstCamera(Camera camera, Vector3 lastCopy);

    /// <param name="part">How much of its move is done, from 0 to 1.</param>
    private protected abstract void AimSecondCamera(Camera camera, float part);

    private protected abstract void ShowKey(Ui ui, Box foot);

    /// <summary>Puts a copy of the ball at its start and launches it a moment later. It draws its line until it passes the end.</summary>
    private protected void Send(int number, Vector3 start, TraceLine line, Place end, Action<Ball> launch)
    {
        var holder = Object.AddChild($"ball {number}");
        var copy = holder.Add<Ball>();
        holder.Add<BallLook>();
        copy.SetPosition(start);
        copy.EnableTrail(false);
        line.Follow(copy);
        copy.Trace.SetTraceRouteEndPoint(end, BallReachedStump);
        flights.Add((copy, line));
        After(0.1f + 0.01f * number, () => launch(copy));
    }

    void StartVirtualReplay()
    {
        if (!HasSomethingToShow())
        {
            CallBack();
            return;
        }
        IsShown = true;
        isFlying = true;
        ballsCount = 0;
        secondCameraSince = null;
        ShowPlay(false);
        Require<IReviewCameras>().EnableReviewCamera(eye);
        SendCopies();
        if (flights.Count == 0)
            After(1, EndVirtualReplay);
        else
            After(LongestFlightSeconds, Land);
    }

    void BallReachedStump()
    {
        if (++ballsCount == ArrivalsAwaited)
            Land();
    }

    void Land()
    {
        if (!isFlying)
            return;
        isFlying = false;
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        After(1, () =>
        {
            secondCameraSince = Time.Now;
            After(SecondCameraSeconds + 1, EndVirtualReplay);
        });
    }

    void EndVirtualReplay()
    {
        CancelCalls();
        IsShown = false;
        isFlying = false;
        foreach (var (copy, line) in flights)
        {
            line.Hide(Host.View);
            copy.Object.Destroy();
        }
        flights.Clear();
        ShowPlay(true);
        CallBack();
    }

    void ShowPlay(bool show)
    {
        Require<Ball>().Enable(show);
        Host.Scenes.ClearField(!show);
    }

    void CallBack()
    {
        Time.Scale = GameData.DEFAULT_TIME_SCALE;
        var callback = finishCallback;
        finishCallback = null;
        callback?.Invoke();
    }
}

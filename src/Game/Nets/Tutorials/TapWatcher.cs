using System.Numerics;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>Notices when a player answers a hint in any way.</summary>
sealed class TapWatcher : Component
{
    // How far a stick must be moved to count as an answer.
    const float StickPush = 0.5f;

    MatchManager match = null!;
    HintBoard board = null!;
    bool wasPushed;

    /// <summary>True in the frame of an answer. The keys that open the pause or end all hints don't count.</summary>
    public bool WasTapped { get; private set; }

    public bool WasPointed =>
        (Host.Controls.Mouse.WasPressed(MouseButton.Left) || Host.Controls.Touches.Exists(static touch => touch.Landed))
        && !board.OffSwitch.Contains(Place.X, Place.Y);

    public Vector2 Place => Host.Ui.ToCanvas(Host.Controls.Touches is [.., var touch] ? touch.Place : Host.Controls.Pointer);

    public bool WantsPause =>
        Host.Controls.Keys.WasPressed(Key.Escape) || Host.Controls.Keys.WasPressed(Key.P) || Host.Controls.Pad.WasPressed(PadButton.Start);

    bool WantsNoMore => Host.Controls.Keys.WasPressed(HintBoard.OffKey.Key) || Host.Controls.Pad.WasPressed(HintBoard.OffKey.Pad);

    /// <summary>Waits for a tap or until the seconds are over. They pass even while the game is held, but not during the pause.</summary>
    public IEnumerable<Wait> Await(float seconds)
    {
        float waited = 0;
        while (waited < seconds)
        {
            yield return Wait.Frame;
            if (match.IsPauseMenuActive())
                continue;
            if (WasTapped)
                yield break;
            waited += Time.WallDelta * Time.PlayScale;
        }
    }

    public IEnumerable<Wait> AwaitInterruption()
    {
        do
        {
            yield return Wait.Frame;
        } while (!WasTapped && !match.IsPauseMenuActive());
    }

    protected override void OnCreate()
    {
        match = Require<MatchManager>();
        board = Object.Require<HintBoard>();
    }

    protected override void OnFrame()
    {
        var controls = Host.Controls;
        bool isPushed = controls.LeftStick.Length() > StickPush;
        bool wasPressed = controls.Keys.AnyPressed || controls.Pad.AnyPressed;
        WasTapped = WasPointed || (isPushed && !wasPushed) || (wasPressed && !WantsPause && !WantsNoMore);
        wasPushed = isPushed;
    }
}

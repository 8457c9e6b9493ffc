using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>Shows a tutorial's words beside the pitch, and its cue at the control that the player should use.</summary>
sealed class HintBoard : Component
{
    /// <summary>Seconds for which the board dips before it gets other words.</summary>
    public const float BLIP_TEXT_SHOW_DELAY = 0.25f;

    public static readonly Shortcut OffKey = new(Key.H, PadButton.Select);

    MatchManager match = null!;
    TapWatcher taps = null!;
    DelayedCall? change;

    // The words stay while the board fades out.
    string shownText = "";
    HintCue? shownCue;
    bool isForStriker;
    bool isBowlerOnRight;
    bool isBallComing;

    public event Action? SwitchedOff;

    public string Text { get; private set; } = "";

    /// <summary>
    /// What the hand shows; null if there is no hand. The keys of the last cue stay on the board until it gets other words.
    /// </summary>
    public HintCue? Cue
    {
        get;
        set
        {
            field = value;
            shownCue = value ?? shownCue;
        }
    }

    /// <summary>Whether the board says that the game waits for a tap.</summary>
    public bool WaitsForTap { get; set; }

    /// <summary>Whether nothing else can be pressed, because the first tap belongs to the hint.</summary>
    public bool IsShieldUp { get; set; }

    public bool IsInUse => Text != "" || change != null;

    /// <summary>The button that ends all hints. It is empty while there is none.</summary>
    public Box OffSwitch { get; private set; }

    public void Show(string text, HintCue? cue)
    {
        change?.Cancel();
        Text = text;
        Cue = cue;
        if (text != "")
        {
            shownCue = cue;
            var loft = Host.Scenes.Find<LoftToggle>();
            isForStriker = loft is { IsShown: true };
            isBowlerOnRight = loft is { IsOnRight: true };
            isBallComing = match.CurrentState == MatchManager.State.BallDelivered;
        }
        WaitsForTap = false;
        change = null;
    }

    /// <summary>The cue changes at once, and the words after a dip that draws attention to them.</summary>
    public void Blip(string text, HintCue? cue)
    {
        Show("", cue);
        change = After(BLIP_TEXT_SHOW_DELAY, () =>
        {
            Text = text;
            shownCue = Cue;
            change = null;
        });
    }

    public void Clear() => Show("", null);

    protected override void OnCreate()
    {
        match = Require<MatchManager>();
        taps = Object.Require<TapWatcher>();
    }

    protected override void OnShow(Ui ui)
    {
        bool isShielding = IsShieldUp && match.IsGameUIShown;
        if (isShielding)
            ui.BeginPanel("tutorial's shield");
        ShowWords(ui);
        ShowCue(ui);
        if (!isShielding)
            return;
        if (ui.IsOnTop && taps.WantsPause)
            match.OnPause();
        ui.EndPanel();
    }

    void ShowWords(Ui ui)
    {
        bool isOpen = Text != "" && match.IsGameUIShown;
        float seen = ui.Opened("hint", isOpen);
        if (Text != "")
            shownText = Text;
        OffSwitch = default;
        if (seen <= 0)
            return;
        var board = BoxIn(ui).Moved((Ease.Settle(seen) - 1) * Space.Margin);
        ui.Show(new HintBoardLook(shownText, WaitsForTap ? HowToContinue(ui.LastUsed) : ""), board, seen);
        if (shownCue != null)
            ui.Show(shownCue.SignsFor(ui.LastUsed), HintBoardLook.Signs(board), seen);
        if (!isOpen)
            return;
        string sign = OffKey.Sign(ui.LastUsed);
        OffSwitch = HintBoardLook.OffSwitch(board, sign);
        var state = ui.Control("NO MORE HINTS", OffSwitch, out bool wasPressed);
        ui.Show(new OffSwitchLook(state, sign), OffSwitch, seen);
        if (wasPressed || ui.WasUsed(OffKey))
            SwitchedOff?.Invoke();
    }

    Box BoxIn(Ui ui)
    {
        // The picture of the runners is as wide as map and board together.
        bool isBesideMap = isForStriker && !isBowlerOnRight && Cue != HintCue.Run;
        float width = isBesideMap && isBallComing ? HintBoardLook.Slim : HintBoardLook.Width;
        float height = HintBoardLook.HeightFor(shownText, width);
        return isBesideMap ? ScoreCorners.BesideMap(ui, width, height)
            : match.IsPlayerTeamBatting() ? HudLayout.BesidePitch(ui, width, height)
            : HudLayout.OverBowlingSide(ui, width, height);
    }

    /// <summary>A hint about running names only its button. Any other press would end the hint too, and the run would be missed.</summary>
    string HowToContinue(InputDevice device) =>
        (Cue == HintCue.Run, device) switch
        {
            (true, InputDevice.Keys) => "Press SPACE to run",
            (true, InputDevice.Pad) => "Press X to run",
            (true, _) => "Press RUN to run",
            (_, InputDevice.Keys) => "Press any key to go on",
            (_, InputDevice.Pad) => "Press any button to go on",
            _ => "Press anywhere to go on",
        };

    void ShowCue(Ui ui)
    {
        float seen = ui.Opened("hint's cue", Cue != null && match.IsGameUIShown);
        if (seen > 0 && shownCue != null)
            using (ui.Fade(seen))
                ui.Act(shownCue, BoxIn(ui), ui.Since(shownCue.Keys));
    }
}

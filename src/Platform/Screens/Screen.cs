using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Platform.Screens;

/// <summary>
/// The base of every screen: it opens, closes, goes back, holds the game's time if it is told to, and enters with motion.
/// It keeps what the player chose, and draws itself anew in each frame. Controls click by themselves. A whole screen:
/// <code>
/// sealed class LengthPanel() : Screen(ScreenLayer.Panel, holdsTime: true)
/// {
///     static readonly string[] lengths = ["2", "5", "10", "20"];
///     int length;
///
///     protected override void Draw(Ui ui)
///     {
///         ui.Ground(Tone.Raised);
///         ui.Header("MATCH", "Choose the length");
///         var column = Layout.Content.Column(0, 2);
///         using (Enter(order: 1))
///             length = ui.Stepper("OVERS", lengths, length, column.CutTop(Space.Large));
///         if (ui.BackButton())
///             GoBack();
///         if (ui.NextButton("PLAY", whyNot: Coins > 0 ? null : "You have no coins left"))
///             Host.Scenes.Load(SceneNames.Match);
///     }
/// }
/// </code>
/// </summary>
/// <param name="holdsTime">Whether game time stands still from <see cref="Open"/> to <see cref="Close"/>.</param>
public abstract class Screen(ScreenLayer layer = ScreenLayer.Page, bool holdsTime = false) : Component
{
    // Nobody can have taken in a new screen before it is this old.
    const float UnnoticedSeconds = 0.4f;

    public bool IsOpen { get; private set; } = layer != ScreenLayer.Panel;

    protected float Age { get; private set; }

    /// <summary>False while a press can only be meant for what was there before.</summary>
    protected bool WasNoticed => Age >= UnnoticedSeconds;

    protected float Arrived => Ease.Settle(Ease.Part(Age, 0, Interface.TransitionTimes.Enter));

    /// <summary>
    /// Whether it opens by itself, while the player may be pressing something else. Only its main button reacts at first.
    /// </summary>
    protected virtual bool OpensUnasked => false;

    /// <summary>False while Escape does nothing here.</summary>
    protected virtual bool CanGoBack => layer != ScreenLayer.Overlay;

    ControlName wantedFocus;

    // Two screens of one kind may be open at once, one above the other.
    string PanelName => field ??= $"{GetType().Name} {Guid.NewGuid()}";

    public void Open()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        Age = 0;
        if (holdsTime)
            Time.Hold(this);
        OnOpened();
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        if (holdsTime)
            Time.LetGo(this);
        OnClosed();
    }

    public void SetOpen(bool open)
    {
        if (open)
            Open();
        else
            Close();
    }

    /// <summary>Called by Escape, B on a pad and the button for the way back. A panel closes; a page says where it leads.</summary>
    public virtual void GoBack()
    {
        if (layer == ScreenLayer.Panel)
            Close();
    }

    protected abstract void Draw(Ui ui);

    protected virtual void OnOpened() { }

    protected virtual void OnClosed() { }

    /// <summary>Replaces this screen by another of the scene. That one opens first, so that game time stays held.</summary>
    protected void SwitchTo(Screen next)
    {
        next.Open();
        Close();
    }

    /// <summary>Gives the focus to this control, also while a message is open above the screen.</summary>
    protected void AskFor(ControlName control) => wantedFocus = control;

    /// <summary>Lets everything enter once more, for a screen that goes on to its next step.</summary>
    protected void EnterAgain() => Age = 0;

    /// <summary>
    /// What is shown inside <c>using (Enter(…))</c> slides and fades in when the screen opens, one order after the other.
    /// </summary>
    /// <param name="from">How far to the right it starts, or to the left if negative.</param>
    protected Shift Enter(int order = 0, float from = -Space.Margin)
    {
        var (away, seen) = Ease.Enter(Age, order, from);
        return Host.Ui.Shift(away, 0, seen);
    }

    protected internal sealed override void OnShow(Ui ui)
    {
        if (!IsOpen)
            return;
        Age += ui.Seconds;
        if (layer == ScreenLayer.Panel)
            ui.BeginPanel(PanelName, isSudden: OpensUnasked && !WasNoticed);

        if (!wantedFocus.IsNone)
            ui.Focus = wantedFocus;
        wantedFocus = default;

        // The screen asks first, so that a part of it that also asks gets the answer instead.
        bool goesBack = CanGoBack && ui.Back();
        Draw(ui);
        if (layer == ScreenLayer.Panel)
            ui.EndPanel();
        if (goesBack && IsOpen)
            GoBack();
    }
}

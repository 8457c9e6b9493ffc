using SkiaSharp;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>
/// Shows the umpire's decision while a side talks it over. The player also has a button for a review, with the time that is left.
/// </summary>
sealed class DRSUI : Component
{
    // The share of the player's time that a second takes.
    const float DrainPerSecond = 0.1f;

    const int Stitches = 20;

    // For this long, a press of the keys that skip scenes may still be meant for the umpire's signal.
    const float SkippingSeconds = 2.5f;

    static readonly Shortcut review = new(Key.R, PadButton.Y);

    DRSController.Result? decision;
    float fillAmount;

    public bool IsOffered { get; private set; }

    DRSController Reviews => field ??= Require<DRSController>();

    public void Open(DRSController.Result umpireDecision, bool isOffered)
    {
        decision = umpireDecision;
        IsOffered = isOffered;
        fillAmount = 1;
    }

    public void Close()
    {
        decision = null;
        IsOffered = false;
    }

    protected override void OnFrame()
    {
        if (!IsOffered)
            return;
        fillAmount = MathF.Max(fillAmount - Time.Delta * DrainPerSecond, 0);
        if (fillAmount > 0)
            return;
        SFXManager.instance?.PlayButton();
        Reviews.SkipDRSAppeal();
    }

    protected override void OnShow(Ui ui)
    {
        if (decision is not { } shown)
            return;
        float age = ui.Since("review");
        var (away, seen) = Ease.Enter(age);
        using var entering = ui.Shift(0, away, seen);
        var foot = Layout.Hud(ui).AtBottom(Space.Large).CenteredAcross(Space.Across);
        ui.Show(FindingLook.OnField(shown), foot.CutLeft(FindingLook.Width));
        if (!IsOffered)
            return;
        var button = foot.CutRight(420);
        ui.Show(
            new FillLook((int)MathF.Ceiling(fillAmount * Stitches * 4) / 4f),
            button.AtTop(Space.Wide).Moved(Space.Near, -Space.Wide - Space.Near)
        );
        if (ui.Button("SKIP", foot.CutRight(240), Weight.Plain, shortcut: Shortcut.Back))
            Reviews.SkipDRSAppeal();
        else if (ui.Button("REVIEW", button, Weight.Primary, shortcut: review) && IsMeant(ui, age))
            Reviews.LBWAppealDRS();
    }

    // A press that was meant to skip the umpire's signal must not use up the player's review.
    static bool IsMeant(Ui ui, float age) =>
        age > SkippingSeconds || (age > SkipInput.GraceSeconds && (ui.LastUsed == InputDevice.Pointer || ui.WasPressed(review)));

    readonly record struct FillLook(float Filled) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height) =>
            canvas.Stitches(
                0,
                0,
                width,
                height,
                Stitches,
                Filled,
                Filled > Stitches / 4f ? Tone.Chalk : Tone.Danger,
                Tone.Night.Fade(0.7f)
            );
    }
}

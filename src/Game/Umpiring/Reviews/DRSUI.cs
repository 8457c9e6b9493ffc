using SkiaSharp;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring.Reviews;

/// <summary>The umpire's decision while a side talks it over and, when that side is the player's, the review button that drains.</summary>
sealed class DRSUI : Component
{
    // The part of the fill that a second takes away.
    const float Speed = 0.1f;

    const int Stitches = 20;

    // Seconds in which the keys that skip scenes may still mean the umpire.
    const float LongestHurry = 2.5f;

    static readonly Shortcut review = new(Key.R, PadButton.Y);

    DRSController.Result? decision;
    float fillAmount;

    /// <summary>The player may ask for a review now.</summary>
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
        fillAmount = MathF.Max(fillAmount - Time.Delta * Speed, 0);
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

    // The presses with which a player skips the umpire's signal must not spend his review, however slowly he presses.
    static bool IsMeant(Ui ui, float age) =>
        age > LongestHurry || (age > SkipInput.Grace && (ui.LastUsed == InputDevice.Pointer || ui.WasPressed(review)));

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

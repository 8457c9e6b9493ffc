/*
 * Draws the FIELD button while the selector can be opened, and opens it on a press or the
 * shortcut.
 */
using Zorvanta.Game.Match.Hud;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.FieldSetting;

/// <summary>The way from live play to the field-setting screen.</summary>
sealed class FieldButton() : Screen(ScreenLayer.Overlay)
{
    public static readonly Shortcut Shortcut = new(Key.F, PadButton.X);

    FieldingProfileSelector Selector => field ??= Require<FieldingProfileSelector>();

    protected override void Draw(Ui ui)
    {
        // CanOpen is tested first, so otherwise neither button nor shortcut exists.
        if (Selector.CanOpen && ui.Button("FIELD", HudLayout.FieldButton(ui), icon: Icon.Person, shortcut: Shortcut))
            Selector.Open();
    }
}

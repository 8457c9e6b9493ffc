/*
 * Draws the button and makes the map clickable only while the selector can open; at other times
 * neither is there to be pressed.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Match.Screens.FieldSetting;

/// <summary>Opens the field-setting screen during play: with a button, or with a click on the map above it.</summary>
sealed class FieldButton() : Screen(ScreenLayer.Overlay)
{
    public static readonly Shortcut Shortcut = new(Key.F, PadButton.X);

    FieldingProfileSelector Selector => field ??= Require<FieldingProfileSelector>();

    protected override void Draw(Ui ui)
    {
        if (!Selector.CanOpen)
            return;
        ui.Control("map", ScoreCorners.Map(ui), out bool isMapPressed);
        // The button stands left of the ||, so it is drawn even in the frame in which the map is
        // pressed. The other order would skip it.
        if (ui.Button("FIELD", HudLayout.FieldButton(ui), icon: Icon.Person, shortcut: Shortcut) || isMapPressed)
            Selector.Open();
    }
}

using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Game.Umpiring;

/// <summary>
/// The press with which players skip what isn't theirs to play: a tap beside all buttons, Enter, Space, or A on a pad. While somebody waits
/// for the player, the game presses on by itself.
/// </summary>
static class SkipInput
{
    /// <summary>Seconds in which a press still means the ball that has just been played.</summary>
    public const float Grace = 0.6f;

    /// <summary>How to skip, for the device that the player uses.</summary>
    public static string HintFor(Ui ui) =>
        ui.LastUsed switch
        {
            Device.Keys => "SPACE TO SKIP",
            Device.Pad => "A TO SKIP",
            _ => "TAP TO SKIP",
        };

    public static bool IsWanted(Host host) =>
        host.Ui.Field.WasTapped
        || host.Controls.Keys.WasPressed(Key.Enter)
        || host.Controls.Keys.WasPressed(Key.Space)
        || host.Controls.Pad.WasPressed(PadButton.A)
        || host.Scenes.Find<IOpponentWaiting>() is { IsWaiting: true };
}

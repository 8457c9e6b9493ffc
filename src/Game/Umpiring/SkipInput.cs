using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>
/// The press with which players skip what isn't theirs to play: a tap beside all buttons, Enter, Space, or A on a pad. While somebody waits
/// for the player, the game presses on by itself.
/// </summary>
static class SkipInput
{
    /// <summary>Seconds in which a press still means the ball that has just been played.</summary>
    public const float Grace = 0.6f;

    static readonly Shortcut enter = new(Key.Enter, PadButton.A);
    static readonly Shortcut space = new(Key.Space, PadButton.None);

    /// <summary>How to skip, for the device that the player uses.</summary>
    public static string HintFor(Ui ui) =>
        ui.LastUsed switch
        {
            InputDevice.Keys => "SPACE TO SKIP",
            InputDevice.Pad => "A TO SKIP",
            _ => "CLICK TO SKIP",
        };

    /// <summary>Not while a pause or a question is open: what is pressed there means nothing behind it.</summary>
    public static bool IsWanted(Host host) => !host.Time.IsHeld && (IsPressed(host.Ui) || IsAwaited(host.Scenes));

    static bool IsPressed(Ui ui) => ui.Field.WasTapped || ui.WasPressed(enter) || ui.WasPressed(space);

    static bool IsAwaited(SceneDirector scenes) => scenes.Find<IOpponentWaiting>() is { IsWaiting: true };
}

using Zorvanta.Platform;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Umpiring;

/// <summary>
/// The press with which players skip what they needn't watch. While the other player of a duel waits, the game skips by itself.
/// </summary>
static class SkipInput
{
    /// <summary>For this long after a ball, a press may still be meant for the ball itself.</summary>
    public const float GraceSeconds = 0.6f;

    static readonly Shortcut enter = new(Key.Enter, PadButton.A);
    static readonly Shortcut space = new(Key.Space, PadButton.None);

    public static string HintFor(Ui ui) =>
        ui.LastUsed switch
        {
            InputDevice.Keys => "SPACE TO SKIP",
            InputDevice.Pad => "A TO SKIP",
            _ => "CLICK TO SKIP",
        };

    /// <summary>False during a pause or a question. What is pressed there is not meant for the scene behind it.</summary>
    public static bool IsWanted(Host host) => !host.Time.IsHeld && (IsPressed(host.Ui) || IsOpponentWaiting(host.Scenes));

    static bool IsPressed(Ui ui) => ui.Field.WasTapped || ui.WasPressed(enter) || ui.WasPressed(space);

    static bool IsOpponentWaiting(SceneDirector scenes) => scenes.Find<IOpponentWaiting>() is { IsOpponentWaiting: true };
}

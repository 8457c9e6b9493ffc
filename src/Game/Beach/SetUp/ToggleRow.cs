using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.SetUp;

/// <summary>A row of values of which one is chosen.</summary>
sealed class ToggleRow(int[] values, Func<int, string> describe)
{
    readonly string[] texts = Array.ConvertAll(values, value => describe(value));

    public static ToggleRow Overs(params int[] overs) => new(overs, static count => $"{count} OVERS");

    public static ToggleRow Difficulty(params int[] codes) => new(codes, static code => GameData.DIFFICULTY_NAMES[code - 1]);

    /// <summary>Returns the value that was pressed, unless it is the chosen one already.</summary>
    public int? Show(Ui ui, int chosen, Box box)
    {
        int lit = Array.IndexOf(values, chosen);
        int pressed = ui.Tabs(texts, lit, box);
        return pressed == lit ? null : values[pressed];
    }

    public Box PlaceOf(int value, Box box) =>
        box.Column(Array.IndexOf(values, value), values.Length, Space.Tight - box.Height * Space.Lean);
}

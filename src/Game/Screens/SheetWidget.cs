using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Screens;

static class SheetWidget
{
    /// <summary>The leaning sheet under a menu at the left of the match.</summary>
    public static void Sheet(this Ui ui, float width, float arrived)
    {
        var window = ui.Window;
        var sheet = window.AtLeft(width - window.Left - window.Top * Space.Lean);
        ui.Show(new SheetLook(), sheet.Moved((arrived - 1) * sheet.Width));
    }
}

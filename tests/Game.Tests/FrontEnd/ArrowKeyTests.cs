/*
 * Searches a page breadth first, with controls as nodes and arrow keys as edges, starting at the
 * control that has the focus after opening. Controls that are enabled but were never reached fail
 * the test.
 */
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Game.Tests.FrontEnd;

/// <summary>Who has no mouse gets everywhere.</summary>
public class ArrowKeyTests
{
    static readonly Key[] arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    [Theory]
    [InlineData(SceneNames.Home)]
    [InlineData(SceneNames.Squad, "player 3")]
    [InlineData(SceneNames.LoadingTeams, "NEXT")]
    public void Arrows_reach_every_control_of_a_page(string scene, params string[] road)
    {
        // The road is pressed first, to get to a page that lies behind the scene's opening one.
        var menus = new Menus().WithTeams("ODI", "AFG", "IND").Open(scene).Wait(2).Press(road);
        var ui = menus.Host.Ui;
        HashSet<ControlName> seen = [];
        Queue<ControlName> next = new([ui.Focus]);
        while (next.TryDequeue(out var from))
            if (seen.Add(from))
                foreach (var arrow in arrows)
                {
                    // The previous arrow may have moved the focus, so it is put back before each
                    // try.
                    ui.Focus = from;
                    menus.Hit(arrow);
                    next.Enqueue(ui.Focus);
                }
        Assert.DoesNotContain(ui.UsableControls, control => control.IsEnabled && !seen.Contains(control.Name));
    }
}

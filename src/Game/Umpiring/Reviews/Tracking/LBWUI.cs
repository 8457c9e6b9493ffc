using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>The findings of ball tracking, in a row at the foot of the picture. Each appears when it is made.</summary>
static class LBWUI
{
    const int Columns = 3;

    public static void Show(Ui ui, DRSController.Result onField, Finding? pitching, Finding? impact, Finding? wickets)
    {
        ui.Show(new TagLook("BALL TRACKING"), TagLook.Place(ui, 340));
        var row = Layout.Hud(ui).AtBottom(Space.Large);
        ShowFinding(ui, "PITCHING", "not outside leg", pitching, row.Column(0, Columns));
        ShowFinding(ui, "IMPACT", "in line", impact, row.Column(1, Columns));
        ShowFinding(ui, "WICKETS", "hitting", wickets, row.Column(2, Columns));
        // once everything is known, the two would often contradict each other
        if (wickets == null)
            ui.Show(FindingLook.OnField(onField), Layout.Hud(ui).AtTop(Space.Large).CutRight(FindingLook.Width));
    }

    static void ShowFinding(Ui ui, string question, string detail, Finding? finding, Box place)
    {
        if (finding is not { IsInLine: var isInLine })
            return;
        var (away, seen) = Ease.Enter(ui.Since(question), distance: 60);
        ui.Show(new FindingLook(question, detail, isInLine ? "YES" : "NO", isInLine), place.Moved(0, away), seen);
    }
}

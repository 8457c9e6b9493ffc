/*
 * Lays a form over the screen that opened it and hands the result back through a callback. Edit
 * stores the form, the callback and the calling screen, then swaps the screens. In each frame
 * DrawContent shows the form and passes its present state to the CricketerStage, until SAVE or
 * GoBack returns to the caller.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>Edits one cricketer, who stands beside the form and wears the name and number that are typed.</summary>
sealed class CricketerEditor() : MenuPage(ScreenLayer.Panel)
{
    const float FormWidth = 1040;
    const float FigureX = 1500;

    /// <summary>
    /// Edit sets these three before it calls Open, since Note and the drawing read the form without
    /// a null check.
    /// </summary>
    CricketerForm form = null!;
    Screen from = null!;
    Action<XMLGamePlayers.Player> save = null!;

    protected override string Title => "EDIT PLAYER";
    protected override string Note => form.Edited.country;
    protected override bool HasTopBar => false;

    public void Edit(Screen from, CricketerForm form, Action<XMLGamePlayers.Player> save)
    {
        this.from = from;
        this.form = form;
        this.save = save;
        Open();
        from.Close();
    }

    public override void GoBack() => SwitchTo(from);

    protected override void DrawGround(Ui ui)
    {
        Require<CricketerStage>().CoverUnmade(ui);
        ui.Fill(new Veil(0.92f, 0, IsSideways: true));
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            form.Show(ui, content.AtLeft(FormWidth));
        // Comes after the form is shown, so that he wears what was typed in this very frame.
        Require<CricketerStage>().Present(form.Edited, CricketerStage.Near(FigureX), CricketerForm.IsAtLettering(ui));
        var button = Layout.Foot.AtLeft(FormWidth).AtRight(Layout.Next.Width);
        if (!ui.Button("SAVE", button, Weight.Primary, Icon.Check, whyNot: form.Complaint))
            return;
        // Only this path calls the callback; going back without it never reports the changes.
        save(form.Edited);
        GoBack();
    }
}

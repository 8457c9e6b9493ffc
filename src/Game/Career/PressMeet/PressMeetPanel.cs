/*
 * Offers the announcements to the batsman and passes the chosen code to MyCareerManager, which
 * loads the press meet. OpenPressMeetPanel hands over the visit, and the drawing reads his age,
 * office and retirement from it. If retirement is forced there is a single plate, and going back
 * leads out of the career page. Otherwise there are two plates, and each is barred for as long as
 * its check returns a reason.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.PressMeet;

/// <summary>The announcements that the batsman may make. When his time is up he can only retire, and there is no way around it.</summary>
sealed class PressMeetPanel() : MenuPage(ScreenLayer.Panel)
{
    CareerVisit visit = null!;

    protected override string Title => "PRESS MEET";
    protected override string Note => IsForced ? "The selectors have had a word with you" : "What do you have to tell them?";
    protected override bool HasTopBar => false;

    bool IsForced => visit.Retirement == Retirement.Forced;

    public Screen OpenPressMeetPanel(CareerVisit current)
    {
        // Set before Open, because Note and DrawContent read the visit through IsForced.
        visit = current;
        Open();
        return this;
    }

    /// <summary>A batsman who must retire can leave the career for today, but can't get past the press.</summary>
    public override void GoBack()
    {
        if (IsForced)
            Require<MyCareerManager>().LoadHome();
        else
            Close();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        content = content.Centered(IsForced ? 900 : 1560, 640);
        if (IsForced)
        {
            string text = $"At {visit.Stage.Age} it is time to make room. Tell the press, and play one last match for your country.";
            // The obstacle is empty, so the button is enabled: a batsman who is forced to retire
            // must be able to say so.
            DrawAnnouncement(ui, content, GameData.MYCAREER_RETIRED, new(Icon.Stumps, "THE LAST INNINGS", text, ""));
            return;
        }
        const string stepDown = "Hand the side to another for the rest of this stage, and just bat.";
        const string retire = "Your next match will be your farewell. There is no way back.";
        using (Enter())
            DrawAnnouncement(
                ui,
                content.Column(0, 2, Space.Wide),
                GameData.MYCAREER_GAVEUP_CAPTAIN,
                new(Icon.Captain, "THE CAPTAINCY", stepDown, CheckCaptainshipRole())
            );
        using (Enter(order: 1))
            DrawAnnouncement(
                ui,
                content.Column(1, 2, Space.Wide),
                GameData.MYCAREER_RETIRED,
                new(Icon.Stumps, "THE LAST INNINGS", retire, CheckRetirement())
            );
    }

    /// <summary>
    /// The first test that fails gives the text: at 29 the age is named even if he isn't captain,
    /// and from 30 on only the captaincy counts. An empty result enables the button.
    /// </summary>
    string CheckCaptainshipRole() =>
        !Ageing.IsOldEnoughToStepDown(visit.Stage) ? $"ELIGIBILITY AGE IS ABOVE {Ageing.StepDownAge} YRS"
        : !visit.Career.is_captain ? "YOU ARE NOT THE CAPTAIN"
        : "";

    /// <summary>
    /// Announced bars a second announcement. Forced doesn't come here, since DrawContent has
    /// returned by then.
    /// </summary>
    string CheckRetirement() =>
        visit.Retirement switch
        {
            Retirement.Possible => "",
            Retirement.Announced => "ANNOUNCED: YOUR NEXT MATCH IS YOUR LAST",
            _ => $"ELIGIBILITY AGE IS ABOVE {GameData.AGE_RETIREMENT} YRS",
        };

    void DrawAnnouncement(Ui ui, Box box, int code, SubjectLook subject)
    {
        ui.Show(new PlateLook(""), box);
        box = box.Inset(Space.Margin, 48);
        string button = code == GameData.MYCAREER_RETIRED ? "ANNOUNCE RETIREMENT" : "STEP DOWN AS CAPTAIN";
        // The button takes its strip from the foot of the box before the subject is shown, so the
        // subject is laid out in what is left above it.
        if (ui.Button(button, box.CutBottom(Space.Large), IsForced ? Weight.Primary : Weight.Plain, enabled: subject.Obstacle == ""))
            Require<MyCareerManager>().LoadPressMeetScene(code);
        ui.Show(subject, box);
    }

    /// <param name="Obstacle">Why it can't be announced now; empty when it can.</param>
    readonly record struct SubjectLook(Icon Icon, string Title, string Text, string Obstacle) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // The same empty obstacle that enables the button also lights the icon, so the two
            // can't disagree.
            Icon.Paint(canvas, width / 2, 76, 140, Obstacle == "" ? Tone.Coin : Tone.Line);
            canvas.Write(Title, width / 2, 212, Face.Title, Tone.Chalk, Align.Center, width);
            canvas.WriteLines(Text, width / 2, 290, Face.Body, Tone.Muted, width, Align.Center);
            canvas.Write(Obstacle, width / 2, height - Space.Gap, Face.Row, Tone.Coin, Align.Center, width);
        }
    }
}

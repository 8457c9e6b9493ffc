/*
 * Plays a queue of screens one at a time when the career page is entered. Begin starts the
 * routine, Steps opens each screen and waits frame by frame until it is closed, and Screens
 * decides which ones come and in what order. Screens is lazy, so a later panel is prepared only
 * after the one before it has closed.
 */
using Zorvanta.Game.Career.Keepsakes;
using Zorvanta.Game.Career.PressMeet;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Screens;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Career.Home;

/// <summary>
/// What waits for the batsman when he comes home, one thing after the other: his progress, the newspaper, a remark, an offer.
/// </summary>
sealed class Homecoming : Component
{
    public void Begin(CareerVisit visit) => Run(Steps(visit));

    IEnumerator<Wait> Steps(CareerVisit visit)
    {
        // Don't gather the screens into a list first: the calls in Screens that open panels would
        // then all run at once.
        foreach (var screen in Screens(visit))
        {
            screen.Open();
            while (screen.IsOpen)
                yield return Wait.Frame;
        }
    }

    IEnumerable<Screen> Screens(CareerVisit visit)
    {
        // While a match is saved, nothing is shown at all.
        if (visit.IsMatchSaved)
            yield break;
        var paper = Require<MyCareerNewsPaper>();
        var popup = Require<MyCareerPopupManager>();
        var career = visit.Career;
        var retirement = visit.Retirement;
        // A forced retirement gets neither headline nor remark here; its queue ends with the press
        // meet instead.
        var headline = retirement switch
        {
            Retirement.Over => Headline.ForRetirement(career),
            Retirement.Forced => null,
            _ => Headline.ForWonFinal(career, visit.Progress),
        };
        // SetNews is asked only if there is a headline, and the paper joins the queue only if it
        // returns true.
        bool isPrinted = headline != null && paper.SetNews(headline, career);
        var remark = retirement switch
        {
            Retirement.Over => new Remark(Speaker.MANAGER, Remark.RETIRED),
            Retirement.Forced => null,
            _ => visit.ChooseRemark(headline, isPrinted),
        };
        // The popup is told its remark before the first screen opens, though it appears only after
        // the progress and the newspaper.
        if (remark != null)
            popup.Expect(remark.Value);

        bool isFromMatch = Host.Preferences.IsOn(GameData.PREFS_MYCAREER_LEVELANIM);
        yield return Require<MyCareerLevelup>().Show(visit, showAnim: isFromMatch);
        if (isPrinted)
            yield return paper;
        if (remark != null)
            yield return popup;
        if (retirement == Retirement.Forced)
            yield return Require<PressMeetPanel>().OpenPressMeetPanel(visit);
        else if (visit.Offer is { } offer)
            yield return Require<TeamSelectionPanel>().LoadCurStageTeamsToSelectPanel(offer);
    }
}

using Zorvanta.Game.Career.Keepsakes;
using Zorvanta.Game.Career.PressMeet;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Career.Home;

/// <summary>What waits for the batsman when he comes home, one thing after the other: his progress, the paper, a word, an offer.</summary>
sealed class Homecoming : Component
{
    public void Begin(CareerVisit visit) => Run(Steps(visit));

    IEnumerator<Wait> Steps(CareerVisit visit)
    {
        foreach (var screen in Screens(visit))
            while (screen.IsOpen)
                yield return Wait.Frame;
    }

    // Each is opened when the one before it has been closed.
    IEnumerable<Screen> Screens(CareerVisit visit)
    {
        if (visit.IsMatchSaved)
            yield break;
        var (career, retirement) = (visit.Career, visit.Retirement);
        bool isFromMatch = Host.Preferences.Get(GameData.PREFS_MYCAREER_LEVELANIM, 0) == 1;
        yield return Require<MyCareerLevelup>().Show(visit, showAnim: isFromMatch);

        var (paper, people) = (Require<MyCareerNewsPaper>(), Require<MyCareerPopupManager>());
        if (retirement == Retirement.Over)
        {
            yield return paper.SetNews(Headline.ForRetirement(career), career);
            yield return people.OpenPopup(new(Speaker.MANAGER, Remark.RETIRED));
            yield break;
        }
        if (retirement == Retirement.Forced)
        {
            yield return Require<PressMeetPanel>().OpenPressMeetPanel(visit);
            yield break;
        }

        var headline = Headline.ForWonFinal(career, visit.Progress);
        bool isNewsOpen = headline != null && paper.SetNews(headline, career).IsOpen;
        yield return paper;
        if (visit.ChooseRemark(headline, isNewsOpen) is { } remark)
            yield return people.OpenPopup(remark);
        if (visit.Offer is { } offer)
            yield return Require<TeamSelectionPanel>().LoadCurStageTeamsToSelectPanel(offer);
    }
}

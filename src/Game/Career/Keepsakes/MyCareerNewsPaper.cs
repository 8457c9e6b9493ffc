using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Keepsakes;

/// <summary>The morning's paper, with the newest photo that was taken of the batsman in the stage that it reports on.</summary>
sealed class MyCareerNewsPaper() : Screen(ScreenLayer.Panel)
{
    FrontPage page;

    /// <summary>Sets the page for the next opening. Without a photo nothing is printed.</summary>
    public bool SetNews(Headline headline, MyCareerState career)
    {
        if (new CareerPhotos(Host).NewestNewsPhoto(headline.Stage.Id) is not { } photo)
        {
            Host.Log.Note("NO NEWS PHOTOS TO SHOW!!!");
            return false;
        }
        page = new(headline.Layout, headline.Title, new PhotoLook(photo), Report.On(career, headline));
        return true;
    }

    protected override void OnOpened() => SFXManager.instance?.PlayPopupSound();

    protected override void Draw(Ui ui)
    {
        ui.Fill(new Dim(0.88f), Arrived);
        using (ui.Shift(0, (1 - Ease.Settle(Ease.Part(Age, 0, 2 * TransitionTimes.Enter))) * Ui.Height))
            ui.Show(page, new Box(150, 50, 1320, 980));
        if (ui.Button("CLOSE", Layout.Next.AtRight(300), Weight.Primary, Icon.Next))
            Close();
    }
}

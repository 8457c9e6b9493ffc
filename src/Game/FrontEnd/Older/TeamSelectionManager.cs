using Zorvanta.Game.Match.Rules.Saving;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.FrontEnd.Older;

/// <summary>The oldest screen, to which no button leads. It only offers to resume a saved match.</summary>
sealed class TeamSelectionManager : MenuPage
{
    protected override string Title => "SAVED MATCH";

    public override void GoBack() => Host.Scenes.Load(SceneNames.LoadingHome);

    protected override void OnStart() =>
        Require<SavedGameChecker>().CheckSavedGames(() => Host.Scenes.Load(SceneNames.LoadingMatch), static () => { });

    protected override void DrawContent(Ui ui, Box content)
    {
        if (!Require<SavedGameChecker>().IsShown)
            ui.Show(new PhotoCard(Postcard.Of(Host, "overs"), "NO MATCH IS WAITING", "Start one from the home screen"), content);
    }
}

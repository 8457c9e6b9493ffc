using SkiaSharp;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Screens;

/// <summary>
/// A page of the menus, with title, top bar and BACK button in the same places. A page adds its content, and says where <see
/// cref="GoBack"/> leads.
/// </summary>
abstract class MenuPage(ScreenLayer layer = ScreenLayer.Page, bool holdsTime = false) : Screen(layer, holdsTime)
{
    protected abstract string Title { get; }

    /// <summary>A few words beside the title that say what to do here.</summary>
    protected virtual string Note => "";

    /// <summary>The colour of the background. On a page that belongs to a team, this is its <see cref="TeamBadge.Dusk"/>.</summary>
    protected virtual SKColor GroundColor => Tone.Raised;

    protected virtual bool HasTopBar => true;

    public abstract override void GoBack();

    /// <summary>Fills <see cref="Layout.Content"/>, and the foot to the right of <see cref="Layout.Back"/>.</summary>
    protected abstract void DrawContent(Ui ui, Box content);

    protected virtual void DrawGround(Ui ui) => ui.Ground(GroundColor);

    protected sealed override void Draw(Ui ui)
    {
        var topBar = HasTopBar ? Host.Scenes.Find<ITopBarView>() : null;
        DrawGround(ui);
        ui.Header(Title, Note, width: topBar == null ? Layout.Title.Width : Layout.Title.Width - Layout.TopBar.Width - Space.Gap);
        DrawContent(ui, Layout.Content);
        topBar?.Show(ui, Layout.TopBar);
        if (CanGoBack && ui.Button("BACK", Layout.Back, icon: Icon.Back))
            GoBack();
    }
}

/*
 * Picks a tip when the component is created and keeps its title, words and picture path, which
 * OnShow paints on each pass.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.FrontEnd.Loading;

/// <summary>Shows a random tip while a scene loads.</summary>
sealed class TipsManager : Component
{
    const string PictureFolder = "tips/";

    string title = "";
    string message = "";
    string picture = "";

    protected override void OnCreate() => ShowRandomTip();

    public void ShowRandomTip()
    {
        var (text, pictureId) = LooksRandom.AnyOf(Tips.GENERAL_TIPS);
        Show("TIP", pictureId, text);
    }

    /// <summary>
    /// A picture that the assets don't have becomes an empty path, which TipLook takes as no
    /// picture, so the words are still shown.
    /// </summary>
    public void Show(string title, string photoId, string msg) =>
        (this.title, message, picture) = (title, msg, Host.Assets.Find(PictureFolder + photoId) ?? "");

    protected override void OnShow(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Show(new TipLook(title, message, picture), Space.Margin, 120, Space.Across, 720);
    }
}

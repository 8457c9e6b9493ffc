using Zorvanta.Game.Career.Editor;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Career.Home;

/// <summary>The page before it is known whose career it is: while the server is asked, or doesn't answer.</summary>
sealed class CareerBackdrop : Screen
{
    protected override bool CanGoBack => false;

    protected override void Draw(Ui ui)
    {
        if (Require<CareerHome>().IsOpen || Require<BatsmanEditor>().IsOpen)
        {
            Close();
            return;
        }
        ui.Ground(Tone.Raised);
        ui.Header("MY CAREER");
        ui.Show(new PhotoCard(Postcard.Of(Host, "ground_c"), "FROM THE STREET TO THE WORLD CUP"), Layout.Content);
    }
}

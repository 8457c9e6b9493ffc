using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Screens.Results;

/// <summary>Cuts rows off the right half of a result page, from the top down. All of them begin at the picture's slanting edge.</summary>
struct ResultColumn()
{
    float top = Space.Title + Space.Tight;

    public static Box Foot => AlongFold(Layout.Foot);

    public Box Cut(float height, float gap = Space.Tight)
    {
        var row = AlongFold(Layout.Title with { Top = top, Height = height });
        top += height + gap;
        return row;
    }

    static Box AlongFold(Box line) =>
        line.AtRight(line.Right - ResultPictureLook.Fold - Space.Wide - (Ui.Height - line.Bottom) * Space.Lean);
}

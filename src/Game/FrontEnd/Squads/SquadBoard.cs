using System.Runtime.InteropServices;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.FrontEnd.Squads;

/// <summary>
/// A whole squad, with one cricketer's details between the eleven and the bench. It returns whose row was pressed, and its page decides
/// what follows.
/// </summary>
sealed class SquadBoard(CricketerStage stage)
{
    const float ElevenWidth = 760;
    const float SideWidth = 600;
    const float RowHeight = 64;
    const float BenchRowHeight = 56;
    const float ButtonsHeight = Space.Large;

    readonly SquadList eleven = new("player", "PLAYING XI", RowHeight);
    readonly SquadList bench = new("bench", "BENCH", BenchRowHeight) { IsBench = true };
    int shownId;

    /// <summary>Where a page puts its buttons for the picked cricketer.</summary>
    public static Box ButtonsOf(Box content) => content.AtRight(SideWidth).AtBottom(ButtonsHeight);

    /// <summary>Where the focus goes when this cricketer is to change places with another: to the top of the other list.</summary>
    public static ControlName RowOpposite(XMLGamePlayers.Player cricketer) =>
        (cricketer.battingOrder > SquadSide.Eleven ? "player" : "bench", 0);

    /// <summary>Darkens the dressing room behind the lists.</summary>
    public void ShowGround(Ui ui)
    {
        const float night = 0.78f;
        const float fade = 260;
        stage.CoverUnmade(ui);
        var window = ui.Window;
        ui.Show(new Dim(night), window.CutLeft(FigureX(Layout.Content) - fade - Space.Margin - window.Left, gap: 0));
        ui.Show(new Veil(night, 0, IsSideways: true), window.CutLeft(fade, 2 * Space.Margin));
        ui.Show(new Veil(0, night, IsSideways: true), window.CutLeft(fade, gap: 0));
        ui.Show(new Dim(night), window);
    }

    /// <summary>Begins the match, or tells what is wrong with an eleven.</summary>
    public static void PlayUnless(Host host, string? complaint)
    {
        if (complaint != null)
            MessageBox.Warn(host, "", complaint);
        else
            host.Scenes.Load(SceneNames.LoadingMatch);
    }

    /// <summary>Returns the cricketer whose row was pressed.</summary>
    /// <param name="pickedId">The id of the cricketer whose row is marked, or 0.</param>
    /// <param name="followsFocus">Whether the cricketer whose row has the focus is shown, instead of the picked one.</param>
    public XMLGamePlayers.Player? Show(
        Ui ui,
        Box content,
        List<XMLGamePlayers.Player> squad,
        TeamBadge team,
        int pickedId,
        bool followsFocus
    )
    {
        var cricketers = CollectionsMarshal.AsSpan(squad);
        int playing = Math.Min(cricketers.Length, SquadSide.Eleven);
        var side = content.AtRight(SideWidth);
        side.CutBottom(ButtonsHeight);
        var sheet = side.CutBottom(CricketerSheet.Height);
        var pressed = eleven.Show(ui, content.AtLeft(ElevenWidth), cricketers[..playing], team.First, pickedId);
        pressed = bench.Show(ui, side, cricketers[playing..], team.First, pickedId) ?? pressed;

        shownId = (followsFocus ? (eleven.Pointed ?? bench.Pointed)?.id : pickedId) ?? shownId;
        if (Shown(squad) is { } shown)
        {
            ui.Show(new CricketerSheet(team, shown), sheet);
            stage.Present(shown, CricketerStage.Whole(FigureX(content)));
        }
        return pressed;
    }

    static float FigureX(Box content) => (content.Left + ElevenWidth + content.Right - SideWidth) / 2;

    XMLGamePlayers.Player? Shown(List<XMLGamePlayers.Player> squad)
    {
        foreach (var cricketer in squad)
            if (cricketer.id == shownId)
                return cricketer;
        return squad.Count > 0 ? squad[0] : null;
    }
}

/*
 * Fills the place of a list that has no rows, choosing the message by the state of the fetch. It
 * only reports the wish to retry; the caller has to start the new fetch.
 */
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Online;

static class EmptyListWidget
{
    /// <summary>Replaces a fetched list without rows, and says why. Returns whether the player wants to fetch it again.</summary>
    public static bool EmptyList(this Ui ui, FetchStatus status, string whenEmpty, Box box)
    {
        var middle = box.Centered(1200, 240);
        // Waiting and a finished fetch without rows offer no button, so a second request can't be
        // started from here while one is under way.
        if (status != FetchStatus.Failed)
        {
            ui.Write(status == FetchStatus.Waiting ? "ASKING THE SCORERS…" : whenEmpty, middle, Face.Head, Tone.Muted, Align.Center);
            return false;
        }
        ui.Write("NO ANSWER FROM THE SERVER", middle.CutTop(Space.Control, gap: 0), Face.Head, Tone.Chalk, Align.Center);
        ui.Write("Please check your connection and try again.", middle.CutTop(Space.Wide), Face.Body, Tone.Muted, Align.Center);
        return ui.Button("TRY AGAIN", middle.AtBottom(Space.Control).CenteredAcross(340), Weight.Primary, Icon.Again);
    }
}

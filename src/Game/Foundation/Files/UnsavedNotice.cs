/*
 * Remembers whether the trouble has been reported and compares that with the data folder's state
 * at each OnShow, so the player is told once per failure.
 */
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>Tells the player when his data folder begins to refuse files.</summary>
sealed class UnsavedNotice : Component
{
    bool isShown;

    protected override void OnShow(Ui ui)
    {
        if (isShown == Host.Data.HasUnsavedFiles)
            return;
        // The two differ here, so flipping copies the new state; a recovery only re-arms the
        // notice.
        isShown = !isShown;
        if (!isShown)
            return;
        Host.Log.Warn($"{Host.Data.Path} is full or read-only: nothing is saved.");
        ui.Notice("The disk is full or read-only: your progress is not saved");
    }
}

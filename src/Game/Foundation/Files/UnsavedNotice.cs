using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>Tells the player, once, that his data folder takes no files.</summary>
sealed class UnsavedNotice : Component
{
    bool wasShown;

    protected override void OnShow(Ui ui)
    {
        if (wasShown || !Host.Data.HasUnsavedFiles)
            return;
        wasShown = true;
        Host.Log.Warn($"{Host.Data.Path} is full or read-only: nothing is saved.");
        ui.Notice("The disk is full or read-only: your progress is not saved");
    }
}
